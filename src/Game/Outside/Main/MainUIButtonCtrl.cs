using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>The buttons at one side of the main screen, in columns from its edge.</summary>
public sealed class MainUIButtonCtrl : Component
{
    public List<MainUIButtonBase> m_buttons = [];

    /// <summary>Buttons in a column, and columns that are seen at once.</summary>
    public int RowCount = 5, ColumnCount = 2;
    public Vector2 ItemSize, Spacing;
    public Margins Padding;

    /// <summary>1: columns follow to the right, -1: to the left.</summary>
    public int Alignment = -1;

    public void Init() => ForEach(static button => button.Init());
    public void DeInit() => ForEach(static button => button.DeInit());
    public void OnLanguageChange() => ForEach(static button => button.OnLanguageChange());

    public void OnUpdate(float deltaTime)
    {
        for (int i = 0, n = m_buttons.Count; i < n; i++) m_buttons[i].OnUpdate(deltaTime);
    }

    public int GetShowCount() => m_buttons.Count(static button => button.IsShow());
    public bool GetShowRedDot() => m_buttons.Any(static button => button.IsShow() && button.IsShowRedDot());

    /// <summary>Sorts the buttons, shows those that have something to show, and places them.</summary>
    public void Refresh()
    {
        m_buttons = [.. m_buttons.OrderBy(static button => button.GetPriority())];
        foreach (var button in m_buttons)
        {
            bool shown = button.IsShow();
            button.Node.Active = shown;
            button.OnRefresh(shown);
        }
        var corner = new Vector2(Alignment > 0 ? 0 : 1, 1);
        int placed = 0;
        float x = 0, y = 0;
        foreach (var button in Placed())
        {
            if (placed % RowCount == 0) (x, y) = (Step.X * (placed / RowCount) + Padding.Wide, -Padding.Top);
            var box = button.GetTransform()!;
            (box.Anchor, box.Hold) = (corner, corner);
            box.AnchoredPosition = new((x - Spacing.X) * Alignment, y);
            y -= button.GetRectHeight() + Spacing.Y;
            placed++;
        }
    }

    /// <summary>Width of what is seen.</summary>
    public float GetSizeX(DropDownType type, int showCount) =>
        Width(type == DropDownType.eMultiple && showCount > RowCount ? ColumnCount : 1);

    /// <summary>Width of all columns.</summary>
    public float GetContentSizeX(int showCount) => showCount < 1 ? 0 : Width((showCount + RowCount - 1) / RowCount);

    /// <summary>Folded, one button high; otherwise as high as the highest column, of which the later ones count when they are full.</summary>
    public float GetSizeY(DropDownType type)
    {
        float height = 0, column = 0;
        if (type == DropDownType.eSingle) height = Step.Y;
        else
        {
            int count = 0;
            foreach (var button in Placed())
            {
                count++;
                column += button.GetRectHeight() + Spacing.Y;
                if (count <= RowCount) height = column;
                if (count % RowCount != 0) continue;
                height = Math.Max(height, column);
                column = 0;
            }
        }
        return height + Padding.High - Spacing.Y;
    }

    protected override void Wake()
    {
        m_buttons = Node.AllBelow<MainUIButtonBase>(inactive: true);
        // It places them in previews only.
        if (Node.Get<Arrangement>() is { } column) column.Enabled = false;
    }

    Vector2 Step => ItemSize + Spacing;

    float Width(int columns) => Step.X * columns + Padding.Wide - Spacing.X;

    IEnumerable<MainUIButtonBase> Placed() => m_buttons.Where(static button => button.GetTransform() != null && button.IsShow());

    // What is added on the way has its turn next time.
    void ForEach(Action<MainUIButtonBase> call)
    {
        for (int i = 0, n = m_buttons.Count; i < n; i++) call(m_buttons[i]);
    }
}

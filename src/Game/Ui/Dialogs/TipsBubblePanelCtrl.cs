using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>A bubble that points at something. It stays inside the screen, its arrow on what it tells about.</summary>
public sealed class TipsBubblePanelCtrl : UIBase
{
    /// <summary>From the point to the body: its lower edge is thicker than the upper one.</summary>
    const float GapAbove = 22, GapBelow = 31;

    /// <summary>How far the arrow reaches over the point.</summary>
    const float Overlap = 6;

    /// <summary>Stands on the point; the body above or below it.</summary>
    public Node Root = null!;
    public Node Left = null!, Right = null!;
    public Box Body = null!;
    public Image ImageArrow = null!;
    public Text TextName = null!, TextInfo = null!;

    /// <summary>All else stays in sight: a tap on it counts at once.</summary>
    public override void OnInit() => FrontCanvas.Node.GetOrAdd<Group>().Covers = false;

    public void Show(Box rect, string title, string content)
    {
        TextName.Value = title;
        TextInfo.Value = content;
        Node.Box!.RebuildNow();
        var place = GameUtils.GetWorldRect(rect);
        bool above = place.Top + GapAbove + Body.Height <= Screen.Height;
        Hang(above);
        Show(new(place.Center.X, above ? place.Top : place.Y, 0));
    }

    public void Show(Vector3 position)
    {
        Node.Position = position;
        float left = position.X + Left.LocalPosition.X, right = position.X + Right.LocalPosition.X;
        Root.LocalPosition = new(left < 0 ? -left : right > Screen.Width ? Screen.Width - right : 0, 0, 0);
    }

    /// <summary>The back key closes it as any window, and not also the one below.</summary>
    public override void OnUpdate()
    {
        if (Input.AnyHeld && !Input.IsHeld(Key.Escape)) CommonPropsInfoManager.Instance.HideTipsBubble();
    }

    void Hang(bool above)
    {
        Body.At(above ? Align.Bottom : Align.Top, 0, above ? GapAbove : -GapBelow);
        ImageArrow.Sprite = SpriteManager.GetSprite("ui", above ? "Bubble_ArrowDown" : "Bubble_ArrowUp");
        var arrow = ImageArrow.Node.Box!;
        arrow.Pivot = new(.5f, above ? 0 : 1);
        arrow.AnchoredPosition = new(0, above ? -Overlap : Overlap);
    }
}

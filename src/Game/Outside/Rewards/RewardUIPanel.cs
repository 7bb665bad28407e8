/*
 * Lays out rewards as a grid on a sheet that grows up to three lines and scrolls beyond that.
 * OnShow clears the old cells, merges the rewards, works out the heights and has Add place a cell
 * for each. The list _cells remembers what Add made, so that Clear can destroy it at the next
 * showing or on closing.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Lists rewards, five in a line, each kind once. A tap closes it.</summary>
public sealed class RewardUIPanel : UIBase
{
    const int Columns = 5, SeenLines = 3;
    const float CellSize = 120, Margin = 80, CellScale = .74f;

    public Text Text_Title = null!;

    /// <summary>The sheet, and what can be seen of the cells.</summary>
    public Box bg = null!, rewardNode = null!;
    public ScrollView m_scrollRect = null!;
    public TapToCloseCtrl m_closeCtrl = null!;

    readonly List<UIItemCtrl> _cells = [];

    public override void OnInit() => m_closeCtrl.OnClose = CloseSelf;

    public override void OnShow()
    {
        Clear();
        if (TransferData is not RewardUITransfer { type: not RewardTitleType.eInvalid } data)
        {
            GLog.LogError("UIReward OnShow: there is nothing to show");
            return;
        }
        Text_Title.Key = $"RewardTitle_{data.type}";
        var rewards = GameUtils.Item.Merge(data.rewards);
        // Rounds up: 5 rewards need 1 line, 7 need (7 + 4) / 5 = 2, and none need 0.
        int lines = (rewards.Count + Columns - 1) / Columns;
        m_scrollRect.Content!.Height = lines * CellSize;
        // With 4 lines the content is 480 high but the visible part stays at 360, so scrolling is
        // turned on.
        m_scrollRect.Enabled = lines > SeenLines;
        rewardNode.Height = Math.Min(lines, SeenLines) * CellSize;
        bg.Height = rewardNode.Height + Margin;
        // A short line stands in the middle.
        float first = (1 - Math.Min(rewards.Count, Columns)) / 2f * CellSize;
        // Places are the middles of cells, measured from the top middle. Three rewards stand at x
        // = -120, 0 and 120; of seven, the last has i = 6 and lies at x = -120, y = -180.
        for (int i = 0; i < rewards.Count; i++) Add(rewards[i], first + i % Columns * CellSize, -(i / Columns + .5f) * CellSize);
    }

    public override void OnClose() => Clear();

    void Add(DropItemData reward, float x, float y)
    {
        // A cell that could not be made is skipped; its place stays empty and the others do not
        // move up.
        if (UIResourceCreator.CreateItemDefault(m_scrollRect.Content!.Node) is not { } cell) return;
        var box = cell.Node.Box!;
        (box.Anchor, box.Pivot, box.AnchoredPosition) = (Align.Top.Point(), new(.5f, .5f), new(x, y));
        cell.Node.LocalScale = new(CellScale);
        cell.SetData(new ItemData(reward.DropId, reward.DropCount));
        cell.OnInit();
        _cells.Add(cell);
    }

    void Clear()
    {
        foreach (var cell in _cells) GameTools.DestroyGameObject(cell.Node);
        _cells.Clear();
    }
}

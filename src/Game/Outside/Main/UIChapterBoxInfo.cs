/*
 * Shows a box's rewards in a row inside a bubble placed at the box. OnInit builds the pool of
 * cells once; each OnShow sizes the background, refills the row and places the bubble. The width
 * must be set before KeepOnScreen, which reads it.
 */
using System.Numerics;

namespace Brimwold.UI;

/// <summary>A bubble above a box that cannot be opened yet: what is inside.</summary>
public sealed class UIChapterBoxInfo : UIBase
{
    /// <param name="Rewards">Items with their counts.</param>
    /// <param name="WorldPosition">Of the box.</param>
    public sealed record ChapterBoxInfoParam(List<int[]> Rewards, Vector3 WorldPosition);

    const float Step = 120, Edge = 30, CellScale = .6f, Margin = 16;

    public Box m_bg = null!, m_imagebg = null!, m_parentNode = null!;
    public ButtonCtrl m_button = null!;

    LocalEngineObjctPool _pool = null!;

    public override void OnInit()
    {
        m_button.onClick = CloseSelf;
        _pool = LocalEngineObjctPool.Create(m_parentNode.Node);
        if (UIResourceCreator.CreateRewardItemBig(_pool.Node) is { } cell) _pool.CreateCache<RewardItemCtrl>(cell.Node);
    }

    public override void OnShow()
    {
        if (TransferData is not ChapterBoxInfoParam box) return;
        // Three rewards give 120 * 3 + 30 = 390.
        m_imagebg.Width = Step * box.Rewards.Count + Edge;
        ShowRewards(GameUtils.Item.ToDropItemDataList(box.Rewards));
        m_bg.Node.Position = box.WorldPosition with { Z = m_bg.Node.Position.Z };
        KeepOnScreen(box.WorldPosition.X);
    }

    /// <summary>The arrow still points at the box.</summary>
    void KeepOnScreen(float middle)
    {
        float scale = m_bg.Node.LocalScale.X, screen = GameUtils.UI.GetUISize().X;
        // Half the drawn width plus the margin; the cap at half the screen keeps Clamp's lower
        // bound from passing its upper one, which would throw.
        float edge = Math.Min(m_imagebg.Width * scale / 2 + Margin, screen / 2);
        // Only the background shifts, in units before scaling. At scale 1 and width 390 the edge
        // is 211, so a box at 100 moves it by 111.
        UIAssistant.SetAnchorPositionX(m_imagebg, (Math.Clamp(middle, edge, screen - edge) - middle) / scale);
    }

    void ShowRewards(List<DropItemData> items)
    {
        // Cells of the last showing go back before new ones are taken.
        _pool.Collect<RewardItemCtrl>();
        for (int i = 0; i < items.Count; i++)
        {
            var cell = _pool.DeQueue<RewardItemCtrl>();
            GameTools.SetParentByScale(cell.Node, m_parentNode.Node, new(CellScale));
            cell.SetData(items[i]);
            // Centres the row: three cells stand at -120, 0 and 120.
            cell.Node.Box!.AnchoredPosition = new((i - (items.Count - 1) / 2f) * Step, 0);
        }
    }
}

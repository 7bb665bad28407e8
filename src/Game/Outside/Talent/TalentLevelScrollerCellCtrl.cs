/*
 * Fills one row of the talent list and is filled anew whenever the scroller hands the row another
 * level. SetData stacks the talents upwards from the foot of the row, then sets the big talent and
 * the level badge by the topmost one; PlayUnlock later finds a talent among them.
 */
namespace Brimwold;

/// <summary>What a level of the player offers: ordinary talents one above the other, and beside the last of them a big one.</summary>
public sealed class TalentLevelScrollerCellCtrl : Component
{
    const float BigTalentOffsetY = -3;

    public Node NormalParent = null!;
    public TalentItemCtrl CopyItem = null!, SuperTalentItemCtrl = null!;
    public TalentLevelCtrl LevelCtrl = null!;

    readonly List<TalentItemCtrl> _items = [];

    /// <param name="step">From one talent to the next.</param>
    public void SetData(TalentLevelGroup group, float step, Action<TalentItemCtrl> onClick)
    {
        var talents = group.NormalTalents;
        while (_items.Count < talents.Count) _items.Add(CopyItem.Node.Copy(NormalParent).Get<TalentItemCtrl>()!);
        // Runs over the whole pool, which only grows, so that items left over from a fuller level
        // are hidden.
        for (int i = 0; i < _items.Count; i++) Show(_items[i], i < talents.Count ? talents[i] : null, step * i, onClick);
        float top = step * (talents.Count - 1);
        // With three talents and a step of 300, top is 600 and the big one sits at 600 - 35 - 3 =
        // 562.
        Show(SuperTalentItemCtrl, group.BigTalent, top - (TalentPageCtrl.BigCellSize - TalentPageCtrl.NormalCellSize) / 2 + BigTalentOffsetY, onClick);
        UIAssistant.SetAnchorPositionY(LevelCtrl.Node.Box!, TalentPageCtrl.NormalCellSize / 2 + top);
        LevelCtrl.Show(group);
    }

    public void PlayUnlock(TalentItemData talent)
    {
        // Hidden items still hold the talent of an earlier level, hence the look at Active.
        foreach (var item in _items.Append(SuperTalentItemCtrl))
            if (item.Node.Active && item.TalentData == talent) item.PlayUnlock();
    }

    static void Show(TalentItemCtrl item, TalentItemData? talent, float y, Action<TalentItemCtrl> onClick)
    {
        item.Node.Active = talent != null;
        if (talent == null) return;
        UIAssistant.SetAnchorPositionY(item.Node.Box!, y);
        item.SetData(talent, onClick);
    }
}

/*
 * Times three things with a bag of 500 pieces: opening the equipment page, scrolling through it,
 * and merging. Opening and scrolling share Open, which enters the main screen and fills the
 * EquipManager directly, while merging starts from a saved state given as JSON. Each game started
 * here is ended with App.Stop before the next.
 */
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>The page of somebody who has found 500 pieces of equipment.</summary>
static class Equipment
{
    const int Pieces = 500, Games = 4;

    /// <summary>
    /// The fastest of four games counts, since other work on the computer can only add time.
    /// </summary>
    public static Figure MeasureOpening() => new("equipment-page", Enumerable.Range(0, Games).Min(static _ =>
    {
        double opening = Open();
        App.Stop();
        return opening;
    }), 50);

    public static Figure MeasureList()
    {
        Open();
        QevGame.UI.TryGetUI(WindowID.MainUIPanel, out var screen);
        double slowest = Windows.ScrollThrough(((MainUIPageEquip)((MainUIPanel)screen!).GetUIMainBase((int)MainPageType.eEquip)!).ScrollRectCtrl);
        App.Stop();
        return new("equipment-frame", slowest, 16.7);
    }

    /// <summary>From the tap until the player sees what 300 of them have become.</summary>
    public static Figure MeasureMerging()
    {
        const int merged = 300, kinds = 3, best = 3010410, patience = 20_000;
        // The first 300 pieces are 100 each of 3010400, 3010401 and 3010402; the other 200 are
        // 3010410. Their row ids, 1000 to 1499, stay below lastRowId.
        string pieces = string.Join(", ", Enumerable.Range(0, Pieces).Select(i => $$"""{"rowId": {{1000 + i}}, "equipId": {{(i < merged ? best - 10 + i % kinds : best)}}, "level": 1}"""));
        double fastest = Enumerable.Range(0, Games).Min(game =>
        {
            MainScreen.Enter("wait 1", $$"""{"level": {"level": 2}, "lastRowId": 2000, "equipment": [{{pieces}}]}""");
            // The window is opened and given a frame before the clock starts, so its opening is
            // not counted.
            QevGame.UI.OpenUI(WindowID.EquipCombineUIPanel);
            Frames.Next();
            QevGame.UI.TryGetUI(WindowID.EquipCombineUIPanel, out var window);
            double time = Timing.Milliseconds(() =>
            {
                ((EquipCombineUIPanelCtrl)window!).ButtonCombineAll.onClick!();
                for (int left = patience; left > 0 && !QevGame.UI.TryGetUI(WindowID.EquipCombineAllUpUIPanel, out _); left--) Frames.Next();
            });
            // Of 500 pieces at most 350 may be left; otherwise the time would be that of a merge
            // that hardly happened.
            if (EquipManager.Instance.Equips.Count > Pieces - merged / 2) throw new InvalidOperationException("nothing was merged");
            App.Stop();
            return time;
        });
        return new("merging", fastest, 1000);
    }

    /// <returns>Milliseconds until the page is drawn.</returns>
    static double Open()
    {
        MainScreen.Enter("wait 1");
        int[] kinds = [.. CsvAssistant.GetEquipCfgCsv().GetTable().Select(row => row.id)];
        EquipManager.Instance.OnLoginEquipUpdate(Enumerable.Range(1, Pieces).Select(i => new Proto.Common.EquipmentDto { RowId = (ulong)i, EquipId = (uint)kinds[i % kinds.Length], Level = 1 }));
        // Wears the first piece found for each part, so the pieces above must cover every part or
        // First throws.
        EquipManager.Instance.OnLoginWearUpdate([.. Enumerable.Range(1, EquipManager.WearPosParts.Count).Select(part => EquipManager.Instance.Equips.Values.First(equip => equip.GetPart() == part).RowID)]);
        Frames.Next();
        // The left side runs first: the jump to the page is timed, then the frame after it.
        return Frames.Cost(static () => QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eEquip)) + Frames.Next();
    }
}

namespace Brimwold;

/// <summary>The odds of a box by quality, and what belongs to each.</summary>
public sealed class UpBoxRatePanelCtrl_New : Component
{
    public Node ContentRoot = null!;
    public UpBoxLayoutItem ContentLayoutItem = null!;

    readonly List<UpBoxLayoutItem> _blocks = [];

    public void Show(RatePanelArgs args)
    {
        StopRoutines();
        Get<ScrollView>()!.Place = default;
        foreach (var block in _blocks) block.Node.Destroy();
        _blocks.Clear();
        if (CsvAssistant.GetEquipmentBox_CNCsv().GetRowByKey(args.BoxId) is { } row) StartRoutine(ShowQualities(row));
    }

    public void OnLanguageChange() => _blocks.ForEach(static block => block.OnLanguageChange());

    /// <summary>The best first. Each has many pictures, so one comes with each frame.</summary>
    IEnumerator<Wait> ShowQualities(EquipmentBox_CNRow box)
    {
        // The large box has nothing of the lowest quality.
        int lowest = box.ID == ShopBox.Small.Row ? 1 : 2;
        var pieces = box.EquipsID.ToLookup(static id => CsvAssistant.GetEquipCfgCsv().GetRowByKey(id) is { } piece ? piece.rank + piece.show_quality : 0);
        for (int i = box.Rates.Length - 1; i >= 0; i--)
        {
            var block = ContentLayoutItem.Node.Copy(ContentRoot).Get<UpBoxLayoutItem>()!;
            block.Node.Active = true;
            block.Show(lowest + i, box.Rates[i], pieces[lowest + i]);
            _blocks.Add(block);
            yield return Wait.Frame;
        }
    }
}

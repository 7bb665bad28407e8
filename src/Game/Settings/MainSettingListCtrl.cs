/*
 * Builds a drop-down from Values by copying CopyItem under ItemRoot, and keeps the copies in
 * _options. A tap writes Current through the subclass, then Refresh reads it back for the head row
 * and the marks. Init has to run before Refresh has options to mark.
 */
namespace Brimwold;

/// <summary>A row of the settings that shows what is chosen, and drops down to show all that can be.</summary>
public abstract class MainSettingListCtrl<T, TOption> : Component where TOption : MainSettingOptionCtrl<T>
{
    public DropDownListCtrl LanguageDropDownList = null!;
    public Node ItemRoot = null!;
    public TOption LangItemCtrlSelect = null!, CopyItem = null!;

    readonly List<TOption> _options = [];

    protected abstract IEnumerable<T> Values { get; }
    protected abstract T Current { get; set; }

    public void Init()
    {
        foreach (var old in _options) old.Node.DestroyNow();
        _options.Clear();
        foreach (var value in Values)
        {
            var option = CopyItem.Node.Copy(ItemRoot).Get<TOption>()!;
            option.Node.Active = true;
            option.Set(value);
            _options.Add(option);
        }
        // The buttons go in in the order of _options, so that the index of a tap finds its option.
        LanguageDropDownList.Init([.. _options.Select(option => option.Get<ButtonCtrl>()!)]);
        LanguageDropDownList.OnItemClick = i =>
        {
            Current = _options[i].Value;
            Refresh();
        };
        Refresh();
    }

    public void Refresh()
    {
        LangItemCtrlSelect.Set(Current);
        foreach (var option in _options) option.ShowSelect(EqualityComparer<T>.Default.Equals(option.Value, Current));
    }
}

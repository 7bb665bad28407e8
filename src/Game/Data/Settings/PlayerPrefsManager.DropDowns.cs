/*
 * Remembers the option chosen in each drop-down list, parsed from stored JSON on first use and
 * written back whole after a choice. Clearing drops memory too, or the next choice would store the
 * old ones again.
 */
namespace Brimwold;

public sealed partial class PlayerPrefsManager
{
    const string DropDownKey = "Key_DropDownData";

    DropDownData? _dropDowns;

    DropDownData DropDowns => _dropDowns ??= DropDownData.FromJson(Prefs.GetText(DropDownKey));

    /// <summary>What was chosen in a drop-down list; false when nothing was.</summary>
    public bool TryGetDropDownSelection(int id, out int option) => DropDowns.TryGetChoice(id, out option);

    public void SetDropDownSelection(int id, int option)
    {
        DropDowns.SetChoice(id, option);
        Prefs.SetText(DropDownKey, DropDowns.ToJson());
    }

    void ClearDropDowns()
    {
        Prefs.Delete(DropDownKey);
        _dropDowns = null;
    }
}

namespace Brimwold;

/// <summary>A button that leads from one order of a list to the next, and remembers it.</summary>
public abstract class SortCtrl<T> : Component
{
    public ButtonCtrl ButtonSort = null!;
    public Text TextSort = null!;

    /// <summary>Another order was chosen.</summary>
    public event Action? Changed;

    /// <summary>Key of the stored setting.</summary>
    protected abstract string Setting { get; }

    protected abstract (string TextKey, Func<List<T>> GetList)[] Orders { get; }

    public List<T> GetList() => Orders[GetSortIndex()].GetList();

    public void OnLanguageChange() => TextSort.Value = MultiLanguageAssistant.GetLanguage(Orders[GetSortIndex()].TextKey);

    protected override void Wake()
    {
        // The order that he wants may be several taps away.
        ButtonSort.IfSkipClickValid = true;
        ButtonSort.onClick = () =>
        {
            PlayerPrefsEncrypt.SetInt(Setting, (GetSortIndex() + 1) % Orders.Length);
            OnLanguageChange();
            Changed?.Invoke();
        };
    }

    int GetSortIndex() => Math.Clamp(PlayerPrefsEncrypt.GetInt(Setting), 0, Orders.Length - 1);
}

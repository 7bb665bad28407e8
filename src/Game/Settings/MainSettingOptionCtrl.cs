namespace Brimwold;

/// <summary>Something to choose from a list of the settings, and also what is chosen now.</summary>
public abstract class MainSettingOptionCtrl<T> : Component
{
    public Node? SelectBG;
    public Text Text = null!;

    [NotKept] public T Value { get; private set; } = default!;

    public void Set(T value)
    {
        Value = value;
        Show(value);
    }

    public void ShowSelect(bool selected) => GameTools.SetActiveSafe(SelectBG, selected);

    protected abstract void Show(T value);
}

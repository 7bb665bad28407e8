namespace Brimwold;

/// <summary>One of several tabs: a tap turns it on, and only the others turn it off again.</summary>
public sealed class ToggleCtrl : Component, IPointerClick
{
    public Node ActiveRoot = null!, InActiveRoot = null!;
    public QevText activeText = null!, inActiveText = null!;

    Action? _onActive;
    bool _isOn;

    /// <summary>Which look it begins with is up to the template.</summary>
    /// <param name="onActive">Shows the page and turns the other tabs off.</param>
    public void Init(bool isOn, string activeKey, string inactiveKey, Action? onActive)
    {
        _isOn = isOn;
        activeText.Value = MultiLanguageAssistant.GetLanguage(activeKey);
        inActiveText.Value = MultiLanguageAssistant.GetLanguage(inactiveKey);
        _onActive = onActive;
    }

    public void Toggle()
    {
        _isOn = !_isOn;
        if (_isOn) _onActive?.Invoke();
        ActiveRoot.Active = _isOn;
        InActiveRoot.Active = !_isOn;
    }

    public void TriInActive()
    {
        if (_isOn) Toggle();
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (!_isOn) Toggle();
    }
}

namespace Brimwold;

/// <summary>A place for a <see cref="UILineCtrlOne"/>, which is made when it is first needed.</summary>
public sealed class UILineCtrl : Component
{
    public UILineCtrlOne? _one;

    public void SetText(string s) => One?.SetText(s);
    public void SetFontSize(int size) => One?.SetFontSize(size);
    public void SetColor(Color color) => One?.SetColor(color);
    public void SetInterval(float interval) => One?.SetInterval(interval);
    public void SetOutInterval(float interval) => One?.SetOutInterval(interval);
    public void SetY(float y) => Node.Box!.AnchoredPosition = new(0, y);

    UILineCtrlOne? One => _one ??= UIResourceCreator.CreateUILineOne(Node);
}

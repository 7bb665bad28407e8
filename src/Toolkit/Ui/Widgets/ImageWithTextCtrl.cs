namespace Brimwold;

/// <summary>A picture and a text that stand in a row as one group; the template tells which comes first.</summary>
public sealed class ImageWithTextCtrl : Component
{
    public Image iconImage = null!;
    public Text descText = null!;

    public void SetText(string a, string b) => descText.Value = a + b;
    public void SetIcon(Sprite? sprite) => iconImage.Sprite = sprite;
    public void SetColor(Color color) => descText.Color = color;
    public void SetInterval(float interval) => Node.GetOrAdd<Row>().Gap = new(interval);
}

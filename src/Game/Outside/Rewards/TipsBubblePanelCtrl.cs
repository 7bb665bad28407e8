using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>A bubble that points at something. It stays inside the screen, its arrow on what it tells about.</summary>
public sealed class TipsBubblePanelCtrl : UIBase
{
    /// <summary>The middle of its lower edge is the point that it tells about.</summary>
    public Node Root = null!;
    public Node Left = null!, Right = null!;
    public Image ImageArrow = null!;
    public Text TextName = null!, TextInfo = null!;

    public void Show(Box rect, string title, string content)
    {
        TextName.Value = title;
        TextInfo.Value = content;
        Node.Box!.RebuildNow();
        var place = GameUtils.GetWorldRect(rect);
        Show(new(place.Center.X, place.Top, 0));
    }

    public void Show(Vector3 position)
    {
        Node.Position = position;
        Root.Position = position;
        float left = Left.Position.X, right = Right.Position.X;
        float aside = left < 0 ? -left : right > Screen.Width ? Screen.Width - right : 0;
        Root.Position = position with { X = position.X + aside };
        ImageArrow.Node.Position = ImageArrow.Node.Position with { X = position.X };
    }

    public override void OnUpdate()
    {
        if (Input.AnyHeld) CommonPropsInfoManager.Instance.HideTipsBubble();
    }
}

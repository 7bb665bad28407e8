/*
 * Reads the icons from the layout of the text on its node at each draw, so it holds no copy to
 * keep in step; an icon without a sprite is skipped.
 */
namespace Brimwold;

/// <summary>Beside a text: draws the pictures that its tags name, &lt;q=ui/Icon_Clock&gt;, or short &lt;q=exp&gt;.</summary>
public sealed class InlineIcons : Drawable
{
    Text _text = null!;

    protected override void Wake() => _text = Get<Text>()!;

    protected override float Overhang => _text.Px;

    protected override void Draw(Painter painter, in Place place)
    {
        var icons = _text.Layout.Icons;
        for (int i = 0; i < icons.Count; i++)
        {
            if (Sprites.Get(icons[i].Name == "exp" ? "ui/Icon_Crystal" : icons[i].Name) is not { } picture) continue;
            var room = _text.IconAt(icons[i].Index);
            // The longer side fills the room's width: 40 by 20 in a room 10 wide becomes 10 by 5.
            var size = picture.Size * (room.Width / Math.Max(picture.Size.X, picture.Size.Y));
            painter.Sprite(picture, Rect.Around(room.Center, size), place, new Paint(Color));
        }
    }
}

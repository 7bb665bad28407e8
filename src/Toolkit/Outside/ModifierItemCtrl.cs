using System.Numerics;

namespace Brimwold;

/// <summary>A rule of a day, in a list that shrinks until all of them fit.</summary>
public sealed class ModifierItemCtrl : Component
{
    const float Smallest = .1f;

    public Text Desc = null!;
    public Image Icon = null!;

    Vector2 _size;

    /// <summary>There are no rules yet that it could not show.</summary>
    public bool SetModifier(int id) => true;

    /// <summary>However small its parent gets, the text has the same room on the screen.</summary>
    public void UpdateByScale(float scale) => Desc.Node.Box!.Size = _size / Math.Max(Smallest, scale);

    protected override void Wake()
    {
        Desc.Node.Box!.RebuildNow();
        _size = Desc.Node.Box.Size;
    }
}

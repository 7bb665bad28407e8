namespace Brimwold.Engine;

/// <summary>
/// A component that knows how large its node would like to be: a picture, a text. When its answers change it calls
/// <see cref="Box.Invalidate"/>.
/// </summary>
public interface IContentSize
{
    /// <summary>Null while there is nothing to show.</summary>
    /// <param name="height">The height, where it is given and the width may follow it.</param>
    float? WidthFor(float? height);

    /// <summary>The height at the width that the box has got.</summary>
    float? HeightFor(float width);

    /// <summary>It behaves like text: it asks for room even where it is stretched, and gives way in a row that is too narrow.</summary>
    bool Flows => false;
}

using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// What takes touches: the box of its node, so that nothing below gets them. By itself it is invisible and does nothing else;
/// the controls derive from it. <c>blocks="true"</c> in templates.
/// </summary>
public class TouchArea : Component
{
    /// <summary>A smaller box is touched in an area of this size about its middle.</summary>
    protected internal virtual Vector2 LeastSize => default;
}

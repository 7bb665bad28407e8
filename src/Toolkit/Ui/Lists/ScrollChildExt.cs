namespace Brimwold;

/// <summary>Lets a scroll view inside another one that goes the other way keep drags that lean far from its own way.</summary>
public sealed class ScrollChildExt : Component
{
    /// <summary>How far they may lean, in degrees; 45 is what every view does by itself.</summary>
    public float quaterAngle = 72;

    protected override void Start()
    {
        var view = Get<ScrollView>()!;
        view.Leaning = MathF.Tan(float.DegreesToRadians(quaterAngle));
        if (Node.Parent?.GetAbove<ScrollView>()?.Horizontal == view.Horizontal) GLog.LogError("{0}: the view around {1} goes the same way.", GetType().Name, Node);
    }
}

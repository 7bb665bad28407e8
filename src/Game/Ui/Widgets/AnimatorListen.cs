namespace Brimwold;

/// <summary>Tells its owner of the events of the animators on its node, and on which node it was.</summary>
public sealed class AnimatorListen : Component
{
    public Action<Node, string>? m_listen;

    public void Listen(string eventParameter) => m_listen?.Invoke(Node, eventParameter);

    protected override void Wake()
    {
        if (Get<Animator>() is { } animator) animator.Happened += Listen;
    }
}

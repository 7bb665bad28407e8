namespace Brimwold;

/// <summary>Tells its owner of the events of the animators on its node.</summary>
public sealed class AnimatorEvent : Component
{
    public Action<string>? OnEventTrigger;

    public void OnAnimatorEvent(string eventName) => OnEventTrigger?.Invoke(eventName);

    protected override void Wake()
    {
        if (Get<Animator>() is { } animator) animator.Happened += OnAnimatorEvent;
    }
}

namespace Brimwold;

/// <summary>A dialog outside the window system: of the sign-in, for minors, or a page to read. Its manager opens it.</summary>
public abstract class PopupObject : Component
{
    /// <summary>Seconds in which its last picture fades.</summary>
    const float FadeTime = .12f;

    /// <summary>Whoever keeps it in his stack.</summary>
    internal Action<PopupObject>? Closed;

    /// <summary>Every time it is opened; what it says is there.</summary>
    public virtual void Initialize() { }

    public virtual void ForceClose()
    {
        if (Node.Active) Afterimage.Leave(FadeTime);
        Node.Active = false;
        Closed?.Invoke(this);
    }

    /// <summary>The back key was pressed while it was the newest dialog; false hands the key on.</summary>
    public virtual bool OnBack()
    {
        ForceClose();
        return true;
    }
}

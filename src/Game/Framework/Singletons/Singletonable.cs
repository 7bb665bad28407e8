namespace Qev;

public class Singletonable
{
    /// <summary>Called whenever the instance is asked for, so it has to bear repetition.</summary>
    public virtual void OnInstanceCreate() { }
}

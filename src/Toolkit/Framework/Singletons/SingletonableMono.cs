/*
 * Declares the hook that SingletonMono calls after adding the new instance.
 */
namespace Qev;

public class SingletonableMono : QevMono
{
    public virtual void OnInstanceCreate() { }
}

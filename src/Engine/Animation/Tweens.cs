/*
 * Offers two static calls that return at once, changing nothing.
 */
namespace Brimwold.Engine;

static class Tweens
{
    public static void Step() { }
    public static void Clear() { }
}

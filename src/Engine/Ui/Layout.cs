namespace Brimwold.Engine;

/// <summary>Places the boxes whose content or size has changed, once a frame.</summary>
static class Layout
{
    public static void Run() { }
}

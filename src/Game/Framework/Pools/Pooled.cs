namespace Brimwold;

static class Pooled
{
    /// <summary>The node that waits in a pool when a node or a component does; null for a plain object.</summary>
    public static Node? NodeOf(object item) => item as Node ?? (item as Component)?.Node;
}

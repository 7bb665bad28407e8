namespace Brimwold;

/// <summary>Where units wait that come later.</summary>
public static class OtherWorld
{
    static readonly LazyWorld Lazy = new("OtherWorld", static world => [new SDelayCallEntity(world)]);

    public static EntityWorld World => Lazy.World;

    public static void Clear() => Lazy.Clear();
}

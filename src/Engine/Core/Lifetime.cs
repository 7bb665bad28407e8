using System.Diagnostics.CodeAnalysis;

namespace Brimwold.Engine;

/// <summary>Something that can be destroyed while others still hold a reference to it.</summary>
public interface ILifetime
{
    bool IsDestroyed { get; }
}

public static class Lifetime
{
    /// <summary>
    /// The one way to ask whether a kept reference still stands for something: false for null and for what was destroyed.
    /// </summary>
    public static bool Alive([NotNullWhen(true)] this ILifetime? thing) => thing is { IsDestroyed: false };
}

/// <summary>
/// Marks a field or property that templates may fill and copies carry. Public fields and public properties with a
/// setter are kept anyway; everything else starts fresh in a copy.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class KeptAttribute : Attribute;

/// <summary>Marks a public field or property that a copy must not take over.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotKeptAttribute : Attribute;

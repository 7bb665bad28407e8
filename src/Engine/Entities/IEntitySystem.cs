namespace Brimwold.Engine;

/// <summary>One rule of a world, applied to all entities it concerns, once in each step.</summary>
public interface IEntitySystem
{
    /// <param name="seconds">The scaled time since the last step.</param>
    void Update(float seconds);
}

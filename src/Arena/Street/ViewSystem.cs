using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>The fuller the street, the farther away the camera.</summary>
sealed class ViewSystem(Battle battle, Camera camera) : IEntitySystem
{
    /// <summary>World units a second by which the view grows.</summary>
    const float Speed = .4f;

    public void Update(float seconds) => camera.HalfHeight = Maths.Towards(camera.HalfHeight, Wave.At(battle.Clock).View, Speed * seconds);
}

/*
 * Holds the main parts, which turn a volley and a shot's index into the parameters of one bullet's
 * flight. Those with a TargetType ask MainCreatorAssistant for the aim at each call, so shots of
 * one volley may go to different targets. Their result goes on to the sub part, if there is one.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Straight at somebody; each shot chooses for itself.</summary>
sealed record MainCreator_Straight(int TargetType) : IMainLauncherParamCreator
{
    public IBulletTypeParam GetLauncherParam(Volley volley, int index)
    {
        var direction = (MainCreatorAssistant.GetTargetPos(TargetType, volley.Place) - volley.Place).Normalized();
        // Sector and Arc turn their shots from this direction, so shot 0 has to be made before the
        // others; until then it is the volley's default, along Z.
        if (index == 0) volley.FirstDirection = direction;
        return new BulletParam_Straight(direction);
    }
}

/// <summary>In a ring round the hero.</summary>
sealed record MainCreator_Satellite(float Radius, float RadiusAddition) : IMainLauncherParamCreator
{
    /// <summary>
    /// The ring is shared out evenly: four shots start at 0, 90, 180 and 270 degrees. The radius
    /// grows with the hero's own bullet size, not with the weapon's.
    /// </summary>
    public IBulletTypeParam GetLauncherParam(Volley volley, int index) =>
        new BulletParam_Satellite(Radius * BattleUnitRegistry.PlayerStats.GetBulletShapeRate(), 360f / volley.Count * index, RadiusAddition, true, volley.Place);
}

/// <summary>Up into the air, more or less.</summary>
sealed record MainCreator_Parabola(float Gravity, float Angle) : IMainLauncherParamCreator
{
    public IBulletTypeParam GetLauncherParam(Volley volley, int index) => new BulletParam_Parabola(Rand.Float(-Angle, Angle), Gravity);
}

/// <summary>Appears at its aim.</summary>
sealed record MainCreator_Const(int TargetType) : IMainLauncherParamCreator
{
    public IBulletTypeParam GetLauncherParam(Volley volley, int index) => new BulletParam_Const(MainCreatorAssistant.GetTargetPos(TargetType, volley.Place));
}

/// <summary>Stays beside the hero.</summary>
sealed record MainCreator_OffsetWithPlayer : IMainLauncherParamCreator
{
    public IBulletTypeParam GetLauncherParam(Volley volley, int index) => new BulletParam_OffsetWithPlayer();
}

/// <summary>In a high curve at somebody.</summary>
sealed record MainCreator_Bezier(int TargetType) : IMainLauncherParamCreator
{
    const float Height = 2;

    /// <summary>
    /// The curve's middle point hangs on the firing place, 2 units along Z, and does not move with
    /// the target.
    /// </summary>
    public IBulletTypeParam GetLauncherParam(Volley volley, int index) =>
        new BulletParam_Bezier(MainCreatorAssistant.GetTargetPos(TargetType, volley.Place), volley.Place + Vector3.UnitZ * Height);
}

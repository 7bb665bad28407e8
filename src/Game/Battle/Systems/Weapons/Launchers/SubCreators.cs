/*
 * Holds the sub parts, which take the parameters a main part made for a shot and change or replace
 * them. Some keep the given direction or target, others use only the volley's place, count, first
 * direction or luck. On parameters of the wrong kind, some hand them back unchanged, with or
 * without an error in the log.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>A fan about the way of the first shot.</summary>
sealed record SubCreator_Straight_Sector(float AngularSpacing) : ISubLauncherParamCreator
{
    public IBulletTypeParam GetLauncherParam(IBulletTypeParam param, Volley volley, int index, float heading)
    {
        // A single shot must keep its aim; the sum below would turn it by (0 - 0.5) *
        // AngularSpacing.
        if (volley.Count == 1) return param;
        // With four shots and a spacing of 10, the turns from the first direction are -20, -10, 0
        // and 10 degrees.
        if (param is BulletParam_Straight) return new BulletParam_Straight(EcsMath.GetRotatePos(volley.FirstDirection, default, (index - volley.Count / 2f) * AngularSpacing));
        // Logged for the first shot only, so that a volley does not repeat the error for each
        // bullet.
        if (index == 0) GLog.LogError("SubCreator_Straight_Sector handle param error - {0}", param.GetType().Name);
        return param;
    }
}

/// <summary>Out and back.</summary>
sealed record SubCreator_Straight_FlyBack(float Acceleration) : ISubLauncherParamCreator
{
    public IBulletTypeParam GetLauncherParam(IBulletTypeParam param, Volley volley, int index, float heading) =>
        param is BulletParam_Straight straight ? new BulletParam_FlyBack(straight.Direction, Acceleration) : Misfit(param);

    /// <summary>
    /// The shot still flies, in the way the main part chose, and the error is logged for each shot.
    /// </summary>
    static IBulletTypeParam Misfit(IBulletTypeParam param)
    {
        GLog.LogError("Can't convert param - {0} to Straight_FlyBack, make sure main creator is correct", param.GetType().Name);
        return param;
    }
}

/// <summary>To all sides.</summary>
sealed record SubCreator_Straight_Circle : ISubLauncherParamCreator
{
    /// <summary>
    /// The main part's direction is dropped: three shots go to 0, 120 and 240 degrees wherever the
    /// aim was.
    /// </summary>
    public IBulletTypeParam GetLauncherParam(IBulletTypeParam param, Volley volley, int index, float heading) =>
        new BulletParam_Straight(EcsMath.GetDirection(360f / volley.Count * index));
}

/// <summary>After the hero.</summary>
sealed record SubCreator_Straight_FollowPlayer : ISubLauncherParamCreator
{
    public IBulletTypeParam GetLauncherParam(IBulletTypeParam param, Volley volley, int index, float heading) => new BulletParam_FollowPlayer();
}

/// <summary>Turns towards the hero on its way.</summary>
sealed record SubCreator_Straight_TrackPlayer(float IgnoreTrackDuration, float LimitAngle, float TotalAngle) : ISubLauncherParamCreator
{
    /// <summary>
    /// Parameters that are not straight leave a zero vector as the starting direction.
    /// </summary>
    public IBulletTypeParam GetLauncherParam(IBulletTypeParam param, Volley volley, int index, float heading) =>
        new BulletParam_TrackPlayer(IgnoreTrackDuration, LimitAngle, TotalAngle, param is BulletParam_Straight straight ? straight.Direction : default);
}

/// <summary>In waves.</summary>
sealed record SubCreator_Straight_Sin(float ZScale, float XScale) : ISubLauncherParamCreator
{
    public IBulletTypeParam GetLauncherParam(IBulletTypeParam param, Volley volley, int index, float heading) =>
        param is BulletParam_Straight straight ? new BulletParam_Sin(ZScale, XScale, straight.Direction) : param;
}

/// <summary>To all sides in a bow, beginning with the way of the first shot.</summary>
sealed record SubCreator_Straight_Arc(float Angle) : ISubLauncherParamCreator
{
    /// <summary>
    /// Only the straight main part sets the first direction; after any other the bow begins along
    /// Z.
    /// </summary>
    public IBulletTypeParam GetLauncherParam(IBulletTypeParam param, Volley volley, int index, float heading) =>
        new BulletParam_Arc(EcsMath.GetRotatePos(volley.FirstDirection, default, 360f / volley.Count * index), Angle);
}

/// <summary>Round the place where it was fired.</summary>
sealed record SubCreator_Satellite_Const : ISubLauncherParamCreator
{
    public IBulletTypeParam GetLauncherParam(IBulletTypeParam param, Volley volley, int index, float heading)
    {
        // The copy differs in this one flag, so radius, angle and centre stay as the main part set
        // them.
        if (param is BulletParam_Satellite orbit) return orbit with { IsPlayerPos = false };
        GLog.LogError("Convert satellite param failed.  param is not type of BulletParam_Satellite - {0}", param.GetType().Name);
        return param;
    }
}

/// <summary>Bombs thrown into a ring.</summary>
sealed record SubCreator_Bezier_FireBomb(float Radius) : ISubLauncherParamCreator
{
    const float Height = .5f;

    public IBulletTypeParam GetLauncherParam(IBulletTypeParam param, Volley volley, int index, float heading)
    {
        // The luck is one number for the whole volley, so it turns the ring without spoiling the
        // spacing: four shots with luck 0.5 go to 45, 135, 225 and 315 degrees. A given heading is
        // used as it is.
        if (float.IsNaN(heading)) heading = 360f / volley.Count * (volley.Luck + index);
        var way = EcsMath.GetDirection(heading) * Radius;
        // The bend follows the sideways part of the throw: it changes sign between left and right
        // and is zero for a throw straight along Z.
        return new BulletParam_Bezier(volley.Place + way, EcsMath.GetBezierMiddlePos(volley.Place, volley.Place + way, Height * way.X));
    }
}

/// <summary>Dropped from above near its aim, in a wide bow.</summary>
sealed record SubCreator_Bezier_Drone(float RandomRadius) : ISubLauncherParamCreator
{
    const float Bend = 5;

    public IBulletTypeParam GetLauncherParam(IBulletTypeParam param, Volley volley, int index, float heading)
    {
        if (param is not BulletParam_Bezier curve) return param;
        // Drawn anew for each shot, so bombs with the same target still land apart, within
        // RandomRadius if the disc has radius 1.
        var luck = Rand.Disc() * RandomRadius;
        var target = curve.Target + new Vector3(luck.X, 0, luck.Y);
        // The middle is worked out again from the shifted target, and the main part's own middle
        // is dropped. A target 3 units to the side gives a bend of 15.
        return new BulletParam_Bezier(target, EcsMath.GetBezierMiddlePos(volley.Place, target, Bend * (target.X - volley.Place.X)));
    }
}

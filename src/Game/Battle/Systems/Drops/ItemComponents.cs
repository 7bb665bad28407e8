using System.Numerics;

namespace Brimwold;

/// <param name="Picture">For <see cref="ItemManager.GetPicture"/>.</param>
/// <param name="Scale">Of a picture of the usual size.</param>
/// <param name="Since">The time at which it fell.</param>
public record struct CItemMoveData(Vector3 Position, int Picture, float Scale, float Since);

/// <param name="TrailId">Its trail in the <see cref="BulletManager"/>; −1 for none.</param>
/// <param name="TriggerFx">Effect where it lies when it is drawn to the hero.</param>
/// <param name="DestroyFx">Effect at the hero when it arrives.</param>
public record struct CItemInfoData(BattleItemType Type, int TrailId, int TriggerFx, int DestroyFx);

/// <param name="Strength">Speed towards the hero; below 0 it first moves away.</param>
public record struct CItemFly(bool IsFly, float Strength);

/// <summary>Flies to the hero by itself after so many seconds.</summary>
public record struct CItemFlyWait(float Timer);

/// <summary>Thrown from one place to another.</summary>
public record struct CItemFlyBezier(float Time, Vector3 StartPos, Vector3 EndPos, Vector3 MiddlePos);
public record struct CItemFlyBezierParam(float Value);

/// <summary>An arrow at the edge of the picture shows where it lies.</summary>
public record struct CItemGuideData(int GuideSingleId);

namespace Brimwold;

/// <summary>Brings him back once in a run. Some make him better each time he comes back, whoever brought him.</summary>
public sealed class Weapon_PowerArmor : Gear
{
    /// <summary>Once for each revival.</summary>
    static List<int> Used => GameDataHub.Battle.UsedReviveWeapons.Ids;

    protected override void OnInit()
    {
        base.OnInit();
        // A run that goes on keeps what he has won by it.
        if (Used.Contains(WeaponId)) Strengthen();
        else if (Hero.DeathTask is { } death)
            death.Add(new TaskItem_Death_Revive(death, TaskDeathHandler.Death_Revive_PowerArmor, Param("ReviveHpPercent"), superRevive: false, EReviveType.EQUIP));
        Hero.RevivedEvent += OnRevive;
    }

    protected override void OnDeInit()
    {
        Hero.RevivedEvent -= OnRevive;
        base.OnDeInit();
    }

    void OnRevive()
    {
        Used.Add(WeaponId);
        Strengthen();
    }

    void Strengthen()
    {
        AttributeValue[] gain = [new(Stat.ApRate, UpgradeParam("ReviveApRate", 1)), new(Stat.EntityMoveSpeedRate, UpgradeParam("ReviveMoveSpeedRate", 1))];
        Buff.Set([.. Used.Where(id => id == WeaponId).SelectMany(_ => gain)]);
    }
}

/*
 * Adds sound numbers to Const.Sound as static properties, so that a caller writes
 * Const.Sound.Heal_Sound as if the member were declared there. Each property returns a fixed
 * number and keeps no state, so there is no order of calls to respect. The rows are not sorted by
 * number, and no two of them share one. A new row therefore has to be checked against the whole
 * table, not just against its neighbours.
 */
namespace Brimwold;

/// <summary>Rows of the table of sounds that older code refers to by name.</summary>
public static class SoundIds
{
    /// <summary>
    /// These are properties and not constants, so they cannot stand in a case label, an attribute
    /// or a default argument. A member of the same name declared in Const.Sound itself would win
    /// over the one here.
    /// </summary>
    extension(Const.Sound)
    {
        public static int PlayerBornSound => 2005;
        public static int Gold_Gc_Sound => 4015;
        public static int Sight_Ready_Sound => 4016;
        public static int Sight_Cancel_Sound => 4017;
        public static int Hero_Hit_Sound => 2002;
        public static int HeroDeath_Sound => 2003;
        public static int Shield_Front_Sound => 3003;
        public static int Shield_Back_Sound => 3004;
        public static int Heal_Sound => 4031;
        public static int Invincible_Sound => 4032;
        public static int Laser_Sound => 4033;
        // The Combo rows do not form one range: fire, ice and thunder are 4054 to 4056, while the
        // others lie between 4020 and 4036. Don't work out one from another.
        public static int ComboFire_Sound => 4054;
        public static int ComboIce_Sound => 4055;
        public static int IceSplit_Sound => 4034;
        public static int ComboThunder_Sound => 4056;
        public static int ComboLaser_Sound => 4022;
        public static int ComboBomb_Sound => 4021;
        public static int ComboTrace_Sound => 4030;
        public static int ComboBlackHole_Sound => 4020;
        public static int ComboShadowCopy_Sound => 4036;
        public static int UIBoxGetUI_Show_Sound => 4037;
        public static int UIBoxGetUI_GetPrev_Sound => 4038;
        public static int UIBoxGetUI_Get_Sound => 4039;
        public static int UIBoxGetUI_BoxBoom => 4040;
        public static int MonsterBoss_Warning => 4008;
        public static int MonsterBossDrop => 4009;
        public static int UIGoldAcquire => 4041;
        public static int UIFireworks => 4042;
        public static int MonsterDrop => 3011;
        public static int PastorBossDead_Sound => 4044;
        public static int ProtagonistUp_Sound => 4004;
        public static int RotatingSoundId => 4051;
        public static int ShowTipSoundId => 4053;
        public static int MagicBulletId => 4057;
        public static int EquipWaveSound => 4058;
        public static int EquipThunderSound => 4059;
        public static int EquipDropStoreSound => 4060;
        public static int AddHPMaxSound => 4061;
        public static int EquipSoulAttackSound => 4062;
        public static int EquipBeatBackSound => 4063;
        public static int EquipPeaceShieldSound => 4064;
        public static int EquipBattleFlagSound => 4079;
        // Not the same sound number as Invincible_Sound, which is 4032.
        public static int InvincibleSkill => 4088;
        public static int BossMagicMove => 4089;
        // Differs from Heal_Sound, which is 4031; the two names are not interchangeable.
        public static int SkillHeal => 4090;
        public static int SkillSummon => 4091;
        public static int SkillHide => 4092;
        public static int SkillStone => 4093;
        public static int SkillPigRush => 4094;
        public static int SkillVampire => 4095;
        public static int GoblinDie => 4096;
        public static int SkillProtect => 4097;
        public static int SkillOctopus => 4098;
        public static int ComboChange => 4099;
        public static int ActiveSkillPopCharge => 4001;
        public static int Hydra_Move1 => 5042;
        public static int Hydra_Move2 => 5043;
        public static int Tower_CardChoose => 5045;
        public static int Talent_LevelUp => 4065;
        public static int Talent_Card => 4066;
        public static int Shop_DiamondBoxBomb => 4073;
        public static int Shop_DiamondBoxWaggle => 4074;
        public static int UnlockSystem => 4081;
        // Comes right after RotatingSoundId, 4051, in number, though it stands far from it in the
        // table.
        public static int SkillRotateEnd => 4052;
        public static int GameOverUI_Digital_Scroll => 4083;
        public static int Sound_PiggyDiamond => 4084;
        public static int BossShow => 4101;
    }
}

/*
 * Gives fixed ids, text keys and codes a name, so that callers write the name and not the number.
 * Two kinds of group stand side by side. Nested classes hold true constants and two read-only
 * collections, while extension blocks add static properties that are read as if they belonged to
 * the class in Const, as in Const.Chapter.DefaultTowerChapterId. A property runs at each read and
 * cannot stand in a case label, an attribute or a default argument. A number means something only
 * within its group: 100001 is a monster in Monster and a curve in Curce.
 */
namespace Brimwold;

/// <summary>Rows, keys and codes that older code refers to by name; more of <see cref="Const"/>.</summary>
public static class ConstMore
{
    /// <summary>
    /// True constants, so they fit case labels. The compiler copies the number into the code that
    /// uses it, and another assembly keeps the old one until it is built again.
    /// </summary>
    public static class DailyStageID
    {
        public const int GoldStage = 1;
        public const int ScrollStage = 2;
    }

    /// <summary>
    /// The two ids lie 10000 apart, 5001 and 15001, and neither is derived from the other here.
    /// Change each by hand.
    /// </summary>
    public static class DailyTask
    {
        public const int AllFinishTask = 5001;
        public const int AllFinishTask_Daily = 15001;
    }

    /// <summary>
    /// The values 1 and 2 are also those of DailyStageID. All are plain int, so the compiler does
    /// not notice when an id of one group is passed where the other is meant.
    /// </summary>
    public static class EquipPoolId
    {
        public const int SmallBoxID = 1;
        public const int LargeBoxID = 2;
    }

    public static class LimitGiftPack
    {
        public const int BreakIcePack = 101001;
    }

    public static class Modifier
    {
        /// <summary>
        /// One array serves all readers. The keyword readonly fixes the reference and not the
        /// elements, so whoever wants to add or replace an id has to work on a copy, or the change
        /// shows everywhere until the program ends.
        /// </summary>
        public static readonly int[] DefaultModifiers = [100102, 200403];
    }

    public static class Monster
    {
        public const int DefaultEnemyId = 100001;
        public const int JellyMonsterId = 100012;
        public const int SkillMonsterId = 100013;
        public const int AddBallMonsterId = 100010;
        public const int ShowSkillMonsterId = 100011;
        public const int RemoteShootMonster = 100017;
        public const int ObstacleMonsterId = 400009;
        public const int DefaultWorldBoss = 600001;
        /// <summary>
        /// A float among whole-number ids, and no row of a table. It is written as a fraction: 0.2
        /// is one fifth, so it compares with health divided by full health and not with a number up
        /// to 100.
        /// </summary>
        public const float MonsterWeakIdleHPPercent = 0.2f;
    }

    public static class Ball
    {
        public const int DefaultBallId = 110100;
        /// <summary>
        /// A set, so that asking whether a ball is in it takes one lookup however many ids are
        /// added. DefaultBallId, 110100, is not among them. The set is shared and can be changed by
        /// its readers, so treat it as read-only.
        /// </summary>
        public static readonly HashSet<int> WeakBalls = [10015, 10016, 10017];
    }

    public static class Talent
    {
        public const int TalentStoneID = 1070001;
        public const int TalentBigLevelId = 1000;
    }

    /// <summary>
    /// The two ends of a run of ids. From 1061000 to 1061004 there are five ids when the end counts
    /// and four when it does not. Nothing here settles which, so look at the comparison that uses
    /// them before moving an end.
    /// </summary>
    public static class PetFood
    {
        public const int PetFoodStart = 1061000;
        public const int PetFoodEnd = 1061004;
    }

    /// <summary>
    /// The ids are not neighbours: 141008 lies between them and has no name here. Do not step from
    /// one to the other by adding 1.
    /// </summary>
    public static class DropID
    {
        public const int Equipment = 141007;
        public const int Pet = 141009;
    }

    /// <summary>Text keys, and beginnings of text keys.</summary>
    public static class CommonString
    {
        /// <summary>
        /// Ends in an underscore because it is only the beginning of a key, and the caller appends
        /// the rest: with 101 behind it, the key is PortraitName_101. The constant and its text are
        /// spelled differently. The text is what a lookup uses, so renaming the constant changes no
        /// key, but correcting the text does.
        /// </summary>
        public const string ProtraitName = "PortraitName_";
        public const string ProtraitDesc = "PortraitInfo_";
        /// <summary>
        /// A whole key, to be looked up as it stands; nothing is appended, unlike the two above.
        /// </summary>
        public const string KnapsackTitle = "Knapsack_Title";
        public const string KnapsackEmpty = "Knapsack_Empty";
    }

    /// <summary>Rows of the curve table.</summary>
    public static class Curce
    {
        /// <summary>
        /// Stands apart from the others, which run without a gap from 100018 to 100025. The same
        /// number is Monster.DefaultEnemyId, where it means a monster and not a curve.
        /// </summary>
        public const int MonsterMoveDefault = 100001;
        public const int MissileOffset = 100018;
        public const int MissilePosition = 100019;
        public const int MissileSpeed = 100020;
        public const int MonsterThrowCurve = 100021;
        public const int SpiderMoveCurve = 100022;
        public const int SpiderBossMoveCurve = 100023;
        public const int ComboDropCurve = 100024;
        public const int RewardTurnRotateCurve = 100025;
    }

    /// <summary>
    /// Read as members of Const.ActivityID. An ordinary member of that class with the same name
    /// would win over the one here without a warning, so look there before adding a name or
    /// changing a number.
    /// </summary>
    extension(Const.ActivityID)
    {
        public static int Christmas => 2103;
        public static int NewYearFes => 2105;
        public static int ChristmasGift => 2104;
        public static int SpringGift => 2116;
        public static int SpringGiftSec => 2117;
        public static int PetUpBox => 2110;
        public static int SpringFesFir => 2113;
        public static int SpringFesSec => 2114;
        public static int ValentineFes => 2115;
        public static int ValentineGift => 2118;
        // In this group and the two pairs of carnivals below, a gift has the number of its
        // carnival plus 2: 2121 goes with 2123, and 2128 with 2130. It is no general rule, since
        // Christmas and its gift are 1 apart and Valentine and its gift 3. Take the gift by its
        // name and do not calculate it.
        public static int NewSpringCarnival_Fir => 2121;
        public static int NewSpringCarnival_Sec => 2122;
        public static int NewSpringGift_Fir => 2123;
        public static int NewSpringGift_Sec => 2124;
        public static int KiteCarnival_fir => 2127;
        public static int EasterCarnival_sec => 2128;
        public static int KiteGift_fir => 2129;
        public static int EasterGift_sec => 2130;
        public static int LabourCarnival_fir => 2133;
        public static int MotherCarnival_sec => 2134;
        public static int LabourGift_fir => 2135;
        public static int MotherGift_sec => 2136;
    }

    /// <summary>
    /// Each default is the first number of its own thousand, from 3001 to 7001. Some also occur in
    /// other groups: 5001 is the scroll chapter here and DailyTask.AllFinishTask there.
    /// </summary>
    extension(Const.Chapter)
    {
        public static int DefaultDailyChapterId => 3001;
        public static int DefaultCoinChapterId => 4001;
        public static int DefaultScrollChapterId => 5001;
        public static int DefaultRankChapterId => 6001;
        public static int DefaultTowerChapterId => 7001;
    }

    /// <summary>
    /// Ids of effects, in no numeric order, so search for a number in the whole block before giving
    /// it to a new name. Neighbouring numbers need not belong together either.
    /// </summary>
    extension(Const.Effect)
    {
        public static int HpChanger => 110001;
        public static int ThunderLine => 142035;
        public static int Thunder => 142036;
        public static int DeadBomb => 142037;
        // Another effect than ComboBomb, which is 142076. Both names are live values, and
        // exchanging them changes which effect is asked for.
        public static int ComboBombOld => 142038;
        public static int Missile => 142039;
        public static int RandomH => 142040;
        public static int FireWall => 142041;
        public static int RecoverLife => 142042;
        public static int Invincible => 142043;
        public static int AddHP => 142061;
        public static int RebornEffect => 142062;
        // For fire, ice, thunder, bomb and black hole, the smoke is the effect plus 1, as in
        // 142066 and 142067. This does not carry over to ComboFissionEffect: 142095 plus 1 is
        // MonsterSplitEffect.
        public static int ComboFire => 142066;
        public static int ComboFireSmoke => 142067;
        public static int ComboIce => 142068;
        public static int ComboIceSmoke => 142069;
        public static int ComboThunder => 142070;
        public static int ComboThunderSmoke => 142071;
        public static int ComboBomb => 142076;
        public static int ComboCombSmoke => 142077;
        public static int MagicBullet => 142082;
        public static int ComboBlackHole => 142080;
        public static int ComboBlackHoleSmoke => 142081;
        public static int ComboFissionEffect => 142095;
        public static int MonsterSplitEffect => 142096;
        public static int SplitCreateNewMonsterEffect => 142097;
        public static int MonsterBulletArrow => 142100;
        public static int MonsterStoneRuptureEffect => 142102;
        public static int MonsterPastorHealEffect => 142104;
        public static int MonsterArrowDizzinessEffect => 142106;
        public static int MonsterSummonNewMonsterEffect => 142107;
        public static int MonsterSummonNewMonsterOverEffect => 142108;
        public static int MonsterLaserEffect => 142110;
        public static int PriestKingHealEffect => 142114;
        public static int MonsterPastorBossDeadEffect => 142116;
        public static int MonsterPastorBossRuptureEffect => 142117;
        public static int MonsterSummonBossDeadEffect => 142119;
        public static int MonsterSummonBossDeadBlast => 142120;
        public static int MonsterJumpDropDown => 142044;
        public static int MonsterJumpBossDropDown => 142121;
        public static int Blastomere_SplitHit => 142057;
        public static int ProtagonistUp_Effect => 142021;
        public static int Attackers_Effect => 142131;
        public static int Egg_Effect => 142134;
        public static int EggCreate_Effect => 142135;
        public static int DivineShield_ShieldEffect => 142136;
        public static int SymbiosisLine => 142150;
        public static int TranspositionEffect => 142151;
        public static int EngulfEffect => 142152;
        public static int PaladinLine => 142154;
        public static int PaladinShield => 142155;
        public static int BulletMaxArrow => 142133;
        public static int PeaShooterBullet => 150033;
        public static int VampireBat => 142149;
        // Elite variants have no fixed distance from the plain ones: the arrow goes from 142133 to
        // 142158, which is 25, and the bat from 142149 to 142159, which is 10. Choose them by
        // name.
        public static int EliteBulletMaxArrow => 142158;
        public static int EliteVampireBat => 142159;
        public static int BombDoctorSetout => 142024;
        public static int IceDizzyEffect => 142181;
        public static int IceBreakEffect => 142182;
        public static int PriestSkillEffect => 142184;
        public static int ArcherArrow => 142186;
        public static int PlayerBornEffect => 142183;
        public static int ModifierFogEffect => 142190;
        public static int LowHpKillEffect => 142191;
        public static int EquipWave => 150001;
        public static int EquipThunder => 150002;
        public static int EquipSkillDropAerolite => 150003;
        public static int EquipSkillAeroliteSmoke => 150004;
        public static int EquipHatBurn => 150005;
        public static int EquipPeaceShield => 150006;
        public static int EquipBeatBack => 150007;
        public static int EquipSoulAttack => 150008;
        public static int EquipLastBloodEffect => 150009;
        public static int EquipThunderHit => 150010;
        public static int EquipBeatBack_Bullet => 150011;
        public static int EquipBeatBackRange8 => 150012;
        public static int EquipSoulSuck => 150013;
        public static int EquipSoulPlayerDown => 150014;
        public static int EquipNumbness => 150015;
        public static int EquipPassive => 150016;
        public static int AddHpMax => 150017;
        public static int EquipAddAttack => 150018;
        public static int EquipDefense => 150019;
        public static int EquipTypeSpecialAddAttack => 150020;
        public static int EquipBattleShout => 150022;
        public static int EquipAddBall => 150023;
        // The poison variants lie far from the effects with matching names: PriestKingHealEffect
        // is 142114 and PriestKingPoisonEffect 150026. One cannot be calculated from the other.
        public static int MonsterPastorPoisonEffect => 150025;
        public static int PriestKingPoisonEffect => 150026;
        public static int PriestPoisonSkillEffect => 150027;
        public static int EquipBigWave => 160060;
        public static int EquipSkillDropBigAerolite => 160061;
        public static int EquipSkillBigAeroliteSmoke => 160062;
        public static int EquipSkillSeckill => 160063;
        public static int EquipSkillAddAttack => 160064;
        // Lies between EquipTypeSpecialAddAttack, 150020, and EquipBattleShout, 150022, as
        // UISystemUnlockEffect lies between 150023 and 150025. A test for a range of equipment
        // numbers would therefore catch these two as well.
        public static int UITalentLevelUp => 150021;
        public static int UISystemUnlockEffect => 150024;
    }

    extension(Const.Equip)
    {
        // Player and weapon share the number 101, so a mix-up of the two does not show while only
        // defaults are in use.
        public static int DefaultPlayerId => 101;
        public static int DefaultWeaponId => 101;
        public static int DefaultHatId => 0;
        // One text and not a list: the reader has to split it at the commas. GameTools.GetListInt
        // with a comma as separator yields five numbers in the written order, 2, 3, 6, 10 and 15.
        public static string DefaultEquipBigLevels => "2,3,6,10,15";
        public static int EquipMaxQuality => 20;
    }

    /// <summary>
    /// These are properties, so a switch cannot name them as case labels. Compare with == or in a
    /// when clause.
    /// </summary>
    extension(Const.ErrorCode)
    {
        public static int MultiPlayerLogin => 105;
        public static int RewardAlreadyGot => 114;
        public static int TowerTimeCountDown => 2501;
    }

    extension(Const.Shop)
    {
        public static int ShopTypeDailyCharge => 7;
        // Takes the key from ShopSectionData at each read, so the key is kept in one place and a
        // change there arrives here by itself.
        public static string String_ShopPurchaseDiamondPanel => ShopSectionData.PurchaseDiamond.Key;
        public static string String_ShopDiamondToCoinPanel => ShopSectionData.DiamondToCoin.Key;
        public static string String_ShopDailyStorePanel => ShopSectionData.DailyStore.Key;
        public static string String_ShopDiamondBoxPanel_CN => ShopSectionData.DiamondBox_CN.Key;
        public static string String_ShopDiamondBoxPanel => ShopSectionData.DiamondBox.Key;
        public static string ShopChapterBoxPanel => ShopSectionData.ChapterBox.Key;
        public static string String_ShopEquipUpBoxPanel => ShopSectionData.EquipUpBox.Key;
        public static string String_ShopMonthlyUpBoxPanel => ShopSectionData.MonthlyEquipUpBox.Key;
        // This key and the three after it are written out here and do not come from
        // ShopSectionData. If such a panel is renamed, the text has to be changed by hand, and the
        // compiler will not point to it.
        public static string String_ShopDiamondPetBoxPanel => "ShopDiamondPetBoxPanel";
        public static string String_ShopPetUpBoxPanel => "ShopPetUpBoxPanel";
        public static string String_ShopNormalPetUpBoxPanel => "ShopNormalPetUpBoxPanel";
        public static string String_ShopPetHydraBoxPanel => "ShopPetHydraBoxPanel";
        public static string String_ShopTimeLimitSEquipUpBoxPanel => ShopSectionData.LimitedBox.Key;
    }

    /// <summary>
    /// Ids of sounds. Names end in _Sound, Sound, SoundId or none of these, but all are used alike,
    /// as plain int. They do not follow the effects: ComboFire is effect 142066 and sound 4054,
    /// ComboBlackHole is effect 142080 and sound 4020.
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
        public static int InvincibleSkill => 4088;
        public static int BossMagicMove => 4089;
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
        public static int SkillRotateEnd => 4052;
        public static int GameOverUI_Digital_Scroll => 4083;
        public static int Sound_PiggyDiamond => 4084;
        public static int BossShow => 4101;
    }

    extension(Const.Url)
    {
        public static string FeedBack_Url => BuildSettings.FeedbackUrl;
        // Follows the privacy address, so both names lead to the same page, and a change there
        // changes this one too.
        public static string TermsOfService_Url => Const.Url.PrivacyPolicy_Url;
    }
}

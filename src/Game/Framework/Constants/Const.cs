namespace Brimwold;

/// <summary>Rows of the tables, text keys, panels and server codes that code refers to by name.</summary>
public static partial class Const
{
    public static class Chapter
    {
        public const int DefaultMissionId = 1;
        public const int DefaultDailyChapterId = 3001;
        public const int DefaultCoinChapterId = 4001;
        public const int DefaultScrollChapterId = 5001;
        public const int DefaultRankChapterId = 6001;
        public const int DefaultTowerChapterId = 7001;
    }

    public static class DailyStageID
    {
        public const int GoldStage = 1;
        public const int ScrollStage = 2;
    }

    public static class DailyTask
    {
        public const int AllFinishTask = 5001;
        public const int AllFinishTask_Daily = 15001;
    }

    public static class Equip
    {
        public const int DefaultPlayerId = 101;
        public const int DefaultWeaponId = 101;
        public const int DefaultHatId = 0;
        public const string DefaultEquipBigLevels = "2,3,6,10,15";
        public const int EquipSoulStartId = 1062001;
        public const int EquipSoulEndId = 1062026;
        public const int EquipMaxQuality = 20;
    }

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
        public const float MonsterWeakIdleHPPercent = 0.2f;
    }

    public static class Ball
    {
        public const int DefaultBallId = 110100;
        public static readonly HashSet<int> WeakBalls = [10015, 10016, 10017];
    }

    public static class Talent
    {
        public const int TalentStoneID = 1070001;
        public const int TalentBigLevelId = 1000;
    }

    public static class PetFood
    {
        public const int PetFoodStart = 1061000;
        public const int PetFoodEnd = 1061004;
    }

    public static class DropID
    {
        public const int Equipment = 141007;
        public const int Pet = 141009;
    }

    public static class Portrait
    {
        public const int PortraitDefaultId = 5100001;
        public const int PortraitFrameDefaultId = 5000001;
        public const int PortraitFrameTopOneId = 5000026;
    }

    /// <summary>Text keys, and beginnings of text keys.</summary>
    public static class CommonString
    {
        public const string ProtraitName = "PortraitName_";
        public const string ProtraitDesc = "PortraitInfo_";
        public const string KnapsackTitle = "Knapsack_Title";
        public const string KnapsackEmpty = "Knapsack_Empty";
    }
}

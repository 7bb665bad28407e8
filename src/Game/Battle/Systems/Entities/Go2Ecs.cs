namespace Brimwold;

/// <summary>From a picture to its entity.</summary>
public static partial class Go2Ecs
{
    public static void DestroyEntityByGoIndex(int index) { }

    /// <summary>Harm to the first is done to the second, too.</summary>
    public static void LinkEntity2EntityHp(int index1, int index2) { }
    public static void UnLinkEntity2EntityHp(int index1, int index2) { }
    public static void TakeDamageEvent(int index, int value) { }
}

/*
 * Picks the two icons that stand for a Christmas box from the id of its activity; with any other
 * id it logs an error and leaves both icons alone.
 */
namespace Brimwold;

/// <summary>The two best pieces of a chest with better odds.</summary>
public sealed class ModelIconCtrl : Component
{
    public Image LIcon = null!, RIcon = null!;

    public void InitWithID(int upBoxId)
    {
        var (left, right) = upBoxId switch
        {
            Const.ActivityID.ChristmasUpBox_A => (1, 2),
            Const.ActivityID.ChristmasUpBox_B => (4, 3),
            Const.ActivityID.ChristmasUpBox_C => (6, 5),
            _ => default,
        };
        // The default pair is (0, 0), and no known box uses 0, so it marks an unknown id.
        if (left == 0)
        {
            GLog.LogError("UpBoxID WRONG,Should be christmas up box ID");
            return;
        }
        LIcon.Sprite = SpriteManager.GetDivineEquipUI($"{left}");
        RIcon.Sprite = SpriteManager.GetDivineEquipUI($"{right}");
    }
}

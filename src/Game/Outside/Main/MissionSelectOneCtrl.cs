namespace Brimwold;

/// <summary>A chapter in the list of chapters, with a lock while it is out of reach.</summary>
public sealed class MissionSelectOneCtrl : Component
{
    /// <summary>Stands behind the last chapter for all that are still to come.</summary>
    public const int ComingSoon = 99999;

    public Image Image_Icon = null!;
    public Node LockMask = null!, LockIcon = null!;

    [NotKept] public MissionRow? m_Data { get; private set; }

    public void Init(MissionRow row)
    {
        m_Data = row;
        bool soon = row.ID == ComingSoon;
        Image_Icon.Sprite = ChapterText.GetIcon(soon ? "Texture/MissionIcon/Mission_WaitForNew" : row.Icon);
        SetLock(!soon && GameDataHub.User.Chapter.GetCurrentChapterId() < row.ID);
    }

    public void SetLock(bool locked) => LockMask.Active = LockIcon.Active = locked;
}

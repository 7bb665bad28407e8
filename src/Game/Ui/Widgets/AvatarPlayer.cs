namespace Brimwold;

/// <summary>The hero's figure, dressed by what he wears. His legs and the rest of him move by themselves.</summary>
public sealed class AvatarPlayer : Component
{
    const string DefaultSkin = "Skin_Default", Idle = "Idle", IdleDown = "Idle_Down", MoveDown = "Move_Down", Death = "Death", Joy = "Show_Suit";
    const int TrackUp = 1, TrackDown = 2;

    /// <summary>What he holds hangs there.</summary>
    public List<Node> WeaponHolder = [];

    Rig? _rig;
    EquipAvatarRow? _config;
    bool _isGlad;

    [NotKept] public bool IsMoving { get; private set; }

    /// <param name="skinId">A row of the table of looks; without one he wears his working clothes.</param>
    public void SetSkin(int skinId)
    {
        _config = CsvAssistant.GetEquipAvatarCsv().GetRowByKey(skinId);
        SetSkin(_config is { spineSkin: { Length: > 0 } skin } ? skin : DefaultSkin);
    }

    public void SetSkin(string skin)
    {
        if (_rig?.HasSkin(skin) == true) _rig.Skin = skin;
    }

    public void SetSkinDefault() => SetSkin(DefaultSkin);

    /// <param name="onComplete">Comes at the end; of a loop, each time.</param>
    public RigEntry? PlayAnimation(int track, string name, bool loop, Action? onComplete = null)
    {
        var entry = _rig?.Play(name, loop, track);
        if (entry != null) entry.Ended += onComplete;
        return entry;
    }

    public void SetMoving(bool isMove, bool playAnimation)
    {
        IsMoving = isMove;
        if (!playAnimation) return;
        if (_isGlad) PlayAlone(isMove ? Idle : Joy, true);
        if (isMove || !_isGlad) PlayAnimation(TrackDown, isMove ? MoveDown : IdleDown, true);
    }

    /// <summary>From now on he jumps for joy wherever he stands.</summary>
    public void Rejoice()
    {
        _isGlad = true;
        SetMoving(IsMoving, true);
    }

    /// <returns>Null for a look without an attack.</returns>
    public RigEntry? PlayAttack(Action? onComplete) => PlayAnimation(TrackUp, _config?.attackAnimation ?? "", false, onComplete);

    /// <summary>Spins the drum of his revolver back to full.</summary>
    public void PlayRearm() => PlayAnimation(TrackUp, "ZuoLun_Rearm", false);

    public void PlayIdle() => PlayAlone(Idle, true);
    public void PlayDead() => PlayAlone(Death, false);

    public void PlayRevive()
    {
        _rig?.SetupPose();
        PlayAlone(Idle, false);
    }

    /// <summary>Shows off what he wears, if there is something to show.</summary>
    public void PlayShow()
    {
        if (_config == null || _rig?.Has(_config.showAnimation) != true) return;
        PlayAlone(_config.showAnimation, false);
        _rig.Queue(Idle, true);
    }

    protected override void Wake() => _rig = Node.GetBelow<Rig>(inactive: true);

    void PlayAlone(string name, bool loop)
    {
        _rig?.Clear();
        PlayAnimation(0, name, loop);
    }
}

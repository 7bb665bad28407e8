namespace Brimwold;

/// <summary>
/// Which features of the game are open to the player: those that the server has noted, and those whose row in the table of functions
/// says so.
/// </summary>
public sealed partial class SystemUnlockManager : SingleClass<SystemUnlockManager>
{
    /// <summary>Chapters and waves are written in one number.</summary>
    const int WavesOfChapter = 10000;

    /// <summary>Text of a feature that nothing can open.</summary>
    const int StillAsleep = 30103;

    /// <summary>The lowest bit of the server's mask.</summary>
    const int FirstNoted = 2;

    /// <summary>The other pages are always open.</summary>
    static readonly Dictionary<int, FunctionId> PageFunctionIds = new()
    {
        [(int)MainPageType.eShop] = FunctionId.Page_Shop,
        [(int)MainPageType.eEquip] = FunctionId.Page_Equip,
        [(int)MainPageType.eChallenge] = FunctionId.Page_Challenge,
        [(int)MainPageType.eTalent] = FunctionId.Page_Talent,
    };

    /// <summary>Still being built. Whoever finishes one takes it out of here.</summary>
    static readonly FunctionId[] Unfinished =
    [
        FunctionId.Page_Talent, FunctionId.Page_Shop, FunctionId.Page_Equip, FunctionId.ChapterBoxPurchase, FunctionId.Carnival7Days,
        FunctionId.Page_Shop_DailyStore, FunctionId.LevelInvest, FunctionId.PackPush, FunctionId.FirstPayReward, FunctionId.DailyPurchase,
    ];

    public bool IsFunctionOpen(FunctionId id) => IsFunctionSwitchOn(id) && (IsSetInServerMask(id) || IsUnlock(id));

    /// <summary>The server has noted it, whatever its rule says now.</summary>
    public bool IsFunctionUnlocked(FunctionId id) => IsFunctionSwitchOn(id) && IsSetInServerMask(id);

    public bool IsTabOpen(int tab) => !PageFunctionIds.TryGetValue(tab, out var id) || IsFunctionOpen(id);

    /// <summary>What its rule says alone.</summary>
    public bool IsUnlock(FunctionId id)
    {
        if (GetRow(id) is not { } row)
        {
            GLog.LogError("{0} isUnlockByType id:{1}", id, (int)id);
            return false;
        }
        var chapter = GameDataHub.User.Chapter;
        var (current, wave, limit) = (chapter.GetCurrentChapterId(), chapter.MaxMissionWave, row.unlock_lv);
        GLog.Log("SystemUnlock.IsUnlock[{0}] data.unlock_type:{1} missionId:{2} data.unlock_lv:{3} isEnter:{4}", id, row.unlock_type, current, limit, chapter.Done);
        switch (row.unlock_type)
        {
            case 1: return current > limit;
            case 2: return wave / WavesOfChapter >= limit || current > limit || current == limit && chapter.Done;
            case 3: return current == limit / WavesOfChapter ? wave >= limit : current > limit / WavesOfChapter;
            case 4: return EquipManager.Instance.HasAnyEquip();
        }
        GLog.LogError("SystemUnlock.IsUnlock id:[{0}] type:{1} error.", id, row.unlock_type);
        return false;
    }

    /// <summary>The makers of the game can switch some features off from afar.</summary>
    public bool IsFunctionSwitchOn(FunctionId id) => !Unfinished.Contains(id) && id switch
    {
        FunctionId.DailyPurchase => QuarnCloudConfigManager.IsMonthGiftEnabled(),
        FunctionId.DailyMission => QuarnCloudConfigManager.IsDailyMissionEnabled(),
        _ => true,
    };

    public bool IsSetInServerMask(FunctionId id) => GetMaskWithFunction((int)id) == Mask;
    public long GetMaskWithFunction(int id) => Mask | 1L << id;

    /// <summary>Notes it here and at the server.</summary>
    public void MarkFunctionUnlocked(FunctionId id)
    {
        if (IsSetInServerMask(id)) return;
        GameDataHub.User.SetSystemUnlockMask(GetMaskWithFunction((int)id));
        RequestSetServerMask((int)id);
    }

    public void RequestSetServerMask(int id)
    {
        if (id < FirstNoted) GLog.LogError("UpdateSystemMask Start From 2 but input {0}", id);
        else GameUtils.User.DoRequestUserUpdateSystemMask(id, true);
    }

    /// <summary>Why the player cannot use it yet.</summary>
    public string GetLockTip(FunctionId id) =>
        Unfinished.Contains(id) ? MultiLanguageAssistant.GetLanguage(StillAsleep, GetFunctionName(id)) :
        GetRow(id) is { } row ? MultiLanguageAssistant.GetLanguage(row.lockLanguageId, [.. row.args, GetFunctionName(id)]) : "";

    public string GetPageLockTip(int page) => GetLockTip(PageFunctionIds[page]);

    public string GetFunctionName(FunctionId id) => GetRow(id) is { } row ? LanguageManager.Instance.GetLanguageByID(row.functionLanguageId) : "";

    public bool GetFunctionIcon(FunctionId id, out string atlas, out string sprite)
    {
        var row = GetRow(id);
        (atlas, sprite) = (row?.atlasName ?? "", row?.resrouceName ?? "");
        return row != null;
    }

    static long Mask => GameDataHub.User.Info.SystemUnlockMask;

    static FunctionCfgRow? GetRow(FunctionId id) => CsvAssistant.GetFunctionCfgCsv().GetRowByKey((int)id);
}

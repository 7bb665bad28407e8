namespace Brimwold;

/// <summary>
/// Which features of the game are open to the player: those that the server has noted, and those whose row in the table of functions
/// says so.
/// </summary>
public sealed partial class SystemUnlockManager : SingleClass<SystemUnlockManager>
{
    /// <summary>Chapters and waves are written in one number.</summary>
    const int WavesOfChapter = 10000;

    /// <summary>The lowest bit of the server's mask.</summary>
    const int FirstNoted = 2;

    public bool IsFunctionOpen(FunctionId id) => IsFunctionSwitchOn(id) && (IsSetInServerMask(id) || IsUnlock(id));

    /// <summary>The server has noted it, whatever its rule says now.</summary>
    public bool IsFunctionUnlocked(FunctionId id) => IsFunctionSwitchOn(id) && IsSetInServerMask(id);

    /// <summary>The page of the battle always is.</summary>
    public bool IsTabOpen(int tab) => Features.Locking((MainPageType)tab) is not { } feature || IsFunctionOpen(feature.Id);

    /// <summary>What its rule says alone.</summary>
    public bool IsUnlock(FunctionId id)
    {
        if (GetRow(id) is not { } row)
        {
            DataLog.Error($"{id} isUnlockByType id:{(int)id}");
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
    public bool IsFunctionSwitchOn(FunctionId id) => Features.Of(id)?.IsSwitchedOn?.Invoke() != false;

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
    public string GetLockTip(FunctionId id) => GetRow(id) is { } row ? MultiLanguageAssistant.GetLanguage(row.lockLanguageId, [.. row.args, GetFunctionName(id)]) : "";

    public string GetPageLockTip(int page) => Features.Locking((MainPageType)page) is { } feature ? GetLockTip(feature.Id) : "";

    public string GetFunctionName(FunctionId id) => GetRow(id) is { } row ? MultiLanguageAssistant.GetLanguage(row.functionLanguageId) : "";

    public bool GetFunctionIcon(FunctionId id, out string atlas, out string sprite)
    {
        var row = GetRow(id);
        (atlas, sprite) = (row?.atlasName ?? "", row?.resrouceName ?? "");
        return row != null;
    }

    static long Mask => GameDataHub.User.Info.SystemUnlockMask;

    static FunctionCfgRow? GetRow(FunctionId id) => CsvAssistant.GetFunctionCfgCsv().GetRowByKey((int)id);
}

using Qev;

namespace Brimwold;

/// <summary>Owns the records: loads them once, and saves those that have changed.</summary>
public sealed class DataCenter : SingleClass<DataCenter>, IUpdate
{
    public const int User = 0, Battle = 1, Mode = 2;

    const float SaveEvery = .3f;
    const string CopySuffix = "_copy";

    readonly GameDataBase?[] _records = new GameDataBase?[3];
    float _saveTimer;

    /// <summary>Loads nothing yet: the records need the tables.</summary>
    public override bool Init(int moduleType)
    {
        FileUtils.Init();
        return base.Init(moduleType);
    }

    public void LoadAll()
    {
        _records[User] = LoadRecord<GameDataUser>();
        _records[Battle] = LoadRecord<GameDataBattle>();
        _records[Mode] = new GameModeManager();
        foreach (var record in _records) record!.Init();
        _saveTimer = 0;
        PrepareSaves();
    }

    /// <summary>Null before the records are loaded.</summary>
    public T? GetRecord<T>(int slot) where T : GameDataBase => _records[slot] as T;

    /// <summary>Time that the game is paused does not count.</summary>
    public override void OnUpdate(float deltaTime)
    {
        _saveTimer += Time.Delta;
        if (_saveTimer <= SaveEvery) return;
        _saveTimer = 0;
        SaveChanged();
    }

    /// <summary>The files are written before the file store ends in its turn.</summary>
    public override void Destroy()
    {
        SaveChanged();
        base.Destroy();
    }

    void SaveChanged()
    {
        foreach (var record in _records)
            if (record is { isDirty: true }) record.SaveData();
    }

    /// <summary>The first few times that a record is put into bytes take longer than a frame may.</summary>
    void PrepareSaves()
    {
        for (int i = 0; i < 3; i++)
            foreach (var record in _records) record!.buildPacket();
    }

    /// <summary>A new record when there is no file. A damaged one is set aside, and a copy of the last one that could be read goes on.</summary>
    static T LoadRecord<T>() where T : GameDataBase, new()
    {
        var fresh = new T();
        var file = new FileMgr.ReadData(fresh.filename, fresh.encrypt);
        var copy = file with { filename = file.filename + "_copy" };
        var record = Read<T>(file, out var failure);
        if (failure != null)
        {
            string? aside = FileMgr.Instance.SetAside(file);
            record = Read<T>(copy, out _);
            GLog.LogError("Local Data Load Failed! {0}: {1} It lies in {2} now; {3} goes on", file.filename, failure, aside, record == null ? "a new one" : "the last good copy");
        }
        record ??= fresh;
        record.SetLocalSave(true);
        if (failure != null) record.SetDirty();
        else if (record != fresh) FileMgr.Instance.WriteFile(new(copy.filename, record.buildPacket()!, copy.encrypt));
        return record;
    }

    /// <summary>Null when there is no file, and when it is damaged.</summary>
    static T? Read<T>(FileMgr.ReadData file, out string? failure) where T : GameDataBase
    {
        failure = null;
        try { return FileMgr.Instance.ReadFile(file) is { } bytes ? Bson.ToObject<T>(bytes) ?? throw new InvalidDataException("It is not what was written.") : null; }
        catch (Exception e)
        {
            failure = e.Message;
            return null;
        }
    }
}

using Qev;

namespace Brimwold;

/// <summary>Owns the records: loads them once, and saves those that have changed.</summary>
public sealed class DataCenter : SingleClass<DataCenter>, IUpdate
{
    public const int User = 0, Battle = 1, Mode = 2;

    const float SaveEvery = .3f;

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

    /// <summary>A new record when there is no file.</summary>
    static T LoadRecord<T>() where T : GameDataBase, new()
    {
        var record = new T();
        var file = new FileMgr.ReadData(record.filename, record.encrypt);
        var copy = file with { filename = file.filename + "_copy" };
        var saved = Read<T>(file, out var failure);
        if (saved == null && (Read<T>(copy, out var damage) != null || damage != null)) failure ??= "It is gone.";
        if (failure != null) return Recover<T>(file, copy, failure);
        record = saved ?? record;
        record.SetLocalSave(true);
        if (saved != null) FileMgr.Instance.WriteFile(new(copy.filename, saved.buildPacket()!, copy.encrypt));
        return record;
    }

    /// <summary>Sets a damaged file aside. A copy of the last one that could be read goes on.</summary>
    static T Recover<T>(FileMgr.ReadData file, FileMgr.ReadData copy, string failure) where T : GameDataBase, new()
    {
        string? aside = FileMgr.Instance.SetAside(file);
        var record = Read<T>(copy, out _);
        GLog.LogError("Local Data Load Failed! {0}: {1} {2} goes on, the damaged file {3}", file.filename, failure,
            record == null ? "A new one" : "The last good copy", aside == null ? "stays there, and nothing is saved" : $"lies in \"{aside}\"");
        record ??= new T();
        // What can be neither read nor moved may be whole: it is not written over.
        record.SetLocalSave(aside != null);
        record.SetDirty();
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

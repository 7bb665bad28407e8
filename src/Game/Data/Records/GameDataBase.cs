using Qev;

namespace Brimwold;

/// <summary>
/// A record that is kept from run to run: every public field and every public property that has a setter, even a private one.
/// Whoever changes it marks it as dirty; <see cref="DataCenter"/> saves it soon after.
/// </summary>
public abstract class GameDataBase
{
    public bool isDirty { get; private set; }

    /// <summary>Only then there is a file of the record.</summary>
    protected bool IsLocalSave { get; private set; }

    public virtual string filename => "";
    public virtual bool encrypt => true;

    public void Init() => OnInit();

    public void SetLocalSave(bool value) => IsLocalSave = value;

    /// <summary>False takes a save back that is still to come.</summary>
    public void SetDirty(bool value = true) => isDirty = value;

    /// <summary>Does not wait for the file.</summary>
    public virtual void SaveData()
    {
        if (!IsLocalSave) return;
        isDirty = false;
        FileMgr.Instance.WriteFile(new(filename, buildPacket()!, encrypt));
    }

    /// <summary>What the file holds; null for a record without one.</summary>
    public byte[]? buildPacket() => IsLocalSave ? Bson.ToBson(this) : null;

    protected virtual void OnInit() { }

    /// <summary>From now on these parts make this record dirty.</summary>
    protected void Bind(params ReadOnlySpan<GameDataChildBase> parts)
    {
        foreach (var part in parts) part.SetGameDataBase(this);
    }
}

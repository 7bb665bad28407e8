namespace Brimwold;

/// <summary>A part of a record. It is saved with the whole.</summary>
public abstract class GameDataChildBase
{
    // Not public: it would be saved.
    GameDataBase? _parent;

    public void SetGameDataBase(GameDataBase parent)
    {
        _parent = parent;
        OnInit();
    }

    public void SetDirty()
    {
        if (_parent == null) GLog.LogError("type:{0} is dong SetGameDataBase", GetType().Name);
        else _parent.SetDirty();
    }

    protected virtual void OnInit() { }

    /// <summary>Called with a member and its assignment, <c>Change(Gold, Gold = value)</c>: whether the value is another one. Then the record is dirty.</summary>
    protected bool Change<T>(T old, T value)
    {
        if (EqualityComparer<T>.Default.Equals(old, value)) return false;
        SetDirty();
        return true;
    }
}

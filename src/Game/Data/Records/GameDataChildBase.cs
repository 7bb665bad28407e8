namespace Brimwold;

/// <summary>A part of a record. It is saved with the whole.</summary>
public abstract class GameDataChildBase
{
    // Not public: it would be saved.
    GameDataBase? m_parent;

    public void SetGameDataBase(GameDataBase parent)
    {
        m_parent = parent;
        OnInit();
    }

    public void SetDirty()
    {
        if (m_parent == null) GLog.LogError("type:{0} is dong SetGameDataBase", GetType().Name);
        else m_parent.SetDirty();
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

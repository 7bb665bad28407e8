namespace Brimwold;

/// <summary>Gives its effect back some time after it has appeared.</summary>
public class AutoDespawn : Component
{
    /// <summary>In seconds; it stands still while the game is paused.</summary>
    public float DespawnTime = 2;

    float _pDespawnTime;
    bool _bStart;

    /// <summary>Counts from now on if the effect is shown, else from its next appearance.</summary>
    public void SetDespawnTime(float value) => DespawnTime = _pDespawnTime = value;

    protected override void OnEnable()
    {
        _pDespawnTime = DespawnTime;
        _bStart = true;
    }

    protected override void Update()
    {
        if (!_bStart || (_pDespawnTime -= Time.Delta) > 0) return;
        _bStart = false;
        QevGame.GameResource.Push(Node);
    }
}

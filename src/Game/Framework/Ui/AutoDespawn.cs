namespace Brimwold;

/// <summary>Gives its effect back some time after it has appeared.</summary>
public class AutoDespawn : Component
{
    /// <summary>In seconds; it stands still while the game is paused.</summary>
    public float DespawnTime = 2;

    float pDespawnTime;
    bool bStart;

    /// <summary>Counts from now on if the effect is shown, else from its next appearance.</summary>
    public void SetDespawnTime(float value) => DespawnTime = pDespawnTime = value;

    protected override void OnEnable()
    {
        pDespawnTime = DespawnTime;
        bStart = true;
    }

    protected override void Update()
    {
        if (!bStart || (pDespawnTime -= Time.Delta) > 0) return;
        bStart = false;
        QevGame.GameResource.Push(Node);
    }
}

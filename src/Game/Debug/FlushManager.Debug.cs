namespace Brimwold;

public sealed partial class FlushManager
{
    /// <summary>Its clock jumps to the end of the wave, unless it is held.</summary>
    public void EndWaveNow()
    {
        if (!_hasStarted || _stop.IsActive) return;
        CurrentTime = _nextWaveTime;
        EndWave();
    }
}

namespace Brimwold;

/// <summary>A part of a run that goes on where it was when the game was closed.</summary>
public interface IResumableModule
{
    /// <summary>Does nothing unless the run is one that goes on.</summary>
    void RestoreFromSave();
    void WriteToSave();
}

namespace Brimwold;

/// <summary>May advertisers know the device? Here nobody has to ask the player: they do not get to know it.</summary>
public sealed class ATTManager : CInstance<ATTManager>
{
    /// <summary>Whoever counts milestones may begin, in the next frame.</summary>
    public void GrantAdvertisementID() => QevGame.Event.PushEventDelay(EventType.ADVERTISEMENT_ID_INIT_CALLBACK, true);
}

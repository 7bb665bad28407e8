namespace Brimwold;

/// <summary>Moves the lines of the tree with its rows, and tells when the player drags them.</summary>
public sealed class TalentScrollCtrl : Component
{
    public ScrollRectBase ScrollCtrl = null!;
    public Box ProgressBarView = null!;

    public void Init()
    {
        ScrollCtrl.ValueChanged += _ => SetProgressBarView();
        ScrollCtrl.BeginDrag = static _ => QevGame.Event.PushEvent(EventType.MainTalentInfoClose);
    }

    void SetProgressBarView()
    {
        ProgressBarView.Height = ScrollCtrl.Content!.Height;
        ProgressBarView.AnchoredPosition = new(0, ScrollCtrl.Place.Y);
    }
}

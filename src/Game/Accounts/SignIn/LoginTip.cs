/*
 * Slides a plate with icon and name into view, holds it and takes it back, in one sequence on
 * unscaled time. Wake notes the height at which the plate rests, and ShowAnimation measures both
 * ways from it. OnAnimationDone serves twice: as the end of a run and as the reset before the
 * next.
 */
using Quarn.CNUser;

namespace Brimwold;

/// <summary>Greets whoever has signed in, from the upper edge. It is no dialog: nothing waits for it.</summary>
public sealed class LoginTip : Component
{
    /// <summary>
    /// Seconds from the start: the plate comes down from 0 to 1 and goes up from 3 to 5, the words
    /// fade in until 2 and out from 4 to 6.
    /// </summary>
    const float MoveTime = 1, FadeTime = 2, UpAgain = 3, OutAgain = 4, End = 6;

    public Node chatApp = null!, qq = null!, phone = null!, apple = null!;
    public Text name = null!;
    public Box root = null!;

    /// <summary>They fade in on their plate.</summary>
    public Group Words = null!;

    float _rest;

    /// <param name="account">Without one, who is signed in.</param>
    public void ShowAnimation(UserAccount? account = null)
    {
        account ??= UserAccoutManager.Instance.CurrentAccount ?? new() { LoginChannel = BuildSettings.ChatAppChannel, NickName = "xxxx" };
        Node.Active = true;
        SetChannel(account.LoginChannel);
        name.Value = account.NickName;
        // Stops a run that is still going. It also hides the node, which is why that is activated
        // again below.
        OnAnimationDone();
        Node.Active = true;
        Words.Alpha = 0;
        // Resting at 0, a plate 100 high under a safe area of 40 moves to -140.
        float down = _rest - root.Size.Y - Device.SafeArea.Top;
        Sequence.Of(this).Unscaled()
            .Insert(0, root.MoveYTo(down, MoveTime))
            .Insert(0, Words.FadeTo(1, FadeTime).Ease(Ease.QuadOut))
            .Insert(UpAgain, root.MoveYTo(_rest, UpAgain - MoveTime))
            .Insert(OutAgain, Words.FadeTo(0, FadeTime).Ease(Ease.QuadOut))
            .CallAt(End, OnAnimationDone);
    }

    /// <summary>One without a picture shows none.</summary>
    public void SetChannel(string? channel)
    {
        var shown = channel switch
        {
            UserAccount.ChannelPhone => phone,
            UserAccount.ChannelAppleId or UserAccount.ChannelTraditional => apple,
            UserAccount.ChannelQQ => qq,
            _ => channel == BuildSettings.ChatAppChannel ? chatApp : null,
        };
        if (shown == null) SdkRelayLog.Log("--- can not find channel:" + channel);
        foreach (var icon in new[] { chatApp, qq, phone, apple }) icon.Active = icon == shown;
    }

    public void OnAnimationDone()
    {
        // Killed first, so that no running move shifts the plate after it is put back.
        Tweens.Kill(this);
        root.AnchoredPosition = root.AnchoredPosition with { Y = _rest };
        Node.Active = false;
    }

    protected override void Wake() => _rest = root.AnchoredPosition.Y;
}

/*
 * Follows the mailbox from login to a second fetch of the list, against the game's server. Waiting
 * is done by stepping the game until a count or an answer shows that the reply has been handled.
 */
using Proto.Common;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class MailTests : NetTest
{
    static QuarnMailManager Box => QuarnMailManager.Instance;

    [Fact]
    public void A_present_is_taken_once_and_its_letter_goes()
    {
        LogIn();
        StepUntil(() => Box.GetRedDotCount() == 3);
        Assert.Equal([MailType.eRewardMail, MailType.eRewardMail, MailType.eNormalMail], Box.mailList.Select(mail => mail.mailType));
        var letter = Box.mailList[^1];
        Box.MarkReaded(letter);
        Assert.Equal((2, 3), (Box.GetRedDotCount(), Box.mailList.Count));

        var present = Box.mailList[0];
        CommonData? changes = null;
        Box.CallReceiveReward(present.mailId, answer => changes = answer);
        StepUntil(() => changes != null);
        Assert.Equal(present.rewards!.Select(reward => (reward.id, reward.count)), changes!.Reward.Select(reward => ($"{reward.ConfigId}", (ulong)reward.Count)));
        Box.RewardReceived(present);
        Assert.DoesNotContain(present, Box.mailList);

        Box.RequestMailList();
        // Of three mails, the taken present and the read letter are gone from the fetched list;
        // the one left still has its red dot.
        StepUntil(() => Box.mailList.Count == 1);
        Assert.Equal(1, Box.GetRedDotCount());
    }
}

/*
 * Shows one letter, handed over as TransferData, and lets the player take its presents. Opening it
 * marks the mail as read through QuarnMailManager, and closing it tells the list to draw itself
 * again. The button only closes a plain letter; for a reward mail it first asks the manager for
 * the presents, whose answer arrives when this window may be long gone.
 */
using Brimwold.UI;
using Quarn.Mail.Data;

namespace Brimwold;

/// <summary>A letter, with what lies in it.</summary>
public sealed class MailContentPanelCtrl : UIBase
{
    /// <summary>The text scrolls from here on when there are no presents.</summary>
    const float LongText = 794;

    public Text TitleText = null!, ContentText = null!, ConfirmBtnText = null!;
    public ButtonCtrl CloseBtn = null!, Button_Mask = null!, ConfirmBtn = null!;
    public Node RewardRoot = null!, RewardBox = null!;
    public RewardItemCtrl RewardOne = null!;
    public Box ContentRect = null!;

    MailData Mail => (MailData)TransferData!;
    bool HasRewards => Mail.rewards is { Length: > 0 };

    public override void OnInit()
    {
        CloseBtn.onClick = Button_Mask.onClick = CloseSelf;
        ConfirmBtn.onClick = Confirm;
        RewardBox.Active = HasRewards;
        // With presents the box keeps the height rule it already has, since the rewards need their
        // room below the text.
        if (!HasRewards) ContentRect.HeightRule = Length.Hug(LongText);
        RewardCells.Fill(RewardOne, RewardRoot, (Mail.rewards ?? []).SelectMany(ItemsOf));
    }

    public override void OnShow()
    {
        // This also sorts the manager's list again and drops expired mails from it, but the letter
        // goes on with its own reference to the mail.
        QuarnMailManager.Instance.MarkReaded(Mail);
        TitleText.Value = Mail.mailTitleSliced;
        ContentText.Value = Mail.mailContent;
    }

    public override void OnLanguageChange()
    {
        ConfirmBtnText.Value = MultiLanguageAssistant.GetLanguage(Mail.mailType == MailType.eNormalMail ? "Mail_Confirm_Text_Normal" : "Mail_Confirm_Text_Rewards");
        ContentText.Align = LanguageManager.Instance.LineStart;
    }

    public override void OnClose() => QevGame.Event.PushEvent(EventType.MainMail_Update);

    /// <summary>None when nobody knows what it is.</summary>
    static IEnumerable<DropItemData> ItemsOf(MailReward reward) => int.TryParse(reward.id, out int id) ? [new(id, (int)reward.count)] : [];

    void Confirm()
    {
        // Held in a local because the answer comes after CloseSelf, when the window's TransferData
        // need no longer be this mail.
        var mail = Mail;
        if (mail.mailType == MailType.eRewardMail && !NetworkManager.IsNetConnect) QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_NetError);
        else if (mail.mailType == MailType.eRewardMail) QuarnMailManager.Instance.CallReceiveReward(mail.mailId, changes =>
        {
            QevGame.Sdk.Analytics?.SetGetRequestId(SdkAnalytics.Mail);
            GameUtils.HandelResponse.HandleResponse_CommonDataInternal(changes);
            if (changes.Reward.Count > 0) QevGame.UI.ShowCommonRewardDtos(changes.Reward);
            // Runs only after a successful answer. It deletes the mail here and at the service, so
            // it comes after the changes have been applied and shown.
            QuarnMailManager.Instance.RewardReceived(mail);
        });
        // Reached in every case, even without a connection, where only the tip is shown and the
        // mail stays in the list.
        CloseSelf();
    }
}

namespace Brimwold;

/// <summary>Mails, counts and names that are kept with the settings.</summary>
public static class KeptMails
{
    extension(PlayerPrefsManager prefs)
    {
        public bool GetPrivacyAgreed() => prefs._privacyAgreed.Value;
        public bool HasAdjustTrack(string token) => prefs.AdjustCounts.ContainsKey(token);

        /// <summary>Gives the copy the words of a mail that was just received; null when there is no copy.</summary>
        public MailData? UpdateLocalMailText(MailData? fresh)
        {
            if (fresh == null || PlayerPrefsManager.Find(fresh.mailId) is not { } copy) return null;
            (copy.data.mailTitle, copy.data.mailContent, copy.mailTitleSliced) = (fresh.mailTitle, fresh.mailContent, fresh.mailTitleSliced);
            prefs.UpdateMail(copy);
            return copy;
        }

        /// <summary>Keeps only what the server still has and what the player has still to do something with; true when mails went.</summary>
        public bool SyncLocalMails(List<MailData>? mails)
        {
            if (mails is not { Count: > 0 })
            {
                prefs.RemoveMailAll();
                return false;
            }
            var kept = mails.Where(static mail => mail.NeedsAttention()).Select(static mail => mail.mailId).ToHashSet();
            var gone = prefs.StoredMailIds.Where(id => !kept.Contains(id)).ToArray();
            prefs.LoadLocalMailIds();
            foreach (var id in gone) prefs.RemoveMailFromLocal(id);
            return gone.Length > 0;
        }

        public void SetMailRewardReceived(MailData mail)
        {
            mail.IfRewardReceived = true;
            prefs.UpdateMail(mail);
        }

        public void SetChannelLoginId2(string id) => prefs.ChannelLoginId2.SetValue(id).Save();
    }
}

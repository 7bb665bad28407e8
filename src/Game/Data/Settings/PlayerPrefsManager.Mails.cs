/*
 * Keeps each mail as encrypted JSON under its own key, and the ids of them all in one further text
 * joined by '|'. LoadLocalMailIds has to run first: the set in memory starts empty, and saving or
 * removing a mail replaces the stored list with that set. Reading goes through the set and fetches
 * each copy from the store by its id.
 */
using System.Text.Json;
using Quarn.Tool;

namespace Brimwold;

// Copies of the player's mails.
public sealed partial class PlayerPrefsManager
{
    /// <summary>
    /// Leaves properties without a setter out of the JSON.
    /// </summary>
    static readonly JsonSerializerOptions MailFormat = new(Json.Format) { IgnoreReadOnlyProperties = true };

    readonly EncryptedStringPref _storedMailIds = new("key_quarn_mailIds");
    HashSet<string> _mailIds = [];

    internal string[] StoredMailIds => _storedMailIds.Value.Split('|', StringSplitOptions.RemoveEmptyEntries);

    public void LoadLocalMailIds() => _mailIds = [.. StoredMailIds];

    /// <param name="mails">Those that count now.</param>
    /// <param name="ids">Of all that are stored.</param>
    public void GetMailFromLocal(out List<MailData> mails, out HashSet<string> ids)
    {
        (mails, ids) = ([], []);
        // An id whose copy cannot be read is logged and lands in neither result, but stays in the
        // set. A mail outside its effective time is in ids only.
        foreach (var id in _mailIds)
        {
            if (Find(id) is not { } mail)
            {
                GLog.LogError("QuarnMail == GetMailFromLocal with no data:{0}", id);
                continue;
            }
            ids.Add(id);
            if (mail.IsInEffectiveTime()) mails.Add(mail);
        }
    }

    public void SaveMailToLocal(MailData? mail)
    {
        if (mail != null) SaveMailToLocal(mail.mailId, ToText(mail));
    }

    public void SaveMailToLocal(string id, string json)
    {
        if (string.IsNullOrEmpty(id)) return;
        // A known id is only logged; its copy is still overwritten below with the new JSON.
        if (!_mailIds.Add(id)) GLog.Log("QuarnMail == Already Have Mail:{0}", id);
        StoreMailIds();
        GLog.Log("QuarnMail == AddMailToLocal:{0}:{1}", _storedMailIds.Value, json);
        Copy(id).SetValue(json).Save();
    }

    public void UpdateMail(MailData mail)
    {
        // Only a listed mail is written, since a copy without its id in the list would not be
        // found by GetMailFromLocal.
        if (!_mailIds.Contains(mail.mailId))
        {
            GLog.LogError("QuarnMail == UpdateMail cannot find id :{0}", mail.mailId);
            return;
        }
        string json = ToText(mail);
        Copy(mail.mailId).SetValue(json).Save();
        GLog.Log("QuarnMail == UpdateMail:{0}:{1}", NameOf(mail.mailId), json);
    }

    public void SetMailRead(MailData mail)
    {
        mail.IfReaded = true;
        UpdateMail(mail);
    }

    public void RemoveMailFromLocal(MailData mail) => RemoveMailFromLocal(mail.mailId);

    public void RemoveMailFromLocal(string id)
    {
        if (!_mailIds.Remove(id)) GLog.Log("QuarnMail == Donot Have Mail:{0} when remove", id);
        StoreMailIds();
        DeleteCopy(id, "QuarnMail == RemoveMailToLocal:{0}:{1}");
    }

    public void RemoveMailAll()
    {
        // DeleteCopy leaves the set alone, so it can be walked here and emptied afterwards.
        foreach (var id in _mailIds) DeleteCopy(id, "QuarnMail == RemoveMailAll:{0}:{1}");
        _mailIds.Clear();
        StoreMailIds();
    }

    static string NameOf(string id) => "mail_head" + id;
    /// <summary>
    /// Reads the store at each call, so a new value has to be saved through the same object that it
    /// was set on.
    /// </summary>
    static EncryptedStringPref Copy(string id) => new(NameOf(id));
    static string ToText(MailData mail) => JsonSerializer.Serialize(mail, MailFormat);
    internal static MailData? Find(string id) => DataConvert.FromJson<MailData>(Copy(id).Value);

    static void DeleteCopy(string id, string message)
    {
        var copy = Copy(id);
        GLog.Log(message, NameOf(id), copy.Value);
        copy.Delete();
    }

    void StoreMailIds() => _storedMailIds.SetValue(string.Join('|', _mailIds)).Save();
}

/*
 * Stores the two texts of an offer under a key prefix plus its id. Saving either one also enters
 * the id in a comma-separated list, such as "3,7", because clearing finds the texts only through
 * that list.
 */
namespace Brimwold;

// Two texts for each limited offer of a gift, and the ids of all that have some.
public sealed partial class PlayerPrefsManager
{
    const string GiftIdsKey = "Key_LimitGiftSet", GiftParamKey = "Key_LimitGiftParam", GiftShowKey = "Key_LimitGiftShow";

    /// <summary>
    /// An empty text splits into one empty entry, which TryParse turns away.
    /// </summary>
    static IEnumerable<string> GiftIds => Prefs.GetText(GiftIdsKey).Split(',').Where(id => int.TryParse(id, out _));

    public string GetLimitGiftParam(int id) => Prefs.GetText(GiftParamKey + id);
    public string GetLimitGiftShow(int id) => Prefs.GetText(GiftShowKey + id);
    public void SetLimitGiftParam(int id, string text) => SetLimitGift(GiftParamKey, $"{id}", text);
    public void SetLimitGiftShow(int id, string text) => SetLimitGift(GiftShowKey, $"{id}", text);

    static void SetLimitGift(string key, string id, string text)
    {
        Prefs.SetText(key + id, text);
        if (!GiftIds.Contains(id)) Prefs.SetText(GiftIdsKey, string.Join(',', GiftIds.Append(id)));
    }

    static void ClearLimitGifts()
    {
        foreach (var id in GiftIds)
        {
            Prefs.Delete(GiftParamKey + id);
            Prefs.Delete(GiftShowKey + id);
        }
        // Goes last, as the loop needs the ids.
        Prefs.Delete(GiftIdsKey);
    }
}

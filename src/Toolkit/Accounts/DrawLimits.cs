/*
 * Counts draws for each box in the account's Gacha data and compares them with the daily limit.
 * The day of the year goes into each entry's name through OfToday, so no counter is reset: a new
 * day looks for another name. The UserAccoutManager members apply this to the current account;
 * without one, drawing is allowed and not counted.
 */
using Quarn.CNUser;

namespace Brimwold;

/// <summary>How often somebody may draw from a box in one day.</summary>
public static class DrawLimits
{
    extension(PurchaseChecker)
    {
        public static int DAILY_GACHA_LIMIT => 30;

        // What may be spent in all has no limit.
        public static int TotalAmountLimit_U16 => int.MaxValue;
        public static int TotalAmountLimit_U18 => int.MaxValue;

        // An account without Gacha data has drawn nothing. After 29 draws 1 is left and CanGacha
        // agrees; after 30 it is 0 and CanGacha refuses.
        public static int GachaLeft(UserAccount account, string gacha) => PurchaseChecker.DAILY_GACHA_LIMIT - (account.Gacha?.Get(gacha) ?? 0);
        public static bool CanGacha(UserAccount account, string gacha) => PurchaseChecker.GachaLeft(account, gacha) > 0;
    }

    extension(UserAccount account)
    {
        // Creates the data at the first draw.
        public void AddGacha(string gacha, int count) => (account.Gacha ??= new()).Add(gacha, count);
    }

    extension(UserGachaData data)
    {
        /// <summary>Nothing without a name.</summary>
        public void Add(string? name, int value)
        {
            if (string.IsNullOrEmpty(name)) return;
            if (data.Find(name) is { } entry) entry.value += value;
            else data.gachaCount.Add(new() { name = OfToday(name), value = value });
        }

        public int Get(string? name) => string.IsNullOrEmpty(name) ? 0 : data.Find(name)?.value ?? 0;

        // Add and Get both search here, so they agree on the day's name.
        UserDataEntry? Find(string name) => data.gachaCount.Find(entry => entry.name == OfToday(name));
    }

    static string OfToday(string name) => Utils.FormatString(name, Time.Clock.GetLocalNow().DayOfYear);

    extension(UserAccoutManager accout)
    {
        public bool CanGacha(string gacha) => accout.CurrentAccount == null || PurchaseChecker.CanGacha(accout.CurrentAccount, gacha);
        public void Gacha(string gacha, int amount) => accout.CurrentAccount?.AddGacha(gacha, amount);
    }
}

namespace Brimwold.Server;

/// <summary>Letters that come by themselves: one every Monday, and one for whoever was away.</summary>
static class Letters
{
    /// <summary>To be called before the new day begins: until then the player's state tells when his last one ended.</summary>
    public static void Deliver(Visit visit)
    {
        var (calendar, since) = (visit.World.Calendar, visit.Player.NextReset);
        if (since == 0 || since > visit.Now) return;
        int today = calendar.DateOf(visit.Now).DayNumber, monday = today + 1 - calendar.WeekdayOf(visit.Now);
        if (calendar.DateOf(since).DayNumber <= monday) Put(visit, "MondayMail", monday, week: monday / 7);
        if (calendar.DaysBetween(since, visit.Now) >= visit.Constant("AwayMail").TypeInt) Put(visit, "AwayMail", today);
    }

    /// <param name="row">Text ids of the title and of letters that take turns, and what is in it.</param>
    /// <param name="later">Days until it starts.</param>
    public static Mail Write(Visit visit, ConstantRow row, string id, int later = 0, int week = 0)
    {
        int[] letters = row.TypeIntArray[1..];
        ulong Day(int days) => (ulong)((long)visit.Now + days * 86_400L);
        return new()
        {
            Id = id,
            Title = (uint)row.TypeIntArray[0],
            Letter = (uint)letters[week % letters.Length],
            Goods = { Purchases.Tell(row.TypeListInt) },
            Starts = Day(later),
            Expires = Day(later + visit.Constant("MailDays").TypeInt),
        };
    }

    /// <summary>Only once for a day, whatever the computer's clock does.</summary>
    static void Put(Visit visit, string name, int day, int week = 0)
    {
        var row = visit.Constant(name);
        string id = $"{row.TypeIntArray[0]}{day}";
        if (!visit.Player.Mails.Any(mail => mail.Id == id)) visit.Player.Mails.Add(Write(visit, row, id, week: week));
    }
}

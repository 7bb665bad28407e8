/*
 * Keeps three sums, of which the monthly and the daily one carry their period in the name. Refresh
 * compares that name with the present one and puts an empty entry in its place when they differ.
 * Reading a sum does not refresh it.
 */
namespace Quarn.CNUser;

/// <summary>What an account has spent, in hundredths of a yuan.</summary>
public sealed class UserExpenseData
{
    public UserDoubleDataEntry totalExpense = new() { name = "purchase_total" }, monthlyExpense = new() { name = Month }, dailyExpense = new() { name = Day };

    public double Total { get => totalExpense.value; set => totalExpense.value = value; }
    public double Monthly { get => monthlyExpense.value; set => monthlyExpense.value = value; }
    public double Daily { get => dailyExpense.value; set => dailyExpense.value = value; }

    static string Month => $"purchase_month_{TimerHelper.GetNowTime().Month}";
    static string Day => $"purchase_day_{TimerHelper.GetNowTime().DayOfYear}";

    public void Add(double value)
    {
        // Comes before the sums: else the first purchase of February would go onto the entry of
        // January, and vanish with it at the next Refresh.
        Refresh();
        Total += value;
        Monthly += value;
        Daily += value;
    }

    /// <summary>A new month and a new day begin with nothing.</summary>
    public void Refresh()
    {
        if (monthlyExpense.name != Month) monthlyExpense = new() { name = Month };
        if (dailyExpense.name != Day) dailyExpense = new() { name = Day };
    }
}

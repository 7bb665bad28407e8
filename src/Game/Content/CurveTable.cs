using System.Runtime.CompilerServices;
using Pellack.Customer;

namespace Brimwold;

/// <summary>The curves of the tables, made for the engine.</summary>
public static class CurveTable
{
    static readonly ConditionalWeakTable<curveRow, Curve> Made = [];

    extension(CsvAssistant)
    {
        /// <summary>A curve that does not exist stays at 0.</summary>
        public static Curve GetCurve(int id)
        {
            if (CsvAssistant.GetcurveCsv().GetRowByKey(id) is { } row) return row.GetCurve();
            GLog.LogError($"There is no curve {id}.");
            return new Curve([]);
        }
    }

    /// <summary>The same each time.</summary>
    public static Curve GetCurve(this curveRow row) => Made.GetValue(row, static row => new Curve(row.Values.Select(ToKey)));

    /// <param name="text">"time,value,in tangent,out tangent"</param>
    static CurveKey ToKey(string text)
    {
        var numbers = CustomerGenCsv.ToFloatList(text, ',');
        return new(numbers[0], numbers[1], numbers[2], numbers[3]);
    }
}

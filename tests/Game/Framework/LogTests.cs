/*
 * Runs each logging call and compares the entries it leaves in Logged with a pattern. A row of
 * Lines holds a label, the call, and the expected text for a debug build and for a release. The
 * test joins the entries as Kind:Text with a bar between them, so a call that logs twice is
 * checked in one string.
 */
using System.Text.RegularExpressions;
using Quarn;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class LogTests : GameTest
{
    static readonly Exception Oh = new InvalidOperationException("oh");

    /// <summary>What is called, and what the log tells in a debug build and in a release. T stands for the time of day.</summary>
    public static TheoryData<string, Action, string, string> Lines => new()
    {
        { "plain", () => GLog.Log("a {0}", 1), "Info:[T][Info] a 1", "" },
        { "nothing", () => GLog.Log(null), "Info:[T][Info] ", "" },
        { "number", () => GLog.Log(42), "Info:[T][Info] 42", "" },
        { "JSON", () => GLog.Log("{\"a\":{}}"), "Info:[T][Info] {\"a\":{}}", "" },
        { "tag", () => GLog.Log(GLog.Tag.eUI, "OpenUI [{0}]", 12), "Info:[T][Info] eUI : OpenUI [12]", "" },
        { "warning", () => GLog.LogWarning("w"), "Warning:[T][Warning] w", "" },
        { "error", () => GLog.LogError("x"), "Error:[T][Error] x", "Error:[T][Error] x" },
        { "exception", () => GLog.LogException(Oh), "Error:[T][Exception] Exception: |Exception:InvalidOperationException: oh", "" },
        { "colour", () => GlogExtension.LogBlue("step"), "Info:[T][Info] <color=blue>[>>] step</color>", "" },
        { "tool library", () => QuarnLog.Log(null, null), "Info:[QuarnLog][N]: Null ", "Info:[QuarnLog][N]: Null " },
        { "failing format", () => QuarnLog.LogErrorFormat("A", "{0} {1}", 1), "Error:[QuarnLog][A]: {0} {1} |Error:[QuarnLog][A]: *", "Error:[QuarnLog][A]: {0} {1} |Error:[QuarnLog][A]: *" },
    };

    [Theory]
    [MemberData(nameof(Lines))]
    public void Lines_tell_time_and_level_and_a_release_tells_only_errors(string name, Action call, string debug, string release)
    {
        Assert.NotEmpty(name);
        foreach (string expected in new[] { debug, release })
        {
            FeatureSwitches.IsDebug = expected == debug;
            Logged = [];
            call();
            string told = string.Join("|", Logged.Select(entry => $"{entry.Kind}:{entry.Text}"));
            // Escape leaves "]" alone, so "[T]" has become "\[T]" and "*" has become "\*" by the
            // time they are replaced; replacing before escaping would spoil the patterns. The
            // anchors make an empty expectation match only silence. The star stands for the
            // message of the failed format, which varies.
            Assert.Matches("^" + Regex.Escape(expected).Replace(@"\[T]", @"\[\d\d:\d\d:\d\d\.\d{3}]").Replace(@"\*", ".*") + "$", told);
        }
    }
}

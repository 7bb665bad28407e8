using System.Collections.Concurrent;
using Proto.Common;

namespace Brimwold.Server;

/// <summary>Troubles that a server far away may make, to try out how the game bears them. May be set from any thread.</summary>
public sealed class Switches
{
    readonly ConcurrentDictionary<string, ConcurrentQueue<string>> _accountAnswers = [];
    int _refusal, _losses;
    ErrorMsg? _notice;
    long _clockShift, _delay;

    /// <summary>Nobody answers.</summary>
    public volatile bool Offline;

    /// <summary>Nothing can be written.</summary>
    public volatile bool DiskFull;

    /// <summary>For how old the account service takes everybody; 0 lets it look.</summary>
    public volatile int Age;

    /// <summary>Added to the clock, in seconds.</summary>
    public long ClockShift
    {
        get => Interlocked.Read(ref _clockShift);
        set => Interlocked.Exchange(ref _clockShift, value);
    }

    /// <summary>How long every answer is on its way.</summary>
    public TimeSpan Delay
    {
        get => new(Interlocked.Read(ref _delay));
        set => Interlocked.Exchange(ref _delay, value.Ticks);
    }

    /// <summary>The next request is carried out, but its answer is lost.</summary>
    public void LoseNext() => Interlocked.Increment(ref _losses);

    /// <summary>The next request is refused with this code, such as 100, 104, 112 or -13.</summary>
    public void RefuseNext(int code) => Interlocked.Exchange(ref _refusal, code);

    /// <summary>The next request is answered by a notice for the whole session, such as 101, 105, 112, 113 or 117.</summary>
    public void NotifyNext(int code, string text = "") => Interlocked.Exchange(ref _notice, new() { Code = code, Msg = text });

    /// <summary>The account service does not carry out the next request of this kind, such as user/login, but answers with this JSON. Anything else is an answer that nobody can read.</summary>
    public void AnswerNext(string path, string json) => _accountAnswers.GetOrAdd(path, static _ => []).Enqueue(json);

    internal string? TakeAnswer(string path) => _accountAnswers.TryGetValue(path, out var answers) && answers.TryDequeue(out string? answer) ? answer : null;
    internal int TakeRefusal() => Interlocked.Exchange(ref _refusal, 0);
    internal ErrorMsg? TakeNotice() => Interlocked.Exchange(ref _notice, null);

    internal bool TakeLoss()
    {
        int losses = _losses;
        return losses > 0 && Interlocked.CompareExchange(ref _losses, losses - 1, losses) == losses;
    }
}

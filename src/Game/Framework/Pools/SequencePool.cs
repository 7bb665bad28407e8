namespace Qev.Util;

/// <summary>The motions that a screen or a figure has started, so that all of them stop when it goes.</summary>
public sealed class SequencePool
{
    readonly List<Sequence> _list = [], _completeList = [];

    /// <summary>A new one that <see cref="Clear"/> stops where it stands.</summary>
    public Sequence Get() => Track(_list, Sequence.Of());

    /// <summary>A new one that <see cref="Clear"/> leads to its end.</summary>
    public Sequence GetComplete() => Track(_completeList, Sequence.Of());

    public void Add(Sequence seq) => Track(_list, seq);

    public void Clear()
    {
        foreach (var sequence in _list) sequence.Kill();
        _list.Clear();
        Complete();
    }

    public void Complete()
    {
        foreach (var sequence in _completeList.ToArray()) sequence.Complete();
        _completeList.Clear();
    }

    static Sequence Track(List<Sequence> list, Sequence sequence)
    {
        // A screen that stays open for long starts thousands.
        list.RemoveAll(static s => s.IsOver);
        list.Add(sequence);
        return sequence;
    }
}

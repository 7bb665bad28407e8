namespace Brimwold;

public enum ActionState { none, start, end, error }

/// <summary>A step that takes its time, such as a request. It tells one of two listeners how it ended, and runs again only after it was cleared.</summary>
public interface IActionProcess
{
    ActionState state { get; }

    /// <summary>For the log.</summary>
    string Name { get; set; }

    /// <param name="errorCall">Gets null when the step runs already.</param>
    void Start(Action<IActionProcess?>? completeCall, Action<IActionProcess?>? errorCall);

    /// <summary>Whoever was to hear of its end does not any more.</summary>
    void Clear();

    void AddStartCallBack(Action<IActionProcess?> handler);
    void AddCompleteCallBack(Action<IActionProcess?> handler);
    void AddErrorCallBack(Action<IActionProcess?> handler);

    /// <summary>0 when it went well.</summary>
    int code { get; }

    string? errorMsg { get; }

    /// <summary>What the step hands over.</summary>
    object? data { get; }

    ActionProcessBlackBoard? BlackBoard { get; set; }
}

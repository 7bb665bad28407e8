namespace Brimwold;

/// <summary>
/// Guards a request for what should be here by now, which somebody makes each second until it is. While the server fails, it is asked less and
/// less often: one that is down for long gets no flood, and whoever has a full disk can read more than that.
/// </summary>
public sealed class LateNews
{
    /// <summary>Seconds.</summary>
    const float LongestPause = 30;

    bool _isAsking;
    float _pause, _next;

    /// <returns>Whether to ask now. Then <see cref="Come"/> or <see cref="Fail"/> has to follow.</returns>
    public bool TryAsk() => !_isAsking && Time.UnscaledNow >= _next && (_isAsking = true);

    public void Come() => (_isAsking, _pause) = (false, 0);

    public void Fail()
    {
        (_isAsking, _next) = (false, Time.UnscaledNow + _pause);
        _pause = Math.Min(_pause * 2 + 1, LongestPause);
    }
}

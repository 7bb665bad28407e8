using Pellack.Framework.Core;

namespace Pellack.Framework.Game;

/// <summary>
/// A small bus of events that are named by texts, within one area of the game. What is asked for while it works waits for its turn: so
/// callbacks may add, remove and broadcast as they like, and everything happens in the order in which it was asked for.
/// </summary>
public sealed class Listener : Singleton<Listener>
{
    readonly Dictionary<string, List<Action<object[]>>> _listeners = [];
    readonly Dictionary<string, List<object[]>> _storeMessages = [];
    readonly Queue<Action> _waitOperations = [];
    bool _working;

    public void Broadcast(string key, params object[] param) => Do(() => Deliver(key, param));

    /// <summary>Without a callback for it, the message is kept for the first one that comes.</summary>
    public void BroadcastStorageMessage(string key, params object[] param) => Do(() =>
    {
        if (Deliver(key, param)) return;
        if (!_storeMessages.TryGetValue(key, out var messages)) _storeMessages.Add(key, messages = []);
        if (!messages.Contains(param)) messages.Add(param);
    });

    /// <summary>Called after those that are there already; a second time changes nothing.</summary>
    public void Add(string key, Action<object[]> callback) => Do(() =>
    {
        if (!_listeners.TryGetValue(key, out var callbacks)) _listeners.Add(key, callbacks = []);
        if (!callbacks.Contains(callback)) callbacks.Add(callback);
        if (!_storeMessages.Remove(key, out var messages)) return;
        foreach (var message in messages) Call(callback, message);
    });

    public void Remove(string key, Action<object[]> callback) => Do(() =>
    {
        if (_listeners.TryGetValue(key, out var callbacks) && callbacks.Remove(callback) && callbacks.Count == 0) _listeners.Remove(key);
    });

    /// <summary>Drops all callbacks and kept messages.</summary>
    public void Clear() => Do(() =>
    {
        _listeners.Clear();
        _storeMessages.Clear();
    });

    void Do(Action operation)
    {
        _waitOperations.Enqueue(operation);
        if (_working) return;
        _working = true;
        while (_waitOperations.TryDequeue(out var next)) next();
        _working = false;
    }

    /// <summary>False when nobody listens.</summary>
    bool Deliver(string key, object[] param)
    {
        if (!_listeners.TryGetValue(key, out var callbacks)) return false;
        foreach (var callback in callbacks) Call(callback, param);
        return true;
    }

    /// <summary>One that throws is logged, and the others still have their turn.</summary>
    static void Call(Action<object[]> callback, object[] param)
    {
        try { callback(param); }
        catch (Exception e) { Log.Exception(e); }
    }
}

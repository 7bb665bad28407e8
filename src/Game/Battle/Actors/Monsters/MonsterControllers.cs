/*
 * Turns a controller number into a new controller object, through a table that pairs each number
 * with a small factory. Create looks the number up and runs its factory, so a controller is built
 * only when asked for, and two calls with the same number give two separate objects. A number
 * without an entry, such as 30003, gives null instead of an exception, and the caller has to
 * handle that.
 */
namespace Brimwold;

/// <summary>How monsters behave, by the number in their row.</summary>
static class MonsterControllers
{
    /// <summary>
    /// Holds factories and not finished controllers, because a controller keeps the state of one
    /// monster, such as its lane and figure in MonoEntityControllerSpineBase, which two monsters
    /// must not share. Numbers may share a class: 10002 and 20022 both build
    /// MonoEntityController10002. A number entered twice raises no error, since the index form
    /// overwrites and the later line wins. MonsterFigures.GetOwn also chooses by ControllerId for
    /// 30002, 30014, 30022 and 30029, so renumbering one of these here must be matched there.
    /// </summary>
    static readonly Dictionary<int, Func<MonoEntityController>> All = new()
    {
        [10001] = static () => new MonoEntityController10001(),
        [10002] = static () => new MonoEntityController10002(),
        [20022] = static () => new MonoEntityController10002(),
        [30001] = static () => new MonoEntityController30001(),
        [30002] = static () => new MonoEntityController30002(),
        [30004] = static () => new MonoEntityController30004(),
        [30005] = static () => new MonoEntityController30005(),
        [30006] = static () => new MonoEntityController30006(),
        [30013] = static () => new MonoEntityController30013(),
        [30014] = static () => new MonoEntityController30014(),
        [30015] = static () => new MonoEntityController30015(),
        [30016] = static () => new MonoEntityController30016(),
        [30017] = static () => new MonoEntityController30017(),
        [30018] = static () => new MonoEntityController30018(),
        [30019] = static () => new MonoEntityController30019(),
        [30020] = static () => new MonoEntityController30020(),
        [30021] = static () => new MonoEntityController30021(),
        [30022] = static () => new MonoEntityController30022(),
        [30023] = static () => new MonoEntityController30023(),
        [30024] = static () => new MonoEntityController30024(),
        [30025] = static () => new MonoEntityController30025(),
        [30026] = static () => new MonoEntityController30026(),
        [30027] = static () => new MonoEntityController30027(),
        [30028] = static () => new MonoEntityController30028(),
        [30029] = static () => new MonoEntityController30029(),
        [30030] = static () => new MonoEntityController30030(),
        [30031] = static () => new MonoEntityController30031(),
        [30032] = static () => new MonoEntityController30032(),
        [30033] = static () => new MonoEntityController30033(),
        [30034] = static () => new MonoEntityController30034(),
        [30035] = static () => new MonoEntityController30035(),
        [30036] = static () => new MonoEntityController30036(),
        [30037] = static () => new MonoEntityController30037(),
        [30038] = static () => new MonoEntityController30038(),
        [30039] = static () => new MonoEntityController30039(),
        [30040] = static () => new MonoEntityController30040(),
        [30047] = static () => new MonoEntityController30047(),
        [30048] = static () => new MonoEntityController30048(),
        [30050] = static () => new MonoEntityController30050(),
    };

    /// <summary>Null for a number that nobody has.</summary>
    public static MonoEntityController? Create(int id) => All.TryGetValue(id, out var create) ? create() : null;
}

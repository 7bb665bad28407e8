/*
 * Checks the order in which ModuleList calls its modules, through probes that write their name and
 * the call into Calls. That list is static, so the constructor clears it before each test, and
 * Take empties it after each look. One probe throws in OnUpdate to show that the others are still
 * served.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class ModuleTests : GameTest
{
    static readonly List<string> Calls = [];
    readonly ModuleList _list = new();
    readonly Probe _first = new("first"), _failing = new("failing") { Fails = true }, _late = new("late");

    public ModuleTests()
    {
        Calls.Clear();
        _list.AddModule(_first, 1);
        _list.AddModule(_failing, 1);
        _list.AddModule(_late, 2);
    }

    [Fact]
    public void Modules_are_initialised_by_the_passes_that_include_them_and_ended_from_last_to_first()
    {
        Assert.True(_list.Init(1));
        // A second pass of the same kind succeeds but initialises nothing again.
        Assert.True(_list.Init(1));
        Assert.Equal("first.Init failing.Init", Take());
        _list.OnUpdate(1);
        _list.Pause(true);
        // late has not been initialised, so it gets neither update nor pause.
        Assert.Equal("first.OnUpdate failing.OnUpdate first.Pause", Take());
        // The kinds are bits: 3 = 1 | 2 includes late, while the two of kind 1 are already done.
        _list.Init(3);
        _list.OnUpdate(1);
        Assert.Equal("late.Init first.OnUpdate failing.OnUpdate late.OnUpdate", Take());
        _list.Destroy();
        Assert.Equal("late.Destroy failing.Destroy first.Destroy", Take());
        Assert.All(Logged, entry => Assert.Equal("InvalidOperationException: failing", entry.Text));
        // One error for each of the two updates.
        Assert.Equal(2, Logged.Count);
    }

    [Fact]
    public void Modules_join_once_and_only_between_the_passes()
    {
        // Adding a known module again succeeds but leaves its first kind in place.
        Assert.True(_list.AddModule(_first, 2));
        Assert.Equal(1, _first.ModuleType);
        Assert.False(_list.AddModule(null, 1));
        bool? joined = null;
        // Tried from inside Awake, while the list is being walked, and refused.
        _first.Woken = () => joined = _list.AddModule(new Probe("new"), 1);
        _list.Awake();
        Assert.False(joined);
    }

    static string Take()
    {
        string calls = string.Join(" ", Calls);
        Calls.Clear();
        return calls;
    }

    sealed class Probe(string name) : ManagerBase, IUpdate
    {
        public bool Fails;
        public Action? Woken;

        public override void Awake() => Woken?.Invoke();
        public override bool Init(int moduleType) { Calls.Add(name + ".Init"); return base.Init(moduleType); }
        public override void Destroy() { Calls.Add(name + ".Destroy"); base.Destroy(); }
        public override void Pause(bool pause) { if (!Fails) Calls.Add(name + ".Pause"); }

        public override void OnUpdate(float deltaTime)
        {
            Calls.Add(name + ".OnUpdate");
            if (Fails) throw new InvalidOperationException(name);
        }
    }
}

namespace Brimwold.Engine.Tests;

/// <summary>Notes the callbacks it gets, by its name, and does in each what a test tells it to.</summary>
sealed class Probe : Component
{
    readonly List<string> _calls;
    readonly string _name;

    public Probe(List<string> calls, string name = "") => (_calls, _name) = (calls, name);

    public Dictionary<string, Action> On { get; } = [];

    protected override void Wake() => Note("wake");
    protected override void OnEnable() => Note("enable");
    protected override void Start() => Note("start");
    protected override void Update() => Note("update");
    protected override void LateUpdate() => Note("late");
    protected override void OnDisable() => Note("disable");
    protected override void OnDestroy() => Note("destroy");

    void Note(string call)
    {
        _calls.Add(_name + call);
        if (On.TryGetValue(call, out var action)) action();
    }
}

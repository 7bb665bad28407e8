namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class NodeTests : EngineTest
{
    sealed class Recorder : Component
    {
        public readonly List<string> Calls = [];
        protected override void Wake() => Calls.Add("wake");
        protected override void OnEnable() => Calls.Add("enable");
        protected override void Start() => Calls.Add("start");
        protected override void Update() => Calls.Add("update");
        protected override void LateUpdate() => Calls.Add("late");
        protected override void OnDisable() => Calls.Add("disable");
        protected override void OnDestroy() => Calls.Add("destroy");
    }

    [Fact]
    public void ComponentLivesItsLifeInOrder()
    {
        var parent = new Node("parent") { Active = false };
        var recorder = new Node("child", parent).Add<Recorder>();
        Assert.Empty(recorder.Calls);

        parent.Active = true;
        App.Step();
        parent.Active = false;
        recorder.Node.Destroy();
        Assert.True(recorder.Alive());
        App.Step();

        Assert.False(recorder.Alive());
        Assert.Equal(["wake", "enable", "start", "update", "late", "disable", "destroy"], recorder.Calls);
    }
}

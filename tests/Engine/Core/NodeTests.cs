/*
 * Checks the life of nodes and components: when callbacks come, in what order, and what happens
 * when a callback changes the tree in the middle of it. Probes write each callback into the shared
 * _calls list under their name and may run an action set through On. Changing Active, Enabled or
 * the parent calls wake, enable and disable at once, while start and update wait for a step. Tests
 * therefore change something, read the notes, and go on from an empty list.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class NodeTests : EngineTest
{
    readonly List<string> _calls = [];

    Probe Add(Node node, string name = "") => (Probe)node.Add(new Probe(_calls, name));

    /// <summary>
    /// Empties the list as well, so each assertion sees just what happened since the one before.
    /// </summary>
    string Calls()
    {
        string all = string.Join(' ', _calls);
        _calls.Clear();
        return all;
    }

    [Fact]
    public void ComponentLivesItsLifeInOrder()
    {
        var parent = new Node("parent") { Active = false };
        var probe = Add(new Node("child", parent));
        Assert.Equal("", Calls());

        parent.Active = true;
        Assert.Equal("wake enable", Calls());
        Steps(2);
        // Start comes once, right before the first update and not when the component is enabled.
        Assert.Equal("start update late update late", Calls());
        probe.Enabled = false;
        probe.Enabled = true;
        Assert.Equal("disable enable", Calls());
        parent.Active = false;
        // Destroy is put off: component and node are still alive on the next line and go during
        // the step. DestroyNow acts at once.
        probe.Node.Destroy();
        Assert.True(probe.Alive() && parent.ChildCount == 1);
        App.Step();
        Assert.False(probe.Alive() || probe.Node.Alive() || parent.ChildCount == 1);
        // The disable comes from deactivating the parent; destroying what is already off adds no
        // second one.
        Assert.Equal("disable destroy", Calls());
    }

    [Fact]
    public void WhatNeverWokeGetsNoLastCallbacks()
    {
        Add(new Node { Active = false }).Node.DestroyNow();
        // Disabled on an active node, it wakes but is not enabled, so its end brings destroy
        // without disable. The probe above never woke and gets neither.
        var disabled = new Probe(_calls) { Enabled = false };
        new Node().Add(disabled);
        App.Step();
        Assert.Equal("wake", Calls());
        disabled.DestroyNow();
        Assert.Equal("destroy", Calls());
    }

    [Fact]
    public void EachCallbackFindsTheTreeAsItWillBe()
    {
        var parent = new Node { Active = false };
        var outer = Add(parent, "outer ");
        Add(new Node("child", parent), "inner ");
        // The count is noted inside the callback. It is 2 before inner has woken and 0 before
        // inner is disabled, so the state of the whole tree changes before the first callback
        // runs.
        outer.On["wake"] = () => _calls.Add(parent.AllBelow<Probe>().Count + " on");
        outer.On["disable"] = () => _calls.Add(parent.AllBelow<Probe>().Count + " on");
        parent.Active = true;
        parent.Active = false;
        Assert.Equal("outer wake 2 on outer enable inner wake inner enable outer disable 0 on inner disable", Calls());
    }

    /// <summary>Three probes a, b, c stand on a node, d on its child; one of them does something from inside one of its callbacks.</summary>
    [Theory]
    [InlineData("a", "wake", "remove a", "b c d")]
    [InlineData("b", "wake", "remove a", "b c d")]
    [InlineData("a", "enable", "remove b", "a c d")]
    [InlineData("b", "start", "remove b", "a c d")]
    [InlineData("a", "update", "remove c", "a b d")]
    [InlineData("a", "enable", "switch off a", "b c d")]
    [InlineData("b", "wake", "destroy child", "a b c")]
    [InlineData("c", "enable", "destroy node", "")]
    [InlineData("a", "wake", "destroy node", "")]
    [InlineData("d", "enable", "destroy node", "")]
    [InlineData("a", "wake", "deactivate node", "")]
    [InlineData("b", "enable", "deactivate node", "")]
    [InlineData("b", "update", "deactivate child", "a b c")]
    [InlineData("b", "enable", "park child", "a b c")]
    [InlineData("d", "wake", "free child", "a b c d")]
    [InlineData("b", "enable", "add e", "a b c d e")]
    public void CallbacksMayChangeTheTree(string who, string when, string what, string left)
    {
        // An inactive node outside the tested tree; a child moved here must go off, though its own
        // flag stays on.
        var park = new Node("park") { Active = false };
        var node = new Node("node") { Active = false };
        var child = new Node("child", node);
        var probes = new Dictionary<string, Probe>();
        foreach (var name in new[] { "a", "b", "c" }) probes[name] = Add(node, name + " ");
        probes["d"] = Add(child, "d ");
        probes[who].On[when] = () =>
        {
            var target = what.EndsWith("child") ? child : node;
            // Cuts off the last word, so "switch off a" becomes "switch off" and the name is read
            // from the last character.
            switch (what[..what.LastIndexOf(' ')])
            {
                case "remove": probes[what[^1..]].DestroyNow(); break;
                case "switch off": probes[what[^1..]].Enabled = false; break;
                case "destroy": target.DestroyNow(); break;
                case "deactivate": target.Active = false; break;
                case "park": target.SetParent(park); break;
                case "free": target.SetParent(null); break;
                case "add": probes["e"] = Add(node, "e "); break;
            }
        };
        // Wake and enable actions run inside this assignment, start and update actions in the step
        // after it.
        node.Active = true;
        App.Step();
        Assert.Equal(left, string.Join(' ', probes.Where(p => p.Value.IsOn).Select(p => p.Key)));

        _calls.Clear();
        App.Step();
        // One more step must update just the probes still on, once each. Both sides are sorted, so
        // order does not count here.
        Assert.Equal(left.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order(), _calls.Where(c => c.EndsWith("update")).Select(c => c[..1]).Order());
        node.DestroyNow();
        // Parking or freeing takes the child out of the node, so it needs its own call; in the
        // other cases it is already gone, and destroying it again must do no harm.
        child.DestroyNow();
        Assert.All(probes.Values, p => Assert.False(p.Alive()));
        Assert.Empty(Logged);
    }

    [Fact]
    public void DestroyCallbacksMayDestroyTheirNeighbours()
    {
        var node = new Node();
        var probes = "abcd".Select(name => Add(node, name + " ")).ToArray();
        probes[0].On["disable"] = probes[0].DestroyNow;
        // While b is being destroyed it also destroys a, d and the node that is already going.
        // Each probe must still get exactly one disable and one destroy.
        probes[1].On["destroy"] = () => { probes[0].DestroyNow(); probes[3].DestroyNow(); node.DestroyNow(); };
        _calls.Clear();
        node.DestroyNow();
        Assert.Equal(["a", "b", "c", "d"], _calls.Where(c => c.EndsWith("disable")).Select(c => c[..1]).Order());
        Assert.Equal(["a", "b", "c", "d"], _calls.Where(c => c.EndsWith("destroy")).Select(c => c[..1]).Order());
        Assert.Empty(Scene.Roots);
    }

    [Fact]
    public void ParkedUnderAnInactiveParentItKeepsItsOwnFlag()
    {
        var pool = new Node { Active = false };
        var effect = Add(new Node()).Node;
        effect.SetParent(pool);
        // Active is the node's own wish, ActiveInTree also counts its parents.
        Assert.True(effect.Active && !effect.ActiveInTree);
        effect.SetParent(new Node());
        // Waking happens once; parking and taking out again bring just disable and enable.
        Assert.Equal("wake enable disable enable", Calls());
    }

    [Fact]
    public void FailingCallbackIsLoggedAndTheRestGoesOn()
    {
        var node = new Node("panel");
        Add(node, "a ").On["update"] = () => throw new InvalidOperationException("no");
        Add(node, "b ");
        Steps(2);
        // b stands behind the failing probe, so its two updates show that the frame goes on after
        // the exception.
        Assert.Equal(2, _calls.Count(c => c == "b update"));
        // Once, not in every frame.
        Assert.Equal("Probe on panel: InvalidOperationException: no", Assert.Single(Logged).Text);
        Assert.NotNull(Logged[0].Stack);
    }

    [Fact]
    public void SceneChangeSparesWhatPersists()
    {
        var main = new Node("main") { Persistent = true };
        Add(new Node("below", main));
        var window = Add(new Node("window")).Node;
        // Throws away the notes of waking, so the end compares just what the scene change caused.
        Calls();
        Scene.Change();
        Assert.Equal([main], Scene.Roots);
        Assert.False(window.Alive());
        // One pair, from the window: the probe below the persistent node hears nothing, as its
        // root is spared.
        Assert.Equal("disable destroy", Calls());
    }

    [Fact]
    public void NothingIsBornBelowADestroyedParent()
    {
        var parent = new Node("gone");
        parent.DestroyNow();
        // The node may be made and given a component without an exception, but it joins no scene
        // and its probe never wakes.
        Add(new Node("late", parent));
        var other = new Node("other");
        other.SetParent(parent);
        // The refused move leaves the node where it was, as a root.
        Assert.Equal([other], Scene.Roots);
        Assert.Equal("", Calls());
        Assert.Equal(2, Logged.Count);
    }

    [Fact]
    public void FindsByPathTypeAndOrder()
    {
        var root = new Node("root");
        var slider = new Node("Slider", root);
        var hidden = new Node("Text", slider) { Active = false };
        var fill = new Node("Fill", slider);
        var text = new Node("Text", fill);
        foreach (var node in new[] { root, hidden, text }) node.Add<Image>();

        // Find follows a path from direct child to child, inactive ones included, so "Fill" alone
        // is not found from the root.
        Assert.Equal((fill, hidden, null), (root.Find("Slider/Fill"), root.Find("Slider/Text"), root.Find("Fill")));
        Assert.Equal(text, fill.FindBelow("Text"));
        // Search by type begins with the node itself, accepts derived types and skips inactive
        // nodes unless asked not to.
        Assert.Equal([root, text], root.AllBelow<Drawable>().Select(d => d.Node));
        Assert.Equal([root, hidden, text], root.AllBelow<Drawable>(inactive: true).Select(d => d.Node));
        Assert.Equal(text, slider.GetBelow<Image>()!.Node);
        // The slider has no image of its own, so the search climbs on to the root.
        Assert.Equal(root, slider.GetAbove<Image>()!.Node);

        fill.MoveFirst();
        Assert.Equal([fill, hidden], slider.Children);
        fill.MoveLast();
        Assert.Equal([hidden, fill], slider.Children);
    }
}

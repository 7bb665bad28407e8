/*
 * Checks what Node.Copy carries over, using a component with one field for each case: references
 * into and out of the copied tree, lists, arrays, and marked and unmarked private fields. The
 * template is filled first, then copied, and the copy's values are compared with it. References to
 * something inside the template must lead to its twin in the copy, while outside ones stay as they
 * are.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class CopyTests : EngineTest
{
    sealed class Panel : Component
    {
        public Node? Inner, Outer;
        public Panel? Self;
        public List<Image> Icons = [];
        public Node?[] Cells = [];
        public Curve? Curve;
        public string Title { get; set; } = "";
        [Kept] float _speed;
        [NotKept] public int Clicks;
        int _hidden;

        public event Action? Clicked;

        public void Fill(float speed, int hidden) => (_speed, _hidden, Clicked) = (speed, hidden, () => { });
        public (float Speed, int Hidden, bool Heard) State => (_speed, _hidden, Clicked != null);

        /// <summary>
        /// Set in Wake, so it tells whether the copy's values were in place, and Inner already led
        /// to the copy's own child, before the first callback ran.
        /// </summary>
        public bool KnowsItsFieldsAtWake;
        protected override void Wake() => KnowsItsFieldsAtWake = Title != "" && Inner?.Parent == Node;
    }

    [Fact]
    public void CopyHasTheValuesAndPointsIntoItself()
    {
        var outside = new Node("outside");
        // Asleep keeps the template's callbacks from running and the template out of Scene.Roots,
        // both checked at the end.
        var template = Node.Asleep("template");
        var cell = new Node("cell", template) { Active = false };
        var icon = cell.Add<Image>();
        icon.Enabled = false;
        var panel = template.Add<Panel>();
        (panel.Inner, panel.Outer, panel.Self, panel.Curve, panel.Title, panel.Clicks) = (cell, outside, panel, new Curve([]), "Shop", 3);
        panel.Icons.Add(icon);
        panel.Cells = [cell, null, outside];
        panel.Fill(2.5f, 7);
        template.LocalPosition = new(1, 2, 3);

        var copy = template.Copy(outside);
        var twin = copy.Get<Panel>()!;

        Assert.True(twin.KnowsItsFieldsAtWake);
        Assert.Equal((outside, new(1, 2, 3), "template"), (copy.Parent, copy.LocalPosition, copy.Name));
        Assert.Equal((copy.Child(0), outside, twin, panel.Curve, "Shop"), (twin.Inner, twin.Outer, twin.Self, twin.Curve, twin.Title));
        Assert.Equal([copy.Child(0).Get<Image>()!], twin.Icons);
        Assert.Equal([copy.Child(0), null, outside], twin.Cells);
        // Clicks was 3 but is marked NotKept; the private speed 2.5 comes along through Kept,
        // while the unmarked private 7 and the event's receiver do not.
        Assert.Equal((0, (2.5f, 0, false)), (twin.Clicks, twin.State));
        // Flags that were switched off must be copied too, or hidden parts would show up in the
        // copy.
        Assert.False(copy.Child(0).Active || twin.Icons[0].Enabled);
        // The template itself stays as it was.
        Assert.False(template.ActiveInTree || panel.KnowsItsFieldsAtWake);
        Assert.Equal([outside], Scene.Roots);
    }

    [Fact]
    public void CopyOfAnInactiveNodeWaitsToBeShown()
    {
        var template = new Node { Active = false };
        template.Add<Panel>().Title = "Shop";
        var copy = template.Copy();
        Assert.False(copy.Active || copy.Get<Panel>()!.IsOn);
        // The copy takes over its template's inactive flag, so its component comes on just here.
        copy.Active = true;
        Assert.True(copy.Get<Panel>()!.IsOn);
    }
}

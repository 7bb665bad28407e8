/*
 * Builds a list of rules by hand, with its fading group, scroll view, content and rule template,
 * and checks how far it shrinks, whether it scrolls and how it fades in. The parts must be in
 * place before the first SetModifiers.
 */
namespace Brimwold.Toolkit.Tests;

public sealed class ModifierListTests : WidgetTest
{
    /// <summary>
    /// The view is 400 high and the content 800. A limit of 0 sets no bound, so the scale is 400 /
    /// 800 = .5 and all fits. A limit of 600 gives 400 / 600 = 2/3, and 300 would give more than 1,
    /// which is cut to 1; both leave more than the view can show, so the list scrolls.
    /// </summary>
    [Theory]
    [InlineData(0, .5f, false)]
    [InlineData(600, 2 / 3f, true)]
    [InlineData(300, 1, true)]
    public void A_list_of_rules_shrinks_as_far_as_it_may_and_fades_in(float limit, float scale, bool scrolls)
    {
        var list = Make<AutoScaleModifierCtrl>(new Group());
        list.AlphaCanvas = list.Node.Get<Group>()!;
        list.ScrollCtrl = new Node("Scroll", list.Node).Add<ScrollView>();
        list.ScrollCtrl.Node.Add<Box>().Size = new(300, 400);
        list.ScrollCtrl.Content = new Node("Content", list.ScrollCtrl.Node).Add<Box>();
        list.ScrollCtrl.Content.Size = new(300, 800);
        list.Root = new Node("Root", list.ScrollCtrl.Content.Node);
        list.Root.Add<Box>();
        var template = Node.Asleep("Rule");
        template.Add<Box>().Size = new(300, 100);
        var rule = template.Add<ModifierItemCtrl>();
        rule.Desc = new Node("Desc", template).Add<Text>();
        rule.Desc.Node.GetOrAdd<Box>().Size = new(200, 60);
        template.Release(list.Node);
        (list.Templete, list.MaxSizeY) = (rule, limit);

        // Without rules the answer is false and the scroll view is switched off.
        Assert.False(list.SetModifiers([]));
        Assert.False(list.IfValid || list.ScrollCtrl.Node.Active);
        Assert.True(list.SetModifiers([1, 2]));
        Assert.Equal((2, true), (list.ItemList.Count, list.AlphaCanvas.Alpha < .01f));
        Steps(60);
        Assert.Equal((scale, scrolls, 1f), (list.Root.LocalScale.X, list.ScrollCtrl.Elastic, list.AlphaCanvas.Alpha));
        Assert.Empty(Errors);
    }
}

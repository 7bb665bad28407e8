/*
 * Checks that both singleton bases return the same component on each call, keep it through a
 * change of scene, and make a new one on a node named after its type once the old one was
 * destroyed.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class SingletonTests : GameTest
{
    [Fact]
    public void Components_survive_the_scene_and_are_made_anew_when_they_are_destroyed()
    {
        Component[] first = [Own.Instance, QevOwn.Instance], second = [Own.Instance, QevOwn.Instance];
        Assert.Equal(first, second);
        Scene.Change();
        Assert.All(first, component => Assert.True(component.Alive()));
        // DestroyNow does not wait for the end of the frame, so the next line already meets
        // destroyed components.
        foreach (var component in first) component.Node.DestroyNow();
        Assert.Equal(["Own", "QevOwn"], new Component[] { Own.Instance, QevOwn.Instance }.Select(component => component.Node.Name));
    }

    sealed class Own : CMonoInstance<Own>;
    sealed class QevOwn : Qev.SingletonMono<QevOwn>;
}

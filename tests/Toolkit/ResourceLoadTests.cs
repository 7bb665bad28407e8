namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class ResourceLoadTests : ContentTest
{
    [Fact]
    public void An_object_without_the_component_leaves_nothing_behind()
    {
        Assert.Equal("m12001", Res.Get<Rig>("Game/Rig/m12001")!.Figure);
        int nodes = Scene.Roots.Count;
        Assert.Null(Res.Get<ScrollView>("Game/Rig/m12001"));
        Assert.Equal(nodes, Scene.Roots.Count);
    }

    [Fact]
    public void Only_an_atlas_that_is_there_is_prepared()
    {
        Assert.NotNull(ResourceManager.LoadAtlas("uicommon"));
        Assert.Null(ResourceManager.LoadAtlas("missing"));
    }
}

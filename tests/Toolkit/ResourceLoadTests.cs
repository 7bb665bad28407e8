/*
 * Checks what loading gives for things that exist and things that do not: a component of an
 * object, a template loaded in the background, and an atlas. A miss comes back as null, not as an
 * exception.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class ResourceLoadTests : ContentTest
{
    [Fact]
    public void An_object_without_the_component_leaves_nothing_behind()
    {
        Assert.Equal("m12001", Res.Get<Rig>("Game/Rig/m12001")!.Figure);
        int nodes = Scene.Roots.Count;
        // The object exists but has no ScrollView, so the copy made to look for it must be gone
        // again: the count of root nodes stays the same.
        Assert.Null(Res.Get<ScrollView>("Game/Rig/m12001"));
        Assert.Equal(nodes, Scene.Roots.Count);
    }

    [Fact]
    public void What_is_loaded_in_the_background_is_told_also_when_it_is_missing()
    {
        List<string?> told = [];
        LoadSyncCtrl.Load<Template>("UI/Common/RedNodeOne", found => told.Add(found == null ? null : "found"));
        LoadSyncCtrl.Load<Template>("UI/Common/missing", found => told.Add(found?.ToString()));
        Assert.Empty(told);
        StepUntil(() => told.Count == 2);
        // Equivalent ignores the order, as either load may finish first.
        Assert.Equivalent(new[] { "found", null }, told);
    }

    [Fact]
    public void Only_an_atlas_that_is_there_is_prepared()
    {
        Assert.NotNull(ResourceManager.LoadAtlas("uicommon"));
        Assert.Null(ResourceManager.LoadAtlas("missing"));
    }
}

/*
 * Plays the story window to its end and collects the different captions on the way, expecting
 * four.
 */
namespace Brimwold.Game.Tests;

public sealed class StoryWindowTests : RewardTest
{
    [Fact]
    public void The_story_brings_a_caption_to_each_picture_and_closes_itself_at_the_end()
    {
        var window = Open<GameStoryPanelCtrl>(WindowID.GameStoryPanel);
        var captions = new List<string>();
        // Two seconds more than the animation, so the loop ends even if the window never closes
        // itself.
        float limit = window.SkeletonAnim.Length + 2;
        for (float time = 0; time < limit && window.IsOpen; time += .2f)
        {
            Wait(.2f);
            // Looks every 0.2 seconds and keeps each caption once.
            if (window.StoryText.Value is { Length: > 0 } text && !captions.Contains(text)) captions.Add(text);
        }
        Assert.False(window.IsOpen);
        Assert.Equal(4, captions.Count);
        Assert.Empty(Errors);
    }
}

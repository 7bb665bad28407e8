/*
 * Checks who receives the back key when several components have taken it. The helpers register
 * handlers that note a name, and Press compares the notes with the expected receivers. The newest
 * owner in sight comes first, a refusal passes the key on, and an exception ends the search.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class BackKeyTests : GameTest
{
    readonly List<string> _calls = [];

    [Fact]
    public void The_newest_owner_that_can_be_seen_gets_the_key()
    {
        var (first, second, third) = (Open("first"), Open("second"), Open("third"));
        third.Node.Active = false;
        Press("second");
        second.Node.DestroyNow();
        Press("first");
        third.Node.Active = true;
        Press("third");
        // Taking the key again moves the owner to the front, ahead of the third, which is still
        // visible.
        Take(first, "first");
        Press("first");
    }

    [Fact]
    public void Whoever_does_not_want_it_hands_it_on_and_a_failure_uses_it_up()
    {
        Assert.False(BackKey.Press());
        Open("below");
        BackKey.Take(new Node().Add<Group>(), () => false);
        Press("below");
        BackKey.Take(new Node().Add<Group>(), () => throw new InvalidOperationException("it broke"));
        // The handler that throws counts as having used the key, so the press returns true and the
        // one below is not called.
        Press();
    }

    void Press(params string[] calls)
    {
        _calls.Clear();
        Assert.True(BackKey.Press());
        Assert.Equal(calls, _calls);
    }

    Group Open(string name)
    {
        var owner = new Node(name).Add<Group>();
        Take(owner, name);
        return owner;
    }

    void Take(Component owner, string name) => BackKey.Take(owner, () =>
    {
        _calls.Add(name);
        return true;
    });
}

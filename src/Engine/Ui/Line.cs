/*
 * Measures and places children along one axis and across it. Needs adds up outer lengths and gaps
 * along the line, and takes the greatest length across it; Arrange then gives each child its place
 * and size, one axis per call. A subclass names the axis with Along and may turn the order round
 * with FromEnd.
 */
namespace Brimwold.Engine;

/// <summary>
/// What rows and columns share. Stretched children take the room that is left, in equal parts; in a row that is too narrow the
/// texts without a width of their own give way.
/// </summary>
public abstract class Line : Arrangement
{
    private protected abstract int Along { get; }

    /// <summary>The first child stands last.</summary>
    private protected virtual bool FromEnd => false;

    internal override float Needs(int axis)
    {
        float sum = 0, most = 0;
        var members = Members();
        foreach (var box in members)
        {
            float outer = box.Outer(axis);
            sum += outer;
            most = Math.Max(most, outer);
        }
        return axis == Along ? sum + Gaps(members.Count) : most;
    }

    internal override void Arrange(int axis, float start, float room)
    {
        var members = Members();
        if (axis == Along) ArrangeAlong(members, axis, start, room);
        else
            foreach (var box in members)
                if (box.Stretch(axis) is { } margins) box.Put(axis, start + margins.Value, room - margins.Sum);
                else box.Put(axis, start + (room - box.Want(axis)) * Before(axis), box.Want(axis));
    }

    void ArrangeAlong(List<Box> members, int axis, float start, float room)
    {
        if (FromEnd) members.Reverse();
        float firm = Gaps(members.Count), texts = 0;
        int stretched = 0;
        foreach (var box in members)
        {
            if (box.Stretch(axis) is { } margins)
            {
                firm += margins.Sum;
                stretched++;
            }
            else if (axis == 0 && box.GivesWay) texts += box.Want(axis);
            else firm += box.Want(axis);
        }

        float left = room - firm - texts;
        // With room 100, firm 60 and texts 80, left is -40 and shrink 0.5; the next step adds back
        // the 40 that the texts gave up, so left ends at 0. The factor stops at 0 when the firm
        // lengths alone are too long.
        float shrink = left < 0 && texts > 0 ? Math.Max(0, 1 + left / Math.Max(1, texts)) : 1;
        left -= texts * (shrink - 1);
        // Stretched children use up the spare room, so only without them is there a share to put
        // in front.
        float at = start + (stretched > 0 ? 0 : left * Before(axis));
        foreach (var box in members)
        {
            var margins = box.Stretch(axis);
            float size = margins != null ? Math.Max(0, left) / stretched : axis == 0 && box.GivesWay ? box.Want(axis) * shrink : box.Want(axis);
            box.Put(axis, at + (margins?.Value ?? 0), size);
            at += size + (margins?.Sum ?? 0) + Gap[axis];
        }
    }

    float Gaps(int count) => Math.Max(0, count - 1) * Gap[Along];
}

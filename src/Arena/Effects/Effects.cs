/*
 * Plays effects from a pool kept by series name. Show takes a free effect or makes one, puts it in
 * place and only then activates its node. When the effect ends, its own handler switches the node
 * off and pushes it back for the next Show of that series.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Drawn effects that play once somewhere in the street.</summary>
sealed class Effects(Node field)
{
    readonly Dictionary<string, Stack<Effect>> _free = [];

    /// <param name="turn">Degrees to the left.</param>
    public void Show(string series, Vector2 place, float turn = 0)
    {
        if (!Free(series).TryPop(out var effect)) effect = Make(series);
        effect.Node.Ground = place;
        effect.Node.GroundTurn = turn;
        effect.Node.Active = true;
    }

    Effect Make(string series)
    {
        // The layer is looked up once, when the effect is made; a series without a table entry
        // lands in Above.
        var effect = new Effect { Series = series, Order = (int)LayerOf(series) };
        effect.Ended += () =>
        {
            effect.Node.Active = false;
            Free(series).Push(effect);
        };
        return new Node(series, field) { Active = false }.Add(effect);
    }

    /// <summary>As the table of all series tells.</summary>
    static Layer LayerOf(string series) => Assets.Load<EffectSeries>("Game/Fx/" + series)?.Drawn switch
    {
        "below" => Layer.Below,
        "crowd" => Layer.Crowd,
        _ => Layer.Above,
    };

    Stack<Effect> Free(string series) => _free.TryGetValue(series, out var free) ? free : _free[series] = new();
}

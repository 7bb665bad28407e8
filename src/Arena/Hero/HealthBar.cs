/*
 * Turns the figures that the hero passes each frame into a coloured bar and a row of rounds. Wake
 * builds both from a template, and Show only updates what Wake has found.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Below the hero's feet: his health, and the rounds that are loaded.</summary>
sealed class HealthBar : Component
{
    /// <summary>
    /// Ordered by rising limit, as Show stops at the first one above the health: .3 passes .2 and
    /// stops at .45.
    /// </summary>
    static readonly (float Below, Color Color)[] Colors = [(.2f, Color.Parse("#FF4B5E")), (.45f, Color.Parse("#FFC22E")), (float.MaxValue, Color.Parse("#59E04A"))];

    readonly List<Node> _rounds = [];
    Image? _health;

    public void Show(float health, float loaded, int rounds)
    {
        if (_health == null) return;
        _health.Amount = health;
        foreach (var (below, color) in Colors)
        {
            _health.Color = color;
            if (health < below) break;
        }
        // Rounds down, so a round appears only when fully loaded: .5 of 5 rounds shows 2.
        for (int i = 0; i < _rounds.Count; i++) _rounds[i].Active = i < (int)(loaded * rounds);
    }

    protected override void Wake()
    {
        Node.Add<WorldCanvas>().Order = (int)Layer.Above;
        Node.LocalScale = new(1 / EffectSeries.WorldUnit);
        if (Assets.Load<Template>("Game/UI/HealthBar")?.Create(Node) is not { } bar) return;
        bar.Box!.Pivot = new(.5f, 1);
        _health = bar.FindBelow("HpSlider")?.Get<Image>();
        // Counts up from Ammos0 and ends at the first missing number.
        for (int i = 0; bar.FindBelow($"Ammos{i}") is { } round; i++) _rounds.Add(round);
    }
}

using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>What all systems of a battle share.</summary>
sealed class Battle : Component
{
    public Battle(Hero hero, Node field)
    {
        Hero = hero;
        Effects = new(field);
        Bodies = new(field);
        Sounds = new(new Node("Sounds", field));
        Monsters = World.All.With<Monster>().Without<Sleep>();
    }

    public EntityWorld World { get; } = new("Arena");
    public Hero Hero { get; }
    public Score Score { get; } = new();
    public Effects Effects { get; }
    public Bodies Bodies { get; }
    public Sounds Sounds { get; }

    /// <summary>All who are on their feet.</summary>
    public Query Monsters { get; }

    /// <summary>Seconds since the hero's shift began.</summary>
    public float Clock { get; set; }

    protected override void OnDestroy() => World.Close();
}

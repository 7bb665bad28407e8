/*
 * Builds a battle as one tree of nodes under a single root and starts it over when the hero falls.
 * Start makes the hero and camera first, since the shared Battle takes the hero; then the systems,
 * the views and the Hud are all given that Battle or its world. The hero's Fell event closes the
 * night, and the callback given to it tears down the root and runs Start again.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>A small battle in Lantern Lane. When the hero falls asleep, his shift begins anew.</summary>
public static class ArenaScene
{
    /// <summary>On the pavement.</summary>
    static readonly Vector3 HeroPlace = new(15.7f, 0, 0);

    const int FirstCrystals = 8;
    const float FirstReach = 8;

    public static void Start()
    {
        var root = new Node("Arena");
        var hero = new Node("Hero", root) { LocalPosition = HeroPlace }.Add(new Hero { Steering = new() });
        var camera = new Node("Camera", root) { LocalPosition = HeroPlace }.Add(new Camera { Follow = hero.Node, HalfHeight = Wave.At(0).View });
        camera.Node.Add<AudioListener>();
        camera.Node.Add(new AudioSource { Clip = Assets.Load<AudioClip>("Sound/LanternLane"), Loop = true, Priority = 0 }).Play();

        // The root is passed as the field under which effects, bodies and sounds put their nodes,
        // so these go when the root is destroyed.
        var battle = root.Add(new Battle(hero, root));
        // From whoever acts first to whoever clears away.
        battle.World.Add(
            new ViewSystem(battle, camera), new SpawnSystem(battle), new WalkSystem(battle), new BiteSystem(battle),
            new GunSystem(battle), new FlightSystem(battle.World), new HitSystem(battle),
            new NumberSystem(battle), new SleepSystem(battle), new LootSystem(battle));
        ShowBattle(battle);
        new Node("Hud", root).Add(new Hud(battle));
        for (int i = 0; i < FirstCrystals; i++) Loot.Drop(battle.World, LootKind.Blue, hero.Place + Rand.Disc() * FirstReach);

        var night = new Node("Night", hero.Node).Add<Nightfall>();
        battle.Score.LevelUp += hero.Cheer;
        hero.Fell += () => night.Close(() =>
        {
            // The old tree goes before the new one is built; destroying the Battle also closes its
            // entity world.
            root.DestroyNow();
            Start();
        });
    }

    /// <summary>
    /// Loot is shown by two views: what lies is drawn under shadows and figures, what flies above
    /// them.
    /// </summary>
    static void ShowBattle(Battle battle)
    {
        var world = battle.World;
        new Node("Street", battle.Node).Add<Street>();
        Show(new Ground(), Layer.Ground);
        Show(new LootView(world, flying: false), Layer.Loot);
        Show(new ShadowView(battle), Layer.Shadows);
        Show(new ShotView(world), Layer.Above);
        Show(new LootView(world, flying: true), Layer.Above);
        Show(new NumberView(world), Layer.Numbers);

        void Show(Drawable view, Layer layer)
        {
            // The number of the enum member is the drawing order, so moving a member in Layer
            // changes what covers what.
            view.Order = (int)layer;
            new Node(view.GetType().Name, battle.Node).Add(view);
        }
    }
}

using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>A small battle in Lantern Lane. When the hero falls asleep, his shift begins anew.</summary>
public static class ArenaScene
{
    public static void Start()
    {
        var root = new Node("Arena");
        var hero = new Hero { Steering = new() };
        // On the pavement.
        new Node("Hero", root) { LocalPosition = new(15.7f, 0, 0) }.Add(hero);
        var eye = new Node("Camera", root) { LocalPosition = hero.Node.LocalPosition };
        var camera = (Camera)eye.Add(new Camera { Follow = hero.Node, HalfHeight = Wave.At(0).View });
        eye.Add<AudioListener>();
        var music = (AudioSource)eye.Add(new AudioSource { Clip = Assets.Load<AudioClip>("Sound/LanternLane"), Loop = true, Priority = 0 });
        music.Play();

        var battle = (Battle)root.Add(new Battle(hero, root));
        var world = battle.World;
        world.Add(
            new ViewSystem(battle, camera), new SpawnSystem(battle), new WalkSystem(battle), new BiteSystem(battle),
            new GunSystem(battle), new FlightSystem(world), new HitSystem(battle),
            new NumberSystem(battle), new SleepSystem(battle), new LootSystem(battle));

        new Node("Street", root).Add<Street>();
        Show(new Ground(), Layer.Ground);
        Show(new LootView(world, flying: false), Layer.Loot);
        Show(new ShadowView(battle), Layer.Shadows);
        Show(new ShotView(world), Layer.Above);
        Show(new LootView(world, flying: true), Layer.Above);
        Show(new NumberView(world), Layer.Numbers);
        new Node("Hud", root).Add(new Hud(battle));

        var night = new Nightfall();
        new Node("Night", hero.Node).Add(night);
        battle.Score.LevelUp += hero.Cheer;
        hero.Fell += () => night.Close(() =>
        {
            root.DestroyNow();
            Start();
        });

        void Show(Drawable view, Layer layer)
        {
            view.Order = (int)layer;
            new Node(view.GetType().Name, root).Add(view);
        }
    }
}

using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>The night-shift worker: goes where the player steers, and looks where he shoots.</summary>
sealed class Hero : Component
{
    public const float Radius = .45f;
    const float Speed = 5, MostHealth = 400, CheerHealth = 40, FlashTime = .15f;

    // Arms and legs move by tracks of their own.
    const int Arms = 1, Legs = 2;

    Rig _figure = null!;
    NavAgent _feet = null!;
    HealthBar _bar = null!;
    Effect _cheer = null!;
    float _flash;

    public required Steering Steering { get; init; }
    public Gun Gun { get; private set; } = null!;
    public float Health { get; private set; } = MostHealth;
    public bool IsDown => Health <= 0;

    public Vector2 Place => Node.Ground;

    /// <summary>He has no health left, and falls asleep.</summary>
    public event Action? Fell;

    public void Hurt(float harm)
    {
        if (IsDown) return;
        Health -= harm;
        // Bitten ten times a second, he would glow all the time.
        if (_flash < -FlashTime) _flash = FlashTime;
        if (!IsDown) return;
        _bar.Node.Active = false;
        _figure.Clear();
        _figure.Play("Death");
        Fell?.Invoke();
    }

    /// <summary>He has learned something: that gives him new strength.</summary>
    public void Cheer()
    {
        Heal(CheerHealth);
        _cheer.Play();
    }

    public void Heal(float health) => Health = Math.Min(Health + health, MostHealth);

    protected override void Wake()
    {
        _feet = Node.Add<NavAgent>();
        // The crowd gives way to him; he goes through it.
        (_feet.Radius, _feet.Priority) = (.1f, 0);
        new Node("Light", Node) { LocalPosition = new(0, 0, 1.2f) }.Add(new HeroLight { Order = (int)Layer.Light });
        var figure = new Node("Figure", Node);
        figure.Add(new Outline { Order = (int)Layer.Hero, Rim = Color.Parse("#FFF1C8") });
        _figure = new Node("Body", figure).Add(new Rig { Figure = "hero", Skin = "Skin_Default", FlashColor = Color.Parse("#FF4B5E") });
        _figure.Play("Idle_Down", track: Legs);
        _cheer = new Node("Cheer", Node).Add(new Effect { Series = "LevelUp", Order = (int)Layer.Crowd });
        _cheer.Stop(clear: true);
        Gun = new Node("Hand", _figure.Node).Add<Gun>();
        Gun.Fired += () => _figure.Play("Atk_Shotgun", track: Arms);
        _bar = new Node("Health", Node) { LocalPosition = new(0, 0, -.25f) }.Add<HealthBar>();
    }

    protected override void Update()
    {
        _flash -= Time.Delta;
        _figure.Flash = .7f * Math.Clamp(_flash / FlashTime, 0, 1);
        if (IsDown) return;
        var way = Steering.Direction * Speed;
        if (way != default) _feet.Move(new Vector3(way.X, 0, way.Y) * Time.Delta);
        string legs = way == default ? "Idle_Down" : "Move_Down";
        if (_figure.Playing(Legs)?.Name != legs) _figure.Play(legs, track: Legs);
        float ahead = Gun.IsAiming ? Maths.Direction(Gun.Angle).X : way.X;
        if (ahead != 0) _figure.Node.LocalTurn = ahead < 0 ? 180 : 0;
        _bar.Show(Health / MostHealth, Gun.Loaded, Gun.Rounds);
    }
}

/*
 * Begins, moves and draws particles, kept as structs in one array whose first Count entries are in
 * flight. Play loads the frames and begins the burst; from then on each update goes through
 * Advance to Run, which ages and moves them and begins new ones at the set rate. Draw changes none
 * of this and works out frame, width and alpha from the share of life gone by.
 */
using System.Numerics;

namespace Brimwold.Engine;

public sealed partial class Particles
{
    struct Particle
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Turn, Spin;
    }

    // Chance of their own: what is only seen must not change the course of a seeded game.
    readonly Random _chance = new(1);
    Particle[] _all = [];
    float _played, _due;
    string? _loaded;
    IReadOnlyList<Sprite> _frames = [];

    protected override void OnEnable()
    {
        // Has to come first: it sets InBattle, on which Ground depends when Play begins particles
        // in the world.
        base.OnEnable();
        Play();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Stop(clear: true);
    }

    protected internal override void Draw(Painter painter, in Place place)
    {
        if (Count == 0 || _frames.Count == 0) return;
        var view = place.Matrix;
        // Places were put into the world by Begin; the inverse of the present Ground takes them
        // back, so a node that moves on does not carry them along.
        if (InWorld && Matrix3x2.Invert(Ground, out var home)) view = home * view;
        for (int i = 0; i < Count; i++)
        {
            ref readonly var p = ref _all[i];
            // Stays below 1, since Run drops whoever reaches its Life: with 4 frames, .6 shows
            // frame 2.
            float age = p.Age / p.Life;
            var frame = _frames[Math.Min((int)(age * _frames.Count), _frames.Count - 1)];
            float width = p.Size * (1 + (Growth - 1) * age);
            var size = new Vector2(width, width * frame.Size.Y / frame.Size.X);
            // Appears quickly, goes slowly.
            float alpha = Math.Min(Math.Min(age * 10, (1 - age) * 3), 1);
            var matrix = Matrix3x2.CreateRotation(p.Turn) * Matrix3x2.CreateTranslation(p.Place) * view;
            painter.Sprite(frame, Rect.Around(default, size), new Place(matrix, place.Alpha * alpha), new Paint(Color));
        }
    }

    protected override void Advance(float seconds)
    {
        if (IsPlaying || Count > 0) Run(seconds);
    }

    void Run(float seconds)
    {
        int kept = 0;
        for (int i = 0; i < Count; i++)
        {
            ref var p = ref _all[i];
            p.Age += seconds;
            if (p.Age >= p.Life) continue;
            p.Speed += Pull * seconds;
            p.Place += p.Speed * seconds;
            p.Turn += p.Spin * seconds;
            // Survivors close the gaps in their old order; kept never passes i, so nothing unread
            // is overwritten.
            _all[kept++] = p;
        }
        Count = kept;
        if (!IsPlaying) return;
        _played += seconds;
        // The fraction is carried over: at Rate 10 and steps of .016 s the seventh reaches 1.12,
        // begins one and leaves .12.
        for (_due += Rate * seconds; _due >= 1; _due--) Begin();
        if (Duration > 0 && _played >= Duration) IsPlaying = false;
    }

    void Begin()
    {
        if (Count == _all.Length) Array.Resize(ref _all, Math.Max(16, 2 * Count));
        var ahead = Maths.Direction(Direction + Spread * Chance());
        var place = new Vector2(Area.X * Chance(), Area.Y * Chance()) / 2;
        var speed = ahead * (Speed * Vary());
        if (InWorld) (place, speed) = (Vector2.Transform(place, Ground), Vector2.TransformNormal(speed, Ground));
        _all[Count++] = new Particle
        {
            Place = place, Speed = speed, Life = Math.Max(Lifetime * Vary(), .01f), Size = Size * Vary(),
            Turn = Spin == 0 ? 0 : Angle(180 * Chance()), Spin = Angle(Spin * Chance()),
        };
    }

    /// <summary>Evenly between -1 and 1.</summary>
    float Chance() => 2 * _chance.NextSingle() - 1;

    float Vary() => 1 + Variety * Chance();

    static float Angle(float degrees) => degrees * (MathF.PI / 180);

    void Load()
    {
        // A changed Picture is taken up only at the next Play.
        if (_loaded == Picture) return;
        _loaded = Picture;
        _frames = Assets.Load<EffectSeries>("Game/Bullet/" + Picture)?.Frames ?? (Sprites.Get(Picture) is { } picture ? [picture] : []);
        if (_frames.Count == 0 && Picture != "") Log.Error($"{Node}: there is no picture \"{Picture}\" for particles");
    }
}

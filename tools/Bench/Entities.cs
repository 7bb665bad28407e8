/*
 * Compares the cost of an entity world with that of plain arrays doing the same work. Both sides
 * get their crowd from Start, move it and count touches between bullets and units of different
 * camps. Measure steps them in turn, checks after each round that their hits agree, and returns
 * the ratio of the median times. The two sides have to change together: a difference in movement
 * or in the test shows up as an exception.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>
/// 2,048 units and 4,096 bullets move, and every bullet is tested against every unit of another camp: as systems of an entity world,
/// against loops over plain arrays.
/// </summary>
static class Entities
{
    /// <summary>
    /// A third of the rounds, 100, is dropped as warming up; the other 201 are an odd number, so
    /// their median is a measured value.
    /// </summary>
    const int Units = 2048, Bullets = 4096, Rounds = 301;

    public static Figure Measure()
    {
        App.Start(new AppOptions());
        var (world, plain) = (new Battle(), new PlainBattle());
        var (systems, loops) = (new double[Rounds], new double[Rounds]);
        for (int i = 0; i < Rounds; i++)
        {
            // The world is not stepped directly but by the app, whose own work per step is
            // therefore part of the time.
            systems[i] = Timing.Milliseconds(() => App.Step());
            loops[i] = Timing.Milliseconds(() => plain.Step(Time.Step));
            // Equal hits show that both did the same work; without that the ratio would mean
            // nothing.
            if (world.Hits != plain.Hits) throw new InvalidOperationException($"{world.Hits} hits in the world, {plain.Hits} in the arrays");
        }
        App.Stop();
        // The first third only warms up.
        return new Figure("entities", Timing.Median(systems[(Rounds / 3)..]) / Timing.Median(loops[(Rounds / 3)..]), 1.5);
    }

    /// <summary>The first steps of the plain arrays, by which other measures tell how fast the computer is.</summary>
    public static void StepPlain(int count)
    {
        // A new battle at each call, so the same count means the same work, with the building of
        // the arrays included.
        var plain = new PlainBattle();
        for (int i = 0; i < count; i++) plain.Step(Time.Step);
    }

    /// <summary>The same start for both: a crowd over which shots fly in all directions.</summary>
    static IEnumerable<(Place Place, Pace Pace, Body Body)> Start(int count, int camp, float speed, float radius)
    {
        // The camp is also the seed, so a second call with the same arguments yields the same
        // crowd. Every sixteenth gets 3 - camp, which swaps 1 and 2: of 2,048 units 128 are in
        // camp 2.
        var chance = new Random(camp);
        for (int i = 0; i < count; i++)
        {
            // Spread over a square from -40 to 40 both ways.
            var place = new Vector2(chance.NextSingle() - .5f, chance.NextSingle() - .5f) * 80;
            var (sin, cos) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
            // Now and then one of the other side.
            yield return (new(place), new(new Vector2(sin, cos) * speed), new(i % 16 == 0 ? 3 - camp : camp, radius));
        }
    }

    record struct Place(Vector2 At);
    record struct Pace(Vector2 Speed);
    record struct Body(int Camp, float Radius);
    /// <summary>
    /// Empty marks: units and bullets have the same other components, and only these let the
    /// queries tell them apart.
    /// </summary>
    struct Unit;
    struct Bullet;

    sealed class Battle
    {
        readonly HitSystem _hits;

        public Battle()
        {
            var world = new EntityWorld();
            // Moving is added ahead of testing, the order that PlainBattle.Step keeps too.
            world.Add(new MoveSystem(world), _hits = new HitSystem(world));
            foreach (var (place, pace, body) in Start(Units, 1, 2, .5f)) world.Create(new Blueprint(world).With(place).With(pace).With(body).With<Unit>());
            foreach (var (place, pace, body) in Start(Bullets, 2, 12, .2f)) world.Create(new Blueprint(world).With(place).With(pace).With(body).With<Bullet>());
        }

        public int Hits => _hits.Hits;
    }

    sealed class MoveSystem(EntityWorld world) : IEntitySystem
    {
        readonly Query _movers = world.All.With<Place, Pace>();

        public void Update(float seconds)
        {
            // Get hands out a reference, so the sum is written into the world and not into a copy.
            foreach (var mover in _movers) world.Get<Place>(mover).At += world.Get<Pace>(mover).Speed * seconds;
        }
    }

    sealed class HitSystem(EntityWorld world) : IEntitySystem
    {
        readonly Query _units = world.All.With<Unit, Place, Body>(), _bullets = world.All.With<Bullet, Place, Body>();
        readonly Discs _discs = new();
        /// <summary>
        /// Runs parallel to _discs: entry i is the camp of the disc added as number i. Both are
        /// cleared and filled together.
        /// </summary>
        readonly List<int> _camps = [];

        public int Hits { get; private set; }

        public void Update(float seconds)
        {
            Hits = 0;
            _discs.Clear();
            _camps.Clear();
            foreach (var bullet in _bullets)
            {
                var body = world.Get<Body>(bullet);
                _discs.Add(world.Get<Place>(bullet).At, body.Radius);
                _camps.Add(body.Camp);
            }
            // Bullets are not used up: one that touches two units of the other camp counts as two
            // hits.
            foreach (var unit in _units)
            {
                var body = world.Get<Body>(unit);
                foreach (int i in _discs.Touching(world.Get<Place>(unit).At, body.Radius))
                    if (_camps[i] != body.Camp) Hits++;
            }
        }
    }

    sealed class PlainBattle
    {
        /// <summary>
        /// Bullets keep their place in the array, so the index of a disc is also that of its bullet
        /// and no list of camps is needed.
        /// </summary>
        readonly (Place Place, Pace Pace, Body Body)[] _units = [.. Start(Units, 1, 2, .5f)], _bullets = [.. Start(Bullets, 2, 12, .2f)];
        readonly Discs _discs = new();

        public int Hits { get; private set; }

        public void Step(float seconds)
        {
            Hits = 0;
            _discs.Clear();
            // Goes by reference over a span, since the elements are structs and a copy would lose
            // the movement.
            foreach (ref var unit in _units.AsSpan()) unit.Place.At += unit.Pace.Speed * seconds;
            foreach (ref var bullet in _bullets.AsSpan())
            {
                bullet.Place.At += bullet.Pace.Speed * seconds;
                _discs.Add(bullet.Place.At, bullet.Body.Radius);
            }
            foreach (ref readonly var unit in _units.AsSpan())
                foreach (int i in _discs.Touching(unit.Place.At, unit.Body.Radius))
                    if (_bullets[i].Body.Camp != unit.Body.Camp) Hits++;
        }
    }
}

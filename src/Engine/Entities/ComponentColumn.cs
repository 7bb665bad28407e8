using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>What a world needs to know of its components without their type.</summary>
abstract class ComponentColumn(int number)
{
    /// <summary>This type alone.</summary>
    public ComponentSet Itself { get; } = ComponentSet.Of(number);

    /// <summary>How many entities have such a component.</summary>
    public int Count { get; private set; }

    /// <summary>Grows whenever an entity gets or loses such a component.</summary>
    public int Changes { get; private set; }

    /// <param name="by">1 or −1.</param>
    public void CountOne(int by)
    {
        Count += by;
        Changes++;
    }

    public abstract void Drop(Entity entity);

    /// <summary>Gives an entity the value that has waited longest.</summary>
    public abstract void AddWaiting(EntityWorld world, Entity entity);
    public abstract void ForgetWaiting();
}

/// <summary>All components of one type in a world, by the slots of their entities.</summary>
sealed class ComponentColumn<T>() : ComponentColumn(Number) where T : struct
{
    const int PageBits = 9, PageSize = 1 << PageBits;

    /// <summary>Types are numbered as they turn up, the same in all worlds.</summary>
    public static readonly int Number = ComponentNumbers.Next(typeof(T));

    // Cells never move: a reference to one stays good while other entities come and go.
    Cell[][] _pages = [];
    Cell _nobody;
    readonly Queue<T> _waiting = [];

    public ref T this[Entity entity]
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            var pages = _pages;
            int page = entity.Slot >> PageBits;
            if ((uint)page < (uint)pages.Length)
            {
                ref var cell = ref CellOf(pages[page], entity);
                if (cell.Owner == ~entity.Serial) return ref cell.Value;
            }
            return ref Nobody();
        }
    }

    public void Set(Entity entity, in T value)
    {
        int page = entity.Slot >> PageBits;
        while (page >= _pages.Length) _pages = [.. _pages, new Cell[PageSize]];
        CellOf(_pages[page], entity) = new() { Owner = ~entity.Serial, Value = value };
    }

    public override void Drop(Entity entity)
    {
        CellOf(_pages[entity.Slot >> PageBits], entity) = default;
        CountOne(-1);
    }

    public void Wait(in T value) => _waiting.Enqueue(value);
    public override void AddWaiting(EntityWorld world, Entity entity) => world.Add(entity, _waiting.Dequeue());
    public override void ForgetWaiting() => _waiting.Clear();

    /// <summary>Every page has its full size, so the remainder of a slot always lies in it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static ref Cell CellOf(Cell[] page, Entity entity) =>
        ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(page), entity.Slot & (PageSize - 1));

    ref T Nobody()
    {
        _nobody = default;
        return ref _nobody.Value;
    }

    struct Cell
    {
        // The complement of the serial, so that an empty cell belongs to nobody, not even to the default entity.
        public int Owner;
        public T Value;
    }
}

static class ComponentNumbers
{
    static int _last = -1;

    public static int Next(Type type)
    {
        int number = Interlocked.Increment(ref _last);
        return number < ComponentSet.Most ? number
            : throw new InvalidOperationException($"{type} is one type of component too many: there is room for {ComponentSet.Most}");
    }
}

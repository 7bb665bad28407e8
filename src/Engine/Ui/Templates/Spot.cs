using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A point of a box, and an offset from it: "top 0 -40".</summary>
readonly record struct Spot(Align Point, Vector2 Offset);

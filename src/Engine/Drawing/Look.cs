namespace Brimwold.Engine;

/// <summary>A <see cref="Paint"/> as the vertices of one object carry it.</summary>
readonly record struct Look(uint Color, uint Flash, uint Grey)
{
    public static Look Of(in Paint paint, float alpha) => new(paint.Color.Pack(alpha),
        paint.Flash > 0 ? paint.FlashColor.WithAlpha(1).Pack() & 0xFFFFFF | Byte(paint.Flash) << 24 : 0,
        paint.Grey > 0 ? Byte(paint.Grey) << 8 : 0);

    static uint Byte(float part) => (uint)(Math.Min(part, 1) * 255 + .5f);
}

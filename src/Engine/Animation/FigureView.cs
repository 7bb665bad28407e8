using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Shows a figure: in the interface as large as it was drawn, in the battle in the units of the world.</summary>
public abstract class FigureView : Drawable
{
    /// <summary>Figure units in one unit of the world.</summary>
    public const float WorldUnit = 63.5f;

    FigurePictures? _pictures;

    /// <summary>0 = itself, 1 = a plain shape in <see cref="FlashColor"/>.</summary>
    public float Flash { get; set; }
    public Color FlashColor { get; set; } = Color.White;

    /// <summary>How wide and how high it is drawn, times its size. Nothing that hangs on it, and no picture of it, changes.</summary>
    public Vector2 Stretch { get; set; } = Vector2.One;

    private protected bool InBattle { get; private set; }

    /// <summary>Units of the node for one of the figure.</summary>
    private protected float Scale { get; private set; } = 1;

    private protected Paint Paint => new(Color) { Flash = Flash, FlashColor = FlashColor };

    protected internal override float Reach => (Subject.Figure?.Skeleton.Reach ?? 0) * Scale;

    protected override void OnEnable() => Place();

    /// <summary>What is shown, and in which skin.</summary>
    private protected abstract (IDrawnFigure? Figure, string? Skin) Subject { get; }

    /// <summary>Has the pictures drawn ahead of need, for the size that the figure has now; also while it is hidden.</summary>
    public void Prepare()
    {
        if (App.Headless || Subject is not ({ } figure, var skin)) return;
        Place();
        var x = new Vector3(Node.World.M11, Node.World.M12, Node.World.M13);
        float view = InBattle ? Math.Min(Screen.BattleWidth, Screen.PixelWidth) / (2 * (Camera.Current?.HalfWidth ?? 11)) : Screen.PixelsPerUnit;
        FigurePictures.Find(ref _pictures, figure, skin, view * Scale * x.Length());
    }

    /// <summary>The pieces at the size shown; none while they are drawn.</summary>
    /// <param name="whole">From the figure to the view.</param>
    private protected ReadOnlySpan<FigurePart?> Pieces(Painter painter, in Place place, out Matrix3x2 whole)
    {
        whole = Matrix3x2.CreateScale(Scale) * place.Matrix;
        float pixels = painter.PixelsPerUnit * MathF.Sqrt(MathF.Abs(whole.GetDeterminant()));
        if (pixels <= 0 || place.Alpha * Color.A <= 0 || Subject is not ({ } figure, var skin)) return [];
        whole = Matrix3x2.CreateScale(Stretch) * whole;
        return FigurePictures.Find(ref _pictures, figure, skin, pixels)?.Parts;
    }

    void Place()
    {
        InBattle = !Canvases.Hold(Node);
        Scale = InBattle ? 1 / WorldUnit : 1;
    }
}

using System.Numerics;

namespace Brimwold;

/// <summary>Looks straight down at the hero, leans towards a boss who would be out of sight, and darkens what the hero cannot see.</summary>
public sealed class InGameCameraCtrl : Component
{
    /// <summary>Half the width by half the height of a screen of 9 by 16.</summary>
    const float WidthRatio = .5625f;

    /// <summary>Above and below the ground a part of half the picture is seen, so that nobody walks behind the counters or under the thumb.</summary>
    const float BeyondTop = .55f, BeyondBottom = .66f;

    /// <summary>Parts of half the picture: between them nothing hides a boss, and so far it leaves the hero for him at most.</summary>
    const float ClearTop = .5f, ClearBottom = .55f, MostLean = .35f;

    /// <summary>How much of the way it leans in a second, roughly.</summary>
    const float LeanSpeed = 2;

    /// <summary>By which the picture shakes, in design units.</summary>
    const float Pixel = 2;

    /// <summary>By which the view grows in a second.</summary>
    const float GrowSpeed = 1.25f;

    readonly Camera _camera = new();
    readonly RoundMask _mask = new() { Order = (int)BattleLayer.Night, Color = Color.Parse("#0B0B2A").WithAlpha(.94f) };
    Node _dark = null!, _eye = null!;
    float _size = Constant.BaseScreenView, _wanted = Constant.BaseScreenView, _mapWidth = float.MaxValue;
    Vector2 _lean;
    float _darkness, _wantedDarkness, _darkenSpeed;
    internal float _softness;
    internal bool _follows;

    /// <summary>Null when there is no battle.</summary>
    public static InGameCameraCtrl? Instance { get; private set; }

    /// <summary>Half the width that is seen, and half the height.</summary>
    public float BoundaryWidth { get; private set; }
    public float BoundaryHeight { get; private set; }

    public void GameStart() => StartFollow();

    /// <summary>The picture follows the hero from now on.</summary>
    public void StartFollow() => _follows = true;

    /// <param name="size">Half the height that a screen of 9 by 16 shows.</param>
    public void SetSizeImmediately(float size)
    {
        (_size, _wanted) = (size, size);
        ApplySize();
    }

    /// <inheritdoc cref="SetSizeImmediately"/>
    public void SetSize(float size) => _wanted = size;

    /// <summary>No more than half this width is ever seen.</summary>
    public void SetMapWidth(float width)
    {
        _mapWidth = width;
        ApplySize();
    }

    public bool ContainInScreen(Vector3 pos) =>
        Math.Abs(pos.X - Node.Ground.X) < BoundaryWidth && Math.Abs(pos.Z - Node.Ground.Y) < BoundaryHeight;

    /// <param name="radius">0 shows everything, 1 nothing.</param>
    /// <param name="smooth">How soft its edge is.</param>
    /// <param name="duration">In seconds.</param>
    public void SetMask(float radius, float smooth, float duration) =>
        (_wantedDarkness, _softness, _darkenSpeed) = (radius, smooth, Math.Abs(radius - _darkness) / Math.Max(duration, Time.Step));

    protected override void Wake()
    {
        Instance = this;
        // Whoever asks what is in sight must not notice that the picture shakes.
        _eye = new("Eye", Node);
        _eye.Add(_camera);
        Node.Add<AudioListener>();
        _dark = new Node("Dark", Node);
        _dark.Add(_mask);
        ApplySize();
        BattleManager.BattleListener.Add(BattleEvent.CameraSize, OnCameraSizeEvent);
    }

    protected override void OnDestroy()
    {
        BattleManager.BattleListener.Remove(BattleEvent.CameraSize, OnCameraSizeEvent);
        if (Instance == this) Instance = null;
    }

    protected override void LateUpdate()
    {
        var shake = Impact.Instance.Offset * (2 * BoundaryHeight * Pixel / Screen.Height);
        _eye.LocalPosition = new(shake.X, 0, shake.Y);
        _darkness = Maths.Towards(_darkness, _wantedDarkness, _darkenSpeed * Time.Delta);
        _size = Maths.Towards(_size, _wanted, GrowSpeed * Time.Delta);
        ApplySize();
        if (!_follows || BattleManager.PlayerState is not { } hero) return;
        _lean += (LeanToBoss(hero.Position) - _lean) * Math.Min(LeanSpeed * Time.Delta, 1);
        var (x, z) = (hero.Position.X + _lean.X, hero.Position.Z + _lean.Y);
        if (InGameMapCtrl.Instance is { } map)
        {
            if (map.LockLR) x = Within(x, map.WalkableWidth, BoundaryWidth, Constant.DefaultCameraHorizontalMaxOffset, Constant.DefaultCameraHorizontalMaxOffset);
            if (map.LockUD) z = Within(z, map.WalkableHeight, BoundaryHeight, BeyondBottom * BoundaryHeight, BeyondTop * BoundaryHeight);
        }
        Node.Ground = new(x, z);
        ShowDark(hero.Position);
    }

    /// <summary>So that one sees whom one fights from the start. While he is near, the hero stays in the middle.</summary>
    Vector2 LeanToBoss(Vector3 hero)
    {
        if (BattleManager.BossFight.Covered() is not { } boss) return default;
        return new(Lean(boss.X - hero.X, boss.Right - hero.X, BoundaryWidth, 1, 1), Lean(boss.Y - hero.Z, boss.Top - hero.Z, BoundaryHeight, ClearBottom, ClearTop));

        static float Lean(float low, float high, float half, float before, float after) =>
            Math.Clamp(Math.Max(high - half * after, 0) + Math.Min(low + half * before, 0), -half * MostLean, half * MostLean);
    }

    /// <summary>Where the camera stands that wants to be there; in the middle when it sees the whole ground.</summary>
    /// <param name="before">How far it may see beyond the ground at the lower end, and</param>
    /// <param name="after">at the upper end.</param>
    static float Within(float at, float ground, float seen, float before, float after)
    {
        float room = ground / 2 - seen;
        return Math.Clamp(at, -Math.Max(room + before, 0), Math.Max(room + after, 0));
    }

    void ApplySize()
    {
        BoundaryWidth = Math.Min(_mapWidth, _size * WidthRatio);
        BoundaryHeight = BoundaryWidth * Screen.Height / Screen.Width;
        _camera.HalfHeight = BoundaryHeight;
    }

    void ShowDark(Vector3 hero)
    {
        _dark.Active = _darkness > 0;
        _dark.Ground = new(hero.X, hero.Z);
        // A taller window lights no more of the street.
        float reach = BoundaryHeight * Screen.LeastHeight / Screen.Height;
        (_mask.Radius, _mask.Softness) = ((1 - _darkness) * reach, _softness * reach / 5);
    }

    void OnCameraSizeEvent(object[] args)
    {
        if (GameAssistant.GetListenerParam<int[]>(args, 0, []) is [> 0 and var size, ..]) SetSize(size);
    }
}

using System.Numerics;

namespace Brimwold;

/// <summary>The hero as he is seen: dressed, with what he holds in his hands, and where he aims.</summary>
public sealed class MonoCustomizerPlayer : Component
{
    /// <summary>What shows the player where the hero aims. The others have a crosshair, which is always seen.</summary>
    public enum AimIndicatorType { MoveOnly = -1, CrosshairTarget, CrosshairRevolver, CrosshairShotgun, CrosshairBaseballBat }

    static readonly string[] Crosshairs = ["Aim_Target", "Aim_Revolver", "Aim_Shotgun", "Aim_Bat"];

    /// <summary>So many seconds before his revolver is loaded he spins it.</summary>
    const float RearmTime = .6f;

    /// <summary>Degrees a second in which he turns from one enemy to the next.</summary>
    const float AimSpeed = 900;

    /// <summary>How far somebody has to stand behind him before he turns round.</summary>
    const float TurnsAt = .2f;

    static readonly Color Rim = Color.Parse("#FFF1C8");

    readonly SpriteView _aim = new() { Order = (int)BattleLayer.Light, WorldUnit = EffectSeries.WorldUnit };
    AvatarPlayer _avatar = null!;
    HeldWeapon? _main, _second;
    bool _alwaysAims, _findsNearest, _attacks, _rearms, _isGlad;
    float _sight;
    int _volleys;

    /// <summary>Where his weapon points: at whom he shoots, else where he goes.</summary>
    internal Vector3 Sight { get; private set; } = Vector3.UnitX;
    internal bool LooksRight { get; private set; } = true;

    internal Rig Figure { get; } = new() { Figure = "hero", FlashColor = Color.Parse("#FF4B5E") };

    /// <param name="findsNearest">His weapon turns to the nearest enemy by itself.</param>
    public void SetAimIndictorType(AimIndicatorType type, bool findsNearest)
    {
        (_alwaysAims, _findsNearest) = (type != AimIndicatorType.MoveOnly, findsNearest);
        _aim.Sprite = Sprites.Get("weapons/" + (_alwaysAims ? Crosshairs[(int)type] : "Aim_Move"));
    }

    /// <param name="skin">A row of the table of looks.</param>
    /// <param name="weapon">What he holds by itself; 0 when it belongs to the skin.</param>
    public void SetSkin(int skin, int weapon)
    {
        _avatar.SetSkin(skin);
        _main?.Node.Destroy();
        _second?.Node.Destroy();
        (_main, _second) = (null, null);
        if (!HeldWeapon.Pictures.TryGetValue(weapon, out var picture)) return;
        // His hands are free for it.
        _avatar.SetSkinDefault();
        _main = Hold(picture, HeldWeapon.BackHand);
        _second = _main.IsRevolver ? Hold(picture, HeldWeapon.FrontHand) : null;
    }

    /// <param name="direction">Zero when he stands.</param>
    public void Show(Vector3 direction, Vector3 aim)
    {
        bool moves = direction != default;
        if (moves != _avatar.IsMoving) _avatar.SetMoving(moves, true);
        Look(new(aim.X, aim.Z));
        var ahead = new Vector2(Sight.X, Sight.Z);
        _aim.Node.Active = !_isGlad && (moves || _alwaysAims);
        var hero = BattleManager.PlayerState!;
        _main?.Point(ahead, hero.MainWeaponClip);
        if (hero.MainWeaponClip.Volleys != _volleys) Attack(hero.MainWeaponClip.Volleys);
        Rearm(hero.MainWeaponClip is { Reloading: true, ReloadElapsed: <= RearmTime });
        if (_second == null) return;
        // The second one is in his hand when his skill has brought it.
        _second.Node.Active = hero.SecondWeaponClip.ClipSize > 0;
        _second.Point(ahead, hero.SecondWeaponClip);
    }

    /// <summary>The night is won: nobody is left to aim at.</summary>
    public void Rejoice()
    {
        _isGlad = true;
        _avatar.Rejoice();
    }

    public void PreDead()
    {
        SetArmed(false);
        _attacks = false;
        _avatar.PlayDead();
    }

    public void Revive()
    {
        _avatar.PlayRevive();
        _avatar.SetMoving(false, true);
        SetArmed(true);
    }

    protected override void Wake()
    {
        Node.Add(new Outline { Order = (int)BattleLayer.Hero, Rim = Rim });
        _avatar = new Node("Avatar", Node).Add(Figure).Node.Add<AvatarPlayer>();
        _avatar.SetSkinDefault();
        _avatar.SetMoving(false, true);
        // It does not turn with him.
        new Node("Aim", Node.Parent!.Parent).Add(_aim);
        SetAimIndictorType(AimIndicatorType.MoveOnly, findsNearest: false);
    }

    protected override void OnDestroy() => _aim.Node.Destroy();

    void Look(Vector2 ahead)
    {
        float way = ahead.Angle();
        if (_findsNearest && GoManager.FindNearestEnemy)
        {
            var nearest = GoManager.GetNearestDirection();
            float turn = MathF.IEEERemainder(new Vector2(nearest.X, nearest.Z).Angle() - _sight, 360);
            _sight += Math.Clamp(turn, -AimSpeed * Time.Delta, AimSpeed * Time.Delta);
        }
        else _sight = way;
        _aim.Node.GroundTurn = _alwaysAims ? _sight : way;
        var (sin, cos) = MathF.SinCos(_sight * (MathF.PI / 180));
        if (MathF.Abs(cos) > TurnsAt) LooksRight = cos > 0;
        Sight = new(cos, 0, sin);
    }

    /// <summary>One who fires fast does not start anew with each shot.</summary>
    void Attack(int volleys)
    {
        _volleys = volleys;
        if (!_attacks) _attacks = _avatar.PlayAttack(() => _attacks = false) != null;
    }

    void Rearm(bool on)
    {
        if (on && !_rearms && _main?.IsRevolver == true)
        {
            _avatar.PlayRearm();
            _attacks = false;
        }
        _rearms = on;
    }

    HeldWeapon Hold(string picture, string bone) => new Node(picture, Figure.Node).Add(new HeldWeapon { Picture = picture, Bone = bone });

    void SetArmed(bool armed)
    {
        _aim.Node.Active = armed;
        if (_main != null) _main.Node.Active = armed;
        if (_second != null) _second.Node.Active = armed;
    }
}

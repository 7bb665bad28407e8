/*
 * Turns the move direction in the shared battle state into steps of the hero, and writes back
 * where he stands, aims, faces and fires. OnInit builds his figure, light and health bar and
 * subscribes to health changes and battle events; OnDeInit takes back the subscriptions, light and
 * bar. In each frame that has time in it, Update lets a living hero Walk, which moves the node,
 * has the customizer turn the weapon and places the muzzles by the resulting sight. Battle events
 * go the other way, to the customizer and the bar.
 */
using System.Numerics;
using static Brimwold.MonoCustomizerPlayer;

namespace Brimwold;

/// <summary>Lets the hero go where the player steers, and tells everybody else where he is.</summary>
public sealed class MonoEntityControllerPlayer : MonoEntityController
{
    const int BarTemplate = 700;

    /// <summary>Groups of weapons with a crosshair of their own. An evolved scattergun has none.</summary>
    const int Scattergun = 1, Bat = 34, Revolver = 35, Evolved = 2;

    /// <summary>The number by which the row of a weapon aims at whoever is nearest.</summary>
    const int NearestEnemy = 1;

    /// <summary>Steps up and down the screen are longer by this part: seen from above they look shorter.</summary>
    const float UprightGain = .23f;

    /// <summary>His shots leave that far ahead of him, and from two barrels or hands that far from each other.</summary>
    const float Reach = .9f, Apart = .4f;

    static readonly Vector3 BarPlace = new(0, 0, -.25f);

    MonoCustomizerPlayer _customizer = null!;
    /// <summary>
    /// Null when the template yields no slider; he then plays on without a bar, so each use checks
    /// it.
    /// </summary>
    MonoHpSlider? _bar;
    Node _light = null!, _canvas = null!;

    static BattlePlayerState State => BattleManager.PlayerState!;

    public void Rejoice() => _customizer.Rejoice();

    protected override void OnInit()
    {
        _customizer = new Node("Hero", GoData.Model).Add<MonoCustomizerPlayer>();
        GoData.UseFigure(_customizer.Figure);
        _light = new("Light", Node) { LocalPosition = new(0, 0, 1.2f) };
        _light.Add(new HeroLight { Order = (int)BattleLayer.Light });
        _canvas = new("Health", Node) { LocalPosition = BarPlace };
        _canvas.Add<WorldCanvas>().Order = (int)BattleLayer.Above;
        // So many units of the canvas as WorldUnit says make one unit of the world.
        _canvas.LocalScale = new(1 / EffectSeries.WorldUnit);
        _bar = UIResourceCreator.GetUIComponentByResourceId<MonoHpSlider>(BarTemplate, _canvas);
        if (_bar?.Node.Box is { } box) box.Pivot = new(.5f, 1);

        State.HpChangedEvent += RefreshHp;
        State.MaxHpChangedEvent += RefreshHp;
        var events = BattleManager.BattleListener;
        events.Add(BattleEvent.PlayerDead, OnPlayerDead);
        events.Add(BattleEvent.PlayerRevive, OnPlayerRevive);
        events.Add(BattleEvent.WeaponAdd, OnWeaponAdd);
        events.Add(BattleEvent.UpdateWeaponSkin, OnUpdateWeaponSkin);
        events.Add(BattleEvent.CollectEquipmentOrScroll, OnCollectEquipment);
        State.SetPosition(Place);
        State.SetAimDirection(Vector3.UnitX);
        State.SetFrameMoveDirection(default);
        State.SetFacingRight(true);
        // The events tell only of changes, so the first value is fetched by hand.
        RefreshHp();
    }

    protected override void OnDeInit()
    {
        // These must mirror OnInit: a handler left behind would still be called after the bar and
        // light are destroyed.
        var events = BattleManager.BattleListener;
        events.Remove(BattleEvent.PlayerDead, OnPlayerDead);
        events.Remove(BattleEvent.PlayerRevive, OnPlayerRevive);
        events.Remove(BattleEvent.WeaponAdd, OnWeaponAdd);
        events.Remove(BattleEvent.UpdateWeaponSkin, OnUpdateWeaponSkin);
        events.Remove(BattleEvent.CollectEquipmentOrScroll, OnCollectEquipment);
        // The state can be null here, which the State property does not allow for.
        if (BattleManager.PlayerState is { } state)
        {
            state.HpChangedEvent -= RefreshHp;
            state.MaxHpChangedEvent -= RefreshHp;
        }
        _light.Destroy();
        _canvas.Destroy();
    }

    protected override void Update()
    {
        if (Time.Delta == 0) return;
        if (!State.IsDead) Walk(State.MoveDirection);
        // Comes after Walk so that the state holds this frame's step. A dead hero does not walk,
        // but his place is still told.
        State.SetPosition(Place);
    }

    void Walk(Vector3 direction)
    {
        // Without a direction the last aim stays, so he keeps pointing where he went. Likewise a
        // step straight up or down keeps his facing.
        if (direction != default) State.SetAimDirection(direction);
        State.SetFrameMoveDirection(direction);
        if (direction.X != 0) State.SetFacingRight(direction.X > 0);
        // Squaring Z makes up and down count alike: at length 1, straight up is 1.23 times as
        // long, a diagonal about 1.115 times, and sideways gains nothing.
        var step = direction * (Time.Delta * State.Attributes.GetMoveSpeed() * (1 + UprightGain * direction.Z * direction.Z));
        // Clamped before the ways part, so the agent too is only sent to a target inside the
        // arena.
        var target = State.ClampToArena(Place + step);
        if (State.NavMoveEnabled) GameAssistant.DoNavAgentMove(GoData.NavAgent, target - Place, NavMeshAreas.Ground);
        else Node.Position = target;
        // Must come before the next two lines: it works out Sight and LooksRight, which they read.
        _customizer.Show(direction, State.AimDirection);
        PlaceMuzzles(_customizer.Sight);
        if (_customizer.LooksRight != GoData.FacingRight) GoData.SetFaceRight(_customizer.LooksRight);
    }

    void PlaceMuzzles(Vector3 aim)
    {
        // The side is the aim turned a quarter to the left, and both need an aim of length 1.
        // Aiming along X, the muzzle lies .9 ahead and the pair .2 to each side of it.
        Vector3 muzzle = Place + aim * Reach, side = new Vector3(-aim.Z, 0, aim.X) * (Apart / 2);
        State.FirePoint3 = muzzle;
        State.FirePoint1 = State.FirePoint4 = muzzle + side;
        State.FirePoint2 = State.FirePoint5 = muzzle - side;
    }

    void RefreshHp() => _bar?.SetValue(State.GetHp(), State.MaxHp);

    void OnPlayerDead(object[] args)
    {
        if (_bar != null) _bar.Node.Active = false;
        _customizer.PreDead();
    }

    void OnPlayerRevive(object[] args)
    {
        if (_bar != null) _bar.Node.Active = true;
        _customizer.Revive();
    }

    /// <summary>What he learns on the way does not change what he holds.</summary>
    void OnWeaponAdd(object[] args)
    {
        // Unless the third argument is true, crosshair and bar stay as they are.
        if (!GameAssistant.GetListenerParam(args, 2, false)) return;
        int weapon = GameAssistant.GetListenerParam(args, 0, 0), group = GameAssistant.GetListenerParam(args, 1, 0);
        var row = CsvAssistant.GetWeaponCsv().GetRowByKey(weapon);
        // A scattergun of quality 2 falls through to MoveOnly. Without a row it still gets its
        // crosshair, since null does not match the pattern, but it does not seek the nearest
        // enemy.
        _customizer.SetAimIndictorType(group switch
        {
            Scattergun when row is not { Quality: >= Evolved } => AimIndicatorType.CrosshairShotgun,
            Bat => AimIndicatorType.CrosshairBaseballBat,
            Revolver => AimIndicatorType.CrosshairRevolver,
            _ => AimIndicatorType.MoveOnly,
        }, findsNearest: row?.Params.GetInt("TargetType") == NearestEnemy);
        _bar?.SetSliderWeaponId(weapon);
    }

    void OnUpdateWeaponSkin(object[] args) => _customizer.SetSkin(GameAssistant.GetListenerParam(args, 0, 0), GameAssistant.GetListenerParam(args, 1, 0));

    void OnCollectEquipment(object[] args) => _bar?.ShowGetEquip(GameAssistant.GetListenerParam(args, 0, 0));
}

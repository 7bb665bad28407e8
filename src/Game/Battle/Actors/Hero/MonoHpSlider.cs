namespace Brimwold;

/// <summary>Below the hero's feet: his health, and the shots that are loaded, or how far his weapon is with reloading.</summary>
public sealed class MonoHpSlider : Component
{
    const int Revolver = 35;

    /// <summary>Who reloads faster than this has nothing to show.</summary>
    const float ShownReload = .3f;

    /// <summary>The sign that equipment was found: how large it gets, and the seconds in which it grows, settles and fades.</summary>
    const float FoundSize = 1.2f, GrowTime = .2f, SettleTime = .1f, FadeTime = .2f;

    public Image HpSlider = null!;

    /// <summary>Parts of the whole health, and the colour at each: between them it blends.</summary>
    public float[] PercentColorRatio = [];
    public Color[] PercentColor = [];
    public Image? EquipIcon;
    public MonoCooldownSlider CooldownSliderMainHand = null!, CooldownSliderOffHand = null!;
    public MonoAmmoSlider AmmoSliderMainHand = null!, AmmoSliderOffHand = null!;

    bool _showsReload, _showsShots, _twoHands;

    public void SetValue(int value, int max)
    {
        float percent = max > 0 ? (float)value / max : 0;
        (HpSlider.Amount, HpSlider.Color) = (percent, GetPercentColor(percent));
    }

    public Color GetPercentColor(float percent)
    {
        int next = Array.FindIndex(PercentColorRatio, ratio => percent <= ratio);
        if (next < 0) return PercentColor[^1];
        if (next == 0) return PercentColor[0];
        float from = PercentColorRatio[next - 1];
        return Color.Lerp(PercentColor[next - 1], PercentColor[next], (percent - from) / (PercentColorRatio[next] - from));
    }

    /// <summary>The weapon that he holds.</summary>
    public void SetSliderWeaponId(int weaponId)
    {
        var row = CsvAssistant.GetWeaponCsv().GetRowByKey(weaponId);
        _showsShots = row?.weapon_skill_id == Revolver;
        _twoHands = _showsShots && row!.Params.GetInt("SecondWeaponId") != 0;
        _showsReload = row?.CdTime >= ShownReload;
        Refresh();
    }

    /// <summary>He has found a piece of equipment: a sign pops up over his head, the same for all.</summary>
    public void ShowGetEquip(int equipId)
    {
        if (!EquipIcon.Alive()) return;
        Tweens.Kill(this);
        var sign = EquipIcon.Node;
        (sign.Active, sign.LocalScale) = (true, new(1));
        UIAssistant.SetAlpha(EquipIcon, 1);
        Sequence.Of(this).Append(sign.ScaleTo(FoundSize, GrowTime)).Append(sign.ScaleTo(1, SettleTime)).Append(EquipIcon.FadeTo(0, FadeTime))
            .Call(() => sign.Active = false);
    }

    protected override void Wake() => Refresh();
    protected override void Update() => Refresh();

    void Refresh()
    {
        if (BattleManager.PlayerState is not { } hero) return;
        Show(CooldownSliderMainHand, AmmoSliderMainHand, hero.MainWeaponClip, _showsReload || _showsShots);
        Show(CooldownSliderOffHand, AmmoSliderOffHand, hero.SecondWeaponClip, _twoHands);
    }

    /// <summary>A revolver shows its shots, and while it has none how it reloads; all others only how they reload.</summary>
    void Show(MonoCooldownSlider reload, MonoAmmoSlider shots, WeaponClipState clip, bool on)
    {
        reload.Node.Active = on && (!_showsShots || clip.Reloading);
        shots.Node.Active = on && _showsShots && !clip.Reloading;
        if (reload.Node.Active) reload.UpdateCooldownWithPlayerWeaponData(clip);
        if (shots.Node.Active) shots.UpdateAmmoWithPlayerWeaponData(clip);
    }
}

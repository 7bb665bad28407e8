namespace Brimwold;

/// <summary>What a piece of equipment becomes, before the player pays for it.</summary>
public sealed class EquipCombineUpCtrl : Component
{
    const float GlowTime = .8f;

    public Node CombineUpRoot = null!, Child = null!;

    /// <summary>Lies over it while something is missing.</summary>
    public Node ImageMask = null!;
    public EquipCombineAttCtrl TextCombineAtt = null!;
    public Image Image_Light = null!;

    List<EquipCombineAttCtrl> _rows = [];
    EquipOneCtrl? _icon;

    /// <param name="main">Null hides it.</param>
    public void Show(EquipCombineEntry? main, bool isReady)
    {
        ImageMask.Active = !isReady;
        if (main != null && !CombineUpRoot.Active) Glow();
        CombineUpRoot.Active = main != null;
        foreach (var row in _rows) row.Node.DestroyNow();
        _rows = [];
        if (main == null) return;
        var risen = main.Equip.GetRisen();
        if (!_icon.Alive()) _icon = UIResourceCreator.CreateEquipOne(Child);
        _icon?.Init(risen, false);
        _rows = TextCombineAtt.CreateAll(main.Equip, risen);
    }

    void Glow()
    {
        Tweens.Kill(Image_Light);
        UIAssistant.SetAlpha(Image_Light, 0);
        Image_Light.FadeTo(1, GlowTime).Loop(swing: true);
    }
}

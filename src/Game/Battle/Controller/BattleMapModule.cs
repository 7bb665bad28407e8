namespace Brimwold;

/// <summary>Brings the street, the camera and all that is drawn of a run, and takes them away again.</summary>
public sealed class BattleMapModule : BattleModuleBase
{
    readonly Node _stage = new("Stage");

    public InGameCameraCtrl Camera { get; private set; } = null!;
    public InGameMapCtrl Map { get; private set; } = null!;

    public override void OnInit()
    {
        Camera = new Node("InGameCamera", _stage).Add<InGameCameraCtrl>();
        Map = new Node("Map", _stage).Add<InGameMapCtrl>();
        var mission = BattleManager.Mission;
        Camera.SetSizeImmediately(CsvAssistant.GetWaveCsv().GetRowByKey(mission.WavePool[0])!.ViewNumber[0]);
        Map.SetMission(mission);
        if (App.Headless) return;
        Draw(new LootView(flying: false), BattleLayer.Loot);
        Draw(new ShadowView(), BattleLayer.Shadows);
        Draw(new BulletView("rims", hostile: true), BattleLayer.Below);
        // Nothing of his own hides the hero, nor what flies at him.
        foreach (bool hostile in new[] { false, true })
        {
            Draw(new BulletView("below", hostile), BattleLayer.Below);
            Draw(new BulletView("crowd", hostile), BattleLayer.Crowd);
            Draw(new BulletView("above", hostile), hostile ? BattleLayer.Above : BattleLayer.Crowd);
        }
        Draw(new LootView(flying: true), BattleLayer.Above);
        Draw(new NumberView(), BattleLayer.Numbers);
    }

    public override void OnDeInit() => _stage.Destroy();

    void Draw(Drawable view, BattleLayer layer)
    {
        view.Order = (int)layer;
        new Node(view.GetType().Name, _stage).Add(view);
    }
}

namespace Brimwold;

/// <summary>Brings the street and the camera of a run, and takes them away again.</summary>
public sealed class BattleMapModule : BattleModuleBase
{
    public InGameCameraCtrl? Camera { get; private set; }
    public InGameMapCtrl? Map { get; private set; }

    public override void OnInit()
    {
        Camera = new Node("InGameCamera").Add<InGameCameraCtrl>();
        Map = new Node("Map").Add<InGameMapCtrl>();
        var mission = BattleManager.Mission;
        Camera.SetSizeImmediately(CsvAssistant.GetWaveCsv().GetRowByKey(mission.WavePool[0])!.ViewNumber[0]);
        Map.SetMission(mission);
    }

    public override void OnDeInit()
    {
        Map?.Node.Destroy();
        Camera?.Node.Destroy();
        (Map, Camera) = (null, null);
    }
}

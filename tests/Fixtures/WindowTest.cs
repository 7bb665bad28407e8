using Brimwold.Engine.Tests;
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>A few windows that tell what happens to them, under ids of the game.</summary>
[Collection("Game")]
public abstract class WindowTest : GameTest
{
    protected const WindowID Kept = WindowID.ShopPop, Popup = WindowID.PopCommon, Fixed = WindowID.LanguageUIPanel, NoBack = WindowID.Currency,
        Broken = WindowID.MailUIPanel, Main = WindowID.MainUIPanel;

    readonly MemoryFiles _files = new()
    {
        ["paths.csv"] = "prefix,folder\nUI/,ui/\nGame/,ui/Game/\n",
        ["tables/PanelUI.csv"] = """
            ID,Name,ResourceId,IssDestroy,Notui,PopWindowPriority,PopAnimation,Order,IsSupportBack
            1,,1,0,0,0,0,0,0
            7,,1,0,0,0,0,0,0
            9,,1,0,0,0,0,540,0
            10,,1,0,0,0,0,590,0
            26,,1,0,0,0,0,560,0
            29,,1,1,0,2,1,0,1
            42,,1,0,0,1,0,100,1
            55,Probe,0,0,0,2,0,0,1
            57,Nowhere,0,0,0,0,0,0,1
            """,
        ["tables/Resources.csv"] = "ID,Path\n1,UI/Window/Probe\n",
        ["ui/Window/Probe.xml"] = """<Window controller="Probe"><Node name="Content"/></Window>""",
        ["ui/Common/pop_mask.xml"] = """<Node name="Sheet"/>""",
        ["ui/Common/FrontEventCtrl.anim"] = "FrontEvent_Show 0.25\n  . sx 0 0.7, 0.25 1\n",
    };

    protected WindowTest()
    {
        App.Start(new AppOptions { Content = _files });
        GameTemplates.Register();
        TemplateTypes.Add(typeof(Probe).Assembly);
        TableManager.Instance.Awake();
        TableManager.Instance.Init();
        Windows.Awake();
        Windows.LoadPanelTable();
        Probe.Calls.Clear();
        Logged = [];
    }

    protected static UIManager Windows => UIManager.Instance;

    protected static UIBase Window(WindowID id) => Windows.TryGetUI(id, out var window) ? window : throw new InvalidOperationException($"{id} is closed");
    protected static bool IsOpen(WindowID id) => Windows.TryGetUI(id, out _);

    /// <summary>What windows were told since the last time.</summary>
    protected static string Calls()
    {
        var calls = string.Join(' ', Probe.Calls);
        Probe.Calls.Clear();
        return calls;
    }

    protected string Error() => Assert.Single(Logged, entry => entry.Kind == LogKind.Error).Text;
}

public sealed class Probe : UIBase
{
    public static readonly List<string> Calls = [];

    /// <summary>It stays when it is opened with this.</summary>
    public const string Stay = "stay";

    /// <summary>Opened with this, it opens again for whoever wants that meanwhile.</summary>
    public const string Again = "again";

    public override bool TakesNext => TransferData is Again;
    public override bool StaysOnBack => TransferData is Stay;

    public override void OnInit() => Tell("init");
    public override void OnShow() => Tell($"show({TransferData})");
    public override void OnLanguageChange() => Tell("language");
    public override void OnClose() => Tell("close");
    public override void OnBackButtonClick() => Tell("back");
    protected override void OnDestroy() => Tell("destroy");

    void Tell(string what) => Calls.Add($"{WindowId}.{what}");
}

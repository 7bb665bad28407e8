using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>Somebody on the main screen who can pay. Who asks the game server for more logs in first, with <c>Prepare</c>.</summary>
public abstract class TillTest : NetTest
{
    protected TillTest() => OpenTill();

    protected override TimeProvider Clock { get; } = HandClock.Monday;

    protected IEnumerable<string> Errors => Logged.Where(entry => entry.Kind >= LogKind.Error).Select(entry => entry.Text);

    /// <summary>Also after a restart.</summary>
    protected static void OpenTill()
    {
        GameTemplates.Register();
        ModuleManager.Instance.Init(2);
        AdsRequestHelper.Init();
        App.Update += static () =>
        {
            QevGame.UI.OnUpdate(Time.Delta);
            QevGame.UI.LateUpdate(Time.Delta);
        };
        new Node("Store").Add<PurchaseManager>();
        Do<bool>((done, _) => new ProcessLogin().Start(_ => done(true), login => Assert.Fail(login?.errorMsg)));
    }

    protected static T Window<T>(WindowID id) where T : UIBase => QevGame.UI.TryGetUI(id, out var window) ? (T)window : throw new InvalidOperationException($"{id} is closed");

    protected static void Pay(ButtonCtrl button)
    {
        button.onClick!();
        StepUntil(static () => SdkDialog.Current is PayDialog);
        ((PayDialog)SdkDialog.Current!).Pay.onClick!();
    }
}

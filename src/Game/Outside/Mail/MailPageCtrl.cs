using Brimwold.UI;

namespace Brimwold;

/// <summary>The mails of the player, one below the other.</summary>
public sealed class MailPageCtrl : Component
{
    public float CellSize = 120;
    public RowList Scroller = null!;
    public Text NoMailWarning = null!;

    public void Refresh()
    {
        var mails = QuarnMailManager.Instance.mailList;
        Scroller.Show(mails.Count, _ => CellSize, (i, cell) => cell.Get<MailCellCtrl>()!.SetData(mails[i]), keepPlace: true);
        NoMailWarning.Key = "Mail_Warning";
        NoMailWarning.Node.Active = mails.Count == 0;
    }

    protected override void OnEnable() => QevGame.Event.AddReceiver(EventType.MainMail_Update, OnMailUpdate);
    protected override void OnDisable() => QevGame.Event.RemoveReceiver(EventType.MainMail_Update, OnMailUpdate);

    void OnMailUpdate(EventDispatcher.Event evt) => Refresh();
}

namespace Brimwold;

/// <summary>The mails of the player, one below the other.</summary>
public sealed class MailPageCtrl : Component
{
    public float CellSize = 120;

    /// <summary>The pattern of the others.</summary>
    public MailCellCtrl CellView = null!;
    public Text NoMailWarning = null!;

    readonly List<MailCellCtrl> _cells = [];

    public void Refresh()
    {
        var mails = QuarnMailManager.Instance.mailList;
        while (_cells.Count < mails.Count) _cells.Add(CellView.Node.Copy(CellView.Node.Parent).Get<MailCellCtrl>()!);
        for (int i = 0; i < _cells.Count; i++)
        {
            (_cells[i].Node.Active, _cells[i].Node.Box!.Height) = (i < mails.Count, CellSize);
            if (i < mails.Count) _cells[i].SetData(mails[i]);
        }
        NoMailWarning.Key = "Mail_Warning";
        NoMailWarning.Node.Active = mails.Count == 0;
    }

    protected override void OnEnable() => QevGame.Event.AddReceiver(EventType.MainMail_Update, OnMailUpdate);
    protected override void OnDisable() => QevGame.Event.RemoveReceiver(EventType.MainMail_Update, OnMailUpdate);

    void OnMailUpdate(EventDispatcher.Event evt) => Refresh();
}

/*
 * Shows the manager's mail list and fits the height of the box to the number of mails. While
 * enabled it draws itself again at each MainMail_Update, which the manager pushes whenever it has
 * sorted its list.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>The mails of the player, one below the other.</summary>
public sealed class MailPageCtrl : Component
{
    public float CellSize = 120;
    public RowList Scroller = null!;
    public Text NoMailWarning = null!;

    /// <summary>What a few letters need, and the gap between two.</summary>
    const float Least = 640, Gap = 8;

    float _highest;

    public void Refresh()
    {
        var mails = QuarnMailManager.Instance.mailList;
        // With cells of 120, 3 mails need 3 * 128 + 24 = 408 and are raised to 640, while 10 need
        // 1304 and are cut to _highest. The inner Min keeps the lower bound from passing the upper
        // one, at which Clamp would throw.
        float high = mails.Count == 0 ? _highest : Math.Clamp(mails.Count * (CellSize + Gap) + 3 * Gap, Math.Min(Least, _highest), _highest);
        Node.Box!.Height = high;
        Scroller.Show(mails.Count, _ => CellSize, (i, cell) => cell.Get<MailCellCtrl>()!.SetData(mails[i]), keepPlace: true);
        NoMailWarning.Key = "Mail_Warning";
        NoMailWarning.Node.Active = mails.Count == 0;
    }

    /// <summary>
    /// Must be read before Refresh overwrites the height, as it limits all later ones.
    /// </summary>
    protected override void Wake() => _highest = Node.Box!.Height;

    protected override void OnEnable() => QevGame.Event.AddReceiver(EventType.MainMail_Update, OnMailUpdate);
    protected override void OnDisable() => QevGame.Event.RemoveReceiver(EventType.MainMail_Update, OnMailUpdate);

    void OnMailUpdate(EventDispatcher.Event evt) => Refresh();
}

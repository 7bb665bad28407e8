/*
 * Changes what the hero wears and shows the change as a flight. OnWearRequest ends the flights
 * under way, changes the store, lets RefreshPage redraw the page from it, and only then sends the
 * two copies off, so a flight is mere show and may be cut off midway. FlyTo hides the place it
 * heads for and notes it in _arriving, which ShowWorn reads at each refresh. Both flights share
 * one pool, which StopFlights empties.
 */
using System.Numerics;

namespace Brimwold;

// Pieces fly to their places and away from there. What is worn has changed already when they start.
public sealed partial class MainUIPageEquip
{
    const float FlightTime = .3f, FadeTime = .1f, Arriving = 1.1f;

    /// <summary>Two copies over the page: what comes, and what goes.</summary>
    public EquipOneCtrl WearCtrl = null!, UnWearCtrl = null!;

    /// <summary>Where goes what is taken off.</summary>
    public Node WearCtrlPos = null!;

    readonly SequencePool _flights = new();

    /// <summary>The position whose piece is still on its way.</summary>
    int _arriving = -1;

    void OnWearRequest(EquipOneCtrl? from)
    {
        if (!Store.TryGetEquip(from?.EquipData?.UniqueId ?? "", out var item)) return;
        StopFlights();
        if (item.IsWearing())
        {
            QevGame.Sound?.PlayUI(Const.Sound.Equip_UnWear, 1);
            // Read before the store takes the piece off, since FlyAway still needs the place that
            // it left.
            int position = item.WearPos;
            Store.TakeOffEquipAt(position);
            RefreshPage(fromTop: true);
            FlyAway(item, position);
        }
        else if (EquipManager.GetWearCountByType(item.GetPart(), out int position) > 0)
        {
            QevGame.Sound?.PlayUI(Const.Sound.Equip_Wear, 1);
            var before = Store.WearEquipTo(position, item.UniqueId);
            RefreshPage(fromTop: true, showsOff: true);
            if (before != null) FlyAway(before, position);
            FlyTo(item, from!.Node.Position, position);
        }
    }

    void FlyTo(EquipItemData item, Vector3 from, int position)
    {
        var place = EquipBGList[position].Ctrl.Node;
        place.Active = false;
        // A refresh during the flight would show the piece twice; ShowWorn keeps this place hidden
        // while it is noted here.
        _arriving = position;
        var flying = Lift(WearCtrl, item, from);
        _flights.Get().Append(flying.MoveInWorldTo(place.Position, FlightTime)).Join(flying.ScaleTo(Arriving, FlightTime)).Call(() =>
        {
            flying.Active = false;
            _arriving = -1;
            UIAssistant.DoSequencePopupScale(_flights.GetComplete(), place, Arriving, Arriving * Arriving);
        });
    }

    void FlyAway(EquipItemData item, int position)
    {
        var flying = Lift(UnWearCtrl, item, EquipBGList[position].Ctrl.Node.Position);
        var group = flying.GetOrAdd<Group>();
        // The copy is reused, and its last flight faded it to 0.
        group.Alpha = 1;
        // Fades from .1 s to .2 s, so that the last third of the .3 s way is unseen.
        _flights.Get().Append(flying.MoveInWorldTo(WearCtrlPos.Position, FlightTime)).Insert(FadeTime, group.FadeTo(0, FadeTime)).Call(() => flying.Active = false);
    }

    static Node Lift(EquipOneCtrl copy, EquipItemData item, Vector3 from)
    {
        copy.Init(item, false);
        (copy.Node.Position, copy.Node.LocalScale, copy.Node.Active) = (from, Vector3.One, true);
        return copy.Node;
    }

    /// <summary>Whoever was on his way has arrived.</summary>
    void StopFlights()
    {
        _flights.Clear();
        _arriving = -1;
        WearCtrl.Node.Active = UnWearCtrl.Node.Active = false;
        // A popup that was cut off would leave its place too large.
        foreach (var place in EquipBGList) place.Ctrl.Node.LocalScale = Vector3.One;
    }
}

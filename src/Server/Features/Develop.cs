using Proto.Develop;

namespace Brimwold.Server;

/// <summary>What developers may do to their own player.</summary>
static class Develop
{
    /// <summary>Gives an item, or takes it when the number is negative. Gold and diamonds are items as well; the kind is that of the item when it names none.</summary>
    public static DevelopChangeResourceResponse ChangeResource(Visit visit, DevelopChangeResourceRequest request)
    {
        int id = request.ItemId != 0 ? request.ItemId : request.ResType;
        Refusal.Unless(visit.World.IsDebug && visit.Table<ItemCsvPlus>().GetRowByKey(id) != null, Code.Parameters);
        if (request.ResNum < 0) Purse.Pay(visit, (uint)id, -(long)request.ResNum);
        else Purse.Grant(visit, (uint)id, (uint)request.ResNum);
        return new();
    }
}

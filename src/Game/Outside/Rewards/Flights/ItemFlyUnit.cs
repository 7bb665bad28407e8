namespace Brimwold;

/// <summary>Sends the icons of one stack, and lets the counter count with each that arrives.</summary>
/// <param name="onEveryFinish">Comes with each icon: whether it is the last one, its number, how many there are, and what flies.</param>
sealed class ItemFlyUnit(ItemFlyRequest request, LocalEngineObjctPool pool, Action<bool, int, int, DropItemData>? onEveryFinish)
{
    // The later icons of a large pile come faster.
    const float FirstPause = .05f, LastPause = .03f;

    public void Fly()
    {
        QevGame.Event.PushEvent(request.eventId, request.StartValue, true);
        var sequence = Sequence.Of(pool).Unscaled();
        for (int i = 0; i < request.flyCount; i++)
        {
            var icon = request with { index = i };
            sequence.Call(() => Send(icon)).Wait(float.Lerp(FirstPause, LastPause, (float)i / request.flyCount));
        }
    }

    void Send(ItemFlyRequest icon)
    {
        var carrier = pool.DeQueue<ItemFlyBase>(icon.templateName);
        GameTools.SetParentNormal(carrier.Node, QevGame.Node.GetCoinFlyRoot());
        carrier.Init(icon, OnItemArrived);
    }

    void OnItemArrived(ItemFlyBase carrier)
    {
        var icon = carrier.Request;
        carrier.DeInit();
        pool.EnQueue(icon.templateName, carrier.Node);
        var currency = (CurrencyType)icon.item.DropId;
        QevGame.Event.PushEvent(icon.eventId, icon.ArrivedValue, false);
        QevGame.Event.PushEvent(EventType.Main_Currency_FlyOneEnd, currency);
        if (icon.IsLast) QevGame.Event.PushEvent(EventType.Main_Currency_FlyAllEnd, currency);
        onEveryFinish?.Invoke(icon.IsLast, icon.index, icon.flyCount, icon.item);
    }
}

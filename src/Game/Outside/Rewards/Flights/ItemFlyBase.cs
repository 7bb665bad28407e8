namespace Brimwold;

/// <summary>One icon on its way to a counter. It is used again and again; its kinds tell how it flies.</summary>
public abstract class ItemFlyBase : Component
{
    Action<ItemFlyBase>? _onFinish;

    [NotKept] public ItemFlyRequest Request { get; private set; } = null!;

    /// <param name="onFinish">It has arrived.</param>
    public void Init(ItemFlyRequest request, Action<ItemFlyBase> onFinish)
    {
        (Request, _onFinish) = (request, onFinish);
        OnFlyStart();
    }

    /// <summary>Stops it where it is. It does not arrive any more.</summary>
    public void DeInit() => OnFlyEnd();

    protected abstract void OnFlyStart();
    protected abstract void OnFlyEnd();
    protected void Finish() => _onFinish?.Invoke(this);
}

using Proto.Shop;
using Proto.SuperEquip;

namespace Brimwold;

// How the state of the shop comes from the server.
public sealed partial class ShopDataManager
{
    public LocalShopDiamondToCoinData LocalDiamondToCoinData { get; } = LocalShopDiamondToCoinData.FromJson(PlayerPrefsManager.Instance.GetShopDiamondToCoin());

    /// <summary>The box that opens for a limited time; null while none is known.</summary>
    public SuperEquipDto? SuperEquipData { get; private set; }

    /// <param name="ifForce">The player has to wait for it.</param>
    public void RequestShopGetInfo(Action<ShopGetInfoResponse>? onSuccess, Action<PBErrorMsg>? onError, bool ifForce) =>
        NetworkManager.RequestShopGetInfo(answer =>
        {
            UpdateByShopInfoResponse(answer);
            SetBuyCoinFree(answer.IsBuyCoinFree);
            QevGame.Event.PushEvent(EventType.UIMain_UpdateShopUI);
            onSuccess?.Invoke(answer);
        }, onError, ifForce);

    /// <summary>The next gold costs nothing.</summary>
    public void SetBuyCoinFree(bool isFree)
    {
        LocalDiamondToCoinData.m_isBuyCoinFree = isFree;
        PlayerPrefsManager.Instance.SetShopDiamondToCoin(LocalDiamondToCoinData.ToJson());
    }

    /// <summary>Only the first one counts.</summary>
    public void SetSuperEquipData(IReadOnlyList<SuperEquipDto> activities)
    {
        if (activities is [var first, ..]) SuperEquipData = first;
    }
}

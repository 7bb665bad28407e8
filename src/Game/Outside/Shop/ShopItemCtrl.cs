using System.Numerics;

namespace Brimwold.UI;

/// <summary>Shows a section of the shop. It is made once for each shop, below the others; <see cref="ShopSections"/> tells it the rest.</summary>
public abstract class ShopItemCtrl : Component
{
    [NotKept] public ShopSectionData ItemData { get; set; } = null!;

    /// <summary>As it is once it is shown.</summary>
    public Vector2 ItemSize
    {
        get
        {
            Node.Box!.RebuildNow();
            return Node.Box.Size;
        }
    }

    /// <summary>Whether this offer, which was bought, is one of the section.</summary>
    public virtual bool IfShopItemValid(Component cell) => false;

    /// <summary>Once, when it has been made.</summary>
    public virtual void OnInit() { }

    /// <summary>Whenever the shop is laid out, also after each change of its data. What it needs may have changed.</summary>
    public virtual void OnShow() { }

    /// <summary>Behind every <see cref="OnShow"/>, and when the language changes.</summary>
    public virtual void OnLanguageChange() { }

    /// <summary>What changes with the clock, with adverts and with what the player has: behind every <see cref="OnLanguageChange"/>, once a second, and when a box was opened.</summary>
    public virtual void UpdateUI() { }

    /// <summary>Prices in the player's currency are there.</summary>
    public virtual void OnPurchaseInitFinish() { }

    /// <summary>Before the shop is laid out again, and when it closes.</summary>
    public virtual void OnClose() { }
}

/*
 * Keeps orders in memory and stores them as JSON through PlayerPrefsManager; adding, removing or
 * clearing changes only the list, so SyncToLocal must follow for the change to outlast the run.
 */
using Quarn.Tool;

namespace Brimwold;

/// <summary>Purchases that are paid and that the server has not confirmed yet.</summary>
public sealed class PurchaseOderRecords
{
    public List<PurchaseOder> ReceiptList = [];

    public bool IfEmpty => ReceiptList.Count == 0;

    /// <summary>
    /// Text that yields no records gives an empty list, never null.
    /// </summary>
    public static PurchaseOderRecords FromJson(string? text) => DataConvert.FromJson<PurchaseOderRecords>(text) ?? new();
    public static string ToJson(PurchaseOderRecords records) => records.IfEmpty ? "" : DataConvert.ToJson(records) ?? "";

    public void AddReceiptData(PurchaseOder order) => ReceiptList.Add(order);
    public bool Remove(PurchaseOder order) => ReceiptList.Remove(order);
    public void Clear() => ReceiptList.Clear();
    public void SyncToLocal() => PlayerPrefsManager.Instance.SetAndroidPurchaseOder(ToJson(this));
}

/*
 * Keeps the open orders in one shared list, which Kept reads from the stored text when it is
 * created. Adding, removing and clearing change only memory; SyncToLocal must follow to write the
 * list back.
 */
using System.Text.Json.Serialization;
using Quarn.Tool;

namespace Brimwold;

/// <summary>Purchases that are paid and that the server has not confirmed yet.</summary>
public sealed class PurchaseOderRecords
{
    public List<PurchaseOder> ReceiptList = [];

    [JsonPropertyOrder(1)]
    public bool IfEmpty => ReceiptList.Count == 0;

    public static PurchaseOderRecords FromJson(string? text) => DataConvert.FromJson<PurchaseOderRecords>(text) ?? new();
    public static string ToJson(PurchaseOderRecords records) => records.IfEmpty ? "" : DataConvert.ToJson(records) ?? "";

    public void AddReceiptData(PurchaseOder order) => ReceiptList.Add(order);
    /// <summary>
    /// Compares by reference, as PurchaseOder defines no equality: a Copy() of a listed order is
    /// not found and gives false.
    /// </summary>
    public bool Remove(PurchaseOder order) => ReceiptList.Remove(order);
    public void Clear() => ReceiptList.Clear();
    public void SyncToLocal() => PlayerPrefsManager.Instance.SetAndroidPurchaseOder(ToJson(this));
}

public static class PurchaseOderStore
{
    extension(PlayerPrefsManager prefs)
    {
        /// <summary>The same list each time; it stores itself.</summary>
        public PurchaseOderRecords GetPurchaseOderRecords() => Kept.Instance.Records;

        public bool SetAndroidPurchaseOder(string text) => Kept.Instance.Text.Change(text);
    }

    sealed class Kept : CInstance<Kept>
    {
        public readonly PrefsString Text = new("Key_AndroidPurchaseOder");
        public readonly PurchaseOderRecords Records;
        /// <summary>
        /// Text is set by its initializer before this body runs, so its value can be read here.
        /// </summary>
        public Kept() => Records = PurchaseOderRecords.FromJson(Text.Value);
    }
}

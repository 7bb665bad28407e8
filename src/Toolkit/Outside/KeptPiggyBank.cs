using Quarn.Tool;

namespace Brimwold;

/// <summary>A piggy bank as text.</summary>
public static class KeptPiggyBank
{
    extension(PiggyBankItemData bank)
    {
        public string ToJson() => DataConvert.ToJson(bank) ?? "";

        /// <summary>Null when there is none.</summary>
        public static PiggyBankItemData? FromJson(string? text) => DataConvert.FromJson<PiggyBankItemData>(text) is { Id: not 0 } data ? data : null;
    }
}

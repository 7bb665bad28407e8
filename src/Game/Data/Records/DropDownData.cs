using Quarn.Tool;

namespace Brimwold;

/// <summary>What was chosen in drop-down lists.</summary>
public sealed class DropDownData
{
    public Dictionary<int, int> DropDownDataDic = [];

    public static DropDownData FromJson(string? text) => DataConvert.FromJson<DropDownData>(text) ?? new();
    public string ToJson() => DataConvert.ToJson(this) ?? "";

    public bool TryGetChoice(int id, out int option) => DropDownDataDic.TryGetValue(id, out option);
    public void SetChoice(int id, int option) => DropDownDataDic[id] = option;
}

/*
 * Keeps one option per list id; a later choice replaces the earlier.
 */
namespace Brimwold;

/// <summary>What was chosen in drop-down lists.</summary>
public sealed class DropDownData : JsonRecord<DropDownData>
{
    public Dictionary<int, int> DropDownDataDic = [];

    /// <summary>
    /// Without a stored choice, option comes out as 0.
    /// </summary>
    public bool TryGetChoice(int id, out int option) => DropDownDataDic.TryGetValue(id, out option);
    public void SetChoice(int id, int option) => DropDownDataDic[id] = option;
}

/*
 * Files each row by id and by key as it comes in; CellRules asks by key whether a text exists.
 */
namespace Brimwold;

/// <summary>Finds texts by their number or by their key.</summary>
public class LanguageCsvPlus : LanguageCsv
{
    readonly Dictionary<int, LanguageRow> _idIntDict = [];
    readonly Dictionary<string, LanguageRow> _keyStringDict = [];

    public override void CustomerRowHandler(string key, LanguageRow row)
    {
        base.CustomerRowHandler(key, row);
        _idIntDict.Add(row.id, row);
        // An empty key is not filed, so a second one cannot make Add throw, and looking for it
        // gives null.
        if (row.key.Length > 0) _keyStringDict.Add(row.key, row);
    }

    public LanguageRow? GetLanguageRowByID(int id) => _idIntDict.GetValueOrDefault(id);
    public LanguageRow? GetLanguageRowByKey(string key) => _keyStringDict.GetValueOrDefault(key);
}

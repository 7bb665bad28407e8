/*
 * Files each row by id and by key as it comes in; both lookups give null for what is not there.
 */
namespace Brimwold;

/// <summary>Texts that take the place of those in every language.</summary>
public class LanguageCNCsvPlus : LanguageCNCsv
{
    readonly Dictionary<int, LanguageCNRow> _idIntDict = [];
    readonly Dictionary<string, LanguageCNRow> _keyStringDict = [];

    public override void CustomerRowHandler(string key, LanguageCNRow row)
    {
        base.CustomerRowHandler(key, row);
        _idIntDict.Add(row.id, row);
        // Rows without a key are left out, since Add throws when the same key comes twice.
        if (row.key.Length > 0) _keyStringDict.Add(row.key, row);
    }

    public LanguageCNRow? GetLanguageRowByID(int id) => _idIntDict.GetValueOrDefault(id);
    public LanguageCNRow? GetLanguageRowByKey(string key) => _keyStringDict.GetValueOrDefault(key);
}

/*
 * Adds a CSV read by folder and name, and access to whole item and talent tables.
 */
using Pellack.Framework.Utility.Readers;

namespace Brimwold;

/// <summary>Tables as a whole.</summary>
public static class TableRows
{
    extension(CsvReader)
    {
        // Slashes ending the folder are dropped, so "a/" and "a" agree.
        public static string ReadCsvWithPath(string fileFullName, string directoryPath) => CsvReader.ReadCsvWithPath($"{directoryPath.TrimEnd('/')}/{fileFullName}");
    }

    extension(ItemCsvPlus items)
    {
        public List<ItemRow> GetAllRows() => items.GetTable();
    }

    extension(TalentCsvPlus talents)
    {
        public List<TalentRow> GetAllTalent() => talents.GetTable();
    }
}

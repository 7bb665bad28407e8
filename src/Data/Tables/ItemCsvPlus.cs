namespace Brimwold;

public class ItemCsvPlus : ItemCsv
{
    public List<ItemRow> GetAllRows() => GetTable();
}

/*
 * Adds nothing to ItemCsv but a type of its own.
 */
namespace Brimwold;

public class ItemCsvPlus : ItemCsv;

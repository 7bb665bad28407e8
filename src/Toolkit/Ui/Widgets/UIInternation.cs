namespace Brimwold;

/// <summary>The templates of the other edition.</summary>
public sealed class UIInternation : IUIChannelHelper
{
    public string? GetResourcePath(int resourceId) => CsvAssistant.GetResourcesCsv().GetRowByKey(resourceId)?.Path;
}

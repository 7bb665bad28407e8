namespace Quarn.Mail.Data;

public sealed class GetConfigResponse
{
    /// <summary>The settings of the client as a JSON text.</summary>
    public string? jsonStr;
}

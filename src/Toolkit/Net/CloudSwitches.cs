using System.Text.Json;

namespace Brimwold;

/// <summary>The switches for all players as text.</summary>
public static class CloudSwitches
{
    extension(QuarnCloudConfigData config)
    {
        public string ToJsonText() => JsonSerializer.Serialize(config, QuarnCloudConfigData.Format);
    }
}

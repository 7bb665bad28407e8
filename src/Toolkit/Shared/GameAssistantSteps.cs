using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>Small steps that begin with <see cref="GameAssistant"/>.</summary>
public static class GameAssistantSteps
{
    extension(GameAssistant)
    {
        public static int GetValueInt(JsonObject? json, string key, int otherwise) => json.GetInt(key, otherwise);
        public static float GetValueFloat(JsonObject? json, string key, float otherwise) => json.GetFloat(key, otherwise);

        /// <summary>On the way from one colour to another, after a part of the time. A time that is no number is the whole time.</summary>
        public static Color GetLerpColor(Color start, Color target, float currentTime, float totalTime) =>
            Color.Lerp(start, target, currentTime < totalTime ? Math.Max(currentTime, 0) / totalTime : 1);

        public static void SetActiveAll(IEnumerable<Component> components, bool active) => GameAssistant.SetActiveAll(components.Select(component => component.Node), active);
        public static void SetActiveAllChild(Node trans, bool active) => GameAssistant.SetActiveAll([.. trans.Children], active);

        public static EntityRow? GetEntityConfig(int entityId) => CsvAssistant.GetEntityCsv().GetRowByKey(entityId);

        /// <summary>Loads the pictures of an effect ahead of need.</summary>
        public static void LoadEfxResourceAsync(int efxId)
        {
            if (CsvAssistant.GetFxCsv().GetRowByKey(efxId) is { } row) GameAssistant.LoadResourceIdAsync(row.ResourceId);
            else GLog.LogError("LoadEfxResourceAsync Failed: Efx ID Not Found --{0}", efxId);
        }

        public static long GetLocalTimeSecond() => Utils.GetLocalTime();
    }
}

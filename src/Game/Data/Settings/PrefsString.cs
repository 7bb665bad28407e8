namespace Brimwold;

/// <summary>Null becomes empty when it is stored.</summary>
public sealed class PrefsString(string key, string missing = "") : PrefsValue<string>(key, missing, Prefs.GetText, Prefs.SetText)
{
    public override void Save()
    {
        Value ??= "";
        base.Save();
    }
}

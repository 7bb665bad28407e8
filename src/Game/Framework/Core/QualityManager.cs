using Pellack.Framework.Core;

namespace Brimwold;

/// <summary>
/// How many pixels the battle is wide: by the level that the player chose, or by what the device can bear until he chooses. A level
/// counts from the next battle on.
/// </summary>
public sealed class QualityManager : Singleton<QualityManager>
{
    const string Key = "GameQualityKey";

    static readonly int NativeWidth = (int)Screen.Width;

    readonly Dictionary<int, int> _qualityDic = new() { [1] = 480, [2] = 720, [3] = 1080 };
    readonly List<int> _flagShipList = [1, 2, 3], _normalList = [1, 2];
    int _beforeWidth = NativeWidth;

    public int max_resolution => PlatformHelper.GetLowPhone() ? 720 : 1080;

    int m_currentQuality
    {
        get
        {
            if (!Prefs.Has(Key)) m_currentQuality = PlatformHelper.GetFlagShip() ? 3 : PlatformHelper.GetQualityLow() ? 1 : 2;
            // What another device or version has stored may not exist here.
            return Math.Clamp(Prefs.GetInt(Key, 2), 1, GetSupportQualityList().Count);
        }
        set => Prefs.SetInt(Key, value);
    }

    public void StartUp() => SetResolution(max_resolution);
    public void ResetMaxResolution() => SetResolution(max_resolution);
    public void UpdateResolution() => SetResolution(_qualityDic[m_currentQuality]);

    public int GetCurrentQuality() => m_currentQuality;

    public void SetQuality(int quality)
    {
        m_currentQuality = quality;
        GLog.Log("{0}.SetQuality:{1}", nameof(QualityManager), quality);
    }

    public List<int> GetSupportQualityList() => PlatformHelper.GetFlagShip() ? _flagShipList : _normalList;

    /// <summary>False when the screen is narrower: then it keeps its own width.</summary>
    public bool SetResolution(int res)
    {
        GLog.Log("{0}.SetResolution:{1}", nameof(QualityManager), res);
        int width = Math.Min(res, NativeWidth);
        if (width != _beforeWidth)
        {
            _beforeWidth = width;
            // The full width means: as sharp as the window.
            Screen.BattleWidth = width == NativeWidth ? int.MaxValue : width;
        }
        return width == res;
    }
}

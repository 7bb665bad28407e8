namespace Brimwold;

public static class QevGameSetting
{
    /// <summary>Whether windows blur what lies behind them; otherwise they only darken it.</summary>
    public static bool UseBlur = true;
}

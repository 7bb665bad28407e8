using System.Numerics;

namespace Brimwold;

/// <summary>Arrows at the edge of the picture that lead to drops outside of it.</summary>
public sealed class UIIndicatorManager : MonoGlobalSingleton<UIIndicatorManager>
{
    const string Template = "UI/InGameUI/WorldCanvasUI/DropItemIndicator";

    readonly Dictionary<int, DropItemIndicator?> _indicators = [];

    /// <param name="pos">Where the arrow stands.</param>
    /// <param name="angle">Degrees to the left from straight to the right.</param>
    public void UpdateDropItem(int singleId, Vector3 pos, bool isInScreen, float angle)
    {
        if (!_indicators.TryGetValue(singleId, out var indicator)) _indicators.Add(singleId, indicator = Create());
        if (!indicator.Alive()) return;
        var canvas = indicator.Node.Parent!;
        canvas.Active = !isInScreen;
        if (isInScreen) return;
        canvas.Position = pos;
        indicator.SetDirectionAngle(angle);
    }

    public void DestroyDropItem(int singleId)
    {
        if (_indicators.Remove(singleId, out var indicator) && indicator.Alive()) indicator.Node.Parent!.Destroy();
    }

    public void Clear()
    {
        foreach (int singleId in _indicators.Keys.ToArray()) DestroyDropItem(singleId);
    }

    DropItemIndicator? Create()
    {
        var canvas = new Node("DropIndicator", Node);
        canvas.Add<WorldCanvas>().Order = (int)BattleLayer.Marks;
        canvas.LocalScale = new(1 / EffectSeries.WorldUnit);
        return UIResourceCreator.GetUIComponent<DropItemIndicator>(Template, canvas);
    }
}

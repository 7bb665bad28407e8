namespace Brimwold;

/// <summary>The rules of a day: a list that shrinks until all of them fit, and then fades in.</summary>
public sealed class AutoScaleModifierCtrl : Component
{
    /// <summary>What cannot be seen is still laid out.</summary>
    const float Unseen = .0001f;

    public bool IfAutoScale = true;

    /// <summary>It does not shrink for what stands below this height: that has to be scrolled. 0 for no limit.</summary>
    public float MaxSizeY;
    public float FadeTime = .5f;
    public Node Root = null!;
    public ModifierItemCtrl Templete = null!;
    public ScrollView ScrollCtrl = null!;
    public Group AlphaCanvas = null!;

    public List<ModifierItemCtrl> ItemList { get; } = [];
    public bool IfValid => Root.ChildCount > 0;

    /// <returns>False when there are none; then nothing is shown.</returns>
    public bool SetModifiers(int[]? ids)
    {
        StopRoutines();
        Root.DestroyChildren();
        ItemList.Clear();
        AlphaCanvas.Alpha = Unseen;
        ScrollCtrl.Node.Active = ids is [_, ..];
        if (!ScrollCtrl.Node.Active) return false;
        foreach (int id in ids!)
        {
            var node = Templete.Node.Copy(Root);
            node.Active = true;
            var item = node.Get<ModifierItemCtrl>()!;
            if (item.SetModifier(id)) ItemList.Add(item);
            else node.Destroy();
        }
        if (IfAutoScale) StartRoutine(AutoScaleRoutine());
        return true;
    }

    IEnumerator<Wait> AutoScaleRoutine()
    {
        yield return Wait.Frame;
        yield return Wait.EndOfFrame;
        Fit(Math.Max(ScrollCtrl.Node.Box!.Height, 1), Math.Max(ScrollCtrl.Content!.Height, 1));
        for (float time = Time.UnscaledDelta; ; time += Time.UnscaledDelta)
        {
            AlphaCanvas.Alpha = Math.Min(time / FadeTime, 1);
            if (time >= FadeTime) yield break;
            yield return Wait.Frame;
        }
    }

    void Fit(float room, float height)
    {
        float limit = MaxSizeY > 0 ? Math.Min(height, MaxSizeY) : height, scale = Math.Min(room / limit, 1);
        Root.LocalScale = new(scale);
        foreach (var item in ItemList) item.UpdateByScale(scale);
        ScrollCtrl.Elastic = limit < height;
    }
}

namespace Brimwold;

/// <summary>A card that tells something for a moment: its name, and what there is to know.</summary>
public sealed class TipsCtrl : Component
{
    const int Sound = 1000007;
    const float Length = 3;

    float _time;

    /// <summary>Its time is up; called until the owner takes it away.</summary>
    public Action<TipsCtrl>? onFinish;
    public Text Text_Name = null!, Text_Info = null!;
    public Animator ani = null!;

    public void Init(string name, string info)
    {
        (Text_Name.Value, Text_Info.Value, _time) = (name, info, 0);
        ani.Play("TipsOne_Go");
        QevGame.Sound?.PlayUI(Sound, 1);
    }

    protected override void Update()
    {
        if ((_time += Time.Delta) >= Length) onFinish?.Invoke(this);
    }

    protected override void OnEnable() => ani.Enabled = true;
    protected override void OnDisable() => ani.Enabled = false;
}

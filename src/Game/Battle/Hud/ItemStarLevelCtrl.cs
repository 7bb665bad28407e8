namespace Brimwold;

/// <summary>The level of a skill in stars, with empty ones up to its highest. The one that a choice would add blinks.</summary>
public sealed class ItemStarLevelCtrl : Component
{
    const int Most = 5;
    const float Dim = .3f, Bright = .8f, BrightenTime = .2f, DimTime = .5f, GrowTime = .166f, SettleTime = .08f, Size = 1.5f;

    /// <summary>Each with an empty star, a gold one and that of an evolved weapon.</summary>
    public List<Node> Star = [];
    public Effect StarAddPartice = null!;

    Node? _blinking;

    public void ShowStar(int current, int max, bool enhanced)
    {
        current = Limit(current, "LevelStar Current Level Error:{0}");
        max = Limit(max, "LevelStar Max Level Error:{0}");
        Rest();
        for (int i = 0; i < Star.Count; i++)
        {
            Star[i].Active = i < Math.Max(current, max);
            GetIcon(Star[i], false).Node.Active = i < current && !enhanced;
            GetIcon(Star[i], true).Node.Active = i < current && enhanced;
        }
    }

    /// <summary>The star of this level blinks until it is won.</summary>
    public void PlayStarFade(int level)
    {
        if (level is < 1 or > Most)
        {
            GLog.LogError("LevelStar PlayFadeError:{0}", level);
            level = 1;
        }
        _blinking = Star[level - 1];
        var icon = GetIcon(_blinking, GetIcon(_blinking, true).Node.Active);
        UIAssistant.SetAlpha(icon, Dim);
        Sequence.Of(this).Unscaled().Append(icon.FadeTo(Bright, BrightenTime)).Append(icon.FadeTo(Dim, DimTime)).Loop();
    }

    /// <summary>The star that blinks is won.</summary>
    public void PlayStarAdd()
    {
        if (_blinking is not { } star) return;
        Rest();
        Sequence.Of(this).Unscaled().Append(star.ScaleTo(Size, GrowTime)).Append(star.ScaleTo(1, SettleTime));
        StarAddPartice.Node.Position = star.Position;
        StarAddPartice.Node.Active = true;
    }

    void Rest()
    {
        Tweens.Kill(this);
        _blinking = null;
        StarAddPartice.Node.Active = false;
        foreach (var star in Star)
        {
            star.LocalScale = new(1);
            UIAssistant.SetAlpha(GetIcon(star, false), 1);
            UIAssistant.SetAlpha(GetIcon(star, true), 1);
        }
    }

    static Image GetIcon(Node star, bool enhanced) => star.Find(enhanced ? "ImageIconEnhance" : "ImageIcon")!.Get<Image>()!;

    static int Limit(int level, string error)
    {
        if (level > Most) GLog.LogError(error, level);
        return Math.Min(level, Most);
    }
}

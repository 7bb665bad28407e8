namespace Brimwold;

/// <summary>Small steps that the windows share.</summary>
public static class UIAssistant
{
    public static void SetAlpha(Drawable drawable, float alpha) => drawable.Color = drawable.Color.WithAlpha(alpha);
    public static void SetAnchorPositionX(Box rect, float x) => rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
    public static void SetAnchorPositionY(Box rect, float y) => rect.AnchoredPosition = rect.AnchoredPosition with { Y = y };

    /// <summary>Draws a node with all below it in its own place among the windows.</summary>
    public static void SetUIParticleOrder(Node trans, int order)
    {
        var canvas = trans.GetOrAdd<Canvas>();
        (canvas.OverrideOrder, canvas.Order) = (true, order);
    }

    /// <summary>Shows a part of a window at the end of a sequence: it grows a little too large and settles.</summary>
    public static Sequence DoSequencePopupScale(Sequence sequence, Node trans, float start, float max) => sequence.Append(Popup(trans, start, max));

    /// <summary>Minutes and seconds.</summary>
    public static string GetGameTimeString(int seconds) => Utils.GetSecond2String(seconds);

    // Null when there is no such picture.
    public static Sprite? GetWeaponIcon(string name) => Assets.Load<Sprite>("Game/UI/WeaponIcon/" + name);
    public static Sprite? GetSupplyIcon(string name) => Assets.Load<Sprite>("Game/UI/SupplyIcon/" + name);
    public static Sprite? GetChallengeLevelIcon(int level) => SpriteManager.GetUICommon($"challenge_difficult_{level}");

    /// <summary>A rule of a challenge, in its colour.</summary>
    public static string GetChallengeRuleName(challengeTypeRow rule) => $"<color=#A6FF00FF>{MultiLanguageAssistant.GetLanguage(rule.NameId)}</color>";

    /// <summary>Of a weapon or a supply; their numbers never meet.</summary>
    public static Sprite? GetSkillIcon(int id) =>
        CsvAssistant.GetWeaponCsv().GetRowByKey(id) is { } weapon ? GetWeaponIcon(weapon.Icon) :
        CsvAssistant.GetSupplyCsv().GetRowByKey(id) is { } supply ? GetSupplyIcon(supply.Icon) : null;

    internal static Sequence Popup(Node trans, float start, float max)
    {
        const float grow = .16f, settle = .08f;
        trans.LocalScale = new(start);
        return Sequence.Of().Call(() => trans.Active = true).Append(trans.ScaleTo(max, grow)).Append(trans.ScaleTo(1, settle));
    }
}

using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>A text of a template by its number, in the language of the game.</summary>
public sealed class QevTextLanguage : QevText
{
    readonly EventDelegate _onLanguageChange;

    /// <summary>0 = what the template says stays.</summary>
    public int m_languageId;

    public QevTextLanguage() => _onLanguageChange = _ => SetContent();

    public void SetContent()
    {
        if (m_languageId != 0) Value = MultiLanguageAssistant.GetLanguage(m_languageId);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        SetContent();
        QevGame.Event.AddReceiver(EventType.Global_LanguageUpdate, _onLanguageChange);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        QevGame.Event.RemoveReceiver(EventType.Global_LanguageUpdate, _onLanguageChange);
    }
}

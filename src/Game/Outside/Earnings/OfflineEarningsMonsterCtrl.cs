using System.Numerics;

namespace Brimwold;

/// <summary>A monster that comes along at each shot of the patrol, and falls.</summary>
public sealed class OfflineEarningsMonsterCtrl : Component
{
    enum Stage { Hidden, Start, Move, Death, DeathFinish }

    const float FramesPerSecond = 10;

    public SheetFigure Image = null!;
    public Box m_transform = null!;

    /// <summary>Frames of its sheet.</summary>
    public int m_moveStartIndex, m_moveEndIndex, m_deathStartIndex, m_deathEndIndex;

    /// <summary>Seconds.</summary>
    public float m_startTime = .3f, m_moveTime = .8f, m_deathTime = .4f;

    /// <summary>To the left, in a second.</summary>
    public float m_moveSpeed = 120;

    Stage _stage;
    float _time;
    Vector2 _start;

    /// <summary>Name of its figure.</summary>
    public string Figure { get; set; } = "";

    public void OnInit()
    {
        _start = m_transform.AnchoredPosition;
        Image.Sheet = Assets.Load<FrameSheet>("rigs/" + Figure);
    }

    public void OnShow()
    {
        _stage = Stage.Hidden;
        Draw();
    }

    /// <summary>One that is just appearing goes on.</summary>
    public void Play()
    {
        if (_stage != Stage.Start) Enter(Stage.Start);
    }

    public void OnUpdate(float deltaTime)
    {
        if (_stage is Stage.Hidden or Stage.DeathFinish) return;
        _time += deltaTime;
        if (_time >= Length) Enter(_stage + 1);
        else Draw();
    }

    float Length => _stage switch { Stage.Start => m_startTime, Stage.Move => m_moveTime, _ => m_deathTime };

    void Enter(Stage stage)
    {
        (_stage, _time) = (stage, 0);
        Draw();
    }

    void Draw()
    {
        // The seconds themselves: it is a shadow at first, and then all there.
        Image.Color = Color.White.WithAlpha(_stage switch { Stage.Hidden => 0, Stage.Start => _time, _ => 1 });
        if (_stage <= Stage.Move) m_transform.AnchoredPosition = _start - new Vector2(_stage == Stage.Move ? _time * m_moveSpeed : 0, 0);
        Image.Frame = _stage switch
        {
            Stage.Move => m_moveStartIndex + (int)(_time * FramesPerSecond) % (m_moveEndIndex - m_moveStartIndex + 1),
            Stage.Death => m_deathStartIndex + (int)(_time / m_deathTime * (m_deathEndIndex - m_deathStartIndex + 1)),
            Stage.DeathFinish => m_deathEndIndex,
            _ => m_moveStartIndex,
        };
    }
}

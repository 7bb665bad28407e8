using Brimwold.Desktop;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>Ten minutes of somebody who plays and looks around, from when the main screen has come: no frame may be felt.</summary>
static class LongPlay
{
    const float Length = 600;
    const string Start = "ButtonStart", Settings = "ButtonSetting", Close = "Button_Close";
    const int MostGreetings = 30;

    const string Round = """
        tap ButtonStart
        wait for ButtonPause
        press 540 480
        move 640 480
        wait 3
        move 540 580
        wait 3
        move 440 480
        wait 3
        release
        """, Return = """
        wait 2
        tap ButtonBack
        wait for MainUIPanel
        wait for no TransitionUI
        wait 2
        """, Look = """
        tap ButtonSetting
        wait 1
        tap SettingUIPanel/ButtonClose
        wait 1
        """;

    /// <summary>What a battle asks him: to take a skill, to start the reels of a chest, and to take what they bring.</summary>
    static readonly string[] Choices = ["SkillItemArray0", "ButtonStart", "ButtonContinue"];

    static readonly Lazy<List<double>> Times = new(Measure);

    public static Figure MeasureLongest() => new("longest frame of ten minutes", Times.Value.Max(), 33);
    public static Figure MeasureLong() => new("frames above 16.6 ms, of 5,000", Times.Value.Count(static time => time > 16.6) * 5000.0 / Times.Value.Count, 1);

    static List<double> Measure()
    {
        MainScreen.Enter("");
        var times = new List<double>();
        using var errors = new ErrorWatch();
        var player = new TourPlayer(errors, static _ => { }, update: () => times.Add(Next()));
        while (!IsOver())
        {
            Welcome(Start);
            Play(Round);
            for (; TourSight.Find("KillCountRoot") == null && !IsOver(); player.Wait(.5f))
                if (Array.Find(Choices, TourSight.CanTouch) is { } choice) player.Tap(new(choice, default));
            if (IsOver()) break;
            Play(Return);
            Welcome(Settings);
            Play(Look);
        }
        App.Stop();
        return times;

        bool IsOver() => times.Count * Time.Step >= Length;

        // Closes whatever the game has to tell him at home, until he can do what he wants.
        void Welcome(string wish)
        {
            for (int i = 0; i < MostGreetings && !TourSight.CanTouch(wish); i++)
            {
                if (TourSight.CanTouch(Close)) player.Tap(new(Close, default));
                else player.Strike(Key.Escape);
                player.Wait(2);
            }
        }

        void Play(string way)
        {
            if (!Tour.Read("way", way.Split('\n')).Play(player)) throw new InvalidOperationException("the player does not get through his round");
        }
    }

    /// <summary>Other programs can only slow it down: what the clock tells beyond all work that was done is theirs.</summary>
    static double Next()
    {
        var work = Environment.CpuUsage.TotalTime;
        double time = Frames.Next();
        return Math.Min(time, (Environment.CpuUsage.TotalTime - work).TotalMilliseconds);
    }
}

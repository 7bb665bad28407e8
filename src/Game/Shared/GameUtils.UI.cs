using System.Numerics;

namespace Brimwold;

public static partial class GameUtils
{
    /// <summary>The lower left corner in the world, and the size that is seen.</summary>
    public static Rect GetWorldRect(Box rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        return new(corners[0].X, corners[0].Y, corners[2].X - corners[0].X, corners[2].Y - corners[0].Y);
    }

    /// <summary>
    /// Where counters stand in the world: their windows tell it, and what flies there need not know the windows. Nobody has
    /// told it yet: the lower left corner of the screen.
    /// </summary>
    public static partial class UI
    {
        /// <summary>Where flying items appear unless something else is said.</summary>
        public static Vector3 CoinStartPosition => new(Screen.Width * .5f, Screen.Height * .6f, 0);

        public static Vector3 PowerPos { get => Board.Power; set => Board.Power = value; }

        public static Vector3 GetCoinPosition() => Board.Coin;
        public static Vector3 GetDiamondPosition() => Board.Diamond;
        public static Vector3 GetExpPosition() => Board.Exp;
        public static Vector3 GetSevenDayActivePos() => Board.SevenDayActive;

        public static void SetCoinPosition(Vector3 pos)
        {
            GLog.Log("SetCoinPosition:{0}", pos);
            Board.Coin = pos;
        }

        public static void SetDiamondPosition(Vector3 pos) => Board.Diamond = pos;
        public static void SetExpPosition(Vector3 pos) => Board.Exp = pos;
        public static void SetSevenDayActivePos(Vector3 pos) => Board.SevenDayActive = pos;

        /// <summary>Of the screen, in design units.</summary>
        public static Vector2 GetUISize() => FeatureSwitches.designScreenSize;

        static Positions Board => Positions.Instance;

        sealed class Positions : CInstance<Positions>
        {
            public Vector3 Coin, Diamond, Power, Exp, SevenDayActive;
        }
    }
}

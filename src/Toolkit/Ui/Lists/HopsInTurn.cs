namespace Brimwold;

/// <summary>Lets the items of a row hop from now on, one after another or nearly together.</summary>
public static class HopsInTurn
{
    extension(LayoutItemsAnimation row)
    {
        public void Play()
        {
            Tweens.Kill(row);
            row.DoJump();
        }

        /// <summary>The hops overlap.</summary>
        /// <param name="interval">Seconds from one item to the next.</param>
        public void PlayGameOver(float interval = .08f)
        {
            Tweens.Kill(row);
            Jump();

            void Jump() => row.Cycle(Jump, (sequence, i, up, down) =>
                // An item falls while it still rises: that makes the hop a short one.
                sequence.Insert(interval * i, up).Insert(interval * i + row.JumpDownTime, down));
        }
    }
}

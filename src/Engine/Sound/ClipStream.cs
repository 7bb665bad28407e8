/*
 * Decodes a long clip on a background thread into a fixed set of chunks that go round between two
 * queues. Decode fills a chunk from _empty and puts it into _full; the voice takes it, hands its
 * samples to the sound library and gives it back. While none comes back the thread waits, which
 * keeps it only a little ahead.
 */
using System.Collections.Concurrent;
using NVorbis;

namespace Brimwold.Engine;

/// <summary>A long clip that is decoded while it plays, a little ahead, on a thread of its own. In a loop the first sample follows the last.</summary>
sealed class ClipStream : IDisposable
{
    const float ChunkSeconds = .25f;
    const int Chunks = 4;

    readonly BlockingCollection<Chunk> _empty = [], _full = [];

    public ClipStream(AudioClip clip, double from, bool loop)
    {
        (Clip, Loop) = (clip, loop);
        // Cut to a whole number before the channels are multiplied in, so that no chunk splits a
        // stereo pair: 44100 Hz gives 11025 * 2 = 22050 floats.
        for (int i = 0; i < Chunks; i++) _empty.Add(new(new float[(int)(clip.Rate * ChunkSeconds) * clip.Channels]));
        new Thread(() => Decode(from)) { IsBackground = true, Name = "music" }.Start();
    }

    public AudioClip Clip { get; }
    public volatile bool Loop;

    /// <summary>Everything has been taken, and no more will come.</summary>
    public bool IsOver => _full.IsCompleted;

    public bool TryTake(out Chunk chunk) => _full.TryTake(out chunk!);
    public void GiveBack(Chunk chunk) => _empty.Add(chunk);
    /// <summary>
    /// Ends the loop in Decode, though chunks still in _empty are filled first. After this GiveBack
    /// would throw.
    /// </summary>
    public void Dispose() => _empty.CompleteAdding();

    void Decode(double from)
    {
        try
        {
            using var vorbis = Clip.Open();
            if (from > 0) vorbis.SeekTo(TimeSpan.FromSeconds(from));
            foreach (var chunk in _empty.GetConsumingEnumerable())
            {
                chunk.Count = Fill(vorbis, chunk.Samples);
                if (chunk.Count == 0) return;
                _full.Add(chunk);
            }
        }
        catch (Exception e) { Clip.Fail(e); }
        finally { _full.CompleteAdding(); }
    }

    int Fill(VorbisReader vorbis, float[] samples)
    {
        int count = 0;
        while (count < samples.Length)
        {
            int read = vorbis.ReadSamples(samples, count, samples.Length - count);
            count += read;
            if (read > 0) continue;
            if (!Loop) break;
            // Still at 0 after a read that gave nothing: going round again would never end.
            if (vorbis.SamplePosition == 0) throw new InvalidDataException("there is nothing in it");
            vorbis.SeekTo(0);
        }
        return count;
    }

    public sealed class Chunk(float[] samples)
    {
        public readonly float[] Samples = samples;
        public int Count;
    }
}

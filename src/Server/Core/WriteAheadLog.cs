using System.Buffers.Binary;

namespace Brimwold.Server;

/// <summary>SQLite's log of what is not in the file yet. It reads one up to the first damaged place, and drops the rest without a word.</summary>
static class WriteAheadLog
{
    const int Header = 32, FrameHeader = 24, Salt = 8;

    /// <summary>Whether all that was once written completely can be read. The end may be missing: there the program was killed.</summary>
    public static bool IsWhole(ReadOnlySpan<byte> log)
    {
        if (log.Length < Header) return true;
        var sum = new Sum(isBigEndian: (log[3] & 1) != 0);
        sum.Add(log[..24]);
        if (!sum.Is(log[24..Header])) return false;
        int size = FrameHeader + (int)BinaryPrimitives.ReadUInt32BigEndian(log[8..]);
        var salt = log.Slice(16, Salt);
        bool isWhole = true;
        for (var rest = log[Header..]; rest.Length >= size; rest = rest[size..])
        {
            // What lies behind belongs to an earlier log.
            bool isOurs = rest.Slice(8, Salt).SequenceEqual(salt);
            if (isWhole)
            {
                sum.Add(rest[..8]);
                sum.Add(rest[FrameHeader..size]);
                isWhole = isOurs && sum.Is(rest[16..FrameHeader]);
            }
            bool endsChange = BinaryPrimitives.ReadUInt32BigEndian(rest[4..]) != 0;
            if (!isWhole && isOurs && endsChange) return false;
        }
        return true;
    }

    struct Sum(bool isBigEndian)
    {
        uint _first, _second;

        public void Add(ReadOnlySpan<byte> bytes)
        {
            for (; bytes.Length >= 8; bytes = bytes[8..])
            {
                _first += Read(bytes) + _second;
                _second += Read(bytes[4..]) + _first;
            }
        }

        public readonly bool Is(ReadOnlySpan<byte> written) =>
            BinaryPrimitives.ReadUInt32BigEndian(written) == _first && BinaryPrimitives.ReadUInt32BigEndian(written[4..]) == _second;

        readonly uint Read(ReadOnlySpan<byte> bytes) => isBigEndian ? BinaryPrimitives.ReadUInt32BigEndian(bytes) : BinaryPrimitives.ReadUInt32LittleEndian(bytes);
    }
}

using System.Buffers.Binary;
using Google.Protobuf;

namespace Brimwold;

/// <summary>The form in which every message travels: id and length of the body, two bytes each, lowest first, then the body.</summary>
public static class Frame
{
    const int Head = 4;

    /// <exception cref="InvalidDataException">The message is too long for a frame.</exception>
    public static byte[] Write(IMessageExtention message)
    {
        int size = message.CalculateSize();
        if (size > ushort.MaxValue) throw new InvalidDataException($"message {message.GetMessageId()} has {size} bytes, a frame holds {ushort.MaxValue}");
        var frame = new byte[Head + size];
        BinaryPrimitives.WriteUInt16LittleEndian(frame, message.GetMessageId());
        BinaryPrimitives.WriteUInt16LittleEndian(frame.AsSpan(2), (ushort)size);
        using var body = new MemoryStream(frame, Head, size);
        using var output = new CodedOutputStream(body);
        message.WriteTo(output);
        output.Flush();
        return frame;
    }

    /// <summary>Null for anything but one whole, sound frame; the error then tells why.</summary>
    public static IMessageExtention? Read(byte[] frame, out string error)
    {
        if (frame.Length < Head)
        {
            error = $"a frame of {frame.Length} bytes has no head";
            return null;
        }
        ushort id = GetId(frame);
        int size = BinaryPrimitives.ReadUInt16LittleEndian(frame.AsSpan(2));
        var message = PackageFactory.CreateMessage(id);
        if (message == null) error = $"PackageFactory.CreateMessage is null {id}";
        else if (size + Head != frame.Length) error = $"ByteArrayToMessage size:{size} != length:{frame.Length}";
        else
        {
            try
            {
                using var body = new CodedInputStream(frame, Head, size);
                message.MergeFrom(body);
                error = "";
                return message;
            }
            catch (InvalidProtocolBufferException e) { error = $"MessageMergeError {id} Exception:{e.Message}"; }
        }
        return null;
    }

    public static ushort GetId(byte[] frame) => BinaryPrimitives.ReadUInt16LittleEndian(frame);
}

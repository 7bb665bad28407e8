/*
 * Makes one filled sample of each message that PackageFactory knows, by trying every possible
 * 16-bit id and dropping those that give null. Fill() walks the fields by reflection and Value()
 * picks something for each type, calling Fill() again for messages inside messages. A new message
 * is thus covered without any change here.
 */
using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Brimwold.Protocol.Tests;

/// <summary>Messages in which every field holds something.</summary>
static class Filled
{
    /// <summary>One of each message that travels on its own.</summary>
    public static IEnumerable<IMessageExtention> Messages() =>
        from id in Enumerable.Range(0, ushort.MaxValue + 1)
        let message = PackageFactory.CreateMessage((ushort)id)
        where message != null
        select (IMessageExtention)Fill((IMessage)message);

    /// <summary>
    /// Changes the message it is given and returns the same one. A message type that contained
    /// itself would never come to an end.
    /// </summary>
    static IMessage Fill(IMessage message)
    {
        foreach (var field in message.Descriptor.Fields.InFieldNumberOrder())
        {
            var value = field.Accessor.GetValue(message);
            // Maps are asked for first. Their entries are messages whose field 2 is the value, and
            // the key 3u fits only maps with uint keys.
            if (value is IDictionary map) map[3u] = Value(field.MessageType.FindFieldByNumber(2));
            else if (value is IList list) { list.Add(Value(field)); list.Add(Value(field)); }
            else field.Accessor.SetValue(message, Value(field));
        }
        return message;
    }

    /// <summary>
    /// Mostly values at the edge of their range. A type not named here falls to the last arm, which
    /// works only for message fields.
    /// </summary>
    static object Value(FieldDescriptor field) => field.FieldType switch
    {
        FieldType.Bool => true,
        FieldType.Int32 => -7,
        FieldType.Int64 => long.MinValue,
        FieldType.UInt32 => uint.MaxValue,
        FieldType.UInt64 => ulong.MaxValue,
        FieldType.Double => 0.1,
        FieldType.String => "secret",
        _ => Fill(field.MessageType.Parser.ParseFrom([])),
    };
}

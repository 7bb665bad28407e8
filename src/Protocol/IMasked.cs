/*
 * Makes log text for a message by masking a copy of it, level by level down through nested
 * messages, lists and map values. A marked field is masked or cleared whole, and only unmarked
 * ones are searched further.
 */
using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Brimwold;

/// <summary>A message whose text, made for logs, hides the fields that its schema marks with <c>debug_redact</c>.</summary>
public interface IMasked : ICustomDiagnosticMessage
{
    string ICustomDiagnosticMessage.ToDiagnosticString()
    {
        // The round trip through bytes gives a deep copy, so the message in use keeps its values.
        var copy = Descriptor.Parser.ParseFrom(this.ToByteArray());
        Mask(copy);
        return JsonFormatter.Default.Format(copy);
    }

    private static void Mask(IMessage message)
    {
        foreach (var field in message.Descriptor.Fields.InFieldNumberOrder())
        {
            if (field.GetOptions()?.DebugRedact == true)
            {
                // A filled string shows as "***"; numbers, bytes, messages and lists are cleared
                // and drop out of the text.
                if (field.FieldType == FieldType.String && !field.IsRepeated && field.Accessor.GetValue(message) is not "") field.Accessor.SetValue(message, "***");
                else field.Accessor.Clear(message);
            }
            else if (field.FieldType == FieldType.Message)
                foreach (var part in Parts(field.Accessor.GetValue(message))) Mask(part);
        }
    }

    private static IEnumerable<IMessage> Parts(object? value) => value switch
    {
        IMessage part => [part],
        IDictionary map => map.Values.OfType<IMessage>(),
        IList list => list.OfType<IMessage>(),
        _ => [],
    };
}

using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Brimwold;

/// <summary>A message whose text, made for logs, hides the fields that its schema marks with <c>debug_redact</c>.</summary>
public interface IMasked : ICustomDiagnosticMessage
{
    string ICustomDiagnosticMessage.ToDiagnosticString()
    {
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
                if (field.FieldType == FieldType.String && field.Accessor.GetValue(message) is not "") field.Accessor.SetValue(message, "***");
                else field.Accessor.Clear(message);
            }
            else if (field.FieldType == FieldType.Message && !field.IsRepeated && field.Accessor.GetValue(message) is IMessage part) Mask(part);
        }
    }
}

/*
 * Passes objects and texts on to ClassHelper, and reads XML files back itself with XmlSerializer.
 */
using System.Xml;
using System.Xml.Serialization;
using Pellack.Framework.Utility.Helper;

namespace Brimwold;

/// <summary>Objects as text.</summary>
public static class FormatHelper
{
    public static string ObjectToString<T>(T obj) => ClassHelper.StartSerializer(obj);
    public static T? StringToObject<T>(string text) => ClassHelper.StartDeserialize<T>(text);
    public static void XMLserializer<T>(T obj, string path) where T : notnull => ClassHelper.StartXmlSerializer(obj, path);

    public static T? XmlReserializer<T>(string path)
    {
        using var file = XmlReader.Create(path);
        // Malformed XML or another root element ends in an InvalidOperationException for the
        // caller; the reader is closed all the same.
        return (T?)new XmlSerializer(typeof(T)).Deserialize(file);
    }
}

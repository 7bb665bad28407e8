using System.Text.Json;
using System.Text.Json.Nodes;
using Pellack.Framework.Utility.Crypto;
using Quarn;
using Quarn.Tool;

namespace Brimwold;

/// <summary>Changes objects by texts, checks digests, and lets records hold more kinds of values.</summary>
public static class ObjectTexts
{
    extension(PellackCrypto)
    {
        public static bool MD5Verify(string input, string md5) => PellackCrypto.MD5Encode(input).Equals(md5, StringComparison.OrdinalIgnoreCase);
    }

    extension(DataConvert)
    {
        public static T? FromJsonNoLog<T>(string? pJson) => Utils.DeserializeObject<T>(pJson);

        /// <summary>Changes only the members that the text names.</summary>
        public static void MergeFromJson(object tarObj, string? pJson)
        {
            if (string.IsNullOrEmpty(pJson)) return;
            try
            {
                // Before anything was written or read, the format knows no types.
                Json.Format.MakeReadOnly(populateMissingResolver: true);
                var members = Json.Format.GetTypeInfo(tarObj.GetType()).Properties;
                foreach (var (name, value) in JsonNode.Parse(pJson)!.AsObject())
                    if (members.FirstOrDefault(m => m.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { Set: { } set } member)
                        set(tarObj, value.Deserialize(member.PropertyType, Json.Format));
            }
            catch (Exception e) { QuarnLog.LogException(DataConvert.Tag, "BaseData+FromJson:Json = " + pJson, e); }
        }
    }

    extension(Qev.Bson)
    {
        /// <summary>From now on records may hold <see cref="Color32"/> and <see cref="Bounds"/>.</summary>
        public static void LearnColoursAndBoxes()
        {
            Qev.Bson.Learn<Color32>(22, "color32");
            Qev.Bson.Learn<Bounds>(24, "bounds");
        }
    }
}

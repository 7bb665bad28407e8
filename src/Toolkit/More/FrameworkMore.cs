using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Pellack.Framework.Core;
using Pellack.Framework.Utility.Crypto;
using Quarn;
using Quarn.Tool;

namespace Brimwold;

/// <summary>More that the framework's classes can do.</summary>
[SuppressMessage("Security", "CA5351", Justification = "The services ask for this digest")]
public static class FrameworkMore
{
    extension(EventDispatcher.Event target)
    {
        /// <summary>The event with some arguments of another one. The same event where there are not so many.</summary>
        public EventDispatcher.Event CopyArgs(EventDispatcher.Event src, int srcStartIndex, int startIndex, int count)
        {
            if (count <= 0 || srcStartIndex < 0 || startIndex < 0 || srcStartIndex + count > src.narg || startIndex + count > target.narg) return target;
            var args = new EventValue[target.narg];
            for (int i = 0; i < args.Length; i++) args[i] = i >= startIndex && i < startIndex + count ? src.GetValue(srcStartIndex + i - startIndex) : target.GetValue(i);
            return new(target.eventID, args);
        }
    }

    extension(Qev.Bson)
    {
        /// <summary>From now on records may hold <see cref="Color32"/> and <see cref="Bounds"/>.</summary>
        public static void LearnMore()
        {
            Qev.Bson.Learn<Color32>(22, "color32");
            Qev.Bson.Learn<Bounds>(24, "bounds");
        }
    }

    extension(QuarnLog)
    {
        public static void LogJson(string tag, string pKey, object? pJsonObj)
        {
            if (pJsonObj != null && QuarnLog.IsShow(QuarnLog.DLogType.Log)) QuarnLog.LogFormat(tag, "{0} + {1}", pKey, DataConvert.ToJson(pJsonObj));
        }
    }

    extension(GameUtils.UI)
    {
        /// <summary>Taller than 16 to 9.</summary>
        public static bool IsScreenLong => Screen.Height * 9L > Screen.Width * 16L;
    }

    extension(Utils)
    {
        public static bool isPurchaseNumber(char value) => char.IsAsciiDigit(value) || value == '.';

        /// <summary>Where the currency begins and ends in a price; -1 without one.</summary>
        public static (int First, int Last) GetPurchaseNumberSymbolIndex(string value)
        {
            int[] places = [.. Enumerable.Range(0, value.Length).Where(place => !Utils.isPurchaseNumber(value[place]))];
            return places.Length == 0 ? (-1, -1) : (places[0], places[^1]);
        }

        /// <summary>The currency of a price, and whether it stands before the number.</summary>
        public static (string Symbol, bool IsFirst) getPurchaseNumberSymbol(string value)
        {
            var (first, last) = Utils.GetPurchaseNumberSymbolIndex(value);
            return first < 0 ? ("", false) : (value[first..(last + 1)], first == 0);
        }
    }

    extension(ApplicationLifecycle)
    {
        /// <summary>The program ends; threads in the background stop.</summary>
        public static bool IsQuit => App.UntilStop.IsCancellationRequested;
    }

    extension(MainCameraCtrl camera)
    {
        public void AddDoCameraFinishCallback(Action callback) => camera.Grown += callback;
        public void RemoveDoCameraFinishCallback(Action callback) => camera.Grown -= callback;

        public void ResetCamereHeight()
        {
            Tweens.Kill(camera);
            camera.mCamera.HalfHeight = MainCameraCtrl.RestView;
            GLog.Log("ResetCamereHeight mCamera.orthographicSize  {0}", camera.mCamera.HalfHeight);
        }
    }

    extension(FileUtils)
    {
        public static string GetDataFolder() => Path.GetDirectoryName(FileUtils.LocalPath)!;

        /// <summary>As <see cref="FileUtils.WriteFileString"/>, with the end of a line behind it.</summary>
        public static void CreateWriteFile(string path, string info, bool isRelace) => FileUtils.WriteFileString(path, info + "\n", isRelace);

        /// <summary>Empty when that fails.</summary>
        public static string SerializeObject<T>(T obj)
        {
            try { return JsonSerializer.Serialize(obj, Json.Format); }
            catch (Exception e) when (e is JsonException or NotSupportedException)
            {
                GLog.LogError("FileUtils.SerializeObject {0}", e);
                return "";
            }
        }

        public static T? DeserializeObject<T>(string text)
        {
            try { return JsonSerializer.Deserialize<T>(text, Json.Format); }
            catch (Exception e) when (e is JsonException or NotSupportedException)
            {
                GLog.LogError("FileUtils.DeserializeObject string:{0} .... error", text);
                return default;
            }
        }
    }

    extension(PlayerPrefsEncrypt)
    {
        /// <summary>All settings, also those that are not encrypted.</summary>
        public static void DeleteAll() => Prefs.DeleteAll();
        public static void Save() => Prefs.SaveNow();

        /// <param name="bit">32 for the whole digest, 16 for its middle; empty for anything else.</param>
        public static string MD5Encrypt(string password, int bit)
        {
            Encoding.RegisterProvider(CodePagesEncodingProvider.Instance);
            string digest = Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(Encoding.GetEncoding("GB2312").GetBytes(password)));
            return bit == 32 ? digest : bit == 16 ? digest[8..24] : "";
        }
    }

    extension(PackageFactory)
    {
        public static ushort GetMessageIdFromBytes(byte[] bytes) => BitConverter.ToUInt16(bytes);
    }

    extension(NetworkManager)
    {
        public static void RequestBuyPowerInfo(Action<Proto.Shop.ShopBuyLifeValueResponse>? onSuccess, Action<PBErrorMsg>? onError) =>
            NetworkManager.RequestShopBuyPower(false, onSuccess, onError);
    }

    extension(HttpNetManager)
    {
        /// <summary>The requests that wait to be sent, by their numbers: what is in them is nobody's business.</summary>
        public static void LogCachedQueue()
        {
            foreach (var (place, key) in RequestJournal.Load(GameUtils.Common.GetAccountID() + RequestJournal.Suffix).Index())
            {
                if (RequestJournal.Read(Prefs.GetText(key)) is { } message) GLog.Log("cachedQueue {0}:{1}:{2}", place, key, message.GetMessageId());
                else GLog.LogError("cachedQueue {0}:{1} with no content!!!", place, key);
            }
        }
    }

    extension(GameLogicManager phases)
    {
        /// <exception cref="InvalidCastException">The current phase is another one.</exception>
        public T? GetCurrentStrategy<T>() where T : class, GameLogicStrategy => (T?)phases._current;
    }

    extension(SoundManager sounds)
    {
        public bool ChangeSound()
        {
            sounds.SetSoundEnable(!sounds.GetSoundEnable());
            return sounds.GetSoundEnable();
        }

        public bool ChangeMusic()
        {
            sounds.SetMusicEnable(!sounds.GetMusicEnable());
            return sounds.GetMusicEnable();
        }
    }

    extension(MusicCtrl music)
    {
        /// <summary>At full volume again.</summary>
        public void MusicResume(MusicPlayLayer layer)
        {
            var data = music._sourceList[(int)layer];
            if (data.IsValid) data.m_source.Volume = data.FullVolume;
        }
    }

    extension(QuarnCloudConfigData config)
    {
        public string ToJsonText() => JsonSerializer.Serialize(config, QuarnCloudConfigData.Format);
    }

    extension(QevGame)
    {
        /// <summary>Null until the records are loaded.</summary>
        public static GameDataBattle? BattleData => GameDataBattle.Current;

        public static ApplicationLifecycle? AppLifecycle => ApplicationLifecycle.Instance;
    }

    extension(QualityManager quality)
    {
        public bool IsMinResolution() => quality.max_resolution < (int)FeatureSwitches.designScreenSize.X;
    }

    extension(QuarnCloudConfigManager config)
    {
        public static bool IsMonthGiftEnabled() => QuarnCloudConfigManager.Instance.config.month_gift;
    }

    extension(PellackCrypto)
    {
        public static bool MD5Verify(string input, string md5) => PellackCrypto.MD5Encode(input).Equals(md5, StringComparison.OrdinalIgnoreCase);
    }

    extension(PoolId)
    {
        public static int POOLID => 0;
    }

    extension(SingleId id)
    {
        public static SingleId New(int startId) => new(startId);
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

    extension(GameTaskData tasks)
    {
        /// <summary>The daily one that asks for all others.</summary>
        public GameTaskItemData? allFinishDailyTask => tasks.dailyTask.Find(static task => task.id is ConstMore.DailyTask.AllFinishTask or ConstMore.DailyTask.AllFinishTask_Daily);
    }
}

/// <summary>Colour in bytes.</summary>
public record struct Color32(byte R, byte G, byte B, byte A);

/// <summary>A box by its middle and half its sides.</summary>
public record struct Bounds(Vector3 Center, Vector3 Extents);

public sealed record Vector4Int(int x, int y, int z, int w)
{
    public Vector4Int() : this(0, 0, 0, 0) { }
    public override string ToString() => $"({x},{y},{z},{w})";
}

/// <summary>The mean of the last places.</summary>
public sealed class Vector2MovingAverage
{
    public static int SampleCount = 10;

    readonly Queue<Vector2> _samples = [];
    readonly int _count = SampleCount;

    public Vector2 Average => _samples.Count == 0 ? default : _samples.Aggregate(Vector2.Zero, static (sum, sample) => sum + sample) / _samples.Count;

    public void Add(Vector2 sample)
    {
        if (_samples.Count == _count) _samples.Dequeue();
        _samples.Enqueue(sample);
    }
}

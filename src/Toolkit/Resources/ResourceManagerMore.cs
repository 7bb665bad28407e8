using System.Diagnostics.CodeAnalysis;
using Pellack.Framework.Utility.Crypto;

namespace Brimwold;

public delegate void LoadBytesCallback(string filePath, bool ifSuccess, byte[] data, string errorMsg);

public enum ImageLoadType { ePlayerIcon }

/// <summary>More that <see cref="ResourceManager"/>, <see cref="Res"/> and the loaders of pictures can do.</summary>
public static class ResourceManagerMore
{
    const int UnknownSize = 100;

    static readonly Dictionary<int, object> _assets = [];

    extension(ResourceManager)
    {
        public static bool TryLoad(string path) => Assets.Exists(path);

        public static bool TryLoad<T>(string path, [NotNullWhen(true)] out T? t) where T : class, IAsset<T> => (t = ResourceManager.Load<T>(path)) != null;

        /// <summary>Whoever still uses it may go on.</summary>
        public static void Release(string path) => Assets.Unload(path);

        public static void ClearPool() => Qev.GameObjectPool.Clear();

        /// <summary>The engine lets go of pictures by itself; pools do not.</summary>
        public static void UnloadUnused() => ResourceManager.ClearPool();

        /// <summary>For a routine.</summary>
        /// <param name="filePath">A file or an address.</param>
        public static IEnumerator<Wait> LoadBytes(string filePath, LoadBytesCallback onLoaded)
        {
            GLog.Log("ABLoad == LoadBytes:{0} Begin", filePath);
            var call = new HttpCall("GET", filePath).Send();
            yield return Wait.For(call);
            bool succeeded = call.Result == HttpResult.Success;
            onLoaded(filePath, succeeded, call.Bytes, succeeded ? "" : call.Error);
        }
    }

    extension(Res)
    {
        public static Sprite? LoadSprite(string spritePath) => Res.Load<Sprite>(spritePath);
        public static Sprite? LoadSprite(int spriteId) => CsvAssistant.GetSpriteResourcesCsv().GetRowByKey(spriteId) is { } row ? Res.LoadSprite(row.Path) : null;

        /// <summary>The first one under a name stays.</summary>
        public static void StorageAsset(string str, object obj) => _assets.TryAdd(HashOf(str), obj);

        public static object? GetStorageAsset(string str) => Res.GetStorageAsset(HashOf(str));
        public static object? GetStorageAsset(int id) => _assets.GetValueOrDefault(id) is { } asset and not ILifetime { IsDestroyed: true } ? asset : null;
    }

    /// <summary>The size of a picture, for whoever has to know it before the picture is there.</summary>
    extension(UrlLoader loader)
    {
        public int getLocalWidth() => Prefs.GetInt(loader.getPath() + "_width", UnknownSize);
        public int getLocalHeight() => Prefs.GetInt(loader.getPath() + "_height", UnknownSize);
        public void setLocalWidth(int width) => Prefs.SetInt(loader.getPath() + "_width", width);
        public void setLocalHeight(int height) => Prefs.SetInt(loader.getPath() + "_height", height);
    }

    extension(ImageLoader loader)
    {
        /// <summary>Each kind has a folder for its copies.</summary>
        public void SetLoadType(ImageLoadType type)
        {
            if (type == ImageLoadType.ePlayerIcon) loader.saveBasePath = "data/icon";
        }
    }

    // The same in each run, unlike that of the language.
    static int HashOf(string text) => Convert.ToInt32(PellackCrypto.MD5Encode(text)[..8], 16);
}

using System.Diagnostics.CodeAnalysis;
using Pellack.Framework.Utility.Crypto;

namespace Brimwold;

public delegate void LoadBytesCallback(string filePath, bool ifSuccess, byte[] data, string errorMsg);

/// <summary>More that <see cref="ResourceManager"/> and <see cref="Res"/> can do.</summary>
public static class ResourceLoads
{
    static readonly Dictionary<int, object> _assets = [];
    static readonly Dictionary<string, AssetBundle?> _bundles = [];

    extension(ResourceManager)
    {
        /// <summary>The same object each time.</summary>
        public static T? Load<T>(string path) where T : class, IAsset<T> => Assets.Load<T>(path);

        /// <summary>A new object made from a row of the resource table; see <see cref="Res.Get{T}"/>.</summary>
        public static T? LoadResource<T>(int id) where T : class =>
            CsvAssistant.GetResourcesCsv().GetRowByKey(id) is { } row ? Res.Get<T>(row.Path) : null;

        /// <summary>Prepares all pictures of an atlas; null when there is no such atlas.</summary>
        public static Preload? LoadAtlas(string atlasName) => ResourceManager.HasAtlas(atlasName) ? Pictures.Preload(atlasName.ToLowerInvariant()) : null;

        public static bool TryLoad(string path) => Assets.Exists(path);

        public static bool TryLoad<T>(string path, [NotNullWhen(true)] out T? t) where T : class, IAsset<T> => (t = Assets.Load<T>(path)) != null;

        /// <summary>A pack by the path of its file, the same each time; null when it could not be opened.</summary>
        public static AssetBundle? GetAssetBundle(string bundlePath) =>
            _bundles.TryGetValue(bundlePath, out var bundle) ? bundle : _bundles[bundlePath] = AssetBundle.Open(Path.GetFileName(bundlePath), bundlePath, 0);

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
        /// <summary>A new object by one of its components; null also when it has no such component.</summary>
        public static T? Get<T>(string path, Node? parent = null) where T : class
        {
            var node = Res.Get(path, parent);
            var component = node?.Get<T>();
            if (component == null) node?.DestroyNow();
            return component;
        }

        public static Sprite? LoadSprite(string spritePath) => Res.Load<Sprite>(spritePath);
        public static Sprite? LoadSprite(int spriteId) => CsvAssistant.GetSpriteResourcesCsv().GetRowByKey(spriteId) is { } row ? Res.LoadSprite(row.Path) : null;

        /// <summary>The first one under a name stays.</summary>
        public static void StorageAsset(string str, object obj) => _assets.TryAdd(HashOf(str), obj);

        public static object? GetStorageAsset(string str) => Res.GetStorageAsset(HashOf(str));
        public static object? GetStorageAsset(int id) => _assets.GetValueOrDefault(id) is { } asset and not ILifetime { IsDestroyed: true } ? asset : null;
    }

    // The same in each run, unlike that of the language.
    static int HashOf(string text) => Convert.ToInt32(PellackCrypto.MD5Encode(text)[..8], 16);

    extension<T>(QuarnCachePool<T> pool) where T : class
    {
        public void Clear() => pool._entries.Clear();
    }
}

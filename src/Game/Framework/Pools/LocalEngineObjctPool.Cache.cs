namespace Brimwold;

public sealed partial class LocalEngineObjctPool
{
    /// <summary>The cells of one kind.</summary>
    public sealed class Cache(Node copyItem, Node rootParent)
    {
        readonly List<Node> _collection = [];
        readonly Queue<Node> _cache = [];

        public Node Dequeue(string name)
        {
            if (!_cache.TryDequeue(out var item)) item = copyItem.Copy();
            _collection.Add(item);
            if (name != "") item.Name = name;
            item.Active = true;
            return item;
        }

        public void EnQueue(Node item)
        {
            item.Active = false;
            item.SetParent(rootParent);
            _cache.Enqueue(item);
            _collection.Remove(item);
        }

        /// <summary>The last one first: it is also given out first.</summary>
        public void Collect()
        {
            while (_collection.Count > 0) EnQueue(_collection[^1]);
        }

        public void Clear()
        {
            Collect();
            foreach (var item in _cache) item.DestroyNow();
            _cache.Clear();
        }
    }
}

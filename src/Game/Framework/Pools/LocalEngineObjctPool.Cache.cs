/*
 * Lends out copies of one pattern node: _collection holds those in use, _cache those that wait,
 * and Dequeue and EnQueue move a node between them.
 */
namespace Brimwold;

public sealed partial class LocalEngineObjctPool
{
    /// <summary>The cells of one kind.</summary>
    public sealed class Cache(Node copyItem, Node rootParent)
    {
        readonly List<Node> _collection = [];
        internal readonly Queue<Node> _cache = [];

        public Node Dequeue()
        {
            if (!_cache.TryDequeue(out var item)) item = copyItem.Copy();
            _collection.Add(item);
            item.Active = true;
            return item;
        }

        public void EnQueue(Node item)
        {
            item.Active = false;
            item.SetParent(rootParent, keepWorld: true);
            _cache.Enqueue(item);
            // Collect loops until _collection is empty, so it would never end without this
            // removal.
            _collection.Remove(item);
        }

        /// <summary>The last one first: it is also given out first.</summary>
        public void Collect()
        {
            while (_collection.Count > 0) EnQueue(_collection[^1]);
        }
    }
}

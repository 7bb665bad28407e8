namespace Brimwold;

public sealed partial class LocalEngineObjctPool
{
    /// <summary>The cells of one kind.</summary>
    public sealed class Cache(Node copyItem, Node rootParent)
    {
        readonly List<Node> collection = [];
        readonly Queue<Node> cache = [];

        public Node Dequeue(string name)
        {
            if (!cache.TryDequeue(out var item)) item = copyItem.Copy();
            collection.Add(item);
            if (name != "") item.Name = name;
            item.Active = true;
            return item;
        }

        public void EnQueue(Node item)
        {
            item.Active = false;
            item.SetParent(rootParent);
            cache.Enqueue(item);
            collection.Remove(item);
        }

        /// <summary>The last one first: it is also given out first.</summary>
        public void Collect()
        {
            while (collection.Count > 0) EnQueue(collection[^1]);
        }

        public void Clear()
        {
            Collect();
            foreach (var item in cache) item.DestroyNow();
            cache.Clear();
        }
    }
}

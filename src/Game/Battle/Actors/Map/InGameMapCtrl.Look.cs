using System.Numerics;

namespace Brimwold;

// What it looks like, and what stands in the way.
public sealed partial class InGameMapCtrl
{
    /// <summary>Things on a piece of the ground of this size, and how far they keep from each other and from obstacles.</summary>
    const float Piece = 20, Apart = 5;
    const int ThingsOnPiece = 4;

    /// <summary>Obstacles come again so late that nobody sees it.</summary>
    const int Layouts = 2;

    void Draw(MissionRow row)
    {
        var ground = PictureOf(row.MapMatResourceId);
        Node.Add(new MapGround { Order = (int)BattleLayer.Ground, Picture = ground });
        if (LockLR || LockUD)
            new Node("Walls", Node).Add(new MapWalls
            {
                Order = (int)BattleLayer.Walls, Ground = new(WalkableWidth, WalkableHeight),
                Side = PictureOf(row.EdgeMatResourceId), Up = PictureOf(row.UPEdgeMatResourceId), Down = PictureOf(row.DownEdgeMatResourceId),
            });
        if (ground != null) Scatter(ground.Name[(ground.Name.LastIndexOf('_') + 1)..]);
    }

    /// <summary>Obstacles: monsters and hero go round them.</summary>
    void Furnish(MissionRow row)
    {
        if (row.BlockArea is not [var columns, var rows]) return;
        var layout = new Vector2(WalkableWidth * columns, WalkableHeight * rows);
        var things = new Node("Obstacles", Node).Add(new MapThings { Round = RoundOf(layout * Layouts) });
        foreach (var position in row.BlockPosition)
            if (position is [var x, var z, var id] && CsvAssistant.GetBlockCsv().GetRowByKey((int)(id + .1f)) is { } block && PictureOf(block.MatResourceId) is { } picture)
                for (int column = 0; column < (LockLR ? 1 : Layouts); column++)
                    for (int line = 0; line < (LockUD ? 1 : Layouts); line++)
                    {
                        var thing = things.Put(picture, new Vector2(x, z) + layout * new Vector2(column, line));
                        thing.LocalScale = new(block.Scale);
                        thing.Add(ObstacleOf(block));
                    }
    }

    static NavObstacle ObstacleOf(BlockRow row) => new()
    {
        Middle = row.Position is [var x, var z] ? new(x, z) : default,
        Round = row.Type == 0,
        Size = row.Size is [var width, var depth] ? new(width, depth) : new(row.Size[0] * 2),
    };

    /// <summary>What a chapter leaves lying about. Its street looks the same every night, whatever else chance brings.</summary>
    void Scatter(string chapter)
    {
        Sprite[] kinds = [.. Assets.Files!.List("art/maps").Select(Path.GetFileNameWithoutExtension).Where(name => name!.StartsWith($"thing_{chapter}_")).Order()
            .Select(name => Sprites.Get("maps/" + name)).OfType<Sprite>()];
        if (kinds.Length == 0) return;
        // None where the hero begins.
        var (chance, taken) = (new Random(kinds.Length), new List<Vector2> { default });
        Vector2 all = new(LockLR ? WalkableWidth : 3 * Piece, LockUD ? WalkableHeight : 3 * Piece);
        var things = new Node("Things", Node).Add(new MapThings { Round = RoundOf(all) });
        int count = (int)(all.X * all.Y / (Piece * Piece) * ThingsOnPiece);
        for (int i = 0; i < count; i++)
        {
            var at = (new Vector2(chance.NextSingle(), chance.NextSingle()) - new Vector2(.5f)) * (all - new Vector2(LockLR ? 2 : 0, LockUD ? 2 : 0));
            if (taken.Exists(other => Vector2.Distance(other, at) < Apart)) continue;
            taken.Add(at);
            things.Put(kinds[i % kinds.Length], at);
        }
    }

    Vector2 RoundOf(Vector2 size) => new(LockLR ? 0 : size.X, LockUD ? 0 : size.Y);

    static Sprite? PictureOf(int resourceId) =>
        resourceId != 0 && ResourceManager.GetResourcePath(resourceId) is { } path ? Assets.Load<Sprite>(path) : null;
}

using System.Numerics;

namespace Brimwold;

// What it looks like, and what stands in the way.
public sealed partial class InGameMapCtrl
{
    /// <summary>How far things keep from each other and from obstacles, and on how much ground there is one.</summary>
    const float Apart = 5, GroundOfOne = 150;

    /// <summary>Obstacles and things come again so late that nobody sees it.</summary>
    const int Layouts = 2;

    MapThings _things = null!;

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
        var layout = new Vector2(WalkableWidth, WalkableHeight) * (row.BlockArea is [var columns, var lines] ? new Vector2(columns, lines) : Vector2.One);
        _things = new Node("Things", Node).Add(new MapThings { Round = layout * Layouts * new Vector2(LockLR ? 0 : 1, LockUD ? 0 : 1) });
        if (row.BlockArea is []) return;
        // A layout begins at the corner of a tile, and the hero in the middle of one.
        var corner = new Vector2(WalkableWidth, WalkableHeight) / 2;
        foreach (var position in row.BlockPosition)
            if (position is [var x, var z, var id] && CsvAssistant.GetBlockCsv().GetRowByKey((int)(id + .1f)) is { } block && PictureOf(block.MatResourceId) is { } picture)
                for (int column = 0; column < (LockLR ? 1 : Layouts); column++)
                    for (int line = 0; line < (LockUD ? 1 : Layouts); line++)
                    {
                        var thing = _things.Put(picture, corner + new Vector2(x, z) + layout * new Vector2(column, line));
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
        var chance = new Random(kinds.Length);
        Vector2 all = new(LockLR ? WalkableWidth - Apart : _things.Round.X, LockUD ? WalkableHeight - Apart : _things.Round.Y);
        int count = (int)(all.X * all.Y / GroundOfOne);
        for (int i = 0; i < count; i++)
        {
            var at = (new Vector2(chance.NextSingle(), chance.NextSingle()) - new Vector2(.5f)) * all;
            // None where the hero begins.
            if (at.Length() > Apart && _things.IsFree(at, Apart)) _things.Put(kinds[i % kinds.Length], at);
        }
    }

    static Sprite? PictureOf(int resourceId) =>
        resourceId != 0 && ResourceManager.GetResourcePath(resourceId) is { } path ? Assets.Load<Sprite>(path) : null;
}

namespace Brimwold.Engine;

/// <summary>A drawn series of pictures, as a row of art/fx/series.csv tells it.</summary>
public sealed class EffectSeries : IAsset<EffectSeries>
{
    /// <summary>The table that tells of all series.</summary>
    public const string Table = "art/fx/series.csv";

    /// <summary>Design units in one unit of the world, for pictures that were drawn for the screen only.</summary>
    public const float WorldUnit = 48;

    public required string Name { get; init; }
    public required IReadOnlyList<Sprite> Frames { get; init; }

    /// <summary>Of one round, in seconds.</summary>
    public required float Length { get; init; }
    public required bool Loops { get; init; }

    /// <summary>World units for one design unit of the pictures.</summary>
    public required float WorldScale { get; init; }

    /// <summary>Where it belongs in the battle: "below" the figures (its "rims" below all that lies there, so that puddles melt together), above the "crowd" but below the hero, "above" all.</summary>
    public required string Drawn { get; init; }

    /// <summary>Has its pictures drawn ahead of need.</summary>
    public void Prepare() => Pictures.Preload(Frames[0].Name);

    static EffectSeries? IAsset<EffectSeries>.Read(string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        foreach (var row in Assets.Load<Csv>(Path.ChangeExtension(Table, null))?.Rows ?? [])
            if (row["name"] == name && path == $"art/{row["folder"]}/{name}") return Read(row);
        return null;
    }

    /// <summary>Throws a <see cref="ContentException"/> when the row makes no sense.</summary>
    public static EffectSeries Read(Csv.Row row)
    {
        string picture = $"{row["folder"]}/{row["name"]}";
        int count = (int)Number(row, "frames", 1);
        var frames = new Sprite[count];
        for (int i = 0; i < count; i++)
            frames[i] = Sprites.Get(count == 1 ? picture : $"{picture}_{i}") ?? throw new ContentException(row.Wrong($"there is no picture {picture}_{i}"));
        return new EffectSeries
        {
            Name = row["name"], Frames = frames, Length = Number(row, "frame_time", 0) * count, Loops = row["loop"] == "1",
            WorldScale = Number(row, "world_width", frames[0].Size.X / WorldUnit) / frames[0].Size.X, Drawn = row["drawn"],
        };
    }

    static float Number(Csv.Row row, string column, float otherwise) => row[column] == "" ? otherwise : row.Number(column);
}

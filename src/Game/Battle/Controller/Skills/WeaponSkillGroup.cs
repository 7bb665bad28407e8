namespace Brimwold;

/// <summary>All levels of a weapon, and what it may evolve into.</summary>
public sealed class WeaponSkillGroup(int groupId) : SkillTrack
{
    const int Normal = 1, Evolved = 2;

    readonly Dictionary<int, WeaponRow> _rows = [];

    /// <summary>Not learned yet, in the order of the table.</summary>
    readonly List<int> _unlearned = [];
    int _normalSkin, _evolvedSkin;

    public int GroupId => groupId;
    public SkillSourceType Source { get; set; }

    /// <summary>The look of the hero that belongs to it; 0 for none.</summary>
    public int SkinShowId { get; private set; }

    public int EvolvedLevel => IsHeld && _rows[CurrentId].Quality == Evolved ? LevelOf(CurrentId) : 0;
    public int MaxEvolvedLevel { get; private set; }
    public bool IsReadyToEvolve => Level == MaxLevel && MaxEvolvedLevel > 0;

    public IReadOnlyCollection<int> Ids => _rows.Keys;

    /// <summary>The evolved weapon with the lowest id.</summary>
    public WeaponRow? FirstEvolved => _rows.Values.Where(row => row.Quality == Evolved).MinBy(row => row.ID);

    public void Add(WeaponRow row)
    {
        if (!_rows.TryAdd(row.ID, row)) return;
        _unlearned.Add(row.ID);
        if (row.Quality == Normal) MaxLevel = Math.Max(MaxLevel, LevelOf(row.ID));
        if (row.Quality == Evolved) MaxEvolvedLevel = Math.Max(MaxEvolvedLevel, LevelOf(row.ID));
    }

    public override int SetCurrent(int id)
    {
        _unlearned.Remove(id);
        return base.SetCurrent(id);
    }

    /// <param name="normal">Picture of the weapon in his hand, and when it has evolved.</param>
    public void SetSkin(int showId, int normal, int evolved) => (SkinShowId, _normalSkin, _evolvedSkin) = (showId, normal, evolved);

    public int GetSkin(int weaponId) => _rows[weaponId].Quality switch { Normal => _normalSkin, Evolved => _evolvedSkin, _ => 0 };

    /// <summary>Stars of the kind of weapon that it is.</summary>
    public int GetMaxLevel(int weaponId) => _rows[weaponId].Quality switch { Normal => MaxLevel, Evolved => MaxEvolvedLevel, _ => 0 };

    /// <summary>What may be offered now.</summary>
    public IEnumerable<int> GetCandidates(Func<WeaponRow, bool> isAvailable) => _unlearned.Where(id => isAvailable(_rows[id]));

    /// <summary>−1 when none is possible yet.</summary>
    public int GetEvolution(Func<WeaponRow, bool> isAvailable) =>
        _rows.Values.FirstOrDefault(row => row.Quality == Evolved && isAvailable(row))?.ID ?? -1;

    protected override bool IsNormal(int id) => _rows[id].Quality == Normal;
}

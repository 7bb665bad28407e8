using Proto.Common;

namespace Brimwold.Desktop;

/// <summary>A battle that a tour begins at once, without sign-in and main screen, to try a monster or a weapon out.</summary>
/// <param name="Chapter">Null: where the monsters are at home, or the first one.</param>
/// <param name="Second">Of the chapter; null: when the monsters come, or its start.</param>
/// <param name="Skills">Names or numbers of what the hero carries.</param>
/// <param name="Worn">Names or numbers of his equipment.</param>
/// <param name="Monsters">Names or numbers of those who come in place of the chapter's own.</param>
/// <param name="Immortal">No hit can finish the hero.</param>
sealed record Skirmish(int? Chapter, int? Second, string[] Skills, string[] Worn, string[] Monsters, bool Immortal)
{
    static readonly string[] Words = ["in", "at", "with", "wearing", "against", "immortal"];

    /// <summary>Nobody offers skills to a hero of the last level, which would stop the battle.</summary>
    const int LastLevel = 100;
    const int Hero = 10001;

    /// <summary>in 2 at 180 with Garlic Bread 5 and Hot Cocoa wearing Moon Boots 7 against Rubber Duchess immortal: any of them, in any order.</summary>
    public static Skirmish Read(TourWords words)
    {
        var known = SkirmishNames.All();
        var read = new Skirmish(null, null, [], [], [], false);
        while (Array.Find(Words, words.Take) is { } word)
            read = word switch
            {
                "in" => read with { Chapter = words.WholeNumber() },
                "at" => read with { Second = words.WholeNumber() },
                "with" => read with { Skills = words.Names("a weapon", Words, known) },
                "wearing" => read with { Worn = words.Names("a piece of equipment", Words, known) },
                "against" => read with { Monsters = words.Names("a monster", Words, known) },
                _ => read with { Immortal = true },
            };
        return read;
    }

    /// <summary>The first phase of the game: gets ready what the title page would. The battle begins when the server has answered.</summary>
    /// <exception cref="TourException">The tables know no such chapter, weapon, piece or monster.</exception>
    public void Begin()
    {
        TableManager.Instance.Init();
        DataCenter.Instance.LoadAll();
        QevGame.UI.LoadPanelTable();
        BrimwoldOutside.InitData();
        BattleManager.InitData();
        NetworkManager.Init();

        var field = SkirmishField.Make(this);
        int[] skills = [.. Skills.Select(SkirmishNames.Skill)], pieces = [.. Worn.Select(SkirmishNames.Piece)];
        // What he wore in the last battle is gone, before the server tells what he has.
        EquipManager.Instance.OnLoginWearUpdate([]);
        // The server takes the result only from somebody it knows.
        NetworkManager.Login(_ => Enter(field, skills, pieces));
    }

    void Enter(SkirmishField field, int[] skills, int[] pieces)
    {
        // What lies in his hand replaces his scattergun; he learns the rest.
        int held = Array.Find(skills, SkirmishNames.IsHeld);
        if (held > 0) CsvAssistant.GetEntityCsv().GetRowByKey(Hero)!.WeaponId = [held];

        Dress(pieces);

        // Whoever has come so far may stand up again.
        GameDataHub.User.Chapter.SetCurrentChapterId(field.Mission);

        // A run that goes on can begin anywhere.
        var run = GameDataHub.Battle;
        (run.RunData.MissionId, run.Counters.WaveIndex, run.Counters.FallenGreat) = (field.Mission, field.Wave, 0);
        (run.PlayerRecord.Level, run.PlayerRecord.ReportLearnedSkills, run.PlayerRecord.Hp) = (LastLevel, LastLevel - 1, int.MaxValue);
        (run.PlayerRecord.SkillIds, run.PlayerRecord.ChestIds, run.PlayerRecord.LastStandUsed) = ([.. skills.Where(id => id != held)], [], false);
        GameDataHub.Mode.SetMode(GameMode.MainMission, field.Mission, isResume: true);
        GameDataHub.Mode.EnterGame();
        // In a closed arena a boss appears in the middle.
        if (Monsters.Length > 0) GoManager.PlayerData!.Root.Position = new(0, 0, -8);
        if (Immortal) RunningBattle.MakeImmortal();
    }

    /// <summary>Each piece at its place, of two for the same place the last.</summary>
    static void Dress(int[] pieces)
    {
        // Nor does he wear what the server knows of.
        EquipManager.Instance.OnLoginWearUpdate([]);
        EquipManager.Instance.OnLoginEquipUpdate(pieces.Select((id, i) => new EquipmentDto { RowId = (ulong)i + 1, EquipId = (uint)id, Level = 1 }));
        EquipManager.Instance.OnLoginWearUpdate([.. EquipManager.WearPosParts.Values.Select(part =>
            (ulong)Array.FindLastIndex(pieces, id => CsvAssistant.GetEquipCfgCsv().GetRowByKey(id)!.part == part) + 1)]);
    }
}

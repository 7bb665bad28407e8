using Proto.Common;
using Proto.User;

namespace Brimwold.Server;

/// <summary>One request of one player. What it changes in his state is kept, and told to the game, unless the request is refused.</summary>
sealed class Visit
{
    Player _before;

    Visit(World world, Account account)
    {
        (World, Account, Now) = (world, account, world.Now);
        _before = Player.Clone();
        IsNewPlayer = Player.RegisterTime == 0;
    }

    /// <summary>First the player gets what time has brought since his last visit; on the first one, what everybody begins with.</summary>
    /// <param name="transId">The number of the request.</param>
    public static Visit Begin(World world, Account account, ulong transId)
    {
        var visit = new Visit(world, account);
        var player = visit.Player;
        // The game counts with signed numbers.
        player.TransId = Math.Max(player.TransId, Math.Min(transId, int.MaxValue));
        player.AnswerNumber++;
        if (visit.IsNewPlayer) NewPlayer.Equip(visit);
        Stamina.Refill(visit);
        NewDay.TakeBack(visit);
        if (player.NextReset != world.Calendar.StartOfDay(visit.Now, 1)) NewDay.Begin(visit);
        return visit;
    }

    public World World { get; }
    public Account Account { get; }
    public Player Player => Account.Player;
    public ulong Now { get; }

    /// <summary>What the game is to show of this request.</summary>
    public Shown Shown { get; } = new();

    public bool IsNewPlayer { get; }

    /// <summary>The number that the game's next request goes on from.</summary>
    public UpdateTransId Number => new() { IsChange = true, TransId = Player.TransId };

    public T Table<T>() where T : BasicCsv, new() => World.Tables.Get<T>();
    public ConstantRow Constant(string name) => World.Constant(name);

    /// <summary>The answer tells the whole player, not only what changed: the game may have missed something.</summary>
    public void TellAll() => _before = new();

    public IAnswer Answer(IRequest request)
    {
        var answer = Handlers.Answer(this, request);
        var changes = Close();
        // The answer to a login tells everything by itself, and must not touch the records of whoever played before.
        if (answer is IChangingAnswer changing and not UserLoginResponse) changing.CommonData = changes;
        return answer;
    }

    /// <summary>The game has missed an answer. What was done then is told again, but the records as they are now.</summary>
    public IAnswer AnswerAgain(IAnswer known)
    {
        if (known is not IChangingAnswer { CommonData: { } then } changing) return known;
        Shown.Rewards.Add(then.Reward);
        Shown.Costs.Add(then.CostItems);
        foreach (var piece in _before.Equipment.IntersectBy(then.Equipment.Select(piece => piece.RowId), piece => piece.RowId).ToList()) _before.Equipment.Remove(piece);
        if (then.UpdateUserLevel != null) Shown.LevelRewards.Add(then.UpdateUserLevel.LevelUpReward);
        changing.CommonData = Close();
        changing.CommonData.DeleteEquipIds.Add(then.DeleteEquipIds);
        return changing;
    }

    /// <summary>Draws what follows from all that was done, and tells what changed.</summary>
    public CommonData Close()
    {
        Carnival.Count(this);
        return Changes.Tell(_before, this);
    }
}

namespace Brimwold;

/// <summary>The fields of the prize wheel. Chance follows their weight.</summary>
public sealed class RewardTurnData
{
    readonly WeightRandom _picker = new();

    public RewardTurnData(List<RewardTurnSlot> slots)
    {
        Slots = slots;
        for (int i = 0; i < slots.Count; i++)
        {
            slots[i].index = i;
            _picker.Add(i, slots[i].weight);
        }
    }

    public List<RewardTurnSlot> Slots { get; }

    public RewardTurnSlot GetRandomSlot() => Slots[_picker.GetRandom()];
}

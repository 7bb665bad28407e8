/*
 * Checks what is read from the number of an item: quality, part and level limit of equipment, and
 * the ranges of portraits and souls.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class ItemIdTests : ContentTest
{
    const int Unknown = 7770105;

    /// <summary>
    /// 3030104 has quality 04 and part 03, which give the key 3 * 100 + 4 = 304. For an unknown id
    /// the quality is still read from the digits, and the four calls together tell one error.
    /// </summary>
    [Theory]
    [InlineData(3030104, 4, 3, 304, 30)]
    [InlineData(Unknown, 5, -1, 0, -1)]
    public void The_id_of_equipment_tells_its_quality_its_part_and_how_high_it_rises(int id, int quality, int part, int key, int limit)
    {
        Assert.Equal((quality, part, key, limit),
            (EquipItemDataUtils.GetQuality(id), EquipItemDataUtils.GetWearType(id), EquipItemDataUtils.GetPartQualityKey(id), EquipItemDataUtils.GetLevelLimit(id)));
        Assert.Equal(id == Unknown ? 1 : 0, Errors.Count());
    }

    /// <summary>
    /// Tries both ends of each range and their neighbours outside.
    /// </summary>
    [Theory]
    [InlineData(4_999_999, false, false)]
    [InlineData(5_000_000, true, false)]
    [InlineData(5_999_999, true, false)]
    [InlineData(1_062_000, false, false)]
    [InlineData(1_062_001, false, true)]
    [InlineData(1_062_026, false, true)]
    [InlineData(1_062_027, false, false)]
    public void Portraits_and_souls_have_numbers_of_their_own(int id, bool portrait, bool soul) =>
        Assert.Equal((portrait, soul), (ItemIdUtils.IsPortraitId(id), ItemIdUtils.IsEquipSoulId(id)));
}

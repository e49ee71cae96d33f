/*
 * Checks how pieces from one bag are shared between two units when some items suit both and others
 * just one. The test extends the JSON master data, loads it, fills the player's bag and then asks
 * BondData.ChoosePieces, in that order, because items refer to the loaded master. The choice is
 * turned into text, one part per unit, for comparison.
 */
namespace VIDA.Tests.Units;

public class BondTests : UnitTest
{
    // Each of two friends gives two pieces. Two embers count as one, but only for Rovan, and not once they have burnt out; a blank one counts for both.
    [Theory]
    [InlineData(2, 2, 0, 0, "ROVAN×2 | MAB×2")]
    [InlineData(2, 2, 9, 9, "ROVAN×2 | MAB×2")]
    [InlineData(0, 0, 4, 2, "EMBER×4 | BLANK×2")]
    [InlineData(1, 0, 3, 2, "ROVAN×1 EMBER×2 | BLANK×2")]
    [InlineData(0, 0, 3, 2, "too few")]
    [InlineData(0, 2, 4, 2, "BLANK×2 | MAB×2", true)]
    public void Whoever_has_a_choice_leaves_the_rest_to_others(int rovans, int mabs, int embers, int blanks, string expected, bool isBurntOut = false)
    {
        Json.Unit[0].piece = "ROVAN";
        Json.Unit = [.. Json.Unit, new JSON_UnitParam { iname = "UN_MAB", name = "Mab", grow = "GR_STEADY", jobsets = ["JS_SWORD"], piece = "MAB" }];
        (string Name, int Count)[] bag = [("ROVAN", rovans), ("MAB", mabs), ("EMBER", embers), ("BLANK", blanks)];
        Json.Item = Array.ConvertAll(bag, static item => new JSON_ItemParam { iname = item.Name, name = item.Name, cap = 999 });
        // Index 2 is EMBER, since the items follow the order of the bag. Without embers, Rovan has
        // to take the blanks.
        if (isBurntOut) Json.Item[2].end_at = "2020-01-01 00:00:00";
        Json.BondSubMaterials =
        [
            new() { iname = "HOT", mats = [new() { iname = "BLANK", rate = 1 }, new() { iname = "EMBER", rate = 2 }] },
            new() { iname = "COLD", mats = [new() { iname = "BLANK", rate = 1 }] },
        ];
        LoadMaster();
        Player.Deserialize(bag.Select(static (item, i) => new Json_Item { iid = i + 1, iname = item.Name, num = item.Count }).ToArray());

        var pieces = new BondPieceParam();
        pieces.Deserialize(new()
        {
            mats =
            [
                new() { unit_iname = "UN_ROVAN", num = 2, sub_materials_iname = "HOT" },
                new() { unit_iname = "UN_MAB", num = 2, sub_materials_iname = "COLD" },
            ],
        });

        // With 1 ROVAN, 3 EMBER and 2 BLANK, Rovan takes his own piece and two embers, worth 1 +
        // 1, and leaves both blanks to Mab. With no ROVAN, three embers make just one piece; a
        // blank would have to fill the gap, and Mab would be one short.
        var chosen = BondData.ChoosePieces(pieces.Materials, out bool isEnough);

        Assert.Equal(expected, isEnough ? string.Join(" | ", chosen.Select(static unit => string.Join(' ', from piece in unit.mats where piece.num > 0 select $"{piece.iname}×{piece.num}"))) : "too few");
    }
}

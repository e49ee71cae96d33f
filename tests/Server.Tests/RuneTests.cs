/*
 * Checks the rules for runes by sending the game's own requests: where a rune may be worn, when it
 * can gain levels or be awakened, and what is left when it is broken up. Wear only builds a
 * request; Ask sends it for its answer, and OutcomeOf for its error code. Box fetches the runes
 * anew at each reading, so a number to compare with must be stored before the change.
 */
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace Server.Tests;

/// <summary>A seasoned player has a whole set of Ember, the first two stones of the other sets, and dust.</summary>
public class RuneTests : SeasonedTest
{
    private ReqGetRune.Response Box => Read<ReqGetRune.Response>(Ask(new ReqGetRune(new(), Nothing, JSON)));

    [Fact]
    public void A_rune_fits_one_place_and_one_unit_and_takes_no_room_while_worn()
    {
        long stone = Owned("RN_EMBER_2").iid, first = Now.units[0].iid, second = Now.units[1].iid;
        int used = Box.rune_storage_used;
        // The array has one entry for each of the six places, and zero leaves a place empty.
        // RN_EMBER_2 is refused at index 0 and fits at index 1.
        Assert.Equal(EErrCode.Rune_CanNotEquipToSlot, OutcomeOf(Wear(first, [stone, 0, 0, 0, 0, 0])));
        Ask(Wear(first, [0, stone, 0, 0, 0, 0]));
        // The second unit takes the stone without the first having laid it down, and the first
        // must lose it.
        Ask(Wear(second, [0, stone, 0, 0, 0, 0]));
        Assert.Equal([second], Now.units.Where(static unit => unit.runes?.Length > 0).Select(static unit => unit.iid));
        Assert.Equal(used - 1, Box.rune_storage_used);
        Assert.Equal(EErrCode.Rune_IncludesEquippedRunes, OutcomeOf(new ReqRuneDisassembly(new() { rune_ids = [stone] }, Nothing, JSON)));
    }

    [Fact]
    public void Levels_and_awakenings_take_turns_and_reach_the_wearer()
    {
        long stone = Owned("RN_EMBER_1").iid;
        Ask(Wear(Now.units[0].iid, [stone, 0, 0, 0, 0, 0]));
        Assert.Equal(EErrCode.Rune_CanNotEvoEnforceShort, OutcomeOf(new ReqRuneEvo(new() { rune_id = stone }, Nothing, JSON)));
        while (Owned("RN_EMBER_1").enforce < 3) Ask(new ReqRuneEnhance(new() { rune_id = stone }, Nothing, JSON));
        Assert.Equal(EErrCode.Rune_IsUpperLimitForEnforce, OutcomeOf(new ReqRuneEnhance(new() { rune_id = stone }, Nothing, JSON)));
        Ask(new ReqRuneEvo(new() { rune_id = stone }, Nothing, JSON));
        // Read from the unit and not from the box, to show that the wearer's copy of the rune has
        // changed too.
        Assert.Equal(1, Assert.Single(Assert.Single(Now.units[0].runes).state.evo).slot);
        Assert.Equal(EErrCode.Rune_NotFoundEvoSlot, OutcomeOf(new ReqRuneResetStatusEvo(new() { rune_id = stone, evo_slot = 2 }, Nothing, JSON)));
        Assert.Equal(EErrCode.IllegalParam, OutcomeOf(new ReqRuneResetStatusEvo(new() { rune_id = stone, evo_slot = 1, cost_index = 9 }, Nothing, JSON)));
    }

    [Fact]
    public void A_rune_is_dust_only_once()
    {
        long stone = Owned("RN_TIDE_1").iid;
        int dust = Stock("IT_RUNE_DUST");
        // Naming a stone twice fails as a whole, so it is still there for the request below.
        Assert.Equal(EErrCode.Rune_NotHaveRune, OutcomeOf(new ReqRuneDisassembly(new() { rune_ids = [stone, stone] }, Nothing, JSON)));
        Ask(new ReqRuneDisassembly(new() { rune_ids = [stone] }, Nothing, JSON));
        Assert.Contains(Stock("IT_RUNE_DUST") - dust, (int[])[6, 12, 24]);
        Assert.DoesNotContain(Box.runes, rune => rune.iid == stone);
    }

    /// <summary>The game marks empty places by this, since it fetches the box only for those who open it.</summary>
    [Fact]
    public void Home_tells_for_which_places_a_rune_lies_in_the_box()
    {
        Assert.Equal(0b111111, Places());
        // Range(3, 4) gives places 3 to 6. The other sets have stones for places 1 and 2 alone, so
        // the four upper bits go out and 0b000011 remains.
        Ask(Wear(Now.units[0].iid, [0, 0, .. Enumerable.Range(3, 4).Select(place => Owned($"RN_EMBER_{place}").iid)]));
        Assert.Equal(0b000011, Places());

        int Places() => Read<JSON_HomeApiResponse>(Ask("home")).player!.rune_places;
    }

    private static ReqRuneEquip Wear(long unit, long[] runes) => new(new() { unit_id = unit, rune_ids = runes }, Nothing, JSON);

    private Json_RuneData Owned(string iname) => Box.runes.Single(rune => rune.iname == iname);
}

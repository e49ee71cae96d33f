/*
 * Checks small helpers behind the unit lists: the stored show settings with their defaults, and
 * the conversions between the two enums of party types and between a date and its YMD form.
 */
using EditPartyTypes = VIDA.PartyWindow2.EditPartyTypes;

namespace VIDA.Tests;

public sealed class UnitListTests : GameTest
{
    [Fact]
    public void A_fresh_list_shows_everything_the_highest_first()
    {
        // An index of -1 gives false and doesn't throw.
        Assert.Equal((false, true, false, false), (GameUtility.GetUnitShowSetting(15), GameUtility.GetUnitShowSetting(16),
            GameUtility.GetUnitShowSetting(29), GameUtility.GetUnitShowSetting(-1)));
        // Switching one setting off first proves that the reset really restores it.
        GameUtility.SetUnitShowSetting(0, false);
        Assert.False(GameUtility.GetUnitShowSetting(0));
        GameUtility.ResetUnitShowSetting();
        Assert.True(GameUtility.GetUnitShowSetting(0));
    }

    [Fact]
    public void Kinds_of_parties_answer_to_the_same_name()
    {
        Assert.Equal(PlayerPartyTypes.Multiplay, EditPartyTypes.MP.ToPlayerPartyType());
        Assert.Equal(EditPartyTypes.GvG, PlayerPartyTypes.GvG.ToEditPartyType());
        // A type without a counterpart throws, in either direction.
        Assert.Throws<InvalidPartyTypeException>(() => EditPartyTypes.Auto.ToPlayerPartyType());
        Assert.Throws<InvalidPartyTypeException>(() => PlayerPartyTypes.Support.ToEditPartyType());
        Assert.Equal(new DateTime(2024, 3, 1), new DateTime(2024, 3, 1).ToYMD().FromYMD());
    }
}

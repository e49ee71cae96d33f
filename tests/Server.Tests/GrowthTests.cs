namespace Server.Tests;

/// <summary>Renn goes along in the story at level 18. His bag is empty, until something comes into it.</summary>
public class GrowthTests : SeasonedTest
{
    private static PlayerData Player => GameManager.Instance.Player;

    private static UnitData Renn => Player.FindUnitDataByUnitID("UN_V2_RENN")!;

    [Theory]
    [InlineData("", Growth.None)]
    [InlineData("IT_MEMOIR", Growth.Letters)]
    [InlineData("IT_MEMOIR", Growth.None, 18)] // he is as strong as he should be
    [InlineData("IT_POSTCARD", Growth.None)] // it is too short for a whole level
    [InlineData("gear", Growth.Rank)]
    [InlineData("all gear but one", Growth.None)]
    [InlineData("rank-ups", Growth.Skills)]
    [InlineData("rune", Growth.Rune)]
    [InlineData("card", Growth.Card)]
    public void A_member_is_better_off_with_what_he_can_use_at_once(string gift, Growth growth, int recommended = 19)
    {
        Empty();
        Give(gift);

        Assert.Equal(growth, Player.GrowthOf(Renn, recommended));
    }

    [Fact]
    public void Only_those_are_marked_who_go_along()
    {
        Empty();
        foreach (var unit in Player.Units!) GiveGear(unit);
        foreach (var unit in Player.Units!) unit.UpdateGrowthBadges();

        string[] marked = Names(static unit => unit.BadgeState.HasFlag(UnitBadgeTypes.EnableEquipment));
        Assert.Equal(Names(unit => Player.IsInStory(unit) && PlayerData.CanRankUp(unit)), marked);
        Assert.Contains("Renn", marked);
        Assert.Contains(Player.Units!, static unit => !Player.IsInStory(unit) && PlayerData.CanRankUp(unit));

        static string[] Names(Func<UnitData, bool> which) => [.. Player.Units!.Where(which).Select(static unit => unit.UnitParam.name)];
    }

    private static void Empty()
    {
        Player.ClearItems();
        Player.SubAbilityRankUpCount(Player.AbilityRankUpCountNum);
    }

    private void Give(string gift)
    {
        switch (gift)
        {
            case "": break;
            case "gear": GiveGear(Renn); break;
            case "all gear but one":
                GiveGear(Renn);
                Player.GainItem(Renn.CurrentJob!.Equips[0].ItemID!, -1);
                break;
            case "rank-ups": Player.RestoreAbilityRankUpCount(); break;
            case "rune":
                Player.OnDirtyRuneData();
                Player.NoteSpareRunes(1);
                break;
            case "card": Player.Deserialize(Read<FlowNode_ReqConceptCard.Json_ConceptCardList>(Ask("unit/concept", "'last_iid':0")).cards); break;
            default: Player.GainItem(gift, 1); break;
        }
    }

    private static void GiveGear(UnitData unit)
    {
        foreach (var piece in unit.CurrentJob!.Equips.Where(static piece => piece.IsValid() && !piece.IsEquiped())) Player.GainItem(piece.ItemID!, 1);
    }
}

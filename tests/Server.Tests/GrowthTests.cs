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

    [Theory]
    [InlineData(true)]
    [InlineData(false, 0)] // nobody goes along with it
    [InlineData(false, 1, 0)] // nothing in the bag would raise it
    [InlineData(false, 1, 20, 10_000_000)] // it is as high as it goes
    public void The_album_marks_a_card_that_a_member_could_raise(bool isMarked, int keepers = 1, int oils = 20, int experience = 0)
    {
        var (card, stack) = (new ConceptCardData(), new ConceptCardMaterialData());
        card.Deserialize(new JSON_ConceptCard { iid = 1, iname = "CC_SHEEP", exp = experience });
        stack.Deserialize(new JSON_ConceptCardMaterial { id = 2, iname = "CC_OILS", num = oils });
        Player.ConceptCardExpMaterials.Add(stack);
        if (keepers > 0) Renn.SetConceptCardMainSlot(card);

        Assert.Equal(isMarked, ConceptCardUtility.CanGrow(card));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false, 0)]
    [InlineData(false, 1, 10_000_000)]
    public void An_artifact_can_grow_below_its_highest_level_by_what_lies_in_the_bag(bool canGrow, int stones = 1, int experience = 0)
    {
        Empty();
        Player.GainItem("IT_GRINDSTONE", stones);
        var artifact = new ArtifactData();
        artifact.Deserialize(new Json_Artifact { iid = 1, iname = "AF_APRON", exp = experience });

        Assert.Equal(canGrow, artifact.CanGrow);
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(4, 2, 2)]
    [InlineData(5, 2, 3)] // the last of them brings one too many
    public void The_shop_proposes_as_many_as_are_missing(int missing, int each, int proposed)
    {
        var place = new GameObject("way");
        place.SetActive(false); // until its parts are there
        var way = place.Add<ShelfWay>();
        (way.Button, way.Offer) = (new GameObject("button").Add<VIDA_Button>(), new GameObject("offer").Add<Label>());
        place.SetActive(true);
        var clay = GameManager.Instance.MasterParam.GetItemParam("IT_MATERIAL_CLAY");
        way.Show(clay, static () => { }, missing);
        way.Button.GameObject.SetActive(true); // as if a shop had some
        way.Button.OnPointerClick(new PointerInfo(0));

        Assert.Equal(proposed, ShelfWay.Wanted(new ShopItem { iname = clay!.iname, num = each }));
        Assert.Equal(1, ShelfWay.Wanted(new ShopItem { iname = "IT_WHETSTONE", num = each }));
        ShelfWay.Forget();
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

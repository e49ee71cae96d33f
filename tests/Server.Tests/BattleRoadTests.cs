using static VIDA.Network;

namespace Server.Tests;

/// <summary>A battle as the server sees it.</summary>
public class BattleRoadTests : ClientTest
{
    private const string First = "QE_ST_01_01";

    public BattleRoadTests() => SignIn();

    [Fact]
    public void A_victory_pays_once()
    {
        // Not every foe has something, and this is about one who has.
        var battle = Enumerable.Range(0, 200).Select(_ => Start(First)).First(static battle => battle.btlinfo!.drops![0].num > 0);
        var drop = battle.btlinfo!.drops![0];
        int foes = battle.btlinfo.drops.Length;
        var before = Player();

        ReqBtlComEnd End() => new(battle.btlid, 0, BtlResultTypes.Win, [1, .. new int[foes - 1]], null, null, [1, 0, 1], [1, 0, 1], null, null, null!, BtlEndTypes.com);
        var after = Read<Json_BtlComEnd>(Ask(End()));
        Assert.Contains("\"stat\":3500", Ask(End()));

        var quest = GameManager.Instance.FindQuest(First)!;
        Assert.Equal((2, 0b101), (after.quests[0].t, after.quests[0].m));
        Assert.Equal(before.player.gold + quest.gold + 10, after.player.gold); // one foe of level 1 was beaten
        Assert.Equal((quest.pexp, 1), (after.player.exp, after.player.lv)); // a new level would stand between this quest and the next
        Assert.All(after.units, unit => Assert.Equal(quest.uexp, unit.exp));
        var now = Player();
        Assert.Equal((after.player.gold, 0), (now.player.gold, now.player.btlid));
        Assert.Equal(Count(before, drop.iname) + drop.num, Count(now, drop.iname));
        Assert.Equal(Count(before, "IT_BREAD") + 1, Count(now, "IT_BREAD"));
        Assert.Equal(Count(before, "IT_LETTER"), Count(now, "IT_LETTER"));

        Ask(Victory(Start("QE_ST_01_02")));
        Assert.Equal(2, Player().player.lv);
    }

    [Fact]
    public void Only_a_quest_that_is_open_can_be_played_and_only_a_victory_costs_energy()
    {
        Assert.Contains($"\"stat\":{(int)EErrCode.UnSelectable}", Ask(Request("QE_ST_01_02")));
        int energy = Player().player.stamina.pt;

        Ask(new ReqBtlComEnd(Start(First).btlid, 0, BtlResultTypes.Lose, null, null, null, null, null, null, null, null!, BtlEndTypes.com));
        Assert.Equal(energy, Player().player.stamina.pt);
        Assert.Equal(1, Assert.Single(Read<FlowNode_ReqBtlCom.JSON_ReqBtlComResponse>(Ask("btl/com")).quests, static quest => quest.i == First).t);

        Ask(Victory(Start(First)));
        Assert.Contains("\"stat\":0", Ask(Request("QE_ST_01_02")));
    }

    /// <summary>The result's button says so after each victory, and home's whenever somebody comes by.</summary>
    [Fact]
    public void The_yellow_button_leads_through_the_whole_story_in_order_and_to_nothing_easier_than_what_was_won()
    {
        var story = GameManager.Instance.mQuests.FindAll(static quest => quest is { IsStory: true, difficulty: QuestDifficulties.Normal });
        List<QuestParam> road = [];
        for (var next = story[0]; next is not null; next = next.FindNext())
        {
            Assert.Equal(next, FlowNode_SelectLatestChapter.FindLatestQuest());
            Assert.True(next.IsQuestCondition() && next.lv > (road.LastOrDefault()?.lv ?? 0), $"{next.iname}, level {next.lv}, comes after {road.LastOrDefault()?.iname}.");
            next.state = QuestStates.Cleared;
            PlayerPrefsUtility.SetString(PlayerPrefsUtility.LAST_SELECTED_STORY_QUEST_ID, next.iname);
            road.Add(next);
        }
        Assert.Equal(story.Select(static quest => quest.iname), road.Select(static quest => quest.iname));
    }

    [Fact]
    public void Beside_the_story_a_victory_leads_on_only_to_what_the_crew_can_win()
    {
        var letters = GameManager.Instance.mQuests.FindAll(static quest => quest.iname.StartsWith("QE_EV_POST_", StringComparison.Ordinal));
        letters[0].state = QuestStates.Cleared;
        Assert.Null(letters[0].FindNext());
        GameManager.Instance.Player.Units!.ForEach(static unit => unit.GainExp(100_000));
        Assert.Equal(letters[1], letters[0].FindNext());
    }

    [Fact]
    public void A_first_victory_can_bring_somebody_along()
    {
        Ask("test/story");
        Ask(Victory(Start("QE_ST_04_01")));
        Assert.DoesNotContain(Player().units, static unit => unit.iname == "UN_V2_INGRIT");
        Assert.Equal("UN_V2_INGRIT", Read<Json_BtlComEnd>(Ask(Victory(Start("QE_ST_04_02")))).fclr_items[0].iname);
        Assert.Contains(Player().units, static unit => unit.iname == "UN_V2_INGRIT");
    }

    [Fact]
    public void A_first_victory_can_bring_a_card()
    {
        foreach (string quest in new[] { First, "QE_ST_01_02", "QE_ST_01_03", "QE_EV_POST_1", "QE_EV_POST_2" }) Ask(Victory(Start(quest)));
        Assert.Equal(["IT_MEMOIR", "CC_WIND_BELLS"], Read<Json_BtlComEnd>(Ask(Victory(Start("QE_EV_POST_3")))).fclr_items.Select(static prize => prize.iname));
        var album = Read<FlowNode_ReqConceptCard.Json_ConceptCardList>(Ask("unit/concept", "\"last_iid\":0")).cards!;
        Assert.Contains(album, static card => card.iname == "CC_WIND_BELLS");
    }

    [Fact]
    public void A_battle_left_open_goes_on_and_a_lost_one_for_coins()
    {
        var battle = Start(First);
        Assert.Equal(battle.btlid, Player().player.btlid);
        var again = Read<Json_Battle>(Ask(new ReqBtlComResume(battle.btlid, null!)));
        Assert.Equal((battle.btlinfo!.seed, battle.btlinfo.drops!.Length), (again.btlinfo!.seed, again.btlinfo.drops!.Length));

        int coins = Player().player.coin.free;
        var next = Read<Json_Battle>(Ask(new ReqBtlComCont(battle.btlid, null, null!, false, false)));
        Assert.Equal((battle.btlid, coins - 10), (next.btlid, Player().player.coin.free));
        Assert.NotEqual(battle.btlinfo.seed, next.btlinfo!.seed);
    }

    private static ReqBtlComReq Request(string quest) => new(quest, null, null, null!, false, 0, false, 0, 0, -1, 0, null, false);

    private static ReqBtlComEnd Victory(Json_Battle battle) =>
        new(battle.btlid, 0, BtlResultTypes.Win, new int[battle.btlinfo!.drops!.Length], null, null, [], null, null, null, null!, BtlEndTypes.com);

    private static int Count(Json_PlayerDataAll player, string item) => player.items.FirstOrDefault(i => i.iname == item)?.num ?? 0;

    private Json_Battle Start(string quest) => Read<Json_Battle>(Ask(Request(quest)));

    private Json_PlayerDataAll Player() => Read(Ask("login"));
}

using static VIDA.Network;

namespace Server.Tests;

/// <summary>A seasoned player has two copies of most cards and twenty of each material.</summary>
public class CardTests : SeasonedTest
{
    private const string Quest = "QE_ST_01_01", Noon = "CC_NOON", Keepsake = "CC_KEEPSAKE", Oils = "CC_OILS", Found = "CC_DUEL";
    private const int Full = 10000, Merged = 50, Copied = 50, Battle = 50;

    private JSON_ConceptCard[] Album => Read<FlowNode_ReqConceptCard.Json_ConceptCardList>(Ask("unit/concept", "\"last_iid\":0")).cards!;

    private int Letters => Now.player.mail_count;

    [Fact]
    public void A_copied_party_gets_its_main_cards_from_whoever_is_not_placed_yet()
    {
        var (noons, sheep, units) = (Owned(Noon), Owned("CC_SHEEP")[0], Now.units);
        foreach (var (unit, card) in new[] { (1, noons[0]), (2, sheep), (3, noons[1]) }) Ask("unit/concept/set", $"\"unit_iid\":{units[unit].iid},\"concept_iids\":[{card.iid},0]");
        var hub = GameManager.Instance;
        hub.Deserialize(Album, true);
        hub.Deserialize(Now.units);
        var theirs = Now.units[..3].Select((unit, i) =>
        {
            unit.concept_cards = i == 2 ? [] : [noons[0]];
            return FriendData.UnitOf(unit);
        });

        var changes = GuildRaidReportInfo.ChooseCards(
            [.. theirs.Select(unit => ((UnitData?)unit, hub.Player.FindUnitDataByUnitID(unit!.UnitID)))], hub.Player.Units!, hub.Player.ConceptCards, out bool hasAll);
        Ask(new ReqSetConceptCardList(changes, Nothing, Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod.JSON));

        Assert.True(hasAll);
        Assert.Equal([noons[0].iid, noons[1].iid, 0, 0], Now.units[..4].Select(static unit => unit.concept_cards?.FirstOrDefault()?.iid ?? 0));
    }

    [Fact]
    public void A_card_that_comes_with_the_guilds_daily_gift_is_told()
    {
        var (player, answer) = (new Players.PlayerState(1), new ReqGuildAttend.Response());
        player.Cards.Add(new() { iid = 7, iname = Noon });
        Calls.Sections.Fill(answer, player, all: false);
        Assert.Equal(7, Assert.Single(answer.cards).iid);
    }

    [Fact]
    public void A_copy_awakens_a_card_and_brings_its_trust()
    {
        var (card, copy, other) = (Owned(Noon)[0], Owned(Noon)[1], Owned("CC_SHEEP")[0]);
        Assert.Equal(EErrCode.Success, Feed(copy.iid, Keepsake, 1));
        int gold = Now.player.gold;
        Assert.Equal(EErrCode.Success, Merge(card.iid, copy.iid, other.iid));
        var grown = Assert.Single(Owned(Noon));
        Assert.Equal((card.iid, 1, 2500 + Copied + 2 * Merged), (grown.iid, grown.plus, grown.trust));
        Assert.True(grown.exp > 0 && Now.player.gold < gold);
        Assert.Equal(EErrCode.IllegalParam, Merge(card.iid, card.iid));
        Assert.Equal(EErrCode.NotExistConceptCard, Merge(card.iid, copy.iid));
    }

    [Fact]
    public void Materials_feed_a_card_up_to_its_limits_and_full_trust_sends_one_present()
    {
        long card = Owned(Noon)[0].iid;
        int letters = Letters;
        Assert.Equal(EErrCode.MaterialShort, Feed(card, Keepsake, 21));
        Assert.Equal(EErrCode.MaterialShort, Feed(card, Keepsake, -1));
        foreach (var (amount, trust, presents) in new[] { (3, 7500, 0), (2, Full, 1), (1, Full, 1) })
        {
            Assert.Equal(EErrCode.Success, Feed(card, Keepsake, amount));
            Assert.Equal((trust, presents, letters + presents), (Find(card).trust, Find(card).trust_bonus, Letters));
        }

        Assert.Equal(EErrCode.Success, Feed(card, Oils, 19));
        int most = Find(card).exp;
        Assert.Equal(EErrCode.Success, Feed(card, Oils, 1));
        Assert.Equal(most, Find(card).exp);
    }

    [Fact]
    public void A_main_card_comes_to_like_whom_it_wins_with_until_it_trusts_fully()
    {
        var (card, idle) = (Owned(Noon)[0].iid, Owned(Noon)[1].iid);
        long member = Now.parties.First(static party => party.ptype == "norm").units[0];
        Assert.Equal(EErrCode.Success, OutcomeOf("unit/concept/set", $"'unit_iid':{member},'concept_iids':[{card},0]"));

        var won = Enumerable.Range(0, 60).Select(_ => End(BtlResultTypes.Win)).First(answer => Trust(answer) > 0); // it is a matter of luck
        Assert.Equal((Battle, Battle, 0), (Trust(won), Find(card).trust, Find(idle).trust));
        for (int i = 0; i < 10; i++) End(BtlResultTypes.Lose);
        Assert.Equal(Battle, Find(card).trust);

        Assert.Equal(EErrCode.Success, Feed(card, Keepsake, 4)); // its present is on the way
        int letters = Letters;
        for (int i = 0; i < 20; i++) End(BtlResultTypes.Win);
        Assert.Equal((Full, letters), (Find(card).trust, Letters));

        int Trust(Json_BtlComEnd answer) => answer.units?.FirstOrDefault(unit => unit.iid == member)?.concept_cards?[0].trust ?? 0;
    }

    [Fact]
    public void A_foe_may_leave_a_card_and_somebody_comes_with_it()
    {
        const string guest = "UN_V2_QUILL";
        Assert.DoesNotContain(Now.units, static unit => unit.iname == guest);
        var won = End(StartWithCard(), BtlResultTypes.Win).cards[0];
        Assert.Equal((Found, guest, true), (won.iname, won.get_unit, won.IsGetUnit));
        Assert.Equal(won.get_unit_iid, Now.units.Single(static unit => unit.iname == guest).iid);
        Assert.NotEmpty(Owned(Found));
    }

    [Fact]
    public void A_card_dresses_one_unit_for_whom_there_is_no_ticket()
    {
        Ask("test/tailor");
        Assert.Equal([EErrCode.CantSelectJob, EErrCode.Success], new[] { "UN_V2_RENN", "UN_V2_PELL" }.Select(Dress));

        EErrCode Dress(string unit) => OutcomeOf("unit/skin/set", $"'sets':[{{'iid':{Now.units.Single(one => one.iname == unit).jobs[0].iid},'iname':'AF_SKIN_FAIR'}}]");
    }

    [Fact]
    public void No_gift_makes_an_album_larger_than_it_is()
    {
        Ask("test/album");
        int cards = Album.Length;
        Ask("test/card");
        Assert.Equal(cards, Album.Length);
        Assert.Contains(Letterbox, static mail => mail.msg == "CARD_LEFT" && mail.gifts![0].concept_card is { iname: "CC_SHEEP", num: 2 });
    }

    [Fact]
    public void What_a_full_album_has_no_room_for_waits_in_the_letterbox()
    {
        var battle = StartWithCard();
        Ask("test/album");
        int cards = Album.Length;
        var won = End(battle, BtlResultTypes.Win);
        Assert.Equal((1, 0, cards), (won.is_mail_cards, won.cards?.Length ?? 0, Album.Length));

        long letter = Letterbox.First(static mail => mail.msg == "CARD_LEFT" && mail.gifts![0].concept_card?.iname == Found).mid; // there may be others beside it
        string open = $"'mailids':[{letter}],'page':1,'period':0";
        Assert.Equal(EErrCode.Gift_ConceptCardBoxLimit, OutcomeOf("mail/read", open));
        Assert.Equal(EErrCode.Success, OutcomeOf("unit/concept/sell", $"'sell_ids':[{Owned("CC_SHEEP")[^1].iid}]"));
        Assert.Equal(EErrCode.Success, OutcomeOf("mail/read", open));
        Assert.NotEmpty(Owned(Found));
    }

    /// <summary>It is a matter of luck whom the foes have brought.</summary>
    private Json_Battle StartWithCard()
    {
        const string quest = "QE_EV_SHEEP_2";
        End(Start("QE_EV_SHEEP_1"), BtlResultTypes.Win); // which opens the other
        var battle = Start(quest);
        for (int i = 0; i < 300 && !Array.Exists(battle.btlinfo!.drops!, static drop => drop.iname == Found); i++, battle = Start(quest)) End(battle, BtlResultTypes.Lose);
        return battle;
    }

    private EErrCode Feed(long card, string material, int amount)
    {
        long stack = Read<FlowNode_ReqConceptCard.Json_ConceptCardList>(Ask("unit/concept", "\"last_iid\":0")).materials!.Single(stack => stack.iname == material).id;
        return OutcomeOf("unit/concept/mixall", $"'base_id':{card},'use_item':[{{'unique_id':{stack},'use_num':{amount}}}]");
    }

    private EErrCode Merge(long card, params long[] into) => OutcomeOf("unit/concept/mix", $"'base_id':{card},'mix_ids':[{string.Join(',', into)}]");

    private Json_BtlComEnd End(BtlResultTypes result) => End(Start(Quest), result);

    private Json_Battle Start(string quest) => Read<Json_Battle>(Ask(new ReqBtlComReq(quest, null, null, null!, false, 0, false, 0, 0, -1, 0, null, false)));

    /// <summary>All foes have fallen.</summary>
    private Json_BtlComEnd End(Json_Battle battle, BtlResultTypes result)
    {
        int[] beaten = [.. Enumerable.Repeat(1, battle.btlinfo!.drops!.Length)];
        return Read<Json_BtlComEnd>(Ask(new ReqBtlComEnd(battle.btlid, 0, result, beaten, null, null, [], null, null, null, null!, BtlEndTypes.com)));
    }

    private Json_Mail[] Letterbox => Read<Json_MailPage>(Ask(new ReqMail(FlowNode_ReqAllMail.Everything, false, false, null!))).mails.list;

    private JSON_ConceptCard[] Owned(string iname) => [.. Album.Where(card => card.iname == iname)];

    private JSON_ConceptCard Find(long id) => Album.Single(card => card.iid == id);
}

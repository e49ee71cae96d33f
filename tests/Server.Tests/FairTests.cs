/*
 * Plays the card game and the barrels of the fair against the server and, for one evening past
 * midnight, through the client's windows. A card game belongs to a day: drawcard/exec turns cards
 * over until one is a miss or the game is finished, and the home answer tells whether a game is
 * waiting. Tests cross midnight by adding a day to Calendar.Ahead. The constructor signs in before
 * each test.
 */
using static VIDA.Network;

namespace Server.Tests;

public class FairTests : ClientTest
{
    private const string Pick = "\"select_card_index\":0";

    public FairTests() => SignIn();

    [Fact]
    public void A_game_of_cards_ends_and_comes_again_the_next_day()
    {
        // A refused index doesn't use up the day's game: one is still waiting afterwards.
        Assert.Equal(EErrCode.DrawCard_CanNotExec, OutcomeOf("drawcard/exec", "\"select_card_index\":3"));
        ReqDrawCardExec.Response turn;
        int won = 0;
        Assert.True(Waits());
        do
        {
            turn = Read<ReqDrawCardExec.Response>(Ask("drawcard/exec", Pick));
            // is_miss is 0 or 1, so a win adds one and a miss adds nothing, and rewards lists
            // everything won so far. Two wins and a miss give 1, 2, 2.
            Assert.Equal(won += 1 - turn.draw_info.is_miss, turn.rewards.Length);
        }
        while (turn.drawcard_current_status.is_finish == 0);
        Assert.InRange(won, 1, 5);
        Assert.Equal(EErrCode.DrawCard_CanNotExec, OutcomeOf("drawcard/exec", Pick));
        Assert.False(Waits());

        Calendar.Ahead += TimeSpan.FromDays(1);
        SignIn();
        Assert.True(Waits());
        Assert.Empty(Read<ReqDrawCard.Response>(Ask("drawcard")).rewards ?? []);

        bool Waits() => Read<JSON_HomeApiResponse>(Ask("home")).player!.drawcard_enabled != 0;
    }

    [Fact]
    public void Cards_that_lay_on_the_table_at_midnight_are_played_to_their_end()
    {
        Ask("drawcard/exec", Pick); // nobody loses the first round
        Calendar.Ahead += TimeSpan.FromDays(1);
        var second = Read<ReqDrawCardExec.Response>(Ask("drawcard/exec", Pick));
        // The first round was won, so this one makes two rewards, or leaves one on a miss. A fresh
        // game would start counting from nothing.
        Assert.Equal(2 - second.draw_info.is_miss, second.rewards.Length);
        Assert.Empty(Read<ReqDrawCard.Response>(Ask("drawcard")).rewards ?? []);
    }

    [Fact]
    public void After_a_game_that_went_past_midnight_the_new_one_is_open()
    {
        VIDA.Network.Mode = EConnectMode.Online;
        SceneManager.Load("Home");
        var visitor = new Visitor { Patience = 900 };
        visitor.Until("The town stands", static () => Objects.Find("Town").Exists() && HomeWindow.Current is { IsReadyInTown: true });
        visitor.Rest();
        foreach (string step in new[] { "Market", "Fair", "Pick a card", "Deal" }) visitor.Tap(step);
        // Makes every card on the table a miss, so the single card turned over after midnight
        // surely ends yesterday's game.
        Ask("test/jokers");
        Calendar.Ahead += TimeSpan.FromDays(1);

        visitor.Tap("GoOn");
        visitor.Until("The cards lie face down", static () => Visitor.Sees("Any card you like."));
        foreach (string step in new[] { "Card(Clone)", "Turn it over", "GoOn" }) visitor.Tap(step);

        visitor.Tap("Deal");
        // This list is static; rewards left from the old game would show up in the new one.
        Assert.Empty(DrawCardParam.RewardDrawCardList);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// 21 is more than LUCKY_DIP holds and 20 is not, so the contents are checked before the purse.
    /// </summary>
    [Theory]
    [InlineData("NO_SUCH_BOX", 1, EErrCode.BoxGacha_NotExistBox)]
    [InlineData("LUCKY_DIP", -1, EErrCode.IllegalParam)]
    [InlineData("LUCKY_DIP", 21, EErrCode.BoxGacha_RemainShort)]
    [InlineData("LUCKY_DIP", 20, EErrCode.BoxGacha_CostShort)]
    [InlineData("BOX_SMOKY", 24, EErrCode.BoxGacha_CostShort)]
    public void A_barrel_gives_only_what_it_holds_and_is_paid_for(string box, int count, EErrCode refusal) =>
        Assert.Equal(refusal, OutcomeOf(new ReqBoxExec(box, count, null!)));

    [Fact]
    public void A_barrel_with_top_prizes_in_it_is_not_put_away() => Assert.Equal(EErrCode.BoxGacha_NotResetBox, OutcomeOf(new ReqBoxReset("LUCKY_DIP", null!)));

    /// <summary>
    /// The most is the smallest of what is left, gold / 10 and 100, but at least 1: 129 gold pays
    /// for 12, and 9 gold still shows 1. The last choice is then brought into that range, so 150
    /// becomes 100 and 0 becomes 1.
    /// </summary>
    [Theory]
    [InlineData(30, 5000, 1, 30, 1)]
    [InlineData(200, 5000, 150, 100, 100)]
    [InlineData(200, 129, 50, 12, 12)]
    [InlineData(200, 9, 0, 1, 1)]
    public void Nobody_can_choose_more_dips_than_the_barrel_holds_or_the_purse_allows(int left, int gold, int before, int most, int first)
    {
        var player = GameManager.Instance.Player;
        // Adds the difference, so that the player ends up with exactly the wanted gold.
        player.DEBUG_ADD_GOLD(gold - player.Gold);
        var box = new BoxGachaManager.BoxGachaStatus { LastSelectedValue = before };
        box.Deserialize(new ReqBoxStatus.Response { remain_num = left, cost = new() { cost_type = "gold", num = 10 } });
        var choice = new GachaCostSelectorData(box);
        Assert.Equal((most, first), (choice.fix_max, choice.init_select_value));
    }
}

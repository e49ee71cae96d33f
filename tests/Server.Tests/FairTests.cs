using static VIDA.Network;

namespace Server.Tests;

public class FairTests : ClientTest
{
    private const string Pick = "\"select_card_index\":0";

    public FairTests() => SignIn();

    [Fact]
    public void A_game_of_cards_ends_and_comes_again_the_next_day()
    {
        Assert.Equal(EErrCode.DrawCard_CanNotExec, OutcomeOf("drawcard/exec", "\"select_card_index\":3"));
        ReqDrawCardExec.Response turn;
        int won = 0;
        do
        {
            turn = Read<ReqDrawCardExec.Response>(Ask("drawcard/exec", Pick));
            Assert.Equal(won += 1 - turn.draw_info.is_miss, turn.rewards.Length);
        }
        while (turn.drawcard_current_status.is_finish == 0);
        Assert.InRange(won, 1, 5);
        Assert.Equal(EErrCode.DrawCard_CanNotExec, OutcomeOf("drawcard/exec", Pick));

        Calendar.Ahead += TimeSpan.FromDays(1);
        SignIn();
        Assert.Empty(Read<ReqDrawCard.Response>(Ask("drawcard")).rewards ?? []);
    }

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
}

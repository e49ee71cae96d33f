using static VIDA.Network;

namespace Server.Tests;

/// <summary>The first summon of all, which a new player may draw again until somebody pleases.</summary>
public class OpeningTests : ClientTest
{
    private const string First = "'gachaid':'OPENING_1'", Kept = First + ",'is_decision':1";

    public OpeningTests() => SignIn();

    [Fact]
    public void One_newcomer_stays_and_nobody_comes_after()
    {
        for (int i = 0; i < 3; i++) Assert.Equal(EErrCode.Success, OutcomeOf("gacha/exec", First)); // more often than any other summon would allow
        Assert.Equal(4, Read(Ask("login")).units.Length); // so far they only looked in

        Assert.Contains(Read<Json_GachaResult>(Ask("gacha/exec", Kept)).bingoprogs!, static mission => mission is { iname: "CH_SUMMON", pts: [1] }); // the handbook asks for one
        var player = Read(Ask("login"));
        Assert.Equal(5, player.units.Length);
        Assert.Equal(player.units.Select(static unit => unit.iid), player.parties.Single(static party => party.ptype == "norm").units); // also on another computer
        Assert.Equal(EErrCode.GachaLimitCntOver, OutcomeOf("gacha/exec", First));
        Assert.Equal(GameSettings.Instance.CreateTutorialFlagMask("Welcome"), player.tut); // by which the opening knows where to go on
    }

    [Fact]
    public void Whoever_asks_for_somebody_else_gets_somebody_else()
    {
        string[] shown = [.. Enumerable.Range(0, 40).Select(_ => Read<Json_GachaResult>(Ask("gacha/exec", First)).add!.Single().iname)];
        Assert.All(shown.Zip(shown.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void It_is_for_the_opening_alone()
    {
        Assert.DoesNotContain("OPENING_1", Ask("gacha"));
        Ask("tut/update", "\"tut\":1");
        Assert.Equal(EErrCode.GachaLimitCntOver, OutcomeOf("gacha/exec", First));
    }
}

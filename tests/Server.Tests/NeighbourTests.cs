using Server.Calls;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>A call that reaches beyond its own player.</summary>
public class NeighbourTests : ClientTest
{
    public NeighbourTests() => SignIn();

    [Fact]
    public void What_a_call_does_to_others_is_kept_with_it_or_not_at_all()
    {
        Assert.Equal(EErrCode.Failed, OutcomeOf("test/tip", "'gold':1000,'fail':1"));
        var before = Tip(0);
        Assert.Equal((24, "Clemmie"), (before.others, before.name));

        Tip(5);
        Assert.Equal(EErrCode.Failed, OutcomeOf("test/tip", "'gold':1000,'fail':1"));
        Restart();
        var after = Tip(0);
        Assert.Equal((24, before.gold + 5, before.id + 2), (after.others, after.gold, after.id));
    }

    [Theory]
    [InlineData("0")]
    [InlineData("77")]
    [InlineData("-1")]
    [InlineData("Clemmie")]
    public void Nobody_is_found_under_an_id_that_nobody_has(string uid) =>
        Assert.Equal(EErrCode.IllegalParam, OutcomeOf("test/find", $"'uid':'{uid}'"));

    [Answers("test/tip")]
    internal static object GiveTip(Call call)
    {
        var first = call.Company.First();
        call.As(first.Id).Grant(new Json_Gift { gold = (int)call.Number("gold") });
        long id = call.Commons.NextId();
        Call.Check(!call.Has("fail"), EErrCode.Failed);
        return new Tipped { others = call.Company.Count(), name = first.Data.Now.name, gold = first.Data.Now.gold, id = (int)id };
    }

    [Answers("test/find")]
    internal static void Find(Call call) => Call.Need(call.FindPlayer(call.Text("uid")), EErrCode.IllegalParam);

    private Tipped Tip(int gold) => Read<Tipped>(Ask("test/tip", $"\"gold\":{gold}"));

    public sealed class Tipped
    {
        public int others, gold, id;
        public string name = "";
    }
}

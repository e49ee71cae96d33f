/*
 * Takes parties through the three requests of a trip and compares the error code that each step
 * ends with. Form names the units for an area, Send lets them leave, and Fetch brings them home,
 * which works only for a trip that was sent and whose time is over. The tests move Calendar.Ahead
 * between the steps, and sign in first because Form takes its unit ids from the client's player.
 */
using static VIDA.Network;

namespace Server.Tests;

/// <summary>Parties that are sent out: what the server refuses, and what a full book is worth.</summary>
public class ExpeditionTests : ClientTest
{
    private const string Meadow = "AD_MEADOW", Quay = "AD_HARBOUR";
    private const Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod Json = default;

    private static PlayerData Player => GameManager.Instance.Player;

    [Fact]
    public void A_party_must_be_full_free_and_on_time()
    {
        SignIn();
        // Three units can be put down as a party; the number is checked only when they are to
        // leave.
        Assert.Equal(EErrCode.Success, Form(Meadow, 3));
        Assert.Equal(EErrCode.Adventure_SallyNotCondition, Send(Meadow));
        Assert.Equal(EErrCode.Adventure_NotStart, Fetch(Meadow));
        // The same four units may be named for three areas at once. They become taken when one
        // party leaves, which is why the Quay is refused further down.
        Assert.All([Meadow, Quay, "AD_BRIDGE"], area => Assert.Equal(EErrCode.Success, Form(area, 4)));
        Assert.Equal(EErrCode.Adventure_SallyNotCondition, Send("AD_BRIDGE"));

        Assert.Equal(EErrCode.Success, Send(Meadow));

        Assert.Equal(EErrCode.Adventure_Use, Send(Meadow));
        Assert.Equal(EErrCode.Adventure_SallyOfUnit, Send(Quay));
        Assert.Equal(EErrCode.Adventure_NotFix, Fetch(Meadow));
        Calendar.Ahead += TimeSpan.FromMinutes(31);
        // After 31 minutes the trip is over and can't be called off any more, only fetched, and
        // that once.
        Assert.Equal(EErrCode.Adventure_End, OutcomeOf(new ReqAdventureCancel(Meadow, null!, Json)));
        Assert.Equal(EErrCode.Success, Fetch(Meadow));
        Assert.Equal(EErrCode.Adventure_NotStart, Fetch(Meadow));
    }

    [Fact]
    public void A_party_that_left_while_the_clock_was_far_ahead_is_back_once_it_is_right()
    {
        SignIn();
        Calendar.Ahead += TimeSpan.FromDays(30);
        Ask("login");
        Form(Meadow, 4);
        Assert.Equal(EErrCode.Success, Send(Meadow));
        Calendar.Ahead -= TimeSpan.FromDays(30);
        // The trip left a month from now by the corrected clock, so it counts as still under way.
        // The login below sets this right, and then the same request succeeds.
        Assert.Equal(EErrCode.Adventure_NotFix, Fetch(Meadow));

        Ask("login");

        Assert.Equal(EErrCode.Success, Fetch(Meadow));
    }

    [Fact]
    public void A_full_page_strengthens_the_crew_from_the_next_login_on()
    {
        SignIn();
        int health = Player.Units![0].Status.param.hp;
        Form(Meadow, 4);
        // The party is formed once and stays for both trips. Two of them fill the page, which
        // gives level 1.
        for (int trip = 0; trip < 2; trip++)
        {
            Send(Meadow);
            Calendar.Ahead += TimeSpan.FromHours(1);
            Fetch(Meadow);
        }

        Restart();
        Mode = EConnectMode.Online;
        // The client logs in through its own node here, because the gain in health is worked out
        // from what a login brings. The node switches itself off when it is done.
        var login = new GameObject("Graph").Add<FlowNode_Login>();
        login.OnActivate(10);
        Until(() => !login.Enabled);

        Assert.Equal(1, AdventureManager.FindAdventureData(Meadow)!.Level);
        Assert.Equal(4, AdventureManager.FindAdventureData(Meadow)!.UnitList.Count);
        Assert.True(Player.Units![0].Status.param.hp > health);
    }

    /// <summary>
    /// The bag can't hold the item, so Clear on the 9th comes from the special terms alone; on the
    /// 20th they no longer help.
    /// </summary>
    [Theory]
    [InlineData(9, AdventureCostParam.ePlayerCostState.Clear)]
    [InlineData(20, AdventureCostParam.ePlayerCostState.NotEnoughItem)]
    public void What_special_terms_make_free_needs_nothing_in_the_bag(int day, AdventureCostParam.ePlayerCostState expected)
    {
        Calendar.Now = new(2026, 6, day, 12, 0, 0);
        SignIn();
        var fare = new AdventureCostParam();
        fare.Deserialize(new() { costs = [new() { item_iname = "IT_NOBODY_HAS", item_num = 1 }] });
        Assert.Equal(expected, fare.GetPlayerCostState("AD_PASS"));
    }

    private EErrCode Form(string area, int size) =>
        OutcomeOf(new ReqAdventureParty(area, [.. Player.Units!.Take(size).Select(static unit => unit.UniqueID)], 0, null!, Json));

    private EErrCode Send(string area) => OutcomeOf(new ReqAdventureReq(area, null!, Json));

    private EErrCode Fetch(string area) => OutcomeOf(new ReqAdventureEnd(area, null!, Json));
}

namespace Server.Tests;

/// <summary>The ways that missions offer to where they make progress.</summary>
public class MissionWayTests : SeasonedTest
{
    [Fact]
    public void A_way_is_offered_only_where_it_leads_somewhere()
    {
        var hub = GameManager.Instance;
        hub.Deserialize(Read<FlowNode_ReqLoginPack.JSON_ReqLoginPackResponse>(Ask("login/param")).quests);
        var window = new GameObject().Add<TrophyWindow>();
        var (graph, arrival) = (window.GameObject.Add<FlowNode_GameObject>(), new GameObject().Add<Arrival>());
        graph.Target = window;
        graph.OutputLinks = [.. ShortcutAttribute.Of(window).Select(way => new FlowNode.Link { Dest = arrival, SrcPinID = way.PinID })];
        var ways = new MissionShortcuts(window, MissionShortcuts.Manner.MissionList);

        var purchases = GameSettings.Instance.Shop_ShopIdToShopTypeConvTbl.Select(static shop =>
        {
            var mission = new TrophyParam { CategoryParam = new() };
            mission.Deserialize(new() { iname = shop, type = (int)TrophyConditionTypes.buyatshop, sval = [shop + ","], ival = 1 });
            return mission;
        });

        Assert.All(hub.Trophies.Concat(purchases).Where(MissionShortcuts.HasGoButton), mission =>
        {
            arrival.Count = 0;
            ways.Follow(mission);
            var refusal = Objects.First<Win_Btn_Decide_Flx>(); // says why nobody can go there yet
            Assert.True(arrival.Count == 1 || refusal.Exists(), mission.iname);
            if (refusal.Exists()) Objects.DestroyNow(refusal!.GameObject);
        });
    }

    private sealed class Arrival : FlowNode
    {
        public int Count;

        public override void OnActivate(int pinID) => Count++;
    }
}

/*
 * Asks the server about the point event that is open, and spreads the answers. PointQuestNode
 * supplies the event's name from PointQuestChapterManager.CurrentChapterParam, and the derived
 * nodes build the request in Ask and use the answer in Take. Most results end up in
 * PointQuestManager, where other screens can read them; the ranking and guild nodes also pass
 * theirs to a PointQuestRankingWindow. The two reward nodes take the chosen rewards from a
 * PointQuestReward screen, merge the answer and then publish what was received.
 */
namespace VIDA;

public partial class ReqPointQuest(string event_iname) : WebAPI("point_quest", ("event_iname", event_iname));

public partial class ReqPointQuestRanking(string event_iname, int page) : WebAPI("point_quest/ranking", ("event_iname", event_iname), ("page", page));

public partial class ReqPointQuestGuild(string event_iname) : WebAPI("guild/point_quest", ("event_iname", event_iname));

public partial class ReqPointQuestReward(string event_iname, string[] reward_inames) :
    WebAPI("point_quest/reward", ("event_iname", event_iname), ("reward_inames", reward_inames))
{
    public class RequestParam
    {
        public string event_iname = "";
        public string[] reward_inames = [];
    }
}

public partial class ReqPointQuestGuildReward(string event_iname, string[] reward_inames) :
    WebAPI("guild/point_quest/reward", ("event_iname", event_iname), ("reward_inames", reward_inames));

/// <summary>A request about the point event that the player looks at.</summary>
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(101, "Success", PinTypes.Output, 101)]
public abstract class PointQuestNode<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    /// <summary>
    /// These numbers have to match the two pins declared on the class.
    /// </summary>
    protected override (int Input, int Output) Way => (1, 101);

    /// <summary>
    /// Without a current chapter there is no event to ask about, and no request is made.
    /// </summary>
    protected override WebAPI? Ask() => PointQuestChapterManager.CurrentChapterParam is { } chapter ? Ask(chapter.iname) : null;

    protected abstract WebAPI Ask(string event_iname);

    /// <summary>Cards among the rewards are asked for anew. One that has brought a unit is presented with it.</summary>
    protected static void TellOfCards(JSON_PointQuestRewardData[]? rewards, Json_Unit[]? units)
    {
        foreach (var reward in (rewards ?? []).Where(static one => one.item_itype == (int)RaidRewardType.ConceptCard))
        {
            Player.OnDirtyConceptCardData();
            var card = ConceptCardData.CreateConceptCardDataForDisplay(reward.item_iname);
            // Cards that bring no unit, or one that the player already owns, are not presented.
            if (ConceptCardGetUnit.UnitOf(card) is not { iname: var guest } || Player.Owns(guest)) continue;
            // The unit must also be among those in the answer. A missing list counts as none.
            if (units?.Any(unit => unit.iname == guest) == true) FlowNode_ConceptCardGetUnit.AddConceptCardData(card);
        }
    }
}

[NodeType("PointQuest/Req/PointQuest", DefaultNodeColor)]
[Pin(102, "Nothing", PinTypes.Output, 102)]
[PackedAnswer<ReqPointQuest.Response>]
public partial class FlowNode_ReqPointQuest : PointQuestNode<ReqPointQuest.Response>
{
    /// <summary>The player goes on meanwhile.</summary>
    public bool IsUnasked;

    public override void OnActivate(int pinID)
    {
        // With no event chosen the flow leaves through "Nothing" and the base class is not run, so
        // no request starts.
        if (PointQuestChapterManager.CurrentChapterParam is null) ActivateOutputLinks(102);
        else base.OnActivate(pinID);
    }

    protected override WebAPI Ask(string event_iname) => new ReqPointQuest(event_iname) { IsQuiet = IsUnasked };

    protected override void Take(ReqPointQuest.Response body)
    {
        // The answer carries the whole state of the event for this player, and each part replaces
        // what PointQuestManager held through its own setter.
        PointQuestManager.SetRewardStatus(body.reward_statuses);
        PointQuestManager.SetBestPoint(body.best_points);
        PointQuestManager.SetShop(body.shop);
        PointQuestManager.SetPlayerInfo(body.my_info);
        PointQuestManager.SetRewardInfo(body.is_reward, body.is_guild_reward);
    }
}

[NodeType("PointQuest/Req/PointQuestGuild", DefaultNodeColor)]
[PackedAnswer<ReqPointQuestGuild.Response>]
public partial class FlowNode_ReqPointQuestGuild : PointQuestNode<ReqPointQuestGuild.Response>
{
    public PointQuestRankingWindow? Window;

    protected override WebAPI Ask(string event_iname) => new ReqPointQuestGuild(event_iname);

    protected override void Take(ReqPointQuestGuild.Response body)
    {
        // Kept even when no ranking window is attached, since the window is optional here.
        PointQuestManager.GuildStanding = body;
        Window.OrNull()?.SetPortData(body);
    }
}

[NodeType("PointQuest/Req/Reward", DefaultNodeColor)]
[PackedAnswer<ReqPointQuestReward.Response>]
public partial class FlowNode_ReqPointQuestReward : PointQuestNode<ReqPointQuestReward.Response>
{
    public PointQuestReward? Screen;

    /// <summary>
    /// The selection is read at the moment of asking, so Screen must be set and its choice made
    /// before this node is activated.
    /// </summary>
    protected override WebAPI Ask(string event_iname) => new ReqPointQuestReward(event_iname, Screen!.GetSelectRewardArray());

    protected override void Take(ReqPointQuestReward.Response body)
    {
        // Has to come before the merge. TellOfCards passes over units that the player owns, so a
        // unit that the merge had already added would go without its presentation.
        TellOfCards(body.rewards, body.units);
        Answer.Merge(body);
        PointQuestManager.SetRewardStatus(body.reward_statuses);
        PointQuestManager.SetRewardInfo(body.is_reward, body.is_guild_reward);
        // Comes last, when the new statuses and flags are already in place for whoever reacts to
        // the rewards.
        PointQuestManager.Publish(body.rewards);
    }
}

[NodeType("PointQuest/Req/PointQuestGuildReward", DefaultNodeColor)]
[PackedAnswer<ReqPointQuestGuildReward.Response>]
public partial class FlowNode_ReqPointQuestGuildReward : PointQuestNode<ReqPointQuestGuildReward.Response>
{
    public PointQuestReward? Screen;

    protected override WebAPI Ask(string event_iname) => new ReqPointQuestGuildReward(event_iname, Screen!.GetSelectRewardArray());

    protected override void Take(ReqPointQuestGuildReward.Response body)
    {
        // Before the merge for the same reason as with the player's own rewards: a new unit must
        // not yet count as owned.
        TellOfCards(body.rewards, body.units);
        Answer.Merge(body);
        // Builds a new standing from the three parts that this answer has in common with
        // ReqPointQuestGuild; the earlier object is dropped, not changed.
        PointQuestManager.GuildStanding = new() { reward_statuses = body.reward_statuses, guild_info = body.guild_info, guild_total_point = body.guild_total_point };
        PointQuestManager.SetRewardInfo(body.is_reward, body.is_guild_reward);
        PointQuestManager.Publish(body.rewards);
    }
}

[NodeType("PointQuest/Req/PointQuestRanking", DefaultNodeColor)]
[PackedAnswer<ReqPointQuestRanking.Response>]
public partial class FlowNode_ReqPointQuestRanking : PointQuestNode<ReqPointQuestRanking.Response>
{
    public PointQuestRankingWindow? Window;

    /// <summary>Further pages come while the player scrolls, who must not be stopped by that.</summary>
    protected override WebAPI Ask(string event_iname) =>
        new ReqPointQuestRanking(event_iname, Window!.GetNowRankingPage()) { IsQuiet = Window.GetNowRankingPage() > 1 };

    protected override void Take(ReqPointQuestRanking.Response body)
    {
        // The rows are only stored by this call; the window draws them when its update pin is
        // activated.
        Window!.SetPersonRankingData(body);
        // Keeps the rank shown elsewhere in step with the ranking. An answer without an own row
        // leaves it alone.
        if (body.my_ranking is { } own) PointQuestManager.PointQuestPlayerInfo.Rank = own.rank;
    }
}

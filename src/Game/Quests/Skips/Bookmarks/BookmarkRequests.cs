/*
 * Carries the marks and the bulk skip between QuestBookmarkWindow and the server. In the flow
 * nodes, Ask builds a request from the window and Take hands the answer on; the request classes at
 * the end hold endpoint and body. The favorites have to arrive before the window is initialized,
 * because its entries take their ticks from them. The set node sends the names when they differ
 * from what the server last had, and the skip node sends the current plan with the chosen food.
 */
namespace VIDA;

[NodeType("Bookmark/Req/QuestBookMarkFavorite")]
[Pin(1, "Request", PinTypes.Input)]
[Pin(101, "Success", PinTypes.Output, 101)]
[PackedAnswer<ReqBookmarkBulkFavorite.Response>]
public partial class FlowNode_ReqQuestBookMarkFavorite : FlowNode_QuestService<ReqBookmarkBulkFavorite.Response>
{
    protected override (int Input, int Output) Way => (1, 101);

    protected override WebAPI Ask() => new ReqBookmarkBulkFavorite(ResponseCallback).Packed();

    protected override void Take(ReqBookmarkBulkFavorite.Response body) => QuestBookmarkWindow.Instance?.SetServerDataFavorite(body.max_count, body.favorites);
}

/// <summary>Tells the server of the marks, if they have changed.</summary>
[NodeType("Bookmark/Req/QuestBookMarkSet")]
[Pin(1, "Request", PinTypes.Input)]
[Pin(101, "Success", PinTypes.Output, 101)]
public class FlowNode_ReqQuestBookMarkSet : FlowNode_QuestService<object>
{
    /// <summary>
    /// The names as they were sent. A mark changed while the request is under way is not in here,
    /// so NoteSaved leaves it counted as unsaved.
    /// </summary>
    private string[] mSent = [];

    protected override (int Input, int Output) Way => (1, 101);

    /// <summary>
    /// Without a window the node leaves by the failure pin; with nothing to save it goes on to 101
    /// without a request.
    /// </summary>
    protected override WebAPI? Ask() =>
        QuestBookmarkWindow.Instance is not { } marks ? Skip(OnFailedPinIndex)
        : marks.IsSaveFavorite() ? Skip(101)
        : new ReqBookmarkBulkSet(mSent = marks.GetCheckQuestList(), ResponseCallback);

    protected override void Take(object body) => QuestBookmarkWindow.Instance?.NoteSaved(mSent);
}

/// <summary>Skips all marked quests, and hands what that brought to the window that shows it.</summary>
[NodeType("Bookmark/Req/QuestBookMarkBulkSkip")]
[Pin(1, "Request", PinTypes.Input)]
[Pin(101, "Success", PinTypes.Output, 101)]
[PackedAnswer<ReqBookmarkBulkSkip.Response>]
public partial class FlowNode_ReqQuestBookMarkBulkSkip : FlowNode_QuestService<ReqBookmarkBulkSkip.Response>
{
    public QuestBookmarkBulkSkipWindow Target;

    /// <summary>
    /// The plan that was sent. The window replaces its Plan rather than changing it, so this one
    /// stays as the server got it.
    /// </summary>
    private BulkSkipPlan mPlan = new([]);

    protected override (int Input, int Output) Way => (1, 101);

    protected override WebAPI? Ask() => QuestBookmarkWindow.Instance is { } marks
        ? new ReqBookmarkBulkSkip(mPlan = marks.Plan, marks.DripItems, ResponseCallback).Packed()
        : Skip(OnFailedPinIndex);

    protected override void Take(ReqBookmarkBulkSkip.Response body)
    {
        Hub.TakeSpoils(body.player, body.items, body.units, body.story_ex_challenge, body.hot_deals);
        GuildRaidManager.TellEarned(body.guildraid_bp_charge);
        Hub.Deserialize(body.quests);
        Hub.TakeMissions(body.trophyprogs, body.bingoprogs, body.guild_trophies);
        // A null or empty cards array fails the Length test, so the card data is marked dirty only
        // when cards came and is_mail_cards is 0.
        if (body is { is_mail_cards: 0, cards.Length: > 0 }) Player.OnDirtyConceptCardData();
        FlowNode_ConceptCardGetUnit.AddWon(body.cards);
        Target.SetBulkSkipResultData(body.gold, body.drops, RaidResult.TakeRunes(body.runes_detail, body.rune_storage_used));

        // Missions count only what the server agreed to.
        var cleared = Player.GetClearedQuests();
        // The cleared quests are read once, after Hub.Deserialize has taken in the new quest
        // states. A target of 3 runs is one call with Count 3.
        foreach (var target in mPlan.Targets) Player.OnQuestWin(target.Iname, null, Target.Crew, target.Count, cleared);
    }
}

public partial class ReqBookmarkBulkFavorite(Network.ResponseCallback response) : WebAPI("bulk_skip/favorite", response);

public class ReqBookmarkBulkSet : WebAPI
{
    public ReqBookmarkBulkSet(string[] favorites, Network.ResponseCallback response) =>
        (name, body, callback) = ("bulk_skip/favorite/set", GetRequestString(new RequestParam { favorites = favorites }), response);

    public class RequestParam
    {
        public string[] favorites;
    }
}

public partial class ReqBookmarkBulkSkip : WebAPI
{
    /// <summary>
    /// Just names and counts go out; the stamina and experience in the plan stay on this side. With
    /// no food chosen, drip_items is an empty array.
    /// </summary>
    public ReqBookmarkBulkSkip(BulkSkipPlan plan, IEnumerable<BookmarkBulkParam> food, Network.ResponseCallback response) =>
        (name, callback, body) = ("btl/bulk_skip/exec", response, GetRequestString(new RequestParam
        {
            targets = [.. plan.Targets.Select(static target => new JSON_BookmarkBulkData { iname = target.Iname, count = target.Count })],
            drip_items = [.. food.Select(static item => new JSON_BookmarkBulkData { iname = item.Iname, count = item.Count })],
        }));

    public class RequestParam
    {
        public JSON_BookmarkBulkData[] targets;
        public JSON_BookmarkBulkData[] drip_items;
    }
}


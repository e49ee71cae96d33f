using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>A look back at the player's time. Its present is sent when it is first seen.</summary>
internal static class Reviews
{
    private const int Ready = 2;

    [Answers("gallery")]
    public static object Status(Call call) => Running(call) is { } review
        ? new ReqGallery.Response { highlight_iname = review.iname, highlight_status = Ready, is_highlight_rewarded = WasSeen(call, review) ? 1 : 0 }
        : new ReqGallery.Response { is_highlight_rewarded = 1 };

    [Answers("gallery/highlight")]
    public static object Figures(Call call)
    {
        if (Running(call) is not { } review) return new FlowNode_ReqGalleryHighlight.Json_Response { highlight_iname = "" };
        var player = call.Player;
        bool first = !WasSeen(call, review);
        if (first)
        {
            player.Collection.Change().Reviews.Add(review.iname);
            if (Tables.World.Find<JSON_HighlightGift>(review.gift) is { gifts: [_, ..] gifts }) call.Post("REVIEW", dated: false, Array.ConvertAll(gifts, GiftOf));
        }
        return new FlowNode_ReqGalleryHighlight.Json_Response
        {
            highlight_iname = review.iname,
            highlight_status = Ready,
            is_highlight_rewarded = 1,
            is_mail_reward = first ? 1 : 0,
            highlight_info = new()
            {
                player = new()
                {
                    name = player.Data.Now.name,
                    game_start = TimeManager.FromDateTime(TimeManager.FromUnixTime(player.Data.Now.newgame_at).Date), // the first day counts whole
                },
                quest = new() { clear_count = player.Quests.All.Count(static quest => quest.t == (int)QuestStates.Cleared) },
                gallery = new() { unit_count = player.Units.Count, artifact_count = player.Artifacts.Count, concept_card_count = player.Cards.Count },
                arena = new() { rank_best = player.Arena.Now.Best },
                tower = new() { veda_clear_floor = Towers.HighestOf(player), mebius_clear_floor = player.CrewClimbs.All.Select(static climb => climb.Best).DefaultIfEmpty().Max() },
                guild = GuildOf(call),
                friend = new() { count = Friends.Of(call).Count() },
            },
        };
    }

    private static JSON_HighlightGuild? GuildOf(Call call) => Guilds.Of(call, call.Player) is { } guild && call.Player.Membership.Now is var place
        ? new()
        {
            guild_name = guild.Name, level = Guilds.LevelOf(guild), member_count = guild.Members.Count, role_id = place.role_id,
            join_days = (int)(TimeSpan.FromSeconds(call.Now - place.joined_at).TotalDays + 1),
        }
        : null;

    private static bool WasSeen(Call call, JSON_HighlightParam review) => call.Player.Collection.Now.Reviews.Contains(review.iname);

    private static JSON_HighlightParam? Running(Call call) => Tables.World.Master.Highlight?.FirstOrDefault(row =>
    {
        var review = new HighlightParam();
        review.Deserialze(row);
        return review.IsAvailable(call.Date);
    });

    private static Json_Gift GiftOf(JSON_HighlightGiftData gift) => (HighlightGiftType)gift.type switch
    {
        HighlightGiftType.Gold => new() { gold = gift.num },
        HighlightGiftType.Coin => new() { coin = gift.num },
        _ => new() { iname = gift.item, num = gift.num },
    };
}

/*
 * Holds the master data of each point event: its total, guild and ranking rewards, its web page
 * and pictures, and who earns a bonus in it. The static Deserialize fills a table keyed by iname,
 * and GetPointQuestEventParam finds an event there by its chapter's name. Rewards are kept here
 * only as names. The reward getters follow them through PointQuestTotalRewardParam or
 * PointQuestRankingRewardParam to a PointQuestEventRewardParam, so those tables must be loaded
 * before a getter can find anything.
 */
namespace VIDA;

public enum PointQuestBonusPartyType { None, Unit, ConceptCard, MAX }

/// <summary>A unit or card that earns so many percent more.</summary>
public sealed record PointQuestEventBonuses(PointQuestBonusPartyType Type, string Iname, int Rate)
{
    /// <summary>
    /// A result of 0 stands for no bonus, which lets the event's own GetBonusRate pass over this
    /// row and try the next.
    /// </summary>
    public int GetBonusRate(PointQuestBonusPartyType type, string? iname) =>
        type is PointQuestBonusPartyType.Unit or PointQuestBonusPartyType.ConceptCard && iname == Iname ? Rate : 0;
}

/// <summary>An event of quests that earn points. It has the name of its chapter.</summary>
public class PointQuestEventParam
{
    public string Iname { get; private set; }
    public int Priority { get; private set; }
    public string ShopIname { get; private set; }
    public int TotalPointLimit { get; private set; }
    public string TotalRewardIname { get; private set; }
    public int GuildTotalPointLimit { get; private set; }
    public string GuildTotalRewardIname { get; private set; }
    public string RankingRewardIname { get; private set; }
    public DateTime RankingEndAt { get; private set; }
    public DateTime RewardBeginAt { get; private set; }
    public int GuildRewardAddPoint { get; private set; }
    public string WebviewUrl { get; private set; }
    public string WebviewTitle { get; private set; }
    public string BgPath { get; private set; }
    public string BannerPath { get; private set; }
    public List<PointQuestEventBonuses> Bonuses { get; private set; } = [];

    public static void Deserialize(ref ParamDictionary<string, PointQuestEventParam>? table, JSON_PointQuestEventParam[]? json) =>
        QuestRows.Index(ref table, json, static row => row.iname, static (one, row) => one.Deserialize(row));

    public static PointQuestEventParam? GetPointQuestEventParam(string? iname) => QuestRows.Find(QuestRows.Hub?.mPointQuestEventParam, iname);

    /// <summary>
    /// An unknown event gives a null end, and a comparison with null yields false. The moment of
    /// RankingEndAt itself still counts as within the period.
    /// </summary>
    public static bool IsRankingCheckPeriod(string? iname) => TimeManager.ServerTime <= GetPointQuestEventParam(iname)?.RankingEndAt;

    public void Deserialize(JSON_PointQuestEventParam json)
    {
        Iname = json.iname;
        Priority = json.priority;
        ShopIname = json.shop_iname;
        RankingRewardIname = json.ranking_reward_iname;
        (TotalPointLimit, TotalRewardIname) = (json.total_point_limit, json.total_reward_iname);
        (GuildTotalPointLimit, GuildTotalRewardIname, GuildRewardAddPoint) = (json.guild_total_point_limit, json.guild_total_reward_iname, json.guild_reward_add_point);
        (RankingEndAt, RewardBeginAt) = (MasterDate.Parse(json.ranking_end_at), MasterDate.Parse(json.reward_begin_at));
        WebviewUrl = json.webview_url;
        WebviewTitle = json.webview_title;
        BgPath = json.bg_path;
        BannerPath = json.banner_path;
        // A missing list becomes an empty one, so Bonuses can be walked without a null check. The
        // type number is cast unchecked, so one outside the enum is kept as it came.
        Bonuses = [.. (json.bonuses ?? []).Select(static row => new PointQuestEventBonuses((PointQuestBonusPartyType)row.type, row.iname, row.rate))];
    }

    /// <summary>
    /// The first rate other than 0 wins, in list order, and rates aren't summed: if two rows answer
    /// 20 and 30, the result is 20.
    /// </summary>
    public int GetBonusRate(PointQuestBonusPartyType type, string? iname) =>
        string.IsNullOrEmpty(iname) ? 0 : Bonuses.Select(bonus => bonus.GetBonusRate(type, iname)).FirstOrDefault(static rate => rate != 0);

    /// <summary>
    /// Null when either the table of steps or the set that its row names can't be found.
    /// </summary>
    public PointQuestEventRewardParam? GetPointQuestTotalRewardParam(int point) =>
        PointQuestTotalRewardParam.GetPointQuestTotalRewardParam(TotalRewardIname)?.GetPointQuestRewardParam(point);

    public PointQuestEventRewardParam? GetPointQuestGuildTotalRewardParam(int point) =>
        PointQuestTotalRewardParam.GetPointQuestTotalRewardParam(GuildTotalRewardIname)?.GetPointQuestRewardParam(point);

    public PointQuestEventRewardParam? GetPointQuestRankingRewardParam(int rank) =>
        PointQuestRankingRewardParam.GetPointQuestRankingRewardParam(RankingRewardIname)?.GetPointQuestRewardParam(rank);
}

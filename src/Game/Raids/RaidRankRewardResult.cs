/*
 * Keeps the answer of the ranking reward request for the player, the player's guild and their
 * rewards. Deserialize fills it, and FlowNode_ReqRaidReward then reads Status and the two Has
 * properties to choose whom to show a reward.
 */
namespace VIDA;

/// <summary>The places that the player and the guild took in the last season of raids, and what each is worth.</summary>
public partial class RaidRankRewardResult
{
    /// <summary>
    /// The number of a RaidRewardRankingStatus; the reward ids matter to the node only when it is
    /// GetReward.
    /// </summary>
    public int Status { get; internal set; }
    public int PeriodId { get; internal set; }
    public int Rank { get; internal set; }
    public int Score { get; internal set; }
    public string? Reward { get; internal set; }
    public int ResqueRank { get; internal set; }
    public int ResqueScore { get; internal set; }
    public string? RescueReward { get; internal set; }
    public ViewGuildData? Guild { get; internal set; }
    public int GuildRank { get; internal set; }
    public int GuildScore { get; internal set; }
    public string? GuildReward { get; internal set; }
    public string? GuildMemberReward { get; internal set; }

    /// <summary>
    /// Either ranking is enough, by bosses beaten or by rescues; null and empty ids both mean no
    /// reward.
    /// </summary>
    public bool HasOwnReward => !string.IsNullOrEmpty(Reward) || !string.IsNullOrEmpty(RescueReward);
    public bool HasGuildReward => !string.IsNullOrEmpty(GuildReward) || !string.IsNullOrEmpty(GuildMemberReward);

    /// <summary>What the answer doesn't tell stays as it was.</summary>
    public void Deserialize(ReqRaidRankingReward.Response json)
    {
        (Status, PeriodId) = (json.status, json.period_id);
        // Rank, score and reward change together or not at all: without my_info, even a reward id
        // that was sent is left aside.
        if (json.beat?.my_info is { } beat) (Rank, Score, Reward) = (beat.rank, beat.score, json.beat.reward_id);
        if (json.rescue?.my_info is { } rescue) (ResqueRank, ResqueScore, RescueReward) = (rescue.rank, rescue.score, json.rescue.reward_id);
        // Needs both the guild block and its beat part; without either, all guild values stay.
        if (json.my_guild_info is not { beat: { } guild } own) return;
        GuildRank = guild.rank;
        GuildScore = guild.score;
        // Two ids from the same block: this one for the guild, the next for its member.
        GuildReward = own.guild_reward_id;
        GuildMemberReward = own.reward_id;
        if (own.guild is not null) Guild = ViewGuildData.From(own.guild);
    }
}

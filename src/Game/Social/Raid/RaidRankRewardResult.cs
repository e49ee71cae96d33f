namespace VIDA;

/// <summary>The places that the player and the guild took in the last season of raids, and what each is worth.</summary>
public partial class RaidRankRewardResult
{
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
}

namespace VIDA;

public partial class GameManager
{
    private static string? sBattleVersion;

    /// <summary>By which rules battles are reckoned. Players with different ones can't meet.</summary>
    public string? BattleVersion
    {
        get => sBattleVersion;
        set => sBattleVersion = value;
    }

    public int RankMatchScheduleId { get; set; } = -1;

    public List<VersusRankMissionParam> GetVersusRankMissionList(int schedule_id) => [];
}

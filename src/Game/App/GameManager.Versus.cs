namespace VIDA;

public partial class GameManager
{
    public int RankMatchScheduleId { get; set; } = -1;

    public List<VersusRankMissionParam> GetVersusRankMissionList(int schedule_id) => [];
}

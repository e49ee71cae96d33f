/*
 * Carries the state of one auto-repeat run, as a nested record shared by the start, progress and
 * end responses.
 */
namespace VIDA;

[Wire]
public partial class Json_AutoRepeatQuestData
{
    public string qid;
    public int[] units;
    public string start_time;
    public int time_per_lap;
    public int lap_num;
    public int lap_num_not_box;
    public int is_full_box;
    public int stop_reason;
    public int current_lap_num;
    public int gold;
    public BattleCore.Json_BtlDrop[][] drops;
    public int auto_repeat_check;
}

/*
 * Carries a dated period for one mode, with draft settings and its openings nested.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusEnableTimeParam
{
    public int id;
    public int mode;
    public string begin_at;
    public string end_at;
    public int draft_id;
    public int draft_type;
    public int[] friend_draft_ids;
    public JSON_VersusEnableTimeScheduleParam[] schedule;
}

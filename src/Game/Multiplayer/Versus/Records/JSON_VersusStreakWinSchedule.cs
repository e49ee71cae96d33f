/*
 * Carries a dated streak period and its judge number.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusStreakWinSchedule
{
    public int id;
    public int judge;
    public string begin_at;
    public string end_at;
}

/*
 * One category of challenge missions, its period still as text.
 */
namespace VIDA;

[Wire]
public partial class JSON_ChallengeCategoryParam
{
    public string iname;
    public string begin_at;
    public string end_at;
    public int prio;
    public string beginner_period;
}

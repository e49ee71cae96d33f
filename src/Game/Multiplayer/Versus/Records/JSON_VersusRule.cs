/*
 * Carries the coin figures of one mode within dates.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusRule
{
    public int id;
    public string begin_at;
    public string end_at;
    public int vsmode;
    public int getcoin;
    public int rate;
}

/*
 * Carries one row of AI settings as plain numbers and arrays, without logic or checks. A field
 * that nothing sets stays 0 or null, so a reader has to allow for null in the four arrays.
 */
namespace VIDA;

[Wire]
public partial class JSON_AIParam
{
    public string iname;
    public int role;
    public int prm;
    public int prmprio;
    public int notprio;
    public int best;
    public int sneak;
    public int notmov;
    public int notact;
    public int notskl;
    public int notavo;
    public int notmpd;
    public int sos;
    public int heal;
    public int gems;
    public int notsup_hp;
    public int notsup_num;
    public int[] skill;
    public int csff;
    public int[] skil_prio;
    public int[] buff_prio;
    public int buff_self;
    public int buff_border;
    public int[] cond_prio;
    public int cond_border;
    public int safe_border;
    public int gosa_border;
    public int use_old_sort;
}

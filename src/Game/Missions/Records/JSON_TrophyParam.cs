/*
 * One mission as a flat table row: its texts, its condition, its rewards and how it is listed.
 * Flags are integers, and other records are referred to by iname.
 */
namespace VIDA;

[Wire]
public partial class JSON_TrophyParam
{
    public string iname;
    public string name;
    public string expr;
    public string[] flg_quests;
    public int ymd_start;
    public string category;
    public int disp;
    public int type;
    public string[] sval;
    public int ival;
    /// <summary>
    /// Rewards sit in numbered columns instead of arrays, so each iname belongs to the num with the
    /// same number. Items and artifacts have three such pairs, cards two.
    /// </summary>
    public string reward_item1_iname;
    public string reward_item2_iname;
    public string reward_item3_iname;
    public int reward_item1_num;
    public int reward_item2_num;
    public int reward_item3_num;
    public int reward_gold;
    public int reward_coin;
    public int reward_exp;
    public int reward_stamina;
    public string reward_artifact1_iname;
    public string reward_artifact2_iname;
    public string reward_artifact3_iname;
    public int reward_artifact1_num;
    public int reward_artifact2_num;
    public int reward_artifact3_num;
    public string parent_iname;
    public int help;
    public string reward_cc_1_iname;
    public int reward_cc_1_num;
    public string reward_cc_2_iname;
    public int reward_cc_2_num;
    public int newapi;
    public int hide_flag;
    public int prio_reward;
    public int disable_notify;
    public int star_num;
    public int is_ended;
}

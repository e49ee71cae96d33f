/*
 * Holds one floor row of a single-player tower as plain wire data; GameManager.ReadTowers makes a
 * TowerFloorParam of it, which is found by tower_id and linked to its predecessor by cond_quest.
 */
namespace VIDA;

[Wire]
public partial class JSON_TowerFloorParam
{
    public string iname;
    public string title;
    public string name;
    public string expr;
    public string cond;
    public string tower_id;
    public string cond_quest;
    public string rdy_cnd;
    public string reward_id;
    public JSON_MapParam[] map;
    public string deck;
    public byte[] tag;
    public byte hp_recover_rate;
    public byte pt;
    public byte lv;
    public byte joblv;
    public byte can_help;
    public byte floor;
    public byte is_unit_chg;
    public int naut;
    public string me_id;
    public int is_wth_no_chg;
    public string wth_set_id;
    public string mission;
}

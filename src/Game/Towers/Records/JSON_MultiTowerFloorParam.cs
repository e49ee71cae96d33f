/*
 * Holds one floor row of a multi-player tower as plain wire data with its maps nested; unlike
 * JSON_TowerFloorParam it has a numeric id, and cond_floor in place of cond_quest.
 */
namespace VIDA;

[Wire]
public partial class JSON_MultiTowerFloorParam
{
    public int id;
    public string title;
    public string name;
    public string expr;
    public string cond;
    public string tower_id;
    public int cond_floor;
    public string reward_id;
    public JSON_MapParam[] map;
    public short pt;
    public short lv;
    public short joblv;
    public short floor;
    public short unitnum;
    public short notcon;
    public string me_id;
    public int is_wth_no_chg;
    public string wth_set_id;
    public int is_skip;
    public string iname;
    public string rdy_cnd;
}

/*
 * Holds one tower's row as plain wire data; GameManager.ReadTowers makes a TowerParam of it, whose
 * score_iname picks the table by which a climb is scored.
 */
namespace VIDA;

[Wire]
public partial class JSON_TowerParam
{
    public string iname;
    public string name;
    public string expr;
    public string banr;
    public string item;
    public string bg;
    public string floor_bg_open;
    public string floor_bg_close;
    public string eventURL;
    public short unit_recover_minute;
    public short unit_recover_coin;
    public byte can_unit_recover;
    public byte is_down;
    public byte is_view_ranking;
    public short unlock_level;
    public string unlock_quest;
    public string url;
    public short floor_reset_coin;
    public string score_iname;
}

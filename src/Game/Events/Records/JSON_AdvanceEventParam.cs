/*
 * Plain wire record of an advance event, with keys, texts and links as strings and its modes
 * nested in mode_info.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdvanceEventParam
{
    public string iname;
    public int trans_type;
    public int priority;
    public string area_id;
    public string name;
    public string box_iname;
    public int event_ui_index;
    public string event_banner;
    public string event_detail_url;
    public string boss_hint_url;
    public JSON_AdvanceEventModeInfoParam[] mode_info;
}

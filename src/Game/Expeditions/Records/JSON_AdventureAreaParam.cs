/*
 * Describes an area on the wire, with its condition arrays and web view fields; each nested quest
 * refers to its cost, reward, condition and buff by string id.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdventureAreaParam
{
    public string iname;
    public string area_name;
    public string[] cond_areas;
    public int[] cond_levels;
    public int ui_index;
    public string webview_url;
    [Words] public string webview_title;
    public QuestInfo[] quests;

    [Wire]
    public partial class QuestInfo
    {
        public string adv_time;
        public string cost_id;
        public string reward_id;
        public string cond_id;
        public string buff_id;
        public string buff_name;
        public string buff_desc;
    }
}

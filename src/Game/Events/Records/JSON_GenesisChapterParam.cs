/*
 * Wire record of a genesis chapter, with keys, texts and links as strings and its modes nested in
 * mode_info.
 */
namespace VIDA;

[Wire]
public partial class JSON_GenesisChapterParam
{
    public string iname;
    public int priority;
    public string area_id;
    public string name;
    public string box_iname;
    public int chapter_ui_index;
    public string chapter_banner;
    public string chapter_detail_url;
    public string boss_hint_url;
    public JSON_GenesisChapterModeInfoParam[] mode_info;
}

/*
 * Wire record for one mode of a genesis chapter, naming its stars, boss, rewards and lap boss by
 * id.
 */
namespace VIDA;

[Wire]
public partial class JSON_GenesisChapterModeInfoParam
{
    public string star_id;
    public int liberation_qno;
    public string boss_unit_id;
    public int boss_hp;
    public string boss_ch_item_id;
    public int boss_ch_item_num;
    public string boss_reward_id;
    public int mode_ui_index;
    public string lap_boss_id;
}

/*
 * Holds a draw-card entry with its begin and end as text, and card and miss counts per draw.
 */
namespace VIDA;

[Wire]
public partial class JSON_DrawCardParam
{
    public string iname;
    public string begin_at;
    public string end_at;
    public DrawInfo[] draw_infos;
    public int type;

    [Wire]
    public partial class DrawInfo
    {
        public int card_num;
        public int miss_num;
        public string dc_reward_id;
    }
}

/*
 * A star mission with its period as text; each step pairs the stars it needs with a reward.
 */
namespace VIDA;

[Wire]
public partial class JSON_TrophyStarMissionParam
{
    public string iname;
    public int type;
    public string begin_at;
    public string end_at;
    public StarSetParam[] stars;

    [Wire]
    public partial class StarSetParam
    {
        public int require_star;
        public string reward_id;
        public int icon;
    }
}

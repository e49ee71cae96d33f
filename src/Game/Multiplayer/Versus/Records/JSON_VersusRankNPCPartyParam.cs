/*
 * Carries a machine-played party with its class and span of points; the three units are named by
 * id, not nested.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusRankNPCPartyParam
{
    public int id;
    [Words] public string name;
    public int lv;
    public int rankmatch_class;
    public int view_point;
    public int point_min;
    public int point_max;
    public int unit1_id;
    public int unit2_id;
    public int unit3_id;
    public int is_conceptcard_ls;
    public string award_id;
}

namespace VIDA;

[Wire]
public partial class JSON_GvGNodeParam : JSON_GvGMasterParam
{
    public int id;
    public int period_id;
    [Words] public string name;
    public int rank;
    public int init_position;
    public int defense_max;
    public string quest_id;
    public int first_half_point;
    public int point;
    public string node_reward_id;
    public int npc_party_id;
    public string consecutive_debuff_id;
    public int consecutive_debuff_max;
    public int[] adjacent_node;
}

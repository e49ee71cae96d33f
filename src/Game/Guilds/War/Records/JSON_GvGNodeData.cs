namespace VIDA;

[Wire]
public partial class JSON_GvGNodeData
{
    public int iid;
    public int id;
    public int state;
    public int gid;
    public int declared_gid;
    public long capture_time;
    public long attack_enable_time;
    public int defense_party_num;
}

namespace VIDA;

[Wire]
public partial class JSON_GvGResult
{
    public int rank;
    public int point;
    public int[] capture_nodes;
}

namespace VIDA;

[Wire]
public partial class JSON_SupportHistory
{
    public long iid;
    public int from;
    public int times;
    public int last;
    public int gold;
    public int elem;
}

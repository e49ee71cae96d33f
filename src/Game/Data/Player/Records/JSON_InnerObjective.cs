namespace VIDA;

[Wire]
public partial class JSON_InnerObjective
{
    public bool IsTakeoverProgress => is_takeover_progress == 1;
    public int type;
    public string val;
    public string item;
    public int num;
    public int item_type;
    public int is_takeover_progress;
}

namespace VIDA;

[Wire]
public partial class JSON_ConceptLimitUpItem
{
    public string iname;
    public int num;
    public int all;
    public string[] cc_groups;
    public string[] cards;
    public string[] ignore;
}

namespace VIDA;

[Wire]
public partial class JSON_MapEffectParam
{
    public string iname;
    public string name;
    public string expr;
    public string[] skills;
}

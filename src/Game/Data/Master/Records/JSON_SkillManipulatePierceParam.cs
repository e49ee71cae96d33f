namespace VIDA;

[Wire]
public partial class JSON_SkillManipulatePierceParam
{
    public string iname;
    public int manipulate;
    public int dmg_type;
    public int is_pierce;
    public int is_break;
    public int[] is_elems;
    public string effect;
}

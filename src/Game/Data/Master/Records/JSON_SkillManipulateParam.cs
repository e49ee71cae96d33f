namespace VIDA;

[Wire]
public partial class JSON_SkillManipulateParam
{
    public string iname;
    public int manipulate;
    public int type;
    public int ini;
    public int max;
    public int ratio;
    public int dmg_type;
    public int[] is_elems;
    public string effect;
}

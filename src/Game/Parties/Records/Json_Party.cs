namespace VIDA;

[Wire]
public partial class Json_Party
{
    public string ptype;
    public long[] units;
    public int flg_sel;
    public int flg_seldef;

    /// <summary>The player has chosen its members. Otherwise they follow the story's party.</summary>
    public int formed;
}

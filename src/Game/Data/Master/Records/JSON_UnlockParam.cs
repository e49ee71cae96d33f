namespace VIDA;

[Wire]
public partial class JSON_UnlockParam
{
    public string iname;
    public int lv;
    public int vip;
    public string[] quests;
    public string ow_qst_txt;
}

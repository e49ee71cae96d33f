namespace VIDA;

[Wire]
public partial class JSON_ExtraQuestClearElementProgress
{
    public string iname;
    public int[] types;
}

namespace VIDA;

[Wire]
public partial class JSON_QuestLobbyNewsParam
{
    public int category;
    public string begin_at;
    public string end_at;
    public int show_type;
}

namespace VIDA;

public partial class JSON_ArenaWinResult : JSON_ArenaResult
{
    public string scale;
}

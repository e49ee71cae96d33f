namespace VIDA;

public partial class JSON_GenesisCMS
{
    public int use_cms;
    public JSON_GenesisParam[] genesis_list;
}

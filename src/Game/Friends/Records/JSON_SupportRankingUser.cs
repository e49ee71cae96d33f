namespace VIDA;

[Wire]
public partial class JSON_SupportRankingUser
{
    public JSON_SupportMyInfo my_info;
    public JSON_SupportRanking[] ranking;
}

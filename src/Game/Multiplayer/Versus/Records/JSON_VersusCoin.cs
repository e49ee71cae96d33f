/*
 * Carries one map's coin counts, which VersusCoinParam copies unchanged.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusCoin
{
    public string iname;
    public string coin_iname;
    public int win_cnt;
    public int lose_cnt;
    public int draw_cnt;
}

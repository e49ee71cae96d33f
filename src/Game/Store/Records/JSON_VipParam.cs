/*
 * Carries one raw VIP row: an exp value beside plain integer allowances.
 */
namespace VIDA;

[Wire]
public partial class JSON_VipParam
{
    public int exp;
    public int ticket;
    public int buy_coin_bonus;
    public int buy_coin_num;
    public int buy_stmn_num;
    public int reset_elite;
    public int reset_arena;
}

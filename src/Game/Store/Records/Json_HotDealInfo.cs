/*
 * Carries one raw hot deal, its start and end as 64-bit numbers.
 */
namespace VIDA;

[Wire]
public partial class Json_HotDealInfo
{
    public string buy_coin_product_id;
    public string product_id;
    public long start_time;
    public long end_time;
    public int is_confirm;
}

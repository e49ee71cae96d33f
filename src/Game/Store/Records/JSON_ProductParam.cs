/*
 * Carries one raw store product, with its paid and free coins apart and its sale details nested as
 * an object of their own.
 */
namespace VIDA;

[Wire]
public partial class JSON_ProductParam
{
    public string id;
    public string product_id;
    public string platform;
    [Words] public string name;
    [Words] public string description;
    public int additional_paid_coin;
    public int additional_free_coin;
    public int remain_num;
    public JSON_ProductSaleInfo sale;
    public int enabled;
    public int remaining_days;
    public string tab;
}

/*
 * Carries raw sale details, whose end_date is a 64-bit number.
 */
namespace VIDA;

[Wire]
public partial class JSON_ProductSaleInfo
{
    public string name;
    public string description;
    public int additional_free_coin;
    public int remain_num;
    public long end_date;
}

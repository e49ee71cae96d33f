/*
 * Carries the raw remaining count for one id and its product_id.
 */
namespace VIDA;

[Wire]
public partial class JSON_ProductBuyCoinParam
{
    public string id;
    public string product_id;
    public int remain_num;
}

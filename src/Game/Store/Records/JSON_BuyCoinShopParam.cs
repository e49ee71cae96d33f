/*
 * Carries one raw shop row, whose opening and closing times arrive as text.
 */
namespace VIDA;

[Wire]
public partial class JSON_BuyCoinShopParam
{
    public string shop_id;
    public int shop_type;
    [Words] public string display_name;
    public string begin_at;
    public string end_at;
    public string url;
}

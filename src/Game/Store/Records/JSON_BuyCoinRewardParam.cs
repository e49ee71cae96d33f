/*
 * Carries a raw reward with its gift message and its nested reward lines.
 */
namespace VIDA;

[Wire]
public partial class JSON_BuyCoinRewardParam
{
    public string id;
    public int draw_type;
    public string draw_iname;
    [Words] public string gift_message;
    public JSON_BuyCoinRewardItemParam[] rewards;
}

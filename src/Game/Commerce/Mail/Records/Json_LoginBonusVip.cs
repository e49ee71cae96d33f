/*
 * Holds the number lv of a VIP login bonus.
 */
namespace VIDA;

public partial class Json_LoginBonusVip
{
    public int lv;
}

/*
 * Pairs an iname with its num for premium login bonuses.
 */
namespace VIDA;

public partial class Json_PremiumLoginBonusItem
{
    public string iname;
    public int num;
}

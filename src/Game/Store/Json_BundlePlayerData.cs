/*
 * Carries three coin counts side by side, without adding them up.
 */
namespace VIDA;

public partial class Json_BundlePlayerData
{
    public int free_coin;
    public int paid_coin;
    public int com_coin;
}

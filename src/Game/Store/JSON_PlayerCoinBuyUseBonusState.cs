/*
 * Carries the total that is kept under one iname.
 */
namespace VIDA;

public partial class JSON_PlayerCoinBuyUseBonusState
{
    public string iname;
    public int total;
}

/*
 * Carries the point bonus for one length of win chain.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelChainWinPointParam
{
    public int chain;
    public int pt_bonus;
}

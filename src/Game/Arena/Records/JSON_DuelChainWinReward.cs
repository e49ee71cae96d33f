/*
 * Ties one length of win chain to a reward's name.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelChainWinReward
{
    public int chain;
    public string reward;
}

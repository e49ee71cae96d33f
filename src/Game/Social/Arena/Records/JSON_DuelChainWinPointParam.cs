/*
 * Carries the bonus points that go with a chain of wins.
 */
namespace VIDA;

public partial class JSON_DuelChainWinPointParam
{
    public int chain;
    public int pt_bonus;
}

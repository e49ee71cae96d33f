/*
 * Carries a lottery state as one string, with no logic.
 */
namespace VIDA;

public partial class JSON_RuneLotteryStatePack
{
    public string base_state;
}

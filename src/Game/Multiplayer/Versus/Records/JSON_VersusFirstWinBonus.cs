/*
 * Carries the rewards for a first win within dates.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusFirstWinBonus
{
    public int id;
    public string begin_at;
    public string end_at;
    public JSON_VersusWinBonusReward[] rewards;
}

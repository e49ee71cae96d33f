/*
 * Carries the rewards that belong to one count of wins.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusStreakWinBonus
{
    public int id;
    public int wincnt;
    public JSON_VersusWinBonusReward[] rewards;
}

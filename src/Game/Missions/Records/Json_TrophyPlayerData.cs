/*
 * Player amounts in a mission's answer; coin and stamina are records themselves.
 */
namespace VIDA;

[Wire]
public partial class Json_TrophyPlayerData
{
    public int exp;
    public int gold;
    public Json_Coin coin;
    public Json_Stamina stamina;
}

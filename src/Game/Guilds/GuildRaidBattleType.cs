namespace VIDA;

public enum GuildRaidBattleType
{
    Main = 1,
    Mock = 2, // for practice
}

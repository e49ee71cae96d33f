/*
 * Extends guild and guild member data with a place in a ranking. Each constructor lets the
 * inherited Deserialize fill the common fields, then sets rank and combat power, which cannot
 * change afterwards.
 */
namespace VIDA;

public class CombatPowerRankingViewGuild : ViewGuildData
{
    public CombatPowerRankingViewGuild(JSON_CombatPowerRankingViewGuild json)
    {
        Deserialize(json);
        (Rank, CombatPower) = (json.rank, json.combat_power);
    }

    public int Rank { get; }
    public long CombatPower { get; }
}

public class CombatPowerRankingGuildMember : GuildMemberData
{
    public CombatPowerRankingGuildMember(JSON_CombatPowerRankingGuildMember json)
    {
        Deserialize(json);
        (Rank, CombatPower) = (json.rank, json.combat_power);
    }

    public int Rank { get; }
    public long CombatPower { get; }
}

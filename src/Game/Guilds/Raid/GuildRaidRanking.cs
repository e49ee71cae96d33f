namespace VIDA;

public record GuildRaidRanking(int Rank, long Score, GuildRaidRankingGuild Guild)
{
    public static GuildRaidRanking? From(JSON_GuildRaidRanking? json) => json?.guild is null ? null
        : new(json.rank, json.score, MasterRows.One(json.guild, static (GuildRaidRankingGuild guild, JSON_GuildRaidRankingGuild row) => guild.Deserialize(row)));
}

/// <summary>A guild with its members as the ranking counts them.</summary>
public class GuildRaidRankingGuild : ViewGuildData
{
    public int MemberCount { get; private set; }
    public int MemberMax { get; private set; }

    public void Deserialize(JSON_GuildRaidRankingGuild json)
    {
        base.Deserialize(json);
        (MemberCount, MemberMax) = (json.member_count, json.member_max);
    }
}

/// <summary>A member's line in a ranking. A rank, score or strength of -1 is none.</summary>
public record GuildRaidRankingMember(int Role, int Rank, long Score, string Name, int Lv, UnitParam? Unit, int UnitStrengthTotal)
{
    /// <summary>Those that the member has hurt.</summary>
    public List<GuildRaidRankingMemberBoss> Bosses { get; init; } = [];

    public static GuildRaidRankingMember? From(JSON_GuildRaidRankingMember? json)
    {
        var unit = GameManager.Instance.FindUnitParam(json?.unit);
        return json is null || (json.unit is not null && unit is null) ? null : new(json.role, json.rank, json.score, json.name, json.lv, unit, json.unit_strength_total)
        {
            Bosses = [.. (json.bosses ?? []).Where(static boss => boss is { rank: > 0 }).Select(static boss => new GuildRaidRankingMemberBoss(boss.boss_id, boss.rank))],
        };
    }
}

/// <summary>A member's place against one boss.</summary>
public record GuildRaidRankingMemberBoss(int BossId, int Rank);

/// <summary>What a member did to one boss in one lap.</summary>
public record GuildRaidRankingDamage(GuildRaidRankingMember Member, int BossId, int Round, DateTime? KnockDownAt)
{
    public GuildRaidBossParam? Boss => GameManager.Instance.GetGuildRaidBossParam(BossId);

    public static GuildRaidRankingDamage? From(JSON_GuildRaidRankingDamage json)
    {
        var unit = GameManager.Instance.FindUnitParam(json.unit);
        return json.unit is not null && unit is null ? null : new(new(json.role, json.rank, json.score, json.name, json.lv, unit, json.unit_strength_total),
            json.boss_id, json.round, json.knock_down_at > 0 ? TimeManager.FromUnixTime(json.knock_down_at) : null);
    }
}

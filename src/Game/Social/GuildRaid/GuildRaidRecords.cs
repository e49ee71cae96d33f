namespace VIDA;

/// <summary>How a boss stands.</summary>
public class GuildRaidBossInfo
{
    public int BossId { get; set; }
    public int CurrentHP { get; set; }
    public int MaxHP { get; set; }

    public GuildRaidBossParam? Param => GameManager.Instance.GetGuildRaidBossParam(BossId);

    public bool Deserialize(JSON_GuildRaidBossInfo? json)
    {
        if (json is null) return false;
        (BossId, CurrentHP) = (json.boss_id, json.current_hp);
        if (Param is not { } boss) return false;
        MaxHP = GuildRaidBossParam.CalcMaxHP(boss, GuildRaidManager.Instance?.CurrentRound ?? GuildRaidManager.START_ROUND);
        return true;
    }
}

/// <summary>A member who is fighting a boss right now.</summary>
public record GuildRaidChallengingPlayer(string Name, UnitParam Unit, int Lv, GuildMemberData.eRole Role, string? Award, DateTime ChallengeTime)
{
    public static GuildRaidChallengingPlayer? From(JSON_GuildRaidChallengingPlayer json) => GuildRaidRankingMember.UnitOf(json.unit) is { } unit
        ? new(json.name, unit, json.lv, (GuildMemberData.eRole)json.role_id, json.selected_award, TimeManager.FromUnixTime(json.challenge_time)) : null;
}

public record GuildRaidRanking(int Rank, long Score, ViewGuildData Guild, int MemberCount, int MemberMax)
{
    public static GuildRaidRanking? From(JSON_GuildRaidRanking? json) =>
        ViewGuildData.From(json?.guild) is { } guild ? new(json!.rank, json.score, guild, json.guild.member_count, json.guild.member_max) : null;
}

/// <summary>A member's line in a ranking. A rank, score or strength of -1 is none.</summary>
public record GuildRaidRankingMember(int Role, int Rank, long Score, string Name, int Lv, UnitParam? Unit, int UnitStrengthTotal)
{
    /// <summary>Those that the member has hurt.</summary>
    public List<GuildRaidRankingMemberBoss> Bosses { get; init; } = [];

    public static GuildRaidRankingMember? From(JSON_GuildRaidRankingMember? json) => json is null || (json.unit is not null && UnitOf(json.unit) is null) ? null
        : new(json.role, json.rank, json.score, json.name, json.lv, UnitOf(json.unit), json.unit_strength_total)
        {
            Bosses = [.. (json.bosses ?? []).Where(static boss => boss.rank > 0).Select(static boss => new GuildRaidRankingMemberBoss(boss.boss_id, boss.rank))],
        };

    internal static UnitParam? UnitOf(string? iname) =>
        iname is not null && GameManager.Instance.MasterParam.ContainsUnitID(iname) ? GameManager.Instance.MasterParam.GetUnitParam(iname) : null;
}

/// <summary>A member's place against one boss.</summary>
public record GuildRaidRankingMemberBoss(int BossId, int Rank);

/// <summary>What a member did to one boss in one lap.</summary>
public record GuildRaidRankingDamage(GuildRaidRankingMember Member, int BossId, int Round, DateTime? KnockDownAt)
{
    public GuildRaidBossParam? Boss => GameManager.Instance.GetGuildRaidBossParam(BossId);

    public static GuildRaidRankingDamage? From(JSON_GuildRaidRankingDamage json)
    {
        var unit = GuildRaidRankingMember.UnitOf(json.unit);
        return json.unit is not null && unit is null ? null : new(new(json.role, json.rank, json.score, json.name, json.lv, unit, json.unit_strength_total),
            json.boss_id, json.round, json.knock_down_at > 0 ? TimeManager.FromUnixTime(json.knock_down_at) : null);
    }
}

public record GuildRaidMailListItem(int MailId, int Round, string Message, int BossId, string RewardId, GuildRaidRewardType RewardType)
{
    public static GuildRaidMailListItem From(JSON_GuildRaidMailListItem json) =>
        new(json.mid, json.round, json.msg, json.boss_id, json.reward_id, (GuildRaidRewardType)json.reward_type);
}

/// <summary>A line of the guild's log. One with nothing but a report's id is what a button carries to open that report.</summary>
public record GuildRaidBattleLog(int ReportId, string Message = "", DateTime PostedAt = default)
{
    public static GuildRaidBattleLog From(JSON_GuildRaidBattleLog json) =>
        new(json.report_id, ChatLog.WithUnitName(json.message ?? ""), TimeManager.FromUnixTime(json.posted_at));
}

/// <summary>One battle, with the party that fought it in the order of its slots.</summary>
public record GuildRaidReportData(int ReportId, int BossId, int Round, int Damage, DateTime PostedAt, List<UnitData?> Deck, bool CanPost)
{
    public static GuildRaidReportData From(JSON_GuildRaidReport json, bool canPost) =>
        new(json.report_id, json.boss_id, json.round, json.damage, TimeManager.FromUnixTime(json.posted_at), UnitsOf(json.deck), canPost);

    public static List<UnitData?> UnitsOf(JSON_GuildRaidDeck? deck) =>
        [.. (deck?.units ?? []).Select(static json => string.IsNullOrEmpty(json?.iname) ? null : FriendData.UnitOf(json))];
}

/// <summary>As much of a list as the server has sent, a page at a time.</summary>
public class GuildRaidPages<T> where T : class
{
    public List<T> List { get; } = [];

    /// <summary>The line of the player, or of the player's guild.</summary>
    public T? Self { get; private set; }

    public int Page { get; private set; } = 1;
    public int PageTotal { get; private set; } = 1;

    public bool HasMore => Page < PageTotal;

    public int Next(bool overwrite) => overwrite ? 1 : Page + 1;

    public void Take<TJson>(TJson[]? lines, Func<TJson, T?> read, int total, bool overwrite, T? self = null)
    {
        if (overwrite) List.Clear();
        List.AddRange((lines ?? []).Where(static line => line is not null).Select(read).OfType<T>());
        (Page, PageTotal, Self) = (Next(overwrite), total, self ?? Self);
    }
}

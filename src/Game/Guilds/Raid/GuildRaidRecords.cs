/*
 * Turns the server's rows about bosses, fighting members, mail and the battle log into objects for
 * the game. GuildRaidBossInfo is filled in place by Deserialize, while the records are built whole
 * by their From methods. Unit, boss and award ids are looked up through GameManager.
 */
namespace VIDA;

/// <summary>How a boss stands.</summary>
public class GuildRaidBossInfo
{
    public int BossId { get; set; }
    public int CurrentHP { get; set; }
    public int MaxHP { get; set; }

    /// <summary>
    /// Looked up anew on each read, so it follows BossId, and Deserialize must set that id before
    /// it asks for the boss.
    /// </summary>
    public GuildRaidBossParam? Param => GameManager.Instance.GetGuildRaidBossParam(BossId);

    public bool Deserialize(JSON_GuildRaidBossInfo? json)
    {
        if (json is null) return false;
        (BossId, CurrentHP) = (json.boss_id, json.current_hp);
        if (Param is not { } boss) return false;
        // Worked out once, for the round current at this moment or START_ROUND without a manager;
        // a later change of round doesn't reach it.
        MaxHP = GuildRaidBossParam.CalcMaxHP(boss, GuildRaidManager.Instance?.CurrentRound ?? GuildRaidManager.START_ROUND);
        return true;
    }
}

/// <summary>A member who is fighting a boss right now.</summary>
public record GuildRaidChallengingPlayer(string Name, UnitParam Unit, int Lv, GuildMemberData.eRole Role, AwardParam? SelectedAward, DateTime ChallengeTime)
{
    /// <summary>
    /// Gives null when the unit isn't found, so a caller has to expect gaps.
    /// </summary>
    public static GuildRaidChallengingPlayer? From(JSON_GuildRaidChallengingPlayer json) => GameManager.Instance.FindUnitParam(json.unit) is { } unit
        ? new(json.name, unit, json.lv, (GuildMemberData.eRole)json.role_id, string.IsNullOrEmpty(json.selected_award) ? null : GameManager.Instance.MasterParam.GetAwardParam(json.selected_award),
            TimeManager.FromUnixTime(json.challenge_time)) : null;
}

public record GuildRaidMailListItem(int MailId, int Round, string Message, int BossId, string RewardId, GuildRaidRewardType RewardType)
{
    /// <summary>
    /// The reward type is cast by number: 0 is Beat, 2 is HpRatio. Reordering that enum would
    /// change what mails mean.
    /// </summary>
    public static GuildRaidMailListItem From(JSON_GuildRaidMailListItem json) =>
        new(json.mid, json.round, json.msg, json.boss_id, json.reward_id, (GuildRaidRewardType)json.reward_type);
}

/// <summary>A line of the guild's log. One with nothing but a report's id is what a button carries to open that report.</summary>
public record GuildRaidBattleLog(int ReportId, string Message = "", DateTime PostedAt = default)
{
    public static GuildRaidBattleLog From(JSON_GuildRaidBattleLog json) =>
        new(json.report_id, ChatLog.ReadReport(json.message), TimeManager.FromUnixTime(json.posted_at));
}

/*
 * Keeps a raid's times and its row of bosses, read from master data. WorldRaidManager finds the
 * running raid with IsWithinPeriod, while IsWithinChallenge tells whether its bosses can still be
 * fought. Each BossInfo ties a boss to its buff and rewards by id and looks the params up when
 * they are read, so their lists needn't be filled while the raid itself is being read.
 */
namespace VIDA;

/// <summary>A time in which all players fight the same row of bosses.</summary>
public class WorldRaidParam
{
    public string Iname { get; private set; }
    public DateTime BeginAt { get; private set; }
    public DateTime ChallengeEndAt { get; private set; }

    /// <summary>From then on the rewards of the ranking can be fetched.</summary>
    public DateTime RankingPermitAt { get; private set; }
    public DateTime EndAt { get; private set; }
    public string DescURL { get; private set; }
    public string DescTitle { get; private set; }
    /// <summary>
    /// The order counts: WorldRaidBossManager keeps the chosen boss as an index into this list, and
    /// WorldRaidNoticeData keeps its marks by the same index.
    /// </summary>
    public List<BossInfo> BossInfoList { get; private set; } = [];

    public static void Deserialize(ref List<WorldRaidParam>? list, JSON_WorldRaidParam[]? json) =>
        QuestRows.Fill(ref list, json, static (raid, row) => raid.Deserialize(row));

    public static WorldRaidParam? GetParam(string? iname) => QuestRows.Hub?.WorldRaidParamList?.Find(raid => raid.Iname == iname);

    public void Deserialize(JSON_WorldRaidParam json)
    {
        var day = MasterDate.Parse(json.event_day);
        (Iname, DescURL, DescTitle) = (json.iname, json.desc_url, json.desc_title);
        // The sum is made before ?? applies, so a missing day or time gives DateTime.MinValue, and
        // the raid counts as begun.
        BeginAt = day + QuestRows.HoursAndMinutes(json.begin_time) ?? DateTime.MinValue;
        // Has to be set before the two times that follow, because NotAfterEnd compares them with
        // it.
        EndAt = day + QuestRows.HoursAndMinutes(json.end_time) ?? DateTime.MaxValue;
        (ChallengeEndAt, RankingPermitAt) = (NotAfterEnd(json.ch_end_time), NotAfterEnd(json.ch_perm_time));
        BossInfoList = QuestRows.All(json.boss, static (BossInfo boss, JSON_WorldRaidParam.BossInfo row) => boss.Deserialize(row));

        // A missing time, or one past EndAt, becomes EndAt: with an end at 22:00, 21:00 stays and
        // 23:00 turns into 22:00.
        DateTime NotAfterEnd(string time) => day + QuestRows.HoursAndMinutes(time) is { } moment && moment < EndAt ? moment : EndAt;
    }

    public BossInfo? GetBossInfo(string? boss_id) => string.IsNullOrEmpty(boss_id) ? null : BossInfoList.Find(boss => boss.BossId == boss_id);

    /// <summary>
    /// The begin belongs to the period, the end doesn't.
    /// </summary>
    public bool IsWithinPeriod() => BeginAt <= TimeManager.ServerTime && TimeManager.ServerTime < EndAt;

    /// <summary>
    /// ChallengeEndAt is never later than EndAt, so a raid that passes here is also within its
    /// period.
    /// </summary>
    public bool IsWithinChallenge() => BeginAt <= TimeManager.ServerTime && TimeManager.ServerTime < ChallengeEndAt;

    /// <summary>A boss with what it carries and gives in this raid.</summary>
    public class BossInfo
    {
        public bool IsLastBoss { get; private set; }
        public string BossId { get; private set; }
        public string BeatRewardId { get; private set; }

        /// <summary>For the last blow.</summary>
        public string LaRewardId { get; private set; }
        public string DmgRewardId { get; private set; }
        public string RankRewardId { get; private set; }
        public string BossBuffId { get; private set; }

        /// <summary>
        /// This and the reward params below are kept once found, while a null is looked up again at
        /// the next read. Deserialize doesn't clear them, so it has to run before the first read.
        /// </summary>
        public WorldRaidBossParam? BossParam => field ??= WorldRaidBossParam.GetParam(BossId);
        public WorldRaidRewardParam? BeatRewardParam => field ??= WorldRaidRewardParam.GetParam(BeatRewardId);
        public WorldRaidRewardParam? LaRewardParam => field ??= WorldRaidRewardParam.GetParam(LaRewardId);
        public WorldRaidDamageRewardParam? DmgRewardParam => field ??= WorldRaidDamageRewardParam.GetParam(DmgRewardId);
        public WorldRaidRankingRewardParam? RankRewardParam => field ??= WorldRaidRankingRewardParam.GetParam(RankRewardId);
        /// <summary>
        /// While this is null, CalcMaxHP falls back to the boss's plain Hp.
        /// </summary>
        public BuffEffectParam? BossBuffParam => QuestRows.Linked(ref field, BossBuffId, static (hub, id) => hub.MasterParam.GetBuffEffectParam(id));

        /// <summary>Its buff may give it more health.</summary>
        public long CalcMaxHP() => BossParam is { } boss ? BossBuffParam?.CalcMaxHP(boss.Hp, 1, 1) ?? boss.Hp : 0;

        public void Deserialize(JSON_WorldRaidParam.BossInfo json)
        {
            (IsLastBoss, BossId, BossBuffId) = (json.is_last_boss != 0, json.boss_id, json.eb_buff_id);
            BeatRewardId = json.beat_reward_id;
            LaRewardId = json.la_reward_id;
            DmgRewardId = json.dmg_reward_id;
            RankRewardId = json.rank_reward_id;
        }
    }
}

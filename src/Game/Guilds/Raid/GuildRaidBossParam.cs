/*
 * Describes the raid's bosses and how damage to them is turned into points. Deserialize copies a
 * server row into a record and returns false for one that can't be used. A boss belongs to a
 * season by PeriodId, and later rounds can raise its health through its buff. A score scale
 * changes damage by a percentage for each round.
 */
namespace VIDA;

public class GuildRaidBossParam : GuildRaidMasterParam<JSON_GuildRaidBossParam>
{
    public int Id { get; set; }
    public int PeriodId { get; set; }

    /// <summary>Its place in the round, from 1.</summary>
    public int AreaNo { get; set; }
    public string Name { get; set; }
    public int HP { get; set; }

    /// <summary>With no more health left, players are asked whether it is worth a battle.</summary>
    public int HPWarning { get; set; }
    public string UnitIName { get; set; }
    public int ScoreId { get; set; }
    public string QuestIName { get; set; }
    public string BuffId { get; set; }
    public string MobBuffId { get; set; }
    public string BeatRewardId { get; set; }
    public string DamageRankingRewardId { get; set; }
    public string DamageRatioRewardId { get; set; }
    public string LastAttackRewardId { get; set; }

    /// <summary>
    /// The first round, or a boss whose buff isn't known, has the plain HP. Later rounds pass it
    /// through the buff with the season's RoundBuffMax, or 1 if the season is unknown; fractions
    /// are cut off.
    /// </summary>
    public static int CalcMaxHP(GuildRaidBossParam boss, int round)
    {
        var hub = GameManager.Instance;
        if (round <= 1 || hub.MasterParam.GetBuffEffectParam(boss.BuffId) is not { } buff) return boss.HP;
        return (int)buff.CalcMaxHP(boss.HP, round, hub.GetGuildRaidPeriodParam(boss.PeriodId)?.RoundBuffMax ?? 1);
    }

    public static int GetRankValue(int rank, int rankcap, int ini, int max) => BuffEffect.GetRankValue(rank, rankcap, ini, max);

    public static int GetUnitGenderIndex(string value) => QuestRows.GenderIndex(value);

    public override bool Deserialize(JSON_GuildRaidBossParam? json)
    {
        if (json == null) return false;
        Id = json.id;
        PeriodId = json.period_id;
        AreaNo = json.area_no;
        Name = json.name;
        HP = json.hp;
        HPWarning = json.hp_warning;
        UnitIName = json.unit_iname;
        QuestIName = json.quest_iname;
        ScoreId = json.score_id;
        BuffId = json.buff_id;
        MobBuffId = json.mob_buff_id;
        (BeatRewardId, LastAttackRewardId) = (json.beat_reward_id, json.lastatk_reward_id);
        (DamageRankingRewardId, DamageRatioRewardId) = (json.damage_ranking_reward_id, json.damage_ratio_reward_id);
        return true;
    }

    /// <summary>
    /// The name is localized after a successful read, as the lookup needs UnitIName.
    /// </summary>
    public bool Deserialize(JSON_GuildRaidBossParam? json, string language)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    /// <summary>
    /// Replaces the name from the row by the text found under UnitIName.
    /// </summary>
    public void localizeFields(string language) => Name = QuestRows.Text(language, typeof(GuildRaidBossParam), UnitIName);
}

public sealed record GuildRaidScoreDataParam(int Round, int Scale);

/// <summary>What damage to a boss is worth in each round, in percent.</summary>
public class GuildRaidScoreParam : GuildRaidMasterParam<JSON_GuildRaidScoreParam>
{
    public int Id { get; set; }
    public List<GuildRaidScoreDataParam> Score { get; set; } = [];

    public override bool Deserialize(JSON_GuildRaidScoreParam? json)
    {
        // A row without a score list is refused, but an empty list is kept and leaves damage
        // unscaled.
        if (json?.score == null) return false;
        (Id, Score) = (json.id, [.. json.score.Select(static row => new GuildRaidScoreDataParam(row.roud, row.scale))]);
        return true;
    }

    /// <summary>
    /// The product is made as a long, since 30,000,000 damage at 150 percent passes through
    /// 4,500,000,000, too much for an int, before it becomes 45,000,000. Fractions are dropped: 33
    /// at 150 percent gives 49. A round without a row returns the damage as it is.
    /// </summary>
    public int GetScore(int round, int score) => Score.Find(entry => entry.Round == round) is { } found ? (int)((long)score * found.Scale / 100) : score;
}

/*
 * Loads the packed master data into GameManager, reports what the engine logs as errors meanwhile,
 * and then decodes the same bytes into plain records to compare them with each other. Run directs
 * it all: BuildUnits, CheckPlaces and DemandsCanBeMet work on the loaded game objects and are left
 * out if loading failed. CheckNames and the search for missing tables go through public fields by
 * reflection, so a new table is covered without a change here.
 */
using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Vrn.Network.Encoding;

namespace Content.Checks;

/// <summary>Master data loads without complaints, and every record that another one names is there.</summary>
internal sealed partial class MasterDataHolds : IContentCheck
{
    private const string File = "Data/MasterParamSerialized";

    // Most records are known by the first of these.
    private static readonly string[] NameFields = ["iname", "id", "recipe_iname", "shop_id"];

    // Tables of things that run at times only; a world may be without them.
    private static readonly string[] Seasonal = ["Banner", "LoginInfo", "DrawCard", "DrawCardReward", "EventMilestone", "EventMilestoneCategory"];

    public void Run(BakedContent content, Report report)
    {
        var packed = new GameManager.MasterDataInBinary().Load(true, true);
        if (packed.MasterBytes is null || packed.QuestBytes is null) return; // a world without data

        // Turns the engine's log into findings, because loading may complain there without
        // throwing. Warnings and plain messages pass.
        void Note(string text, string stack, LogKind kind)
        {
            if (kind is LogKind.Error or LogKind.Exception) report.Error(File, text);
        }
        EngineLog.Received += Note;
        // An empty MasterParam makes sure that nothing from an earlier load hides a gap.
        GameManager.Instance.mMasterParam = new MasterParam();
        var result = GameManager.Instance.ReloadMasterDataWithLanguage(GameUtility.Lang_en, packed);
        if (result.Exception is { } e) report.Error(File, e.Message);
        else
        {
            // These run while Note still listens, so what the engine logs about a unit or a map is
            // reported too.
            BuildUnits(report);
            CheckPlaces(report);
        }
        // From here on the engine's log is no longer reported; the checks below speak for
        // themselves.
        EngineLog.Received -= Note;
        if (result.Exception is null) DemandsCanBeMet.Run(report);

        var master = Decode<JSON_MasterParam>(packed.MasterBytes);
        CheckNames([master, Decode<Json_QuestList>(packed.QuestBytes)], report);
        CheckNumbers(master, report);
        CheckMotions(master, report);
        CheckLengths(master, report);
        // Only a table that is null counts as missing; an empty one passes.
        foreach (var table in typeof(JSON_MasterParam).GetFields().Where(table => !Seasonal.Contains(table.Name) && table.GetValue(master) is null))
            report.Error(File, $"the table {table.Name} is missing");
    }

    /// <summary>Every unit that is no chest or crate has a body to hit and something to hit with.</summary>
    private static void BuildUnits(Report report)
    {
        foreach (var param in GameManager.Instance.MasterParam.GetAllUnits().Where(static param => param.type == EUnitType.Unit))
        {
            var unit = new UnitData();
            unit.Setup(param.iname, 0, param.rare, 0);
            // A unit without an attack skill and one whose skill has no SkillID are treated alike.
            if (unit.Status.param.hp <= 0 || unit.GetAttackSkill()?.SkillID is null) report.Error(File, $"{param.iname} can't fight");
        }
    }

    /// <summary>A skill whose motion has no sequence would hit unseen.</summary>
    private static void CheckMotions(JSON_MasterParam master, Report report)
    {
        foreach (var skill in master.Skill ?? [])
        {
            // Passive skills and those that name no motion have nothing to look up.
            if (skill.type == (int)ESkillType.Passive || string.IsNullOrEmpty(skill.motnm)) continue;
            if (SkillSequence.FindSequence(skill.motnm) is null) report.Error(File, $"{skill.iname} moves like {skill.motnm}, which is no sequence");
        }
    }

    /// <summary>A condition that lasts no time is over before anybody notices.</summary>
    private static void CheckLengths(JSON_MasterParam master, Report report)
    {
        var usual = GameManager.Instance.MasterParam.FixParam.DefaultCondTurns;
        // Only conditions that give no length of their own and aren't eternal fall back on the
        // usual one.
        foreach (var json in (master.Cond ?? []).Where(static cond => cond.tini == 0 && cond.timing != (int)EffectCheckTimings.Eternal))
        {
            // The raw record is deserialized to get at its type and its conditions as the game's
            // enums.
            var effect = new CondEffectParam();
            effect.Deserialize(json);
            if (!CondEffectParam.IsFailCondition(effect.type)) continue;
            // A condition that is absent from the table gives the default 0, so it is reported
            // just like one entered with 0.
            foreach (var condition in (effect.conditions ?? []).Where(condition => usual.GetValueOrDefault(condition) == 0))
                report.Error(File, $"{effect.iname} lays {condition}, which has no usual length (FixParam.ReadConditionTurns)");
        }
    }

    private static T Decode<T>(byte[] bytes) => SerializerCompressorHelper.Decode<T>(bytes, true, CompressMode.None);

    /// <summary>
    /// Flattens all tables into one list of entries, then looks for doubles within a table and for
    /// names that lead nowhere across all documents. Quests and master data must come in together,
    /// since either may name records of the other.
    /// </summary>
    private static void CheckNames(object[] documents, Report report)
    {
        var entries = (
            from document in documents
            from table in document.GetType().GetFields()
            let rows = table.GetValue(document) as Array
            where rows is not null
            from entry in rows.Cast<object>()
            where entry is not int
            select (Table: table.Name, Name: NameOf(entry), Entry: entry)).ToList();
        // Tables that begin with Init don't make a name known, though their entries are still
        // searched for names.
        var known = entries.Where(static entry => !entry.Table.StartsWith("Init")).Select(static entry => entry.Name).OfType<string>().ToHashSet();
        foreach (var table in entries.GroupBy(static entry => entry.Table))
        {
            var seen = new HashSet<string>();
            foreach (var (i, entry) in table.Index())
            {
                // The schedule is part of the key where there is one: the same iname may stand in
                // two schedules, but not twice in one. Entries without an iname field aren't
                // compared.
                if (entry.Name is not null && entry.Entry.GetType().GetField("iname")?.GetValue(entry.Entry) is string name && !seen.Add(name + entry.Entry.GetType().GetField("schedule_id")?.GetValue(entry.Entry)))
                    report.Error(File, $"{table.Key}, entry {i}: there is a {name} already");
            }
        }
        foreach (var (table, name, entry) in entries)
        {
            // An entry's own name turns up among its texts as well, and is normally found in
            // known. Texts of another form, such as lower case or a first word of three letters,
            // aren't taken for names.
            foreach (string text in TextsOf(entry).Where(text => Name().IsMatch(text) && !known.Contains(text)))
                report.Error(File, $"{table} {name} names {text}, which is not there");
        }
    }

    /// <summary>
    /// The first of NameFields that holds a string wins; a numeric id is passed over, which is why
    /// CheckNumbers exists beside this.
    /// </summary>
    private static string? NameOf(object entry) => entry switch
    {
        JSON_VersusRankRewardParam set => set.reward_id,
        JSON_VersusRankMissionScheduleParam => null, // puts the same missions into many seasons
        _ => NameFields.Select(field => entry.GetType().GetField(field)?.GetValue(entry)).OfType<string>().FirstOrDefault(),
    };

    /// <summary>Raids name each other's entries by number.</summary>
    private static void CheckNumbers(JSON_MasterParam master, Report report)
    {
        Holds(master.RaidPeriodTime, "period_id", master.RaidPeriod);
        Holds(master.RaidPeriod, "complete_reward_id", master.RaidCompleteReward);
        Holds(master.RaidArea, "period_id", master.RaidPeriod);
        Holds(master.RaidArea, "area_boss_id", master.RaidBoss);
        Holds(master.RaidArea, "clear_reward_id", master.RaidAreaClearReward);
        Holds(master.RaidBoss, "period_id", master.RaidPeriod);
        Holds(master.RaidBoss, "battle_reward_id", master.RaidBattleReward);
        Holds(master.RaidBoss, "beat_reward_id", master.RaidBeatReward);
        Holds(master.RaidBoss, "damage_ratio_reward_id", master.RaidDamageRatioReward);
        Holds(master.RaidBoss, "damage_amount_reward_id", master.RaidDamageAmountReward);
        Holds(master.InspirationSkill, "gen_id", master.InspSkillLvUpCost);

        // An entry passes if some record of the target has its number as id. A missing table has
        // nothing to check, but a missing target makes all entries fail, and 0 gets no exemption.
        void Holds(object[]? table, string field, object[]? target)
        {
            foreach (object entry in (table ?? []).Where(entry => !(target ?? []).Any(other => Number(other, "id") == Number(entry, field))))
                report.Error(File, $"{entry.GetType().Name} has the {field} {Number(entry, field)}, which is not there");
        }

        // The field must exist, be public and be an int, or this throws; a renamed field must be
        // renamed in the calls above too.
        static int Number(object entry, string field) => (int)entry.GetType().GetField(field)!.GetValue(entry)!;
    }

    /// <summary>Names of records begin with their kind, as in UN_V2_RENN.</summary>
    [GeneratedRegex("^[A-Z]{2}_[A-Z0-9_]+$")]
    private static partial Regex Name();

    /// <summary>
    /// Collects the strings at any depth. The case for string must stand before the one for lists,
    /// since a string is itself a sequence of characters. Static fields are left out, so only what
    /// the record itself holds is searched.
    /// </summary>
    private static IEnumerable<string> TextsOf(object? value) => value switch
    {
        string text => [text],
        null => [],
        IEnumerable list => list.Cast<object?>().SelectMany(TextsOf),
        _ when value.GetType().IsPrimitive => [],
        _ => value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).SelectMany(field => TextsOf(field.GetValue(value))),
    };
}

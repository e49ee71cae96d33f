/*
 * Links the quests of a unit to the skills they teach and to the unit that shares each skill.
 * Loading takes two steps: Deserialize stores the quest names of one record, and
 * UpdateCollaboSkill, run when all records and abilities are there, fills in skill and partner.
 * The static queries then search the list held by the current MasterParam, and find no skills or
 * partners before that second step.
 */
namespace VIDA;

/// <summary>Skills that a unit can use together with certain others, and the quests that teach them.</summary>
public partial class CollaboSkillParam
{
    private string mIname;
    internal string mUnitIname;
    private string mAbilityIname;
    /// <summary>
    /// The order matters: the quest at position i teaches the skill at position i of the ability.
    /// </summary>
    private readonly List<LearnSkill> mLearnSkillLists = [];

    public string Iname => mIname;
    public string UnitIname => mUnitIname;
    public string AbilityIname => mAbilityIname;
    public List<LearnSkill> LearnSkillLists => mLearnSkillLists;

    public partial class LearnSkill
    {
        public string QuestIname;

        // These two are known once all records are loaded.
        public string SkillIname;
        public string PartnerUnitIname;
    }

    /// <summary>Two units that share skills.</summary>
    public partial class Pair(UnitParam unit1, UnitParam unit2)
    {
        public UnitParam UnitParam1 = unit1;
        public UnitParam UnitParam2 = unit2;
    }

    public void Deserialize(JSON_CollaboSkillParam? json)
    {
        if (json == null) return;
        mIname = json.iname;
        mUnitIname = json.uname;
        mAbilityIname = json.abid;
        // Emptied first, so that reading a record again replaces its quests and does not add to
        // them.
        mLearnSkillLists.Clear();
        mLearnSkillLists.AddRange((json.lqs ?? []).Select(quest => new LearnSkill { QuestIname = quest }));
    }

    /// <summary>Finds the skill that each quest teaches, and the other unit that can use it too.</summary>
    public static void UpdateCollaboSkill(List<CollaboSkillParam> csp_lists)
    {
        if (MasterParam.Current is not { } master) return;
        foreach (var param in csp_lists)
        {
            for (var i = 0; i < param.mLearnSkillLists.Count; i++)
            {
                // With quests q1, q2 and skills s1, s2, position 1 gives q2 the skill s2. An empty
                // quest name is skipped but still takes up its position, so later pairs do not
                // shift.
                var learn = param.mLearnSkillLists[i];
                if (string.IsNullOrEmpty(learn.QuestIname)) continue;
                if (master.GetAbilityParam(param.mAbilityIname) is not { } ability)
                {
                    DebugUtility.LogError(
                        $"CollaboSkillParam/Deserialize AbilityParam not found. ability_iname={param.mAbilityIname}");
                    continue;
                }
                // Quests beyond the end of the skill list stay without skill and partner.
                if (i >= (ability.skills?.Length ?? 0)) continue;
                learn.SkillIname = ability.skills![i].iname;
                // The partner is the first record of a different unit whose own ability holds the
                // same skill, at whatever position.
                var partner = csp_lists.Find(other => other.mUnitIname != param.mUnitIname
                    && master.GetAbilityParam(other.mAbilityIname)?.skills?.Any(s => s.iname == learn.SkillIname) == true);
                if (partner != null) learn.PartnerUnitIname = partner.mUnitIname;
            }
        }
    }

    public static string? GetPartnerIname(string? unit_iname, string? skill_iname)
    {
        if (string.IsNullOrEmpty(unit_iname) || string.IsNullOrEmpty(skill_iname)) return null;
        // Takes the first record of the unit; a missing record or skill is logged and gives null,
        // while empty arguments give null silently.
        if (Loaded.Find(p => p.mUnitIname == unit_iname) is not { } param)
        {
            DebugUtility.LogError($"CollaboSkillParam/GetPartnerIname CollaboSkillParam not found. unit_iname={unit_iname}");
            return null;
        }
        if (param.mLearnSkillLists.Find(l => l.SkillIname == skill_iname) is not { } learn)
        {
            DebugUtility.LogError($"CollaboSkillParam/GetPartnerIname LearnSkill not found. skill_iname={skill_iname}");
            return null;
        }
        return learn.PartnerUnitIname;
    }

    public static List<string> GetLearnSkill(string? quest_iname, string? unit_iname)
    {
        if (string.IsNullOrEmpty(quest_iname) || string.IsNullOrEmpty(unit_iname)) return [];
        var param = Loaded.Find(p => p.mUnitIname == unit_iname);
        // An unknown unit gives an empty list, without a log entry.
        return [.. (param?.mLearnSkillLists ?? []).Where(l => l.QuestIname == quest_iname).Select(l => l.SkillIname)];
    }

    public static List<Pair> GetPairLists()
    {
        var pairs = new List<Pair>();
        if (MasterParam.Current is not { } master) return pairs;
        foreach (var param in Loaded)
        {
            foreach (var learn in param.mLearnSkillLists)
            {
                var (unit, partner) = (master.GetUnitParam(param.mUnitIname), master.GetUnitParam(learn.PartnerUnitIname));
                // Partners name each other, so A with B turns up again as B with A; both orders
                // are compared to keep one pair.
                if (!pairs.Exists(p => (p.UnitParam1 == unit && p.UnitParam2 == partner) || (p.UnitParam1 == partner && p.UnitParam2 == unit)))
                    pairs.Add(new Pair(unit, partner));
            }
        }
        return pairs;
    }

    /// <summary>The pair that learns from a quest. A quest that teaches one unit alone, or more than two, has none.</summary>
    public static Pair? IsLearnQuest(string quest_id)
    {
        // Each entry names the other unit: the entry of A gives B, and that of B gives A.
        var partners = Loaded.SelectMany(p => p.mLearnSkillLists).Where(l => l.QuestIname == quest_id)
            .Select(l => l.PartnerUnitIname).ToList();
        // Taking index 1 first undoes that swap: from the partners [B, A] comes the pair (A, B),
        // in the order of the records.
        return partners.Count == 2 && MasterParam.Current is { } master
            ? new Pair(master.GetUnitParam(partners[1]), master.GetUnitParam(partners[0]))
            : null;
    }

    /// <summary>
    /// Empty while no master data is loaded, so the searches need no check of their own.
    /// </summary>
    private static List<CollaboSkillParam> Loaded => MasterParam.Current?.mCollaboSkillParam ?? [];
}

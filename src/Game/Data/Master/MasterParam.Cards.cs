/*
 * Answers questions about cards and unit doors from the master data: group membership, how well a
 * card fits a unit, and what a door needs. Card checks go from a skill or effect through named
 * groups and conditions to the card or unit. Doors are identified by unit iname and category, and
 * their recipes by recipe iname and level. Most lookups only read, but fetching door conditions
 * also writes linked records into the condition objects.
 */
namespace VIDA;

// Cards, the groups of units and jobs that they suit, and the doors of units.
public partial class MasterParam
{
    /// <summary>How well a card suits when only its conditions match, and no group names the unit.</summary>
    private const int SuitsByCondition = 255;

    public ConceptCardParam? GetConceptCardParam(string? iname) => Find(mConceptCardDict, iname);

    /// <summary>
    /// A missing name and an unknown one end alike: a warning in the log and null.
    /// </summary>
    public List<ConceptCardParam>? GetConceptCardGroup(string? groupIname)
    {
        if (groupIname != null && mConceptCardGroup != null && mConceptCardGroup.TryGetValue(groupIname, out var group)) return group;
        EngineLog.Warning("存在しない真理想札グループ識別子が設定されている");
        return null;
    }

    /// <summary>
    /// An unknown group counts as not containing the card, and the lookup logs its warning.
    /// </summary>
    public bool CheckConceptCardgroup(string groupIname, ConceptCardParam card) => GetConceptCardGroup(groupIname)?.Contains(card) == true;

    /// <summary>Whether a leader's skill strengthens this card.</summary>
    public bool IsContainsConceptCardLeaderSkill(string? skillIname, ConceptCardParam? card)
    {
        if (card == null || string.IsNullOrEmpty(skillIname)) return false;
        // The way leads from the skill to its buff, to the buff's custom targets, to their card
        // groups. A missing buff, target or list counts as empty and gives false.
        var buff = GetBuffEffectParam(GetSkillParam(skillIname).target_buff_iname);
        return (buff?.custom_targets ?? []).Any(target =>
            (GetCustomTarget(target)?.concept_card_groups ?? []).Any(group => CheckConceptCardgroup(group, card)));
    }

    public ConceptCardConditionsParam? GetConceptCardConditions(string? iname) => Find(mConceptCardConditions, iname);

    public UnitGroupParam? GetUnitGroup(string? iname) => Find(mUnitGroup, iname);

    public JobGroupParam? GetJobGroup(string? iname) => Find(mJobGroup, iname);

    public ConceptCardTrustRewardParam? GetTrustReward(string? iname) => Find(mConceptCardTrustReward, iname);

    /// <summary>
    /// Each awakening adds the base limit once more: with a CardTrustMax of 100, a card awakened
    /// twice may reach 300. No card counts as no awakening.
    /// </summary>
    public int GetConceptCardTrustMax(ConceptCardData? card) => mFixParam.CardTrustMax * (1 + (card?.AwakeCount ?? 0));

    /// <summary>How well a card suits a unit: 0 not at all, else the smaller the better.</summary>
    public int FindUnitConceptCardConditions(UnitData? unit, ConceptCardData? card, bool allcheck)
    {
        if (unit == null || card?.Param?.effects is not { } effects) return 0;
        int score = 0;
        foreach (var effect in effects)
        {
            // Effects without a card skill, or whose conditions are unknown, do not affect the
            // score.
            if (string.IsNullOrEmpty(effect.card_skill) || GetConceptCardConditions(effect.cnds_iname) is not { } conditions) continue;
            // A match by conditions gives 255, but only if nothing better stands: it replaces 0
            // and scores above 255, never a smaller group. This step needs allcheck and a current
            // job.
            if (allcheck && unit.CurrentJob is { } job && conditions.IsMatchConditions(unit.UnitParam, job) &&
                score is 0 or > SuitsByCondition) score = SuitsByCondition;
            // The score is the size of the group, so a narrower group suits better. Zero means
            // "nothing yet" and must not enter Math.Min, or it would win for good. For example,
            // 255 by conditions, then a group of 12, then one of 30 ends at 12.
            if (GetUnitGroup(conditions.unit_group) is { units: { } members } group && group.IsInGroup(unit.UnitParam.iname))
                score = score == 0 ? members.Length : Math.Min(score, members.Length);
        }
        return score;
    }

    public TobiraParam? GetTobiraParam(string? unit_iname, TobiraParam.Category category) => string.IsNullOrEmpty(unit_iname)
        ? null
        : mTobiraParam.Find(tobira => tobira.UnitIname == unit_iname && tobira.TobiraCategory == category);

    /// <summary>The unit's doors by category, with gaps.</summary>
    public TobiraParam?[]? GetTobiraListForUnit(string? unit_iname)
    {
        if (string.IsNullOrEmpty(unit_iname)) return null;
        // The category's number is the index, so it must stay below MAX_TOBIRA_COUNT. A unit
        // without doors gets an array of nulls, not null. If a category occurs twice the last one
        // stays, while GetTobiraParam returns the first.
        var doors = new TobiraParam?[TobiraParam.MAX_TOBIRA_COUNT];
        foreach (var tobira in mTobiraParam)
            if (tobira.UnitIname == unit_iname) doors[(int)tobira.TobiraCategory] = tobira;
        return doors;
    }

    /// <summary>
    /// Looks in the door conditions, not in the doors themselves.
    /// </summary>
    public bool IsExistsTobiraUnlockParamInMaster(string? unit_iname) => !string.IsNullOrEmpty(unit_iname) &&
        mTobiraCondParam.Exists(conds => conds.UnitIname == unit_iname && conds.TobiraCategory == TobiraParam.Category.Unlock);

    /// <summary>What each door asks for. Conditions on other units get their record linked.</summary>
    public Dictionary<TobiraParam.Category, TobiraConditionParam[]>? GetTobiraConditionsForUnit(string? unit_iname)
    {
        if (string.IsNullOrEmpty(unit_iname)) return null;
        var result = new Dictionary<TobiraParam.Category, TobiraConditionParam[]>();
        foreach (var conds in mTobiraCondParam)
        {
            if (conds.UnitIname != unit_iname) continue;
            var conditions = conds.Conditions;
            // Add throws if a unit has two entries for the same category, so the data must hold
            // one at most.
            result.Add(conds.TobiraCategory, conditions);
            foreach (var condition in conditions)
                if (condition.CondType == TobiraConditionParam.ConditionType.Unit &&
                    mTobiraCondUnitParam.TryGetValue(condition.CondIname, out var other)) condition.SetCondUnit(other);
        }
        return result;
    }

    /// <summary>
    /// Builds and links the conditions of all the unit's doors to pick one; null if the name is
    /// empty or the category has no entry.
    /// </summary>
    public TobiraConditionParam[]? GetTobiraConditionsForUnit(string? unit_iname, TobiraParam.Category category) =>
        GetTobiraConditionsForUnit(unit_iname)?.GetValueOrDefault(category);

    public TobiraRecipeParam? GetTobiraRecipe(string recipe_iname, int level) =>
        mTobiraRecipeParam.Find(recipe => recipe.RecipeIname == recipe_iname && recipe.Level == level);

    /// <summary>
    /// The door supplies the recipe's name; null if either the door or a recipe of that level is
    /// missing.
    /// </summary>
    public TobiraRecipeParam? GetTobiraRecipe(string unit_iname, TobiraParam.Category category, int level) =>
        GetTobiraParam(unit_iname, category) is { } tobira ? GetTobiraRecipe(tobira.RecipeId, level) : null;
}

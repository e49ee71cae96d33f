/*
 * Works out from LvEffects what a level gives, costs and teaches. Index i describes level i + 1:
 * Reached(lv) takes the first lv entries, and both CalcBaseStatus and GetLearnedAbility build on
 * it. Learned abilities then pass through ExcludeBaseAbility, which settles replacements, while
 * GetViewLearnAbility lists them without doing so.
 */
namespace VIDA;

// What a level gives is the sum of all levels up to it.
public partial class TruthEquipmentParam
{
    public void CalcBaseStatus(int lv, out BaseStatus add, out BaseStatus scale, EElement element, bool is_display)
    {
        // The kind of object must match is_display, since AddStatus casts each status to
        // DrawBaseStatus when the sum is one.
        add = is_display ? new DrawBaseStatus() : new BaseStatus();
        scale = is_display ? new DrawBaseStatus() : new BaseStatus();
        foreach (var level in Reached(lv)) level.StatusParam?.AddStatus(ref add, ref scale, element, is_display);
    }

    public void CalcBaseStatusForDisplay(int lv, out BaseStatus add, out BaseStatus scale, EElement element) =>
        CalcBaseStatus(lv, out add, out scale, element, true);

    /// <summary>Adds up what it costs to go from one level to another.</summary>
    public void GetRecipeWithRange(int startLv, int endLv, ref int totalZeny, ref Dictionary<string, int>? totalItem)
    {
        totalItem ??= [];
        // The price of leaving a level stands in that level's own entry: going from level 2 to 4
        // runs over indexes 1 and 2. The clamp keeps levels out of range inside the array.
        var from = Math.Clamp(startLv - 1, 0, MaxLv);
        var to = Math.Clamp(endLv - 1, 0, MaxLv);
        for (var i = from; i < to; i++)
        {
            if (LvEffects[i].RecipeParam is not { } recipe) continue;
            totalZeny += recipe.Cost;
            foreach (var material in recipe.Materials)
                totalItem[material.Iname] = totalItem.GetValueOrDefault(material.Iname) + material.Num;
        }
    }

    /// <param name="ignore_overwrite">Keeps abilities that later ones replace.</param>
    public List<AbilityData> GetLearnedAbility(int lv, bool ignore_overwrite)
    {
        var master = GameManager.Instance.MasterParam;
        // Levels that teach nothing are skipped, and ids with no ability row drop out at OfType.
        var taught = Reached(lv).Where(level => !string.IsNullOrEmpty(level.LearnAbilityID))
            .Select(level => master.FindTruthEquipmentAbilityParam(level.LearnAbilityID)).OfType<TruthEquipmentAbilityParam>();
        return ExcludeBaseAbility([.. taught], ignore_overwrite);
    }

    /// <summary>Rows for the screen: the abilities of all levels.</summary>
    public List<ViewTruthEquipmentLearnAbility> GetViewLearnAbility(int lv)
    {
        var master = GameManager.Instance.MasterParam;
        var rows = new List<ViewTruthEquipmentLearnAbility>();
        for (var i = 0; i < MaxLv; i++)
        {
            if (string.IsNullOrEmpty(LvEffects[i].LearnAbilityID)
                || master.FindTruthEquipmentAbilityParam(LvEffects[i].LearnAbilityID) is not { } learn
                || master.GetAbilityParam(learn.AbilityID) == null) continue;
            var ability = new AbilityData();
            ability.Setup(null, 0, learn.AbilityID, 1);
            // With lv 2, indexes 0 and 1 are unlocked, which are levels 1 and 2.
            rows.Add(new ViewTruthEquipmentLearnAbility { LearnAbility = ability, Lv = i + 1, IsUnlocked = i < lv });
        }
        return rows;
    }

    private IEnumerable<TruthEquipmentLvEffectParam> Reached(int lv) => (LvEffects ?? []).Take(lv);

    private static List<AbilityData> ExcludeBaseAbility(List<TruthEquipmentAbilityParam> learn, bool ignore_overwrite)
    {
        // Order matters, as a replacement finds its target only among those already listed. Add A,
        // Add B, then C over A gives C, B; with ignore_overwrite it gives A, B, C. Otherwise an
        // Overwrite whose target isn't listed is dropped.
        var inames = new List<string>();
        foreach (var step in learn)
        {
            if (step.LearnType == eTruthEquipmentLearnType.Add || (step.LearnType == eTruthEquipmentLearnType.Overwrite && ignore_overwrite))
                inames.Add(step.AbilityID);
            else if (step.LearnType == eTruthEquipmentLearnType.Overwrite && inames.IndexOf(step.OverwriteAbilityID) is var replaced and >= 0)
                inames[replaced] = step.AbilityID;
        }
        return [.. inames.Select(iname =>
        {
            var ability = new AbilityData();
            ability.Setup(null, 0, iname, 0, 1);
            ability.IsNoneCategory = true;
            return ability;
        })];
    }
}

namespace VIDA;

/// <summary>What an ability does: its skills, with the changes that the unit brings to them and the rank from which each is known.</summary>
public class AbilityDetailWindow : Popup
{
    public GrowthRow Ability, SkillTemplate;

    /// <param name="unit">Without one, the ability is shown as everybody learns it.</param>
    /// <param name="learnt">The unit's own, if it has it.</param>
    public void Refresh(AbilityParam param, UnitData? unit = null, AbilityData? learnt = null)
    {
        learnt = learnt?.DerivedAbility ?? learnt;
        param = learnt?.Param ?? param;
        string kind = UnitAbilityList.NameOf(param.slot);
        Ability.Show(AssetPath.AbilityIcon(param), param.name, learnt == null ? kind : LocalizedText.Get("sys.UE_ABILITY_RANK", kind, learnt.Rank));
        var unlocked = unit?.UnlockedSkills ?? [];
        var own = (param.skills ?? []).Where(skill => skill.locklv <= param.GetRankCap())
            .SelectMany(skill => AsKnown(skill.iname).Select(known => (Skill: known, Rank: skill.locklv)));
        var added = unlocked.Where(unlock => unlock.add && unlock.parent_id == param.iname).Select(static unlock => (Skill: Hub.MasterParam.GetSkillParam(unlock.new_id), Rank: 0));
        SkillTemplate.Repeat(own.Concat(added).DistinctBy(static entry => entry.Skill), (row, entry) =>
        {
            row.Show(entry.Skill);
            bool isAhead = entry.Rank > (learnt?.Rank ?? 1);
            row.Mark!.SetActive(isAhead);
            if (isAhead) GameUtility.SetText(row.Amount, LocalizedText.Get("sys.UE_RANK", entry.Rank));
        });

        IEnumerable<SkillParam> AsKnown(string iname)
        {
            iname = Array.Find(unlocked, unlock => unlock.old_id == iname)?.new_id ?? iname;
            if (unit?.SearchReplacementSkill(iname) is { Length: > 0 } replacement) iname = replacement;
            return learnt?.FindDeriveSkills(iname) is { Length: > 0 } derived ? derived.Select(static skill => skill.SkillParam!) : [Hub.MasterParam.GetSkillParam(iname)];
        }
    }
}

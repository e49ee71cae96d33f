namespace VIDA;

/// <summary>
/// What an ability does: its skills, with the rank from which each is known and the changes that the unit brings to them, and those that
/// the unit can still find for it. The player can look at it as it was before the changes.
/// </summary>
public class AbilityDetailWindow : Popup
{
    public GrowthRow Ability;
    public SkillDeriveList SkillTemplate;

    /// <summary>Its detail says what it takes.</summary>
    public GrowthRow SkillLockedTemplate;
    public Toggle m_ShowBaseToggle;

    private AbilityParam mParam;
    private UnitData? mUnit;
    private AbilityData? mLearnt;

    /// <summary>With the unit's changes.</summary>
    private bool IsEnableSkillChange => !m_ShowBaseToggle.IsOn;

    /// <param name="unit">Without one, the ability is shown as everybody learns it.</param>
    /// <param name="learnt">The unit's own, if it has it.</param>
    public void Refresh(AbilityParam param, UnitData? unit = null, AbilityData? learnt = null)
    {
        (mParam, mUnit, mLearnt) = (param, unit, learnt?.DerivedAbility ?? learnt);
        m_ShowBaseToggle.Transform.Parent!.GameObject.SetActive(IsChanged());
        Show();
    }

    protected override void Awake()
    {
        base.Awake();
        m_ShowBaseToggle.Changed.Add(_ => Show());
    }

    private bool IsChanged() => mUnit is { } unit && mLearnt is { } learnt
        && (learnt.IsDerivedAbility || !string.IsNullOrEmpty(unit.SearchAbilityReplacementSkill(learnt.AbilityID))
            || Array.Exists(learnt.Param?.skills ?? [], skill => learnt.FindDeriveSkills(skill.iname).Length > 0 || !string.IsNullOrEmpty(unit.SearchReplacementSkill(skill.iname))));

    private void Show()
    {
        var learnt = IsEnableSkillChange ? mLearnt : mLearnt?.DeriveBaseAbility ?? mLearnt;
        var param = learnt?.Param ?? mParam;
        var shown = IsEnableSkillChange && mUnit?.SearchAbilityReplacementSkill(param.iname) is { Length: > 0 } other ? Hub.MasterParam.GetAbilityParam(other) ?? param : param;
        string kind = UnitAbilityList.NameOf(shown.slot);
        string about = learnt == null ? kind : LocalizedText.Get("sys.UE_ABILITY_RANK", kind, learnt.Rank);
        Ability.Show(AssetPath.AbilityIcon(shown), shown.name, about + SourceOf(param));

        var unlocked = mUnit?.UnlockedSkills ?? [];
        var own = learnt != null && learnt == mUnit?.CollaboAbility ? [] : (param.skills ?? []).Where(skill => skill.locklv <= param.GetRankCap()).Select(skill => (Skill: AsKnown(skill.iname), Rank: skill.locklv));
        var added = unlocked.Where(unlock => unlock.add && unlock.parent_id == param.iname).Select(static unlock => (Skill: Hub.MasterParam.GetSkillParam(unlock.new_id), Rank: 0));
        var listed = own.Concat(added).Concat(Shared(learnt).Select(static skill => (Skill: skill.SkillParam, Rank: 0))).ToList();
        var following = listed.Where(static entry => entry.Skill.SkillAdditional is { IsHide: false, Skill: not null })
            .Select(static entry => (Skill: entry.Skill.SkillAdditional!.Skill!, entry.Rank)).OrderBy(static entry => entry.Rank);
        SkillTemplate.Repeat(listed.Concat(following.ToList()).DistinctBy(static entry => entry.Skill), (list, entry) =>
        {
            var derivations = (learnt?.FindDeriveSkills(entry.Skill.iname) ?? []).Select(static skill => skill.DeriveParam).OfType<SkillDeriveParam>();
            list.Setup(entry.Skill, derivations, showsBase: !IsEnableSkillChange);
            var row = list.m_BaseSkillRoot;
            bool isAhead = entry.Rank > (learnt?.Rank ?? 1);
            row.Mark!.SetActive(isAhead);
            if (isAhead) GameUtility.SetText(row.Amount, LocalizedText.Get("sys.UE_RANK", entry.Rank));
        });
        SkillLockedTemplate.Repeat(StillToFind(param, unlocked), static (row, unlock) => row.Show(null, Hub.MasterParam.GetSkillParam(unlock.new_id).name, unlock.Conditions));

        SkillParam AsKnown(string iname)
        {
            iname = Array.Find(unlocked, unlock => unlock.old_id == iname)?.new_id ?? iname;
            return Hub.MasterParam.GetSkillParam(IsEnableSkillChange && mUnit?.SearchReplacementSkill(iname) is { Length: > 0 } replacement ? replacement : iname);
        }
    }

    /// <summary>The job that teaches it, and from which rank on.</summary>
    private string SourceOf(AbilityParam ability)
    {
        if (mUnit is null) return "";
        int rank = 1;
        var job = Array.Find(mUnit.Jobs ?? [], job => job.Param.fixed_ability == ability.iname)?.Param ?? Hub.GetLearningAbilitySource(mUnit, ability.iname, out rank);
        return job is null ? "" : " · " + LocalizedText.Get("sys.ABILITY_UNLOCK_RANK", job.name, rank);
    }

    /// <summary>What the unit has learnt together with another one counts among its own ability's skills, or stands by itself if it has none.</summary>
    private List<SkillData> Shared(AbilityData? learnt) => learnt != null && mUnit is { CollaboAbility: { } shared } unit
        && (learnt == shared || (learnt.DeriveBaseAbility ?? learnt) == unit.MasterAbility) ? shared.Skills ?? [] : [];

    private IEnumerable<QuestClearUnlockUnitDataParam> StillToFind(AbilityParam param, QuestClearUnlockUnitDataParam[] unlocked) => mUnit is null
        ? []
        : Hub.MasterParam.GetAllUnlockUnitDatas().Where(unlock => unlock.type == QuestClearUnlockUnitDataParam.EUnlockTypes.Skill
            && unlock.uid == mUnit.UnitID && unlock.parent_id == param.iname && !Array.Exists(unlocked, other => other.iname == unlock.iname));
}

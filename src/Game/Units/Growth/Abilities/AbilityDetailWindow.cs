namespace VIDA;

/// <summary>
/// What an ability does: its skills, with the rank from which each is known and the changes that the unit brings to them, and those that
/// the unit can still find for it. The player can look at it as it was before the changes, and raise it.
/// </summary>
[Pin(PIN_IN_RANKED_UP, "Ranked up", PinTypes.Input)]
[Pin(PIN_OUT_RANK_UP, "Rank up", PinTypes.Output)]
public class AbilityDetailWindow : Popup
{
    public const int PIN_IN_RANKED_UP = 10, PIN_OUT_RANK_UP = 100;

    public GrowthRow Ability;
    public SkillDeriveList SkillTemplate;

    /// <summary>Its detail says what it takes.</summary>
    public GrowthRow SkillLockedTemplate;
    public Toggle m_ShowBaseToggle;

    /// <summary>The price of the next rank and the button for it, where the unit can grow.</summary>
    public GameObject RankUp;
    public VIDA_Button RankupButton;
    public Label Price, RankUpsLeft;

    private AbilityParam mParam;
    private UnitData? mUnit;
    private AbilityData? mLearnt;
    private IAbilityScreen? mScreen;

    /// <summary>A skill, and the rank from which it is known; 0 for one that has no rank of its own.</summary>
    private sealed record ViewContentParam(SkillParam Skill, int UnLockLv);

    /// <summary>The one below, which shows what comes of a rank. It may be gone.</summary>
    public IAbilityScreen? Screen => mScreen.OrNull();

    /// <summary>With the unit's changes.</summary>
    private bool IsEnableSkillChange => !m_ShowBaseToggle.IsOn;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_RANKED_UP || Screen is not { } screen) return;
        MySound.Instance.PlaySEOneShot("SE_0013");
        screen.ShowGrowth();
        screen.TellAbilityRankUp();
        Refresh(mParam, screen.CurrentUnit, screen.CurrentUnit?.GetAbilityData(GlobalVars.SelectedAbilityUniqueID), screen);
    }

    /// <param name="unit">Without one, the ability is shown as everybody learns it.</param>
    /// <param name="learnt">The unit's own, if it has it.</param>
    /// <param name="screen">Without one, it can't be raised.</param>
    public void Refresh(AbilityParam param, UnitData? unit = null, AbilityData? learnt = null, IAbilityScreen? screen = null)
    {
        (mParam, mUnit, mLearnt) = (param, unit, learnt?.DerivedAbility ?? learnt);
        mScreen = screen;
        m_ShowBaseToggle.Transform.Parent!.GameObject.SetActive(IsChanged());
        ShowRankUp(learnt?.DeriveBaseAbility ?? learnt);
        Show();
    }

    protected override void Awake()
    {
        base.Awake();
        m_ShowBaseToggle.Changed.Add(_ => Show());
        Bind(RankupButton, OnRankUp);
    }

    /// <summary>The server hears of a rank before the next is taken; else that one would wait, and be paid for with some later one.</summary>
    private void OnRankUp()
    {
        if (this.Get<FlowNode_ReqAbilityRankUp>() is { Enabled: true }) return;
        if (mUnit?.GetAbilityData(GlobalVars.SelectedAbilityUniqueID) is { } ability) Screen?.ExpectAbilityRankUp(ability);
        Fire(PIN_OUT_RANK_UP);
    }

    private void ShowRankUp(AbilityData? ability)
    {
        bool canRise = ability is { UniqueID: > 0 } && ability.Rank < ability.GetRankMaxCap() && mUnit != null && mUnit == Screen?.CurrentUnit;
        RankUp.SetActive(canRise);
        if (!canRise) return;
        GlobalVars.SelectedUnitUniqueID.Set(mUnit!.UniqueID);
        GlobalVars.SelectedAbilityUniqueID.Set(ability!.UniqueID);
        Price.Text = Written.Number(ability.GetNextGold());
        RankUpsLeft.Text = LocalizedText.Get("sys.AB_RANKUPCOUNT", Player.AbilityRankUpCountNum);
        RankupButton.Interactable = Player.CheckRankUpAbility(ability);
        OtherLook.Wear(RankupButton, !Player.ShouldRankUp(ability)); // others may learn more from the rank-ups that are left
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
        SkillTemplate.Repeat(ContentsOf(param, learnt, unlocked), (list, entry) =>
        {
            var derivations = (learnt?.FindDeriveSkills(entry.Skill.iname) ?? []).Select(static skill => skill.DeriveParam).OfType<SkillDeriveParam>();
            list.Setup(entry.Skill, derivations, showsBase: !IsEnableSkillChange, Math.Max(entry.UnLockLv, learnt?.Rank ?? 1));
            var row = list.m_BaseSkillRoot;
            bool isAhead = entry.UnLockLv > (learnt?.Rank ?? 1);
            row.Mark!.SetActive(isAhead);
            if (isAhead) GameUtility.SetText(row.Amount, LocalizedText.Get("sys.UE_RANK", entry.UnLockLv));
        });
        SkillLockedTemplate.Repeat(StillToFind(param, unlocked), static (row, unlock) => row.Show(null, Hub.MasterParam.GetSkillParam(unlock.new_id).name, unlock.Conditions));
    }

    /// <summary>Its own skills, those that the unit has found for it, and below them those that come along with one of these.</summary>
    private IEnumerable<ViewContentParam> ContentsOf(AbilityParam param, AbilityData? learnt, QuestClearUnlockUnitDataParam[] unlocked)
    {
        IEnumerable<ViewContentParam> own = learnt != null && learnt == mUnit?.CollaboAbility ? []
            : (param.skills ?? []).Where(skill => skill.locklv <= HighestRank(param)).Select(skill => new ViewContentParam(AsKnown(skill.iname), skill.locklv));
        var added = unlocked.Where(unlock => unlock.add && unlock.parent_id == param.iname).Select(static unlock => new ViewContentParam(Hub.MasterParam.GetSkillParam(unlock.new_id), 0));
        var listed = own.Concat(added).Concat(Shared(learnt).Select(static skill => new ViewContentParam(skill.SkillParam, 0))).ToList();
        var following = listed.Where(static entry => entry.Skill.SkillAdditional is { IsHide: false, Skill: not null })
            .Select(static entry => entry with { Skill = entry.Skill.SkillAdditional!.Skill! }).OrderBy(static entry => entry.UnLockLv)
            .Concat(listed.SelectMany(entry => learnt?.FindDeriveSkills(entry.Skill.iname) ?? [])
                .Select(static derived => derived.SkillParam.SkillAdditional?.Skill).OfType<SkillParam>().Select(static skill => new ViewContentParam(skill, 0)));
        return listed.Concat(following.ToList()).DistinctBy(static entry => entry.Skill);

        SkillParam AsKnown(string iname)
        {
            iname = Array.Find(unlocked, unlock => unlock.old_id == iname)?.new_id ?? iname;
            return Hub.MasterParam.GetSkillParam(IsEnableSkillChange && mUnit?.SearchReplacementSkill(iname) is { Length: > 0 } replacement ? replacement : iname);
        }
    }

    /// <summary>An ability can't outgrow its unit, however far that may still come.</summary>
    private int HighestRank(AbilityParam ability) => mUnit is { UnitParam.raremax: var most } && Hub.MasterParam.GetRarityParam(most) is { } rarity
        ? Math.Min(ability.GetRankCap(), rarity.UnitLvCap + rarity.UnitAwakeLvCap)
        : ability.GetRankCap();

    /// <summary>The job that teaches it, and from which rank on.</summary>
    private string SourceOf(AbilityParam ability)
    {
        if (mUnit is null) return "";
        int rank = 1;
        var job = Array.Find(mUnit.Jobs ?? [], job => job.Param.fixed_ability == ability.iname)?.Param ?? Hub.GetLearningAbilitySource(mUnit, ability.iname, out rank);
        return job is null ? "" : " · " + LocalizedText.Get("sys.UE_ABILITY_TAUGHT", job.name, rank);
    }

    /// <summary>What the unit has learnt together with another one counts among its own ability's skills, or stands by itself if it has none.</summary>
    private List<SkillData> Shared(AbilityData? learnt) => learnt != null && mUnit is { CollaboAbility: { } shared } unit
        && (learnt == shared || (learnt.DeriveBaseAbility ?? learnt) == unit.MasterAbility) ? shared.Skills ?? [] : [];

    private IEnumerable<QuestClearUnlockUnitDataParam> StillToFind(AbilityParam param, QuestClearUnlockUnitDataParam[] unlocked) => mUnit is null
        ? []
        : Hub.MasterParam.GetAllUnlockUnitDatas().Where(unlock => unlock.type == QuestClearUnlockUnitDataParam.EUnlockTypes.Skill
            && unlock.uid == mUnit.UnitID && unlock.parent_id == param.iname && !Array.Exists(unlocked, other => other.iname == unlock.iname));
}

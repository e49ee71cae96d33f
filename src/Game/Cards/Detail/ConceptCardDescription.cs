/*
 * Fills the description of one card from SetConceptCardData, which hands the card to the level,
 * status, unit and trust panels and builds the rows for skins and skills. It first records itself
 * in a static field together with the preview of the chosen materials, because the level and
 * status panels and the skill rows read that preview through IsEnhance and EnhanceInfo. The
 * description filled last therefore decides whether they show one. A click on a skill, the leader
 * skill or the bonus button opens a window, and these share one slot, so one is open at a time.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>All that a card does: its level and trust, its values, its skills, and what it brings along.</summary>
public class ConceptCardDescription : Component
{
    public const string BonusWindowPath = "UI/ConceptCardLevelBonusDetail";

    private static ConceptCardDescription? _instance;

    public ConceptCardDetailLevel Level;
    public ConceptCardDetailStatus Status;
    public ConceptCardDetailGetUnit GetUnit;
    public ConceptCardTrustWindow Trust;
    public ConceptCardDetailSkin SkinTemplate;
    public ConceptCardDetailAbility AbilityTemplate;

    /// <summary>Shows skills that others have taken the place of.</summary>
    public Toggle m_ShowBaseToggle;
    public GrowthRow LeaderSkillInfo;
    public GameObject? LeaderSkillLock, GroupIconsParent, DecreaseEffectObject;

    /// <summary>What the card's present is, for a moment after a click on it.</summary>
    public GameObject? PresentNote;
    public Label? DecreaseEffectText;
    public Button? OpenBonusButton;

    /// <summary>The template of the window about one skill.</summary>
    public GameObject AbilityDetailTemplate;

    private readonly Gradual mSkills;
    private ConceptCardData mConceptCardData;
    private ConceptCardEnhanceInfo? mEnhanceInfo;
    private List<ConceptCardDetailAbility> mReplaced = [];
    private GameObject? mPopup;

    public ConceptCardDescription() => mSkills = new(this);

    public static bool IsEnhance => EnhanceInfo != null;

    /// <summary>What the chosen materials would make of the card, while the description that was filled last shows that.</summary>
    public static ConceptCardEnhanceInfo? EnhanceInfo => _instance.OrNull()?.mEnhanceInfo;

    private GameObject BaseSwitch => m_ShowBaseToggle.Transform.Parent!.GameObject;

    /// <param name="unitData">Whoever wears the card. What else they wear may turn its abilities into others.</param>
    /// <param name="enableDecreaseEffectObject">The card is meant for the sub slot.</param>
    public void SetConceptCardData(ConceptCardData data, bool bEnhance, bool is_first_get_unit = false, UnitData? unitData = null, bool enableDecreaseEffectObject = false)
    {
        ConceptCardManager.CalcTotalExpTrust(out int exp, out int trust, out int awake);
        (_instance, mConceptCardData, mEnhanceInfo) = (this, data, bEnhance ? new(data, exp, trust, awake) : null);
        var effects = data.EquipEffects ?? [];
        int rate = data.CurrentDecreaseEffectRate;
        SkinTemplate.Repeat(effects.Where(static effect => effect.Skin != null), static (panel, effect) => panel.SetEquipEffect(effect));
        AbilityTemplate.ClearCopies();
        // The rows in it belonged to the copies just cleared; SwitchBaseSkillEnable would
        // otherwise still reach for them.
        mReplaced.Clear();
        Reveal(BaseSwitch, shown: false);
        // The amounts are passed on without a preview too; Level and Status ask IsEnhance whether
        // to show them, so the static field and mEnhanceInfo must be set by now.
        SetParam(data, exp, trust, awake);
        bool isWeakened = enableDecreaseEffectObject && effects.Exists(static effect => effect is { EquipSkill: not null, IsDecreaseEffectOnSub: true });
        ConceptCardUtility.ShowDecrease(DecreaseEffectObject, DecreaseEffectText, isWeakened, rate);

        Reveal(LeaderSkillInfo, data.LeaderSkill != null);
        if (data.LeaderSkill?.SkillParam is { } lead) LeaderSkillInfo.Show(lead);
        Reveal(LeaderSkillLock, !data.LeaderSkillIsAvailable());
        Reveal(GetUnit, is_first_get_unit);
        GetUnit.SetParam(data);
        Trust.SetParam(data);
        Reveal(PresentNote, false);
        Allow(OpenBonusButton, data.IsEnableAwake && (data.Param.IsExistAddCardSkillBuffAwake() || data.Param.IsExistAddCardSkillBuffLvMax()));
        Rebind(GroupIconsParent, data.Param);
        foreach (var panel in new ConceptCardDetailBase[] { Level, Status, GetUnit }) panel.Refresh();
        ConceptCardUtility.ScrollToTop(this);
        mSkills.Make(data.GetAbilityDatailData(), skill =>
        {
            // The skill's own row comes first and those of the abilities that replace it follow.
            // With two replacements there are three rows, and the first stays hidden until the
            // toggle is on. A skill without replacements stays visible and out of mReplaced, so
            // the toggle does not touch it.
            var (item, others) = (Add(skill, isDerived: false), DerivedFrom(skill, unitData));
            foreach (var other in others) Add(other, isDerived: true);
            if (others.Count == 0) return;
            mReplaced.Add(item);
            Reveal(item, m_ShowBaseToggle.IsOn);
            Reveal(BaseSwitch, shown: true);
        });

        ConceptCardDetailAbility Add(ConceptCardSkillDatailData skill, bool isDerived) => AbilityTemplate.AddCopy(item =>
        {
            item.SetCardSkill(skill, enableDecreaseEffectObject, rate);
            item.SetAbilityDetailParent(OnClickDetail);
            Reveal(item.mDerived, isDerived);
        });
    }

    public void SwitchBaseSkillEnable(bool enable) => mReplaced.ForEach(item => Reveal(item, enable));

    public void SetParam(ConceptCardData data, int addExp, int addTrust, int addAwakeLv)
    {
        Level.SetParam(data, addExp, addTrust, addAwakeLv);
        Status.SetParam(data, addExp, addTrust, addAwakeLv);
    }

    /// <summary>
    /// Open returns null while another window is up, and the ?. then skips the filling too.
    /// </summary>
    public void OnClickOpenBonusButton() => Open(AssetManager.Load<GameObject>(BonusWindowPath))?.Get<ConceptCardBonusWindow>()!
        .Initailize(mConceptCardData.Param, mConceptCardData.AwakeCount, mConceptCardData.Lv >= mConceptCardData.LvCap);

    public void OpenLeaderSkillDetail()
    {
        if (ConceptCardUtility.CreateConceptCardSkillDatailData(mConceptCardData.LeaderSkill) is { } skill) OnClickDetail(skill);
    }

    protected override void Awake() => m_ShowBaseToggle.Changed.Add(SwitchBaseSkillEnable);

    protected override void OnDestroy() => GameUtility.DestroyGameObject(mPopup);

    /// <summary>
    /// Empty without a wearer, or when the entry is not of type Ability. Of what the replacements
    /// bring, only entries of that type are kept, so their locked skills get no row.
    /// </summary>
    private static List<ConceptCardSkillDatailData> DerivedFrom(ConceptCardSkillDatailData skill, UnitData? unit) =>
        unit is null || skill is not { type: ConceptCardDetailAbility.ShowType.Ability, effect.Ability: { } ability } ? []
        : [.. unit.SearchDerivedAbilitys(ability).SelectMany(ConceptCardUtility.CreateConceptCardSkillDatailData).Where(static other => other.type == ConceptCardDetailAbility.ShowType.Ability)];

    private void OnClickDetail(ConceptCardSkillDatailData data) => Open(AbilityDetailTemplate)?.Get<ConceptCardAbilityDetail>()!.SetData(data);

    /// <summary>
    /// Nothing sets mPopup back, so a new window can open only once the old one, after being
    /// destroyed, compares equal to null.
    /// </summary>
    private GameObject? Open(GameObject? template) => mPopup != null || template == null ? null : mPopup = ConceptCardUtility.Overlay(template);

    public sealed record ConceptCardEnhanceInfo(ConceptCardData Target, int addExp, int addTrust, int addAwakeLv)
    {
        /// <summary>
        /// An awakening raises the level that the card may reach, but not past LvCap. With
        /// CurrentLvCap 30, LvCap 40 and addAwakeLv 5 the level is worked out against 35; with
        /// addAwakeLv 15, against 40.
        /// </summary>
        public int predictLv => MasterNow.CalcConceptCardLevel(Target.Rarity, Target.Exp + addExp, Math.Min(Target.LvCap, Target.CurrentLvCap + addAwakeLv));
        /// <summary>
        /// Awakening arrives as levels and is divided back into steps. If one step opened 5 levels,
        /// 10 would mean 2 steps, so a count of 4 under a cap of 5 gives 5, not 6.
        /// </summary>
        public int predictAwake => Math.Min(Target.AwakeCountCap, Target.AwakeCount + addAwakeLv / FixRules.CardAwakeUnlockLevelCap);
    }
}

/// <summary>Clothes that a card brings for one unit.</summary>
public class ConceptCardDetailSkin : Component
{
    public Label? mCardNextSkinDesc;
    public RawImage? mCardSkinIcon;

    public void SetEquipEffect(ConceptCardEquipEffect effect)
    {
        // The pattern matches exactly one unit. With none, with several or with an unknown skin
        // the panel keeps the content it has.
        if (effect.GetConditionUnit() is not [var unit] || MasterNow.GetArtifactParam(effect.Skin) is not { } skin) return;
        Put(mCardNextSkinDesc, Words("sys.CONCEPT_CARD_SKIN_DESCRIPTION", unit.name, skin.name));
        LoadPicture(mCardSkinIcon, AssetPath.UnitSkinIconSmall(unit, skin, null));
    }
}

/// <summary>The unit that comes with the first copy of a card.</summary>
public class ConceptCardDetailGetUnit : ConceptCardDetailBase
{
    public Label? UnitName;
    public GameObject? UnitObj;

    public override void Refresh()
    {
        string iname = mConceptCardData.Param.first_get_unit;
        if (string.IsNullOrEmpty(iname) || !MasterNow.ContainsUnitID(iname)) return;
        var unit = MasterNow.GetUnitParam(iname);
        Rebind(UnitObj, UnitData.CreateUnitDataForDisplay(unit));
        Put(UnitName, unit.name);
    }

    public void ShowDetail() => CloserLook.AtUnit(mConceptCardData.Param.first_get_unit, this);
}

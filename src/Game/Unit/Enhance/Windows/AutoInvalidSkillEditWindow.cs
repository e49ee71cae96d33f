using Jx;

namespace VIDA;

/// <summary>
/// Which skills a unit may use when it fights by itself. A skill that is switched off is so in every job; what comes with artifacts and
/// cards is switched by place, job by job.
/// </summary>
[Pin(INPUT_INITIALIZE, "初期化", PinTypes.Input)]
public class AutoInvalidSkillEditWindow : Screen, IUnitPage
{
    public const int INPUT_INITIALIZE = 1;

    private const string UseSwitch = InvalidSkillData.SYS_USE_INVALIDSKILL_KEY;

    /// <summary>Where the player may choose it: a tab for each, in their order.</summary>
    public Toggle[] Kinds = [];

    /// <summary>While it is off, the unit uses whatever it has.</summary>
    public Toggle EnableSwitch;
    public InvalidSkillContentNode SkillTemplate;
    public CanvasGroup SkillList;

    private UnitData mGivenUnit, mSelectUnit;

    /// <summary>The kind of battle that is chosen; the next window begins with it.</summary>
    public static EInvalidSkillApplyType SelectApplyType { get; set; }

    /// <summary>For a host other than the unit's own screen: something was switched, and the page is to be shown anew.</summary>
    public Action? OnChanged { get; set; }

    private List<InvalidSkill> Entries => mSelectUnit.InvalidSkill.InvalidSkills.FindAll(entry => entry.mApplyType == SelectApplyType);

    public override void Activated(int pinID)
    {
        if (pinID == INPUT_INITIALIZE) Refresh(mGivenUnit);
    }

    public void Refresh(UnitData unit)
    {
        mGivenUnit = unit;
        // In some parties the unit has another outfit, and what it may do by itself is about that.
        if (OnChanged == null) unit = AsItFights(unit);
        mSelectUnit = unit;
        foreach (var (kind, tab) in Kinds.Index()) GameUtility.SetToggle(tab, kind == (int)SelectApplyType);
        bool isOn = Entries.Exists(static entry => entry.mSkilIname == UseSwitch);
        EnableSwitch.IsOn = isOn;
        (SkillList.Alpha, SkillList.Interactable) = (isOn ? 1 : 0.5f, isOn);
        SkillTemplate.ClearCopies();
        if (unit.CurrentJob is not { IsActivated: true } job) return;
        var sets = unit.CreateInvalidSkillList().SkillSet[unit.JobIndex];
        foreach (var set in sets.FixSkillList.Concat(sets.BaseSkillList).Concat(sets.OtherSkillList).Where(static set => set.SkillParam.timing == ESkillTiming.Used)
            .OrderBy(static set => set.IsLock).DistinctBy(static set => set.SkillParam))
            Add(new() { Editor = this, ItemType = EInvalidSkillType.SKILL, SkillIname = set.SkillParam.iname, Skill = set.SkillParam, Job = job.Param, IsLocked = set.IsLock });
        foreach (var (i, card) in unit.ConceptCards.Index().Where(static slot => slot.Item != null))
            Add(new() { Editor = this, ItemType = EInvalidSkillType.CONCEPT_CARD, SkillIname = (EMasterAbilityType.MAIN_CONCEPTCARD_ABILITY + i).ToString(), ConceptCard = card });
        foreach (var (i, artifact) in job.GetSortArifactData().Index())
            Add(new() { Editor = this, ItemType = EInvalidSkillType.ARTIFACT, SkillIname = (EMasterAbilityType.ARTIFACT1_ABILITY + i).ToString(), Artifact = artifact });
        if (unit.MasterAbility != null || unit.TruthEquipmentData != null)
            Add(new() { Editor = this, ItemType = EInvalidSkillType.OTHER, SkillIname = nameof(EMasterAbilityType.OTHER_ABILITY) });

        void Add(InvalidSkillParam param) => SkillTemplate.AddCopy(row => row.SetParam(param));
    }

    public bool IsInvalidSkillState(string name) => Entries.Exists(entry => Matches(entry, name));

    /// <summary>Tells all about a skill, or about what brings it.</summary>
    public void OnClickDetail(InvalidSkillParam param)
    {
        if (param.Skill is { } skill) Tell(skill);
        else if (param.ConceptCard is { } card) CloserLook.AtCard(card);
        else if (param.Artifact is { } artifact) CloserLook.AtArtifact(artifact, this);
        else UIUtility.SystemMessage(LocalizedText.Get("sys.AUTO_INVALID_SKILL_OTHER_ABILITY"), LocalizedText.Get("sys.UE_AUTO_OTHER_ABOUT"), null);
    }

    protected override void Awake() => EnableSwitch.Changed.Add(isOn => EditInvalidSkill(UseSwitch, EInvalidSkillType.SETTING, isOn));

    private UnitData AsItFights(UnitData unit) => SelectApplyType switch
    {
        EInvalidSkillApplyType.DUEL => PlayerPartyTypes.Arena,
        EInvalidSkillApplyType.DUEL_DEF => PlayerPartyTypes.ArenaDef,
        EInvalidSkillApplyType.GvG => PlayerPartyTypes.GvG,
        _ => PlayerPartyTypes.Normal,
    } is not PlayerPartyTypes.Normal and var party ? GameManager.Instance.Player.FindUnitDataCheckUnitOverWrite(party, unique_id: unit.UniqueID) ?? unit : unit;

    /// <summary>What a skill does, and in whose place it stands.</summary>
    private void Tell(SkillParam skill)
    {
        string about = SkillEffects.Of(skill) is var line && line != skill.expr ? $"{skill.expr}\n{line}" : skill.expr;
        if (mSelectUnit.CreateSkillDeriveParam(skill, mSelectUnit.JobIndex)?.m_BaseParam is { } before) about += "\n" + LocalizedText.Get("sys.UE_SKILL_INSTEAD", before.name);
        UIUtility.SystemMessage(skill.name, about, null);
    }

    private bool Matches(InvalidSkill entry, string name) =>
        entry.mSkilIname == name && (entry.mItemType is EInvalidSkillType.SKILL or EInvalidSkillType.SETTING || entry.mJobIid == mSelectUnit.CurrentJob!.UniqueID);

    public void EditInvalidSkill(string name, EInvalidSkillType kind, bool isListed)
    {
        var entries = Entries;
        if (entries.Exists(entry => Matches(entry, name)) == isListed) return;
        long job = kind == EInvalidSkillType.SETTING ? 0 : mSelectUnit.CurrentJob!.UniqueID;
        if (isListed) entries.Add(new InvalidSkill { mSkilIname = name, mItemType = kind, mJobIid = job, mApplyType = SelectApplyType });
        else entries.RemoveAll(entry => Matches(entry, name));
        if (OnChanged == null)
        {
            var screen = UnitEnhanceV3.Instance!;
            screen.Run(screen.Ask(Save, []), screen.ShowGrowth);
        }
        else if (UnitOverWriteUtility.IsTempOverWrite(GlobalVars.OverWritePartyType))
        {
            UnitOverWriteUtility.EditGvGTempPartyInvalidSkill(mSelectUnit.UniqueID, entries);
            OnChanged();
        }
        else
        {
            Network.RequestAPI(Save(www =>
            {
                if (GrowthAnswer.Apply(www) && this) OnChanged();
            }));
        }

        ReqInvalidSkillSet Save(Network.ResponseCallback answer) => new(mSelectUnit.UniqueID, SelectApplyType, entries, www =>
        {
            if (!Network.IsError && JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<ReqInvalidSkillSet.Response>>(www.text ?? "")?.body is { } body
                && GameManager.Instance.Player.FindUnitDataByUniqueID(body.iid) is { } own)
            {
                own.InvalidSkill.Deserialize(body.invalid_skills, SelectApplyType);
                if (SelectApplyType != EInvalidSkillApplyType.COMMON) UnitOverWriteUtility.UpdateInvalidSkillOverWriteData(own, SelectApplyType);
            }
            answer(www);
        });
    }
}

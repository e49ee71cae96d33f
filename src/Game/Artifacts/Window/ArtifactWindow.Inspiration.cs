namespace VIDA;

// The slots for inspired skills. The window leaves its targets in GlobalVars, and its graph asks the server.
[Pin(PIN_IN_INSP_DEFAULT_TAB, "InspSkill DefaultTab", PinTypes.Input)]
[Pin(PIN_IN_INSP_RESET_TAB, "InspSkill ResetTab", PinTypes.Input)]
[Pin(PIN_IN_INSP_REFRESH, "InspSkill Refresh", PinTypes.Input)]
[Pin(PIN_OUT_INSP_ENHANCE, "InspSkill 強化選択", PinTypes.Output)]
[Pin(PIN_OUT_INSP_EQUIP, "InspSkill 装備選択", PinTypes.Output)]
[Pin(PIN_OUT_INSP_RESET, "InspSkill リセット選択", PinTypes.Output)]
[Pin(PIN_OUT_INSP_UNLOCK, "InspSkill スロット開放選択", PinTypes.Output)]
[Pin(PIN_OUT_INSP_COST_SHORT, "InspSkill コスト不足(GOLD)", PinTypes.Output)]
[Pin(PIN_OUT_INSP_COST_SHORT + 1, "InspSkill コスト不足(COIN)", PinTypes.Output)]
[Pin(PIN_OUT_INSP_COST_SHORT + 2, "InspSkill コスト不足(COIN_P)", PinTypes.Output)]
public partial class ArtifactWindow
{
    public const int PIN_IN_INSP_DEFAULT_TAB = 650, PIN_IN_INSP_RESET_TAB = 653, PIN_IN_INSP_REFRESH = 654;
    public const int PIN_OUT_INSP_ENHANCE = 660, PIN_OUT_INSP_EQUIP = 661, PIN_OUT_INSP_RESET = 662, PIN_OUT_INSP_UNLOCK = 663, PIN_OUT_INSP_COST_SHORT = 665;

    public InspSkillSlotRow m_InspSkillListItem;
    public GrowthRow m_InspSkillEquipConfirm, m_InspSkillResetBefore, m_InspSkillResetAfter;
    public Label m_InspSkillResetTitle, m_InspSkillResetText, m_InspSkillSlotUnlockConfirmText;
    public Toggle m_InspSkillResetToggle;

    private InspirationSkillData? m_CurrentInspSkill;
    private bool m_InspSkillIsResetMode;

    public static bool CheckCost(InspSkillCostParam cost) => cost.num <= cost.Type switch
    {
        InspSkillCostType.GOLD => Player.Gold,
        InspSkillCostType.COIN => Player.Coin,
        InspSkillCostType.COIN_P => Player.PaidCoin,
        _ => -1,
    };

    public void OnInspSkillResetToggled() => Activated(m_InspSkillResetToggle.IsOn ? PIN_IN_INSP_RESET_TAB : PIN_IN_INSP_DEFAULT_TAB);

    private static string CostText(InspSkillCostParam? cost) =>
        cost is null ? "" : LocalizedText.Get("sys.ARTIFACT_INSPIRATIONSKILL_COST_PREFIX_" + cost.Type, Written.Number(cost.num));

    private static void ShowSkill(GrowthRow row, AbilityData? ability)
    {
        row.GameObject.SetActive(ability != null);
        if (ability?.Param is not null) row.Show(ability);
    }

    /// <summary>A skill as it would be under another name or at another level.</summary>
    private static AbilityData? Imagine(InspSkillParam param, int level)
    {
        var skill = new InspirationSkillData();
        skill.Deserialize(new Json_InspirationSkill { iname = param.Iname, level = Math.Min(level, param.LvCap) });
        return skill.AbilityData;
    }

    private void OnInspSkillPin(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_INSP_DEFAULT_TAB or PIN_IN_INSP_RESET_TAB: RefreshInspSkill(pinID == PIN_IN_INSP_RESET_TAB); break;
            case PIN_IN_INSP_REFRESH: RefreshInspSkill(m_InspSkillIsResetMode); break;
            case PIN_IN_INSP_ENHANCE: RefreshInspSkillEnhance(); break;
            case PIN_IN_INSP_CONFIRM: OnConfirmInspSkillEnhance(); break;
            case PIN_IN_INSP_SUCCESS: OnSuccessInspSkillEnhance(); break;
            case PIN_IN_INSP_END: Fire(PIN_OUT_INSP_END); break;
            case PIN_IN_INSP_CLEAR: OnResetEnhanceListItem(); break;
        }
    }

    private void RefreshInspSkill(bool isResetMode)
    {
        (m_CurrentInspSkill, m_InspSkillIsResetMode) = (null, isResetMode);
        RefreshSortFilter();
    }

    /// <summary>The open slots, and the next that can be opened.</summary>
    private void RefreshInspSkillList()
    {
        if (OwnedArtifact is not { } artifact) return;
        GameUtility.SetToggle(m_InspSkillResetToggle, m_InspSkillIsResetMode);
        int open = artifact.InspirationSkillSlotNum, rows = Math.Min(Math.Max(open, 1) + 1, Hub.MasterParam.FixParam.InspirationSkillSlotMax);
        m_InspSkillListItem.Repeat(Enumerable.Range(0, rows), (row, index) =>
        {
            if (artifact.InspirationSkillList?.ElementAtOrDefault(index) is { } skill)
            {
                // A battle fills an empty slot first. Without one, what is fully learnt and in use makes way.
                bool mayGo = skill.IsSet && skill.InspSkillParam.Derivation is { Count: > 0 } && artifact.InspirationSkillList.Count >= open;
                row.ShowSkill(skill, m_InspSkillIsResetMode ? CostText(skill.InspSkillParam.GetResetCost())
                    : LocalizedText.Get(mayGo && skill.Lv >= skill.InspSkillParam.LvCap ? "sys.ARTI_INSP_MAY_GO" : "sys.ARTI_INSP_LEVEL", skill.Lv, skill.InspSkillParam.LvCap), m_InspSkillIsResetMode);
                Popup.Bind(row.Enhance, () => Choose(skill, OnSelectEnhanceInspSkill));
                Popup.Bind(row.Equip, () => Choose(skill, OnSelectEquipInspSkill));
                Popup.Bind(row.Reset, () => Choose(skill, OnSelectResetInspSkill));
            }
            else
            {
                row.ShowEmpty(index >= open, CostText(Hub.MasterParam.GetInspSkillOpenCost(artifact.GetNextOpenInspSlot())));
                Popup.Bind(row.Unlock, () => Choose(null, OnSelectUnlockInspSkill));
            }
        });

        void Choose(InspirationSkillData? skill, Action then)
        {
            (GlobalVars.TargetInspSkillArtifact, GlobalVars.TargetInspSkill, m_CurrentInspSkill) = (artifact, skill, skill);
            then();
        }
    }

    private void OnSelectEnhanceInspSkill() => Fire(PIN_OUT_INSP_ENHANCE);

    private void OnSelectEquipInspSkill()
    {
        ShowSkill(m_InspSkillEquipConfirm, m_CurrentInspSkill!.AbilityData);
        Fire(PIN_OUT_INSP_EQUIP);
    }

    /// <summary>A skill goes back to the one that it grew from; one of the first generation leaves its slot empty.</summary>
    private void OnSelectResetInspSkill()
    {
        var param = m_CurrentInspSkill!.InspSkillParam;
        if (!Affords(param.GetResetCost(), "Error:Not InspSkillResetCost!")) return;
        var after = param.Parent is { IsBase: false } parent ? Imagine(parent, parent.LvCap) : null;
        ShowSkill(m_InspSkillResetBefore, m_CurrentInspSkill.AbilityData);
        ShowSkill(m_InspSkillResetAfter, after);
        m_InspSkillResetTitle.Text = LocalizedText.Get(after is null ? "sys.ARTIFACT_INSPIRATIONSKILL_RESET_TITLE" : "sys.ARTIFACT_INSPIRATIONSKILL_RESET_TITLE2");
        m_InspSkillResetText.Text = LocalizedText.Get(after is null ? "sys.ARTIFACT_INSPIRATIONSKILL_RESET_TEXT" : "sys.ARTIFACT_INSPIRATIONSKILL_RESET_TEXT2", CostText(param.GetResetCost()));
        Fire(PIN_OUT_INSP_RESET);
    }

    private void OnSelectUnlockInspSkill()
    {
        var cost = Hub.MasterParam.GetInspSkillOpenCost(OwnedArtifact!.InspirationSkillSlotNum + 1);
        if (!Affords(cost, "Error:Not InspSkillCostParam!")) return;
        m_InspSkillSlotUnlockConfirmText.Text = LocalizedText.Get("sys.ARTIFACT_INSPIRATIONSKILL_OPEN_TEXT", CostText(cost));
        Fire(PIN_OUT_INSP_UNLOCK);
    }

    private bool Affords(InspSkillCostParam? cost, string withoutCost)
    {
        if (cost is null) DebugUtility.LogError(withoutCost);
        else if (CheckCost(cost)) return true;
        else Fire(PIN_OUT_INSP_COST_SHORT + (int)cost.Type);
        return false;
    }
}

/// <summary>One slot for an inspired skill: filled, open or locked.</summary>
public class InspSkillSlotRow : Component
{
    /// <summary>Its mark shows on the skill that is in use.</summary>
    public GrowthRow Row;

    public VIDA_Button Enhance, Equip, Reset, Unlock;

    public void ShowSkill(InspirationSkillData skill, string detail, bool isResetMode)
    {
        var ability = skill.InspSkillParam.Ability!;
        Row.Show(AssetPath.AbilityIcon(ability), ability.name, detail);
        Row.Mark!.SetActive(skill.IsSet);
        Enhance.Interactable = skill.Lv < skill.InspSkillParam.LvCap;
        Offer(isResetMode ? [Reset] : skill.IsSet ? [Enhance] : [Enhance, Equip]);
    }

    public void ShowEmpty(bool isLocked, string unlockCost)
    {
        Row.Show(null, LocalizedText.Get(isLocked ? "sys.ARTI_INSP_LOCKED" : "sys.ARTI_INSP_OPEN"), isLocked ? unlockCost : LocalizedText.Get("sys.ARTI_INSP_HOW"));
        Row.Mark!.SetActive(false);
        Offer(isLocked ? [Unlock] : []);
    }

    private void Offer(VIDA_Button[] buttons)
    {
        foreach (var button in (VIDA_Button[])[Enhance, Equip, Reset, Unlock]) button.GameObject.SetActive(buttons.Contains(button));
    }
}

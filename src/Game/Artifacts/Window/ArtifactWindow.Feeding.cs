namespace VIDA;

// Raising an inspired skill by giving up other artifacts for it.
[Pin(PIN_IN_INSP_ENHANCE, "InspSkill Enhance", PinTypes.Input)]
[Pin(PIN_IN_INSP_CONFIRM, "InspSkill EnhanceConfirm", PinTypes.Input)]
[Pin(PIN_OUT_INSP_CONFIRM, "InspSkill EnhanceConfirm", PinTypes.Output)]
[Pin(PIN_IN_INSP_SUCCESS, "InspSkill 合成成功演出再生開始", PinTypes.Input)]
[Pin(PIN_OUT_INSP_SUCCESS, "InspSkill 合成成功演出再生開始", PinTypes.Output)]
[Pin(PIN_IN_INSP_END, "InspSkill EnhanceEnd", PinTypes.Input)]
[Pin(PIN_OUT_INSP_END, "InspSkill EnhanceEnd", PinTypes.Output)]
[Pin(PIN_IN_INSP_CLEAR, "InspSkill 強化素材リセット", PinTypes.Input)]
[Pin(PIN_OUT_INSP_CLEAR, "InspSkill 強化素材リセット", PinTypes.Output)]
public partial class ArtifactWindow
{
    public const int PIN_IN_INSP_ENHANCE = 670, PIN_IN_INSP_CONFIRM = 671, PIN_OUT_INSP_CONFIRM = 672, PIN_IN_INSP_SUCCESS = 673, PIN_OUT_INSP_SUCCESS = 674;
    public const int PIN_IN_INSP_END = 675, PIN_OUT_INSP_END = 676, PIN_IN_INSP_CLEAR = 677, PIN_OUT_INSP_CLEAR = 678;

    public ArtifactIconNode m_InspSkillEnhanceListItem;
    public ArtifactIcon m_InspSkillEnhanceConfirmListItem;
    public GameObject m_InspSkillEnhanceListNotItem;
    public GrowthRow m_InspSkillEnhanceBeforePanel, m_InspSkillEnhanceAfterPanel, m_InspSkillEnhanceSuccessEffect;
    public Label m_InspSkillEnhanceCost;
    public VIDA_Button m_InspSkillEnhanceConfirmButton;

    private readonly List<ArtifactData> m_SelectedArtifactList = [];
    private List<ArtifactIconNode> m_InspSkillEnhanceItems = [];

    private int InspLevelsGained => OwnedArtifact!.GetTotalInspLvUpCount(m_CurrentInspSkill!.InspSkillParam, m_SelectedArtifactList);
    private int InspLvUpCost => InspSkillParam.GetInspLvUpCostTotal(m_CurrentInspSkill!.InspSkillParam.Iname, m_CurrentInspSkill.Lv, InspLevelsGained);

    private void RefreshInspSkillEnhance()
    {
        if (m_CurrentInspSkill is not { } skill) return;
        m_SelectedArtifactList.Clear();
        RefreshInspSkillEnhanceList(skill);
        ShowSkill(m_InspSkillEnhanceBeforePanel, skill.AbilityData);
        ShowChosenMaterials();
    }

    private void RefreshInspSkillEnhanceList(InspirationSkillData skill)
    {
        m_InspSkillEnhanceItems = m_InspSkillEnhanceListItem.Repeat(Player.GetInspirationSkillLvUpArtifacts(OwnedArtifact, skill), (node, material) =>
        {
            node.Setup(material);
            Popup.Bind(node.Get<VIDA_Button>(), () => OnSelectEnhanceListItem(material));
        });
        m_InspSkillEnhanceListNotItem.SetActive(m_InspSkillEnhanceItems.Count == 0);
    }

    private void OnSelectEnhanceListItem(ArtifactData material)
    {
        if (!m_SelectedArtifactList.Remove(material)) m_SelectedArtifactList.Add(material);
        ShowChosenMaterials();
    }

    private void OnResetEnhanceListItem()
    {
        m_SelectedArtifactList.Clear();
        if (m_CurrentInspSkill != null) ShowChosenMaterials();
        Fire(PIN_OUT_INSP_CLEAR);
    }

    private void ShowChosenMaterials()
    {
        var (param, level) = (m_CurrentInspSkill!.InspSkillParam, m_CurrentInspSkill.Lv + InspLevelsGained);
        foreach (var node in m_InspSkillEnhanceItems)
        {
            var material = (ArtifactData)node.Element!;
            bool isChosen = m_SelectedArtifactList.Contains(material);
            node.Select(isChosen);
            node.Enable(isChosen ? null
                : material.IsFavorite ? "sys.ARTI_IS_FAVOURITE"
                : material.IsEquipped(true) ? "sys.ARTI_IS_WORN"
                : level >= param.LvCap ? "sys.ARTI_INSP_ENOUGH" : null);
            node.Setup(material);
        }
        ShowSkill(m_InspSkillEnhanceAfterPanel, Imagine(param, level));
        m_InspSkillEnhanceCost.Text = Written.Number(InspLvUpCost);
        m_InspSkillEnhanceConfirmButton.Interactable = m_SelectedArtifactList.Count > 0;
    }

    private void OnConfirmInspSkillEnhance()
    {
        if (m_CurrentInspSkill is null) return;
        m_InspSkillEnhanceConfirmListItem.Repeat(m_SelectedArtifactList, static (icon, material) => DataSource.Bind(icon.GameObject, material));
        var cost = InspLvUpCost < 0 ? null : new InspSkillCostParam { cost_type = InspSkillCostType.GOLD, num = InspLvUpCost };
        if (!Affords(cost, "Error:Not InspSkillEnhance Cost!")) return;
        GlobalVars.MixInspSkillArtifactList = [.. m_SelectedArtifactList];
        Fire(PIN_OUT_INSP_CONFIRM);
    }

    private void OnSuccessInspSkillEnhance()
    {
        ShowSkill(m_InspSkillEnhanceSuccessEffect, OwnedArtifact?.InspirationSkillList?.Find(skill => skill.UniqueID == m_CurrentInspSkill?.UniqueID)?.AbilityData);
        Play(ForgeSE);
        Fire(PIN_OUT_INSP_SUCCESS);
    }
}

namespace VIDA;

/// <summary>The equipment that is a unit's own: what it gives at its level, and what it teaches.</summary>
[Pin(PIN_IN_LVUP_OPEN, "強化ポップアップ表示", PinTypes.Input)]
[Pin(PIN_IN_LVUP_SUCCESS, "強化成功", PinTypes.Input)]
[Pin(PIN_OUT_LVUP_START, "強化実行", PinTypes.Output)]
public class TruthEquipmentWindow : Screen, IUnitPage
{
    public const string PREFAB_PATH_CONFIRM_WINDOW = "UI/UniqueEquipmentConfirmWindow2";
    public const int PIN_IN_LVUP_OPEN = 100, PIN_IN_LVUP_SUCCESS = 102, PIN_OUT_LVUP_START = 1000;

    public TruthEquipmentIcon m_TruthEquipmentIcon;
    public StatusListItem m_StatusTemplate;
    public TruthEquipmentAbilityList m_AbilityList;
    public VIDA_Button m_EnhanceButton;

    /// <summary>On the button, while the player has all that the next level takes.</summary>
    public GameObject m_Badge;
    public FlowNode_ReqTruthEquipmentLvup m_LvupRequestNode;

    private UnitData? mSelectedUnit;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_LVUP_OPEN: OnEnhanceWindowOpen(); break;
            case PIN_IN_LVUP_SUCCESS: UnitEnhanceV3.Instance.OrNull()?.OnTruthEquipmentLvup(); break;
        }
    }

    public void Refresh(UnitData unit)
    {
        mSelectedUnit = unit;
        if (unit.TruthEquipmentData is not { Param: { } param } equipment) return;
        m_LvupRequestNode.SetSelectedUnitIname(unit.UnitID!);
        m_TruthEquipmentIcon.Setup(equipment);
        param.CalcBaseStatusForDisplay(equipment.Lv, out var add, out var scale, unit.Element);
        m_StatusTemplate.RepeatFor(add, scale);
        m_AbilityList.Setup(unit, param, equipment.Lv);
        m_EnhanceButton.Interactable = equipment is { IsEnable: true, IsLvMax: false };
        m_Badge.SetActive(equipment.CanLvup(1));
    }

    private void OnEnhanceWindowOpen() => Popup.Open<TruthEquipmentLvupWindow>(PREFAB_PATH_CONFIRM_WINDOW, this)?.Initialize(mSelectedUnit!, OnLvupButtonClicked);

    private void OnLvupButtonClicked(int levels)
    {
        m_LvupRequestNode.SetAddLevel(levels);
        Fire(PIN_OUT_LVUP_START);
    }
}

/// <summary>A unit's own equipment with its picture, name and level.</summary>
public class TruthEquipmentIcon : Component
{
    public RawImage m_ImgIcon;
    public Label m_TxtName, m_TxtLv;

    public void Setup(TruthEquipmentData equipment)
    {
        m_ImgIcon.Texture = AssetManager.Load<Texture2D>(AssetPath.TruthEquipmentIcon(equipment.Param!.IconName));
        (m_TxtName.Text, m_TxtLv.Text) = (equipment.Param.Name, LocalizedText.Get("sys.UE_HEIRLOOM_LEVEL", equipment.Lv, equipment.Param.MaxLv));
    }
}

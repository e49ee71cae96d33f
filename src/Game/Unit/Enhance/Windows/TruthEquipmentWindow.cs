namespace VIDA;

/// <summary>The equipment that is a unit's own: what it gives at its level, and what it teaches.</summary>
public class TruthEquipmentWindow : Component, IUnitPage
{
    public const string PREFAB_PATH_CONFIRM_WINDOW = "UI/UniqueEquipmentConfirmWindow2";

    public GrowthRow m_TruthEquipmentIcon;
    public StatusListItem m_StatusTemplate;
    public TruthEquipmentAbilityList m_AbilityList;
    public VIDA_Button m_EnhanceButton;

    /// <summary>On the button, while the player has all that the next level takes.</summary>
    public GameObject m_Badge;

    private TruthEquipmentData? m_Equipment;

    public void Refresh(UnitData unit)
    {
        if ((m_Equipment = unit.TruthEquipmentData) is not { Param: { } param } equipment) return;
        m_TruthEquipmentIcon.Show(AssetPath.TruthEquipmentIcon(param.IconName), param.Name, LocalizedText.Get("sys.UE_HEIRLOOM_LEVEL", equipment.Lv, param.MaxLv));
        param.CalcBaseStatusForDisplay(equipment.Lv, out var add, out var scale, unit.Element);
        m_StatusTemplate.RepeatFor(add, scale);
        m_AbilityList.Setup(unit, param, equipment.Lv);
        m_EnhanceButton.Interactable = equipment is { IsEnable: true, IsLvMax: false };
        m_Badge.SetActive(equipment.CanLvup(1));
    }

    protected override void Awake() => Popup.Bind(m_EnhanceButton, () =>
        Popup.Open<TruthEquipmentLvupWindow>(PREFAB_PATH_CONFIRM_WINDOW, this)?.Initialize(m_Equipment!, UnitEnhanceV3.Instance!.RaiseTruthEquipment));
}

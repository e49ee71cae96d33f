namespace VIDA;

/// <summary>The equipment that is a unit's own: what it gives at its level, and what it teaches.</summary>
public class TruthEquipmentWindow : Component, IUnitPage
{
    public const string PREFAB_PATH_CONFIRM_WINDOW = "UI/UniqueEquipmentConfirmWindow2";

    public GrowthRow m_TruthEquipmentIcon, m_AbilityTemplate;
    public StatusListItem m_StatusTemplate;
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
        m_AbilityTemplate.Repeat(param.GetViewLearnAbility(equipment.Lv), (row, lesson) =>
        {
            var ability = lesson.LearnAbility.Param!;
            row.Show(ability);
            row.Mark!.SetActive(!lesson.IsUnlocked);
            if (!lesson.IsUnlocked) GameUtility.SetText(row.Amount, LocalizedText.Get("sys.UE_HEIRLOOM_TEACHES", lesson.Lv));
            row.OnClick(() => Popup.Open<AbilityDetailWindow>(GameSettings.Instance.Dialog_AbilityDetail, this)?.Refresh(ability, unit));
        });
        m_EnhanceButton.Interactable = equipment is { IsEnable: true, IsLvMax: false };
        m_Badge.SetActive(equipment.CanLvup(1));
    }

    protected override void Awake() => Popup.Bind(m_EnhanceButton, () =>
        Popup.Open<TruthEquipmentLvupWindow>(PREFAB_PATH_CONFIRM_WINDOW, this)?.Initialize(m_Equipment!, UnitEnhanceV3.Instance!.RaiseTruthEquipment));
}

/// <summary>Chooses by how many levels the equipment rises, and shows what they take.</summary>
public class TruthEquipmentLvupWindow : Popup
{
    public CountSlider LevelSlider;
    public GrowthRow m_ListItemTemplate;
    public Label SelectLevelText, m_Zenny, m_Caution;
    public VIDA_Button m_LvupButton;

    public void Initialize(TruthEquipmentData equipment, Action<int> onDecide)
    {
        int most = equipment.Param!.MaxLv - equipment.Lv;
        LevelSlider.OnChange = Refresh;
        Refresh(1);
        Bind(m_LvupButton, () =>
        {
            Close();
            onDecide(LevelSlider.Value);
        });

        void Refresh(int levels)
        {
            LevelSlider.Show(levels = Math.Clamp(levels, 1, most), most, least: 1);
            int gold = 0;
            Dictionary<string, int>? items = null;
            equipment.GetNextLvRecipe(ref gold, ref items, levels);
            m_ListItemTemplate.Repeat(items ?? [], static (row, item) => row.ShowNeed(Hub.MasterParam.GetItemParam(item.Key)!, item.Value));
            SelectLevelText.Text = LocalizedText.Get("sys.UE_HEIRLOOM_LEVEL", equipment.Lv + levels, equipment.Param.MaxLv);
            m_Zenny.Text = Written.Number(gold);
            m_LvupButton.Interactable = equipment.CanLvup(out var lack, levels);
            m_Caution.Text = !lack.HasError() ? ""
                : LocalizedText.Get(lack.Contains(eTruthEquipmentCanLvupError.NotEnoughZenny) ? "sys.GOLD_NOT_ENOUGH" : "sys.ITEM_NOT_ENOUGH");
        }
    }
}

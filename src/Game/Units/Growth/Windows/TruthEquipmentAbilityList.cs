namespace VIDA;

/// <summary>What a unit's own equipment teaches, level by level.</summary>
public class TruthEquipmentAbilityList : Component
{
    public TruthEquipmentAbilityListItem m_ListItemTemplate;

    public void Setup(UnitData unit, TruthEquipmentParam equipment, int level) =>
        m_ListItemTemplate.Repeat(equipment.GetViewLearnAbility(level), (row, lesson) => row.Setup(lesson, () => OnAbilityDetailClicked(unit, lesson.LearnAbility.Param!)));

    private void OnAbilityDetailClicked(UnitData unit, AbilityParam ability) =>
        Popup.Open<AbilityDetailWindow>(GameSettings.Instance.Dialog_AbilityDetail, this)?.Refresh(ability, unit);
}

public class TruthEquipmentAbilityListItem : Component
{
    public GrowthRow Row;

    /// <summary>On what the equipment is still too dull to teach.</summary>
    public GameObject m_LockObject;

    public void Setup(ViewTruthEquipmentLearnAbility lesson, Action onDetail)
    {
        Row.Show(lesson.LearnAbility.Param!);
        m_LockObject.SetActive(!lesson.IsUnlocked);
        if (!lesson.IsUnlocked) GameUtility.SetText(Row.Amount, LocalizedText.Get("sys.UE_HEIRLOOM_TEACHES", lesson.Lv));
        Row.OnClick(onDetail);
    }
}

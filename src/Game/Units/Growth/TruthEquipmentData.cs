/*
 * Keeps a unit's truth equipment level together with the bonuses and abilities worked out from it.
 * Setup must come first: it fills the fields from master data, and until then there is no param
 * and AddBaseStatus adds nothing. CanLvup prices the next levels through GetNextLvRecipe and
 * checks the result against the player's gold and items; it doesn't raise the level itself.
 */
namespace VIDA;

/// <summary>The truth equipment of a unit: its level, and what all levels so far give.</summary>
public partial class TruthEquipmentData
{
    private int m_Lv;
    private BaseStatus? m_AddStatus;
    private BaseStatus? m_ScaleStatus;
    private List<AbilityData>? m_LearnedAbility;
    private TruthEquipmentParam? m_TruthEquipmentParam;

    public int Lv => m_Lv;
    public List<AbilityData>? LearnedAbility => m_LearnedAbility;
    public TruthEquipmentParam? Param => m_TruthEquipmentParam;
    public bool IsLvMax => m_TruthEquipmentParam != null && m_Lv == m_TruthEquipmentParam.MaxLv;
    public bool IsEnable => m_TruthEquipmentParam is { Enable: true };

    public void Setup(string unitIname, int lv)
    {
        // An unknown unit, or one without truth equipment, leaves the earlier values as they were.
        if (MasterParam.Current?.FindUnitParam(unitIname) is not { TruthEquipmentParam: { } param } unit) return;
        param.CalcBaseStatus(lv, out m_AddStatus, out m_ScaleStatus, unit.element, false);
        m_LearnedAbility = param.GetLearnedAbility(lv, false);
        m_Lv = lv;
        m_TruthEquipmentParam = param;
    }

    public void AddBaseStatus(BaseStatus add, BaseStatus scale)
    {
        if (m_AddStatus != null) add.Add(m_AddStatus);
        if (m_ScaleStatus != null) scale.Add(m_ScaleStatus);
    }

    /// <summary>
    /// Adds to the caller's totals. Without a param they stay untouched, so totalItem can still be
    /// null afterwards.
    /// </summary>
    public void GetNextLvRecipe(ref int totalZeny, ref Dictionary<string, int>? totalItem, int addLv) =>
        m_TruthEquipmentParam?.GetRecipeWithRange(m_Lv, m_Lv + addLv, ref totalZeny, ref totalItem);

    public string Serialize() => JsonText.Member("truth_equip_lv", m_Lv);

    public bool CanLvup(int addLv) => CanLvup(out _, addLv);

    /// <param name="error">Everything that stands in the way.</param>
    public bool CanLvup(out eTruthEquipmentCanLvupError error, int addLv)
    {
        error = eTruthEquipmentCanLvupError.NoError;
        if (m_TruthEquipmentParam == null)
        {
            error = eTruthEquipmentCanLvupError.CommingSoon;
            return false;
        }
        // This error and the next can be set together. Either one ends the check before a price is
        // worked out.
        if (IsLvMax) error = eTruthEquipmentCanLvupError.AlreadyLvMax;
        if (!IsEnable) error |= eTruthEquipmentCanLvupError.CommingSoon;
        if (error != eTruthEquipmentCanLvupError.NoError) return false;

        var player = GameManager.Instance.Player;
        var gold = 0;
        Dictionary<string, int>? items = null;
        GetNextLvRecipe(ref gold, ref items, addLv);
        if (gold != 0 && player.Gold < gold) error |= eTruthEquipmentCanLvupError.NotEnoughZenny;
        // An item the player has no record of gives null, and null >= value is false, so it counts
        // as lacking.
        if ((items ?? []).Any(item => !(player.FindItemDataByItemID(item.Key)?.Num >= item.Value)))
            error |= eTruthEquipmentCanLvupError.NotEnoughItem;
        return error == eTruthEquipmentCanLvupError.NoError;
    }
}

/*
 * Adds up the power of a player's units, in total and by element, and keeps the highest single
 * one. UpdateCombatPower takes a copy of the old figures, counts anew and compares the two through
 * IsDifferentValues. A difference sets m_IsChanged, which stays set over later updates until
 * ClearChangeFlag is called. The static CalcTargetUnitsCombatPower methods sum a given selection
 * and touch none of this state.
 */
namespace VIDA;

/// <summary>The strength of all units of a player, and whether it changed since the server was told.</summary>
public partial class CombatPowerData
{
    public int m_TotalCombatPower;
    public int m_TotalFireCombatPower;
    public int m_TotalWaterCombatPower;
    public int m_TotalThunderCombatPower;
    public int m_TotalWindCombatPower;
    public int m_TotalShineCombatPower;
    public int m_TotalDarkCombatPower;
    public int m_HighestCombatPower;
    public bool m_IsChanged;

    public int TotalCombatPower => m_TotalCombatPower;
    public int TotalFireCombatPower => m_TotalFireCombatPower;
    public int TotalWaterCombatPower => m_TotalWaterCombatPower;
    public int TotalThunderCombatPower => m_TotalThunderCombatPower;
    public int TotalWindCombatPower => m_TotalWindCombatPower;
    public int TotalShineCombatPower => m_TotalShineCombatPower;
    public int TotalDarkCombatPower => m_TotalDarkCombatPower;
    public int HighestCombatPower => m_HighestCombatPower;
    public bool IsChanged => m_IsChanged;

    /// <summary>
    /// The highest single power is not among the kinds here; a kind without a sum of its own gives
    /// 0.
    /// </summary>
    public int Total(CombatPowerQuestParam.eCombatPowerType kind) => kind switch
    {
        CombatPowerQuestParam.eCombatPowerType.Total => m_TotalCombatPower,
        CombatPowerQuestParam.eCombatPowerType.Fire => m_TotalFireCombatPower,
        CombatPowerQuestParam.eCombatPowerType.Water => m_TotalWaterCombatPower,
        CombatPowerQuestParam.eCombatPowerType.Thunder => m_TotalThunderCombatPower,
        CombatPowerQuestParam.eCombatPowerType.Wind => m_TotalWindCombatPower,
        CombatPowerQuestParam.eCombatPowerType.Shine => m_TotalShineCombatPower,
        CombatPowerQuestParam.eCombatPowerType.Dark => m_TotalDarkCombatPower,
        _ => 0,
    };

    /// <summary>
    /// Replaces the figures instead of adding to them, so it needs the full list of units. Null
    /// leaves the figures and the flag as they were, while an empty list sets the figures to 0.
    /// Null entries are skipped.
    /// </summary>
    public void UpdateCombatPower(IEnumerable<UnitData?>? units)
    {
        if (units == null) return;
        // Has to be taken before ClearValues, or there would be nothing left to compare with.
        var before = Clone();
        ClearValues();
        foreach (var unit in units.OfType<UnitData>())
        {
            var power = unit.CalcTotalParameter();
            m_HighestCombatPower = Math.Max(m_HighestCombatPower, power);
            m_TotalCombatPower += power;
            // A unit of another element still counts in the total and the highest, but in no
            // element's sum. Fire 300 and Water 500 give a total of 800 and a highest of 500.
            switch (unit.Element)
            {
                case EElement.Fire:
                    m_TotalFireCombatPower += power;
                    break;
                case EElement.Water:
                    m_TotalWaterCombatPower += power;
                    break;
                case EElement.Thunder:
                    m_TotalThunderCombatPower += power;
                    break;
                case EElement.Wind:
                    m_TotalWindCombatPower += power;
                    break;
                case EElement.Shine:
                    m_TotalShineCombatPower += power;
                    break;
                case EElement.Dark:
                    m_TotalDarkCombatPower += power;
                    break;
            }
        }
        // An earlier change that hasn't been cleared survives an update that alters nothing.
        m_IsChanged = m_IsChanged || IsDifferentValues(before);
    }

    public void ClearChangeFlag() => m_IsChanged = false;

    /// <summary>
    /// The copy starts with the flag down, whatever the flag is here.
    /// </summary>
    public CombatPowerData Clone()
    {
        var copy = (CombatPowerData)MemberwiseClone();
        copy.m_IsChanged = false;
        return copy;
    }

    /// <summary>
    /// The total isn't compared itself: with units of the six elements it is the sum of their sums,
    /// so a change in it shows there. Fire 300 and Water 500 turning into Fire 500 and Water 300
    /// keeps total and highest, yet counts as different.
    /// </summary>
    public bool IsDifferentValues(CombatPowerData compareTarget) =>
        m_TotalFireCombatPower != compareTarget.m_TotalFireCombatPower
        || m_TotalWaterCombatPower != compareTarget.m_TotalWaterCombatPower
        || m_TotalThunderCombatPower != compareTarget.m_TotalThunderCombatPower
        || m_TotalWindCombatPower != compareTarget.m_TotalWindCombatPower
        || m_TotalShineCombatPower != compareTarget.m_TotalShineCombatPower
        || m_TotalDarkCombatPower != compareTarget.m_TotalDarkCombatPower
        || m_HighestCombatPower != compareTarget.m_HighestCombatPower;

    /// <summary>
    /// Leaves m_IsChanged alone, so clearing the figures doesn't lose a change still to be told.
    /// </summary>
    public void ClearValues()
    {
        m_TotalCombatPower = 0;
        m_TotalFireCombatPower = 0;
        m_TotalWaterCombatPower = 0;
        m_TotalThunderCombatPower = 0;
        m_TotalWindCombatPower = 0;
        m_TotalShineCombatPower = 0;
        m_TotalDarkCombatPower = 0;
        m_HighestCombatPower = 0;
    }

    /// <summary>
    /// Empty names are dropped and a null list gives 0. A name that occurs twice counts twice: two
    /// entries of a unit with power 100 give 200.
    /// </summary>
    public static int CalcTargetUnitsCombatPower(List<string>? unitInames) => CalcTargetUnitsCombatPower(
        unitInames?.Where(name => !string.IsNullOrEmpty(name)).Select(GameManager.Instance.Player.FindUnitDataByUnitID).ToList());

    /// <summary>
    /// Null entries add 0, so units that weren't found can stay in the list.
    /// </summary>
    public static int CalcTargetUnitsCombatPower(List<UnitData?>? units) => (units ?? []).Sum(unit => unit?.CalcTotalParameter() ?? 0);
}

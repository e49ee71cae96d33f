namespace VIDA;

/// <summary>A condition of a door, and how far the player has come with it.</summary>
public class UnitTobiraConditionsItem : Component
{
    public GameObject m_ClearIcon, NotClearIcon;
    public Label m_ConditionsText, Progress;

    /// <summary>A line for each condition of a unit's door.</summary>
    public void RepeatFor(UnitData unit, TobiraParam.Category door) => this.Repeat(
        TobiraUtility.TobiraConditionsCheck(unit, GameManager.Instance.MasterParam.GetTobiraConditionsForUnit(unit.UnitID, door) ?? []),
        static (line, result) => line.Setup(result));

    public void Setup(ConditionsResult result)
    {
        m_ConditionsText.Text = result.text;
        m_ClearIcon.SetActive(result.isClear);
        NotClearIcon.SetActive(!result.isClear);

        // Players see a door's level one lower than it is.
        int shift = result.isConditionsTobiraLv ? 1 : 0;
        bool counts = !result.isClear && result is ConditionsResult_Unit { hasUnitData: true };
        Progress.Text = counts ? Written.Of(Math.Max(0, result.currentValue - shift), result.targetValue - shift) : "";
    }
}

/*
 * Lists what a unit must meet to open one door. Setup gets the checked conditions from
 * TobiraUtility, and CreateLayout fills one copy of the template row for each, with PictureOf
 * choosing the icon and ObstacleTo the hint. Nothing is kept between calls, so each Setup works
 * only from the unit and door it is given.
 */
namespace VIDA;

/// <summary>What a door asks of whom: each condition with a picture, how far it is met, and what stands in its way.</summary>
public class UnitTobiraConditionWindow : Popup
{
    public const string PATH = "UI/UnitTobiraConditionWindow";

    private const string STRING_FORMAT_CONDS_CLEAR = "sys.TOBIRA_CONDITIONS_TEXT_COLOR_CLEAR", STRING_FORMAT_CONDS_NOT_CLEAR = "sys.TOBIRA_CONDITIONS_TEXT_COLOR_NOT_CLEAR";

    public GrowthRow mConditionObjectTemplate;

    /// <summary>
    /// Conditions about cleared quests are left out of the rows, and a door without conditions
    /// counts as an empty list.
    /// </summary>
    public void Setup(UnitData unit, TobiraParam.Category door) => mConditionObjectTemplate.Repeat(
        TobiraUtility.TobiraConditionsCheck(unit, Master.GetTobiraConditionsForUnit(unit.UnitID, door) ?? []).Where(static result => result is not ConditionsResult_QuestClear),
        CreateLayout);

    private static void CreateLayout(GrowthRow row, ConditionsResult result)
    {
        // Players see a door's level one lower than it is.
        int shift = result.isConditionsTobiraLv ? 1 : 0;
        var about = result as ConditionsResult_Unit;
        // Numbers appear only where there is unit data. With a shift of 1, a level of 3 out of 5
        // reads as 2 out of 4, and Max keeps a level of 0 from showing as -1.
        string progress = about is { hasUnitData: true } ? Written.Of(Math.Max(0, result.currentValue - shift), result.targetValue - shift) : "";
        row.Show(PictureOf(result), result.text, ObstacleTo(result), LocalizedText.Get(result.isClear ? STRING_FORMAT_CONDS_CLEAR : STRING_FORMAT_CONDS_NOT_CLEAR, progress));
        row.Mark!.SetActive(result.isClear);
        row.Detail!.GameObject.SetActive(row.Detail.Text != "");
    }

    private static string? PictureOf(ConditionsResult result) => result switch
    {
        ConditionsResult_JobLv { CurrentJobParam: { } job } => AssetPath.JobIconSmall(job),
        ConditionsResult_Unit { unitParam: { } unit } => AssetPath.UnitIconSmall(unit, unit.GetJobId(0)),
        _ => null,
    };

    /// <summary>
    /// A hint is given only when nothing has been begun: no such unit, or a level of 0. From level
    /// 1 on the text is empty, and CreateLayout hides the detail.
    /// </summary>
    private static string ObstacleTo(ConditionsResult result) => result switch
    {
        ConditionsResult_Unit { hasUnitData: false } or ConditionsResult_TobiraLv { currentValue: 0 } => result.errorText,
        ConditionsResult_JobLv { currentValue: 0 } => LocalizedText.Get("sys.UE_JOB_OPEN"),
        _ => "",
    };
}

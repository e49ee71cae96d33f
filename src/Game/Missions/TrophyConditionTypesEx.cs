/*
 * Tests one unbroken enum run, so the members' order matters.
 */
namespace VIDA;

public static class TrophyConditionTypesEx
{
    public static bool IsExtraClear(this TrophyConditionTypes type) =>
        type is >= TrophyConditionTypes.exclear_fire and <= TrophyConditionTypes.exclear_dark_nocon;
}

using static VIDA.ParameterTypes;

namespace VIDA;

// The days of a table of presents.
public partial class GameParameter
{
    private static void AddLoginBonus(ValueTable t)
    {
        t.Add(LOGINBONUS_IS_NOT_RECEIVED, static p => p.GameObject.SetActive(p.Bound<LoginBonusMonthParam>() is { State: LoginBonusMonthState.NotReceived }));
        t.Add(LOGINBONUS_DAYNUM, static p => p.Bound<ItemData>() as LoginBonusData, static (p, day) => p.SetTextValue(day.DayNum));
        t.Add(LOGINBONUS_TOTAL_LOGIN_COUNT_COND_VALUE, static p => p.Bound<TrophyParam>(), static (p, mission) => p.SetTextValue(mission.Objectives[0].RequiredCount));
        t.Add(LOGINBONUS_DAY, static p => p.Bound<LoginBonusMonthParam>(), static (p, day) => p.SetTextValue(LocalizedText.Get("sys.LOGINBONUS_MONTH_DAYLY", day.Day)));
    }
}

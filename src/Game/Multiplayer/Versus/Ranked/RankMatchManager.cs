using System.Globalization;

namespace VIDA;

/// <summary>Stands on the screens of ranked matches, and knows which ground is open and who may fight there.</summary>
public class RankMatchManager : Component
{
    private static RankMatchManager? instance;

    public static RankMatchManager? Instance => instance.OrNull();

    private static GameManager Hub => GameManager.Instance;

    /// <summary>From when to when an opening lasts on a day.</summary>
    public static (DateTime Begin, DateTime End) HoursOf(VersusEnableTimeScheduleParam opening, DateTime day)
    {
        var begin = day.Date + Read(opening.Begin);
        return (begin, begin + Read(opening.Open));

        static TimeSpan Read(string text) => TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out var span) ? span : default;
    }

    public VersusEnableTimeScheduleParam? GetNowSchedule() => GetNowSchedule(out _);

    /// <summary>What is open now, else what opens next today, else the first of tomorrow.</summary>
    public VersusEnableTimeScheduleParam? GetNowSchedule(out bool isNextDay)
    {
        var (all, now) = (Hub.GetVersusRankMapSchedule(Hub.RankMatchScheduleId), TimeManager.ServerTime);
        var today = all.FindAll(opening => IsOffered(opening, now));
        var found = today.Find(opening => HoursOf(opening, now) is var hours && hours.Begin <= now && now < hours.End && hours.End.Date == now.Date)
            ?? today.Find(opening => now < HoursOf(opening, now).Begin);
        isNextDay = found is null;
        return found ?? all.Find(opening => IsOffered(opening, now.AddDays(1)));
    }

    /// <summary>The name of the condition for units, or nothing.</summary>
    public string GetUnitCond()
    {
        if (Hub.GetVersusRankParam(Hub.RankMatchScheduleId) is not { } season || GetNowSchedule(out bool isNextDay) is not { } opening) return "";
        return isNextDay && TimeManager.ServerTime.AddDays(1) > season.EndAt ? "" : opening.UnitCond ?? "";
    }

    public bool IsUnitCond(UnitData? unit) => VersusUnitCondParam.GetVersusUnitCondParam(GetUnitCond())?.IsUnitCond(unit) ?? true;

    public static bool IsOffered(VersusEnableTimeScheduleParam opening, DateTime day) => opening.AddDateList is not { Count: > 0 } dates || dates.Exists(date => date.Date == day.Date);

    public bool IsUnitLimit() => GetUnitCond() != "";

    protected override void Awake() => instance = this;

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }
}

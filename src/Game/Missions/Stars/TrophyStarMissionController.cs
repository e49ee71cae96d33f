/*
 * Shows the player's stars for the day and the week, and passes on which treasure was clicked.
 * Both input pins lead to Refresh, which fills the day through ShowDay and then the weekly items;
 * only PIN_IN_INIT also attaches the weekly click handlers and opens Window. A click stores the
 * item's Index in a static field of TrophyStarMissionParam before it fires the output pin, so
 * whatever is linked to that pin finds the choice in place.
 */
using System.Globalization;

namespace VIDA;

/// <summary>The stars of the day along a gauge, those of the week, and the treasures that they open.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input, 1)]
[Pin(PIN_IN_REFRESH, "更新", PinTypes.Input, 2)]
[Pin(PIN_OUT_DAILY_TREASURE, "Daily宝箱を選択", PinTypes.Output, 101)]
[Pin(PIN_OUT_WEEKLY_TREASURE, "Weekly宝箱を選択", PinTypes.Output, 102)]
public class TrophyStarMissionController : Screen
{
    public const int PIN_IN_INIT = 1, PIN_IN_REFRESH = 2, PIN_OUT_DAILY_TREASURE = 101, PIN_OUT_WEEKLY_TREASURE = 102;

    public GameObject? Window;
    public Label? DailyStarNum;
    public GameObject? DailyGoSelParent;
    public TrophyStarMissionDailyItem? DailySelItemTemplate;
    public Slider? DailyStarPointGauge;
    public Label? WeeklyStarNum;
    public TrophyStarMissionWeeklyItem?[] WeeklyItems = [];
    public Label? WeeklyEndDate;

    public override void Activated(int pinID)
    {
        if (pinID is PIN_IN_INIT or PIN_IN_REFRESH) Refresh(initialise: pinID == PIN_IN_INIT);
        if (pinID == PIN_IN_INIT) GameUtility.SetGameObjectActive(Window, true);
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(Window, false);

    private void Refresh(bool initialise)
    {
        if (TrophyStarMissionParam.PlayersStars is not { } stars) return;
        if (stars.Daily is { } daily) ShowDay(daily);
        if (stars.Weekly is { } weekly)
        {
            GameUtility.SetText(WeeklyStarNum, weekly.StarNum);
            // The week ends seven days after its YyMmDd: one that starts on the 1st ends as the
            // 8th begins. The label tells what is left of that, by server time.
            GameUtility.SetText(WeeklyEndDate, QuestTimeLimit.TextOf(MissionTimes.FromYMD(weekly.YyMmDd).AddDays(7) - TimeManager.ServerTime));
        }
        foreach (var (i, item) in WeeklyItems.Index())
        {
            // SetItem adds a click handler, so it runs on init only; with it in a plain refresh,
            // one click would fire the output pin several times.
            if (initialise) item.OrNull()?.SetItem(i, () => OnWeeklySelectItem(item!));
            else item.OrNull()?.Refresh();
        }
    }

    private void ShowDay(PlayerData.TrophyStarMission.StarMission daily)
    {
        GameUtility.SetText(DailyStarNum, daily.StarNum);
        // The whole gauge stands for the star count that the TrophyWindow above gives. Without
        // such a window the total is 0 and only the number is shown, which also keeps the
        // divisions below from dividing by zero.
        float total = this.InParents<TrophyWindow>()?.GetTrophyStarMissionDailyStarCount() ?? 0;
        if (total <= 0) return;
        DailyStarPointGauge.OrNull()?.Value = daily.StarNum / total;
        if (!DailyGoSelParent || DailySelItemTemplate.OrNull() is not { } template) return;
        template.GameObject.SetActive(false);
        GameUtility.DestroyChildGameObjects(DailyGoSelParent, [template.GameObject]);
        // The copies are placed by their Slider, so a template without one gives no treasures; the
        // loop relies on this check.
        if (template.Get<Slider>() is null) return;
        foreach (var (i, set) in (daily.TsmParam?.StarSetList ?? []).Index())
        {
            var item = Objects.Copy(template, DailyGoSelParent!.Transform);
            // The treasure sits at its share of the gauge: of 10 stars in all, one that needs 5
            // sits at 0.5, and one that needs 12 is held at the end, 1.
            item.Get<Slider>()!.Value = Math.Min(set.RequireStar / total, 1);
            // The copy comes from a hidden template, so it is filled first and shown after.
            item.SetItem(i, () => OnDailySelectItem(item));
            item.GameObject.SetActive(true);
        }
    }

    private void OnDailySelectItem(TrophyStarMissionDailyItem item)
    {
        TrophyStarMissionParam.SelectDailyTreasureIndex = item.Index;
        Fire(PIN_OUT_DAILY_TREASURE);
    }

    private void OnWeeklySelectItem(TrophyStarMissionWeeklyItem item)
    {
        TrophyStarMissionParam.SelectWeeklyTreasureIndex = item.Index;
        Fire(PIN_OUT_WEEKLY_TREASURE);
    }
}

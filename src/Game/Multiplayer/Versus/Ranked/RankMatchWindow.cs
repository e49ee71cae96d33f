/*
 * Shows the ranked match hall and keeps its clock. Input pins refresh the map and the party or
 * flip the auto setting, while Update counts down about once a second and fires PINOUT_GROUND_OVER
 * when the present ground has expired. The times come from Hub, where the request nodes put them,
 * so the window only reads them and relies on the flow behind that pin to fetch new ones.
 * RankMatchMapList fills a RankMatchMapInfo row for each ground on offer, and RankMatchHelp
 * supplies the season's help page.
 */
namespace VIDA;

/// <summary>The hall of ranked matches: until when the season and the present ground last, and who fights.</summary>
[Pin(PINID_REFRESH_MAP, "Refresh Map", PinTypes.Input), Pin(PINID_REFRESH_PARTY, "Refresh Party", PinTypes.Input), Pin(PININ_TOGGLE_AUTO, "Auto Toggle", PinTypes.Input)]
[Pin(PINOUT_AUTO_ON, "Auto On", PinTypes.Output), Pin(PINOUT_AUTO_OFF, "Auto Off", PinTypes.Output), Pin(PINOUT_GROUND_OVER, "Ground Over", PinTypes.Output)]
public class RankMatchWindow : Screen
{
    public const int PINID_REFRESH_MAP = 100, PINID_REFRESH_PARTY = 110, PININ_TOGGLE_AUTO = 200, PINOUT_AUTO_ON = 210, PINOUT_AUTO_OFF = 211, PINOUT_GROUND_OVER = 220;

    /// <summary>Seconds between two looks for the next ground. At the end of a day there is none for a minute.</summary>
    private const float Patience = 15;

    public GameObject? PartyInfo, GoMapInfo;
    public GameObject[] PartyUnitSlots = [];
    public Label? SeasonDateText, TextMapInfoSchedule, NextOpenDate, NextOpenTime, RemainTime, StreakWin;
    public Toggle? AutoSetting;

    /// <summary>Opens by itself when a season is looked at for the first time.</summary>
    public WebHelpButton? mWebHelp;

    private float mWaitTime;
    /// <summary>
    /// Set by the first RefreshMap and not cleared again, so that no search for the next ground
    /// starts before the map was shown.
    /// </summary>
    private bool mIsKnown;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PINID_REFRESH_MAP: RefreshMap(); break;
            case PINID_REFRESH_PARTY: RefreshParty(); break;
            case PININ_TOGGLE_AUTO: ToggleAutoSetting(); break;
        }
    }

    protected override void Start()
    {
        if (AutoSetting) AutoSetting!.IsOn = GameUtility.Config_UseAutoPlayRM.Value;
    }

    protected override void Update()
    {
        // The wait starts at 0, so the first frame that takes any time already counts down.
        if ((mWaitTime -= Clock.Delta) >= 0) return;
        CountDown();
        // The last second still counts as open: with an expiry of 1000, time 1000 returns and 1001
        // goes on. An expiry of 0, when no ground is open, also goes on, so the search repeats
        // until one is found.
        if (!mIsKnown || Hub.RankMatchExpiredTime >= Network.GetServerTime() || !PhotonManager.Instance.IsDisconnected) return; // it may not change while an opponent is sought
        // Must follow CountDown, which has just set the wait to 1; otherwise the pin would fire
        // every second.
        mWaitTime = Patience;
        Fire(PINOUT_GROUND_OVER);
    }

    private void RefreshParty()
    {
        // The leader is settled before the party is read, so the slots show the result.
        Player.AutoSetLeaderUnit();
        var party = Player.Partys[(int)PlayerPartyTypes.RankMatch];
        if (PartyInfo) DataSource.Bind(PartyInfo!, party);
        foreach (var (i, slot) in PartyUnitSlots.Index())
        {
            DataSource.Bind(slot, Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(i)));
            GameParameter.UpdateAll(slot);
        }
        // Without a known season the party is still shown, but the season's texts keep what they
        // had.
        if (Hub.GetVersusRankParam(Hub.RankMatchScheduleId) is not { } season) return;
        GameUtility.SetText(SeasonDateText, Written.End(season.EndAt));
        GameUtility.SetText(StreakWin, Player.RankMatchStreakWin);
        // A streak counts from two wins on; below that the label's parent is hidden, and the label
        // with it.
        StreakWin.OrNull()?.Transform.Parent!.GameObject.SetActive(Player.RankMatchStreakWin > 1);
        RefreshNextTime(season);
        GameParameter.UpdateAll(GameObject);
        // Writes the remaining time at once rather than at the next tick.
        CountDown();
    }

    private void RefreshNextTime(VersusRankParam season)
    {
        var next = TimeManager.FromUnixTime(Hub.RankMatchNextTime);
        // A next opening after the season's end is treated as unknown, as is a time of 0. Then the
        // hours read "--" and the date, though written, is hidden.
        bool isKnown = Hub.RankMatchNextTime != 0 && next <= season.EndAt;
        GameUtility.SetText(NextOpenDate, Written.Date(next));
        // The date appears only when the next opening is on another day than the server's today;
        // for one later today the hours are enough.
        GameUtility.SetGameObjectActive(NextOpenDate, isKnown && next.Date != TimeManager.ServerTime.Date);
        GameUtility.SetText(NextOpenTime, isKnown ? Written.Hours(Written.Time(next)) : "--");
    }

    private void ToggleAutoSetting()
    {
        // The stored setting is flipped, not read from the toggle, so one activation must mean one
        // change.
        GameUtility.Config_UseAutoPlayRM.Value = !GameUtility.Config_UseAutoPlayRM.Value;
        Fire(GameUtility.Config_UseAutoPlayRM.Value ? PINOUT_AUTO_ON : PINOUT_AUTO_OFF);
    }

    private void CountDown()
    {
        // Set before the early return, or Update would come back here every frame once the time is
        // over.
        mWaitTime = 1;
        long left = Hub.RankMatchExpiredTime - Network.GetServerTime();
        // An expired or missing ground leaves the last text in place; exactly 0 seconds left is
        // still written.
        if (left < 0 || Hub.RankMatchExpiredTime < 1) return;
        GameUtility.SetText(RemainTime, GameParameter.SpanText("sys.MULTI_VERSUS_REMAIN_AT_", TimeSpan.FromSeconds(left)));
    }

    private void RefreshMap()
    {
        mIsKnown = true;
        // The season's id is stored as the mark of the first view, so a new season opens the help
        // once more and also clears RANKMATCH_SELECED_ONLY.
        if (PlayerPrefsUtility.GetInt(PlayerPrefsUtility.CONFIG_USE_FIRST_VIEW_RM) != Hub.RankMatchScheduleId)
        {
            PlayerPrefsUtility.SetInt(PlayerPrefsUtility.CONFIG_USE_FIRST_VIEW_RM, Hub.RankMatchScheduleId);
            PlayerPrefsUtility.SetInt(PlayerPrefsUtility.RANKMATCH_SELECED_ONLY, 0);
            mWebHelp.OrNull()?.ShowWebHelp();
        }
        this.InChildren<RankMatchMapList>()?.Refresh();
        if (!GoMapInfo) return;
        DataSource.Bind(GoMapInfo!, Hub.FindQuest(GlobalVars.SelectedQuestID));
        GameParameter.UpdateAll(GoMapInfo!);
        // With no ground open now, the hours keep their earlier text.
        if (RankMatchManager.Instance?.GetNowSchedule() is not { } opening) return;
        GameUtility.SetText(TextMapInfoSchedule, RankMatchMapInfo.HoursOf(opening));
    }
}

/// <summary>The grounds of the day.</summary>
public class RankMatchMapList : Widget
{
    public RankMatchMapInfo? ListItem_Normal;

    public void Refresh() => ListItem_Normal.Repeat(Hub.GetVersusRankMapSchedule(Hub.RankMatchScheduleId)
        .Where(static opening => RankMatchManager.IsOffered(opening, TimeManager.ServerTime)), static (row, opening) => row.UpdateValue(opening));

    /// <summary>
    /// The row serves as the pattern for Repeat, so it stays hidden itself.
    /// </summary>
    protected override void Awake() => ListItem_Normal.OrNull()?.GameObject.SetActive(false);
}

public class RankMatchMapInfo : Widget
{
    public Label? TimeText;

    public void UpdateValue(VersusEnableTimeScheduleParam opening)
    {
        DataSource.Bind(GameObject, Hub.FindQuest(opening.QuestIname));
        GameUtility.SetText(TimeText, HoursOf(opening));
    }

    /// <summary>From when to when a ground is open today.</summary>
    internal static string HoursOf(VersusEnableTimeScheduleParam opening)
    {
        var (begin, end) = RankMatchManager.HoursOf(opening, TimeManager.ServerTime);
        // The end goes through Written.Ending, whose first part is dropped: only hour and minute
        // are shown.
        var (_, hour, minute) = Written.Ending(end);
        return Written.Hours(LocalizedText.Get("sys.RANK_MATCH_ENABLE_TIME", begin.Hour, begin.Minute, hour, minute));
    }
}

/// <summary>Finds the page that explains the season.</summary>
public class RankMatchHelp : Widget, IWebHelp
{
    public bool GetHelpURL(out string url, out string title)
    {
        // Both texts become empty rather than null when the season is unknown, and an empty
        // address makes the result false.
        var season = Hub.GetVersusRankParam(Hub.RankMatchScheduleId);
        (url, title) = (season?.HelpURL ?? "", season?.Name ?? "");
        return url != "";
    }
}

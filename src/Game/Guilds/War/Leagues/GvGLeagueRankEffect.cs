namespace VIDA;

/// <summary>Whether the last season has moved the guild. The player hears of it once a season.</summary>
[NodeType("GvG/GvGLeagueRankupType", DefaultNodeColor)]
[Pin(PIN_INPUT_START, "Start", PinTypes.Input, 1)]
[Pin(PIN_OUTPUT_CHANGE, "Change", PinTypes.Output, 101)]
[Pin(PIN_OUTPUT_NOCHANGE, "No Change", PinTypes.Output, 103)]
public class Flownode_GvGLeagueRankupType : FlowNode
{
    public const int PIN_INPUT_START = 1, PIN_OUTPUT_CHANGE = 101, PIN_OUTPUT_NOCHANGE = 103;

    public override void OnActivate(int pinID)
    {
        var season = GvGPeriodParam.GetGvGPeriod();
        bool isNews = season is not null && PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_GVG_PERIOD_LEAGUE, -1) != season.Id;
        if (!isNews || GvGManager.Instance?.ResultLeague is not { From: var from, To: var to } || (from.Id, from.Rate) == (to.Id, to.Rate))
        {
            ActivateOutputLinks(PIN_OUTPUT_NOCHANGE);
            return;
        }
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_GVG_PERIOD_LEAGUE, season!.Id, IsSave: true);
        ActivateOutputLinks(PIN_OUTPUT_CHANGE);
    }
}

/// <summary>Shows the league that the guild has risen or fallen into.</summary>
[Pin(PIN_INPUT_START, "start", PinTypes.Input, 1)]
[Pin(PIN_OUTPUT_RANKUP, "RankUp", PinTypes.Output, 10)]
[Pin(PIN_OUTPUT_RANKDOWN, "RankDown", PinTypes.Output, 11)]
[Pin(PIN_OUTPUT_FINISH, "強制終了", PinTypes.Output, 100)]
public class GvGLeagueRankEffect : GvGScreen
{
    public const int PIN_INPUT_START = 1, PIN_OUTPUT_RANKUP = 10, PIN_OUTPUT_RANKDOWN = 11, PIN_OUTPUT_FINISH = 100;

    public GameObject mRankUpRoot, mRankDownRoot, mRankDownFrom;
    public Label mMessage;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_INPUT_START) return;
        if (GvGManager.Instance?.ResultLeague is not { From: var from, To: var to })
        {
            Fire(PIN_OUTPUT_FINISH);
            return;
        }
        bool isUp = to.Rate >= from.Rate;
        mRankUpRoot.SetActive(isUp);
        mRankDownRoot.SetActive(!isUp);
        mRankDownFrom.SetActive(from.Id != to.Id);
        DataSource.Bind(GameObject, new GvGLeagueViewGuild { league = to });
        DataSource.Bind(mRankDownFrom, new GvGLeagueViewGuild { league = from });
        mMessage.Text = LocalizedText.Get(from.Id == to.Id ? "sys.GVG_LEAGUE_KEPT" : "sys.GVG_LEAGUE_CHANGED", from.Rate, to.Rate, GvGLeagueParam.GetGvGLeagueParam(to.Id)?.Name ?? "");
        UpdateWidgets();
        Fire(isUp ? PIN_OUTPUT_RANKUP : PIN_OUTPUT_RANKDOWN);
    }
}

namespace VIDA;

public enum eGvGEndResultType { None, Daily, Season }

/// <summary>How the last day ended, or the whole season.</summary>
public class GvGEndWindow : GvGScreen
{
    public eGvGEndResultType mResultType;
    public Label mRankText, mPointText, mCaptureNodeCountText;

    public static GvGResultData? GetResultData(eGvGEndResultType type) => type switch
    {
        eGvGEndResultType.Daily => GvGManager.Instance?.ResultDaily,
        eGvGEndResultType.Season => GvGManager.Instance?.ResultSeason,
        _ => null,
    };

    protected override void Start()
    {
        if (GetResultData(mResultType) is { } result)
            (mRankText.Text, mPointText.Text, mCaptureNodeCountText.Text) = ($"{result.Rank}", $"{result.Point}", $"{result.CaptureNodes.Count}");
    }
}

/// <summary>Says which results there are to tell: the day's and then the season's.</summary>
[Pin(PIN_INPUT_OPEN_DAILY, "本日の結果表示", PinTypes.Input, 20)]
[Pin(PIN_INPUT_OPEN_SEASON, "シーズンの結果表示", PinTypes.Input, 30)]
[Pin(PIN_OUTPUT_OPEN_DAILY, "本日の結果表示する", PinTypes.Output, 1020)]
[Pin(PIN_OUTPUT_NOT_OPEN_DAILY, "本日の結果表示する必要なし", PinTypes.Output, 1030)]
[Pin(PIN_OUTPUT_NOT_OPEN_SEASON, "シーズンの結果表示する必要なし", PinTypes.Output, 1040)]
[Pin(PIN_OUTPUT_OPEN_SEASON, "シーズンの結果表示する", PinTypes.Output, 1050)]
public class GvGEndWindowRoot : GvGScreen
{
    public const int PIN_INPUT_OPEN_DAILY = 20, PIN_INPUT_OPEN_SEASON = 30;
    public const int PIN_OUTPUT_OPEN_DAILY = 1020, PIN_OUTPUT_NOT_OPEN_DAILY = 1030, PIN_OUTPUT_NOT_OPEN_SEASON = 1040, PIN_OUTPUT_OPEN_SEASON = 1050;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_OPEN_DAILY) Fire(GvGEndWindow.GetResultData(eGvGEndResultType.Daily) is null ? PIN_OUTPUT_NOT_OPEN_DAILY : PIN_OUTPUT_OPEN_DAILY);
        else if (pinID == PIN_INPUT_OPEN_SEASON) Fire(GvGEndWindow.GetResultData(eGvGEndResultType.Season) is null ? PIN_OUTPUT_NOT_OPEN_SEASON : PIN_OUTPUT_OPEN_SEASON);
    }
}

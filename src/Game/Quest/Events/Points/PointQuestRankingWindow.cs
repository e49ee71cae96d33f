namespace VIDA;

/// <summary>Who has earned how many points in an event. Further pages come as the player scrolls to the end.</summary>
[Pin(PIN_INPUT_INIT, "Open", PinTypes.Input, 1)]
[Pin(PIN_INPUT_UPDATE_RANK, "Another page has come", PinTypes.Input, 21)]
[Pin(PIN_OUTPUT_REQUEST_RANKING, "A page is wanted", PinTypes.Output, 111)]
public class PointQuestRankingWindow : Screen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_UPDATE_RANK = 21, PIN_OUTPUT_REQUEST_RANKING = 111;
    private const float NearEnd = 0.05f;

    public ScrollView? List;
    public GameObject? RowTemplate;
    public PointQuestRankingRow? MineInfoNode;
    private int mPage, mPages = 1;
    private bool mIsRankingUpdate;
    private ReqPointQuestRanking.Response mLast = new();

    public int GetNowRankingPage() => mPage;

    public void SetPersonRankingData(ReqPointQuestRanking.Response body) => (mLast, mPages) = (body, Math.Max(mPages, body.total_page));

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT)
        {
            Request();
            return;
        }
        foreach (var row in mLast.ranking ?? []) RowTemplate!.AddCopy(row).Get<PointQuestRankingRow>()!.Setup(row);
        if (mLast.my_ranking is { } own) MineInfoNode!.Setup(own);
        mIsRankingUpdate = false;
    }

    protected override void Update()
    {
        if (mPage > 0 && !mIsRankingUpdate && mPage < mPages && List!.VerticalPosition < NearEnd) Request();
    }

    private void Request()
    {
        (mPage, mIsRankingUpdate) = (mPage + 1, true);
        Fire(PIN_OUTPUT_REQUEST_RANKING);
    }
}

/// <summary>A player's place in an event's ranking.</summary>
public class PointQuestRankingRow : Component
{
    public ImageArray? mRankingImages;
    public Label? mSingleRankText, mUserNameTxt, mUserLevelTxt, mPointTxt, mQuestTitleTxt;

    public void Setup(JSON_PointQuestRankingData data)
    {
        int medals = mRankingImages!.Images.Length - 1;
        mRankingImages.ImageIndex = data.rank >= 1 && data.rank <= medals ? data.rank - 1 : medals;
        GameUtility.SetText(mSingleRankText, data.rank == 0 ? "–" : data.rank > medals ? $"{data.rank}" : "");
        if (data.unit is not null)
        {
            var unit = new UnitData();
            unit.Deserialize(data.unit);
            DataSource.Bind(GameObject, unit);
            GameParameter.UpdateAll(GameObject);
        }
        GameUtility.SetText(mUserNameTxt, data.name);
        GameUtility.SetText(mUserLevelTxt, LocalizedText.Get("sys.POINTS_LEVEL", data.lv));
        GameUtility.SetText(mPointTxt, $"{data.score:N0}");
        GameUtility.SetText(mQuestTitleTxt, Hub?.FindQuest(data.target_quest)?.name ?? "");
    }

    private static GameManager? Hub => GameManager.GetInstanceIfInitialized();
}

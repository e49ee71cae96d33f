/*
 * Fills one row of the ranking list, and also the player's own row, which PointQuestRankingWindow
 * sets up directly. For list rows the param carries the data and the rank limit until the content
 * list enables a node, and then passes them to Setup.
 */
namespace VIDA;

public class PointQuestPersonRankingContentParam(PointQuestRankingData mRankingData, int mRankingLimit) : ContentSource.Param
{
    public override void OnEnable(ContentNode node) => (node as PointQuestPersonRankingContentNode)?.Setup(mRankingData, mRankingLimit);
}

/// <summary>A player's place in an event's ranking.</summary>
public class PointQuestPersonRankingContentNode : ContentNode
{
    /// <summary>Medals, and last the plain plate for a number.</summary>
    public ImageArray? mRankingImages;
    public Label? mSingleRankText, mUserNameTxt, mUserLevelTxt, mPointTxt, mQuestTitleTxt;
    public AwardItem? mAwardItem;

    /// <summary>What the place brings when the event is over.</summary>
    public GameObject? PrizeTemplate;

    public void Setup(PointQuestRankingData data, int limit)
    {
        int medals = mRankingImages!.Images.Length - 1;
        // The last image is the plain plate. With four images medals is 3: rank 2 takes image 1,
        // while rank 7 and rank 0 both take image 3.
        mRankingImages.ImageIndex = data.Rank >= 1 && data.Rank <= medals ? data.Rank - 1 : medals;
        bool isRanked = data.Rank > 0 && data.Rank <= limit;
        // A medal needs no number. With three medals and a limit of 100, rank 2 gives no text,
        // rank 7 gives "7", and ranks 0 and 150 give the dash.
        GameUtility.SetText(mSingleRankText, !isRanked ? "–" : data.Rank > medals ? $"{data.Rank}" : "");
        var hub = GameManager.Instance;
        GameUtility.SetText(mUserNameTxt, data.Name);
        GameUtility.SetText(mUserLevelTxt, LocalizedText.Get("sys.POINTS_LEVEL", data.Lv));
        GameUtility.SetText(mPointTxt, data.Score);
        GameUtility.SetText(mQuestTitleTxt, hub.FindQuest(data.TargetQuest)?.name ?? "");
        DataSource.Bind(GameObject, string.IsNullOrEmpty(data.SelectedAward) ? null : hub.MasterParam.GetAwardParam(data.SelectedAward, false));
        mAwardItem.OrNull()?.Initialize();
        GameObject.Show(data.Unit);
        var prizes = PointQuestEventParam.GetPointQuestEventParam(PointQuestChapterManager.CurrentChapterParam?.iname);
        // The limit plays no part here, so a place beyond it still lists its prizes although its
        // number is a dash.
        PrizeTemplate.Repeat(data.Rank > 0 ? PointQuestManager.GiftsOf(prizes?.GetPointQuestRankingRewardParam(data.Rank)) : []);
    }
}

namespace VIDA;

/// <summary>The phase of the day with its clock, and how the guilds of the group stand.</summary>
public class GvGInfo : GvGScreen
{
    private static readonly string[] Captions =
        ["REMAIN_DECLARATON", "REMAIN_OFFENCEFIRSTHALF", "REMAIN_OFFENCECOOLTIME", "REMAIN_OFFENCELATTERHALF", "START_OFFENCE", "START_DECLARATON", "FINISH"];

    public Label mPhaseText, mNextText, mRankingTitle;
    public GameObject mRankingTemplate, mRankingRoot;

    /// <summary>Points to where the ranking goes at the next click.</summary>
    public ImageArray mRankingFold;

    /// <summary>What the day allows. After the season there is nothing to tell.</summary>
    public GameObject mToday;

    /// <summary>Leads to the teams that are kept ready.</summary>
    public Button mPresetButton;

    private bool isRankingDraw = true;
    private List<GvGRankingGuildData> mShownRanking = [];
    private List<GvGHalfTime> mShownHalfTime = [];

    /// <summary>Tells the phase and what is left of it.</summary>
    public static void SetNextPhaseTime(Label phaseText, Label nextText)
    {
        var (phase, until) = War.GvGPeriod.PhaseAt(TimeManager.ServerTime);
        phaseText.Text = LocalizedText.Get("sys.GVG_PHASE_" + Captions[(int)phase]);
        if (phase == GvGManager.GvGStatus.Finished) nextText.Text = "";
        else nextText.Show("sys.GVG_PHASE_TIME", until - TimeManager.ServerTime);
    }

    public void OnChangeRankingDraw()
    {
        mRankingRoot.SetActive(isRankingDraw = !isRankingDraw);
        mRankingFold.ImageIndex = isRankingDraw ? 0 : 1;
    }

    /// <summary>While half time lasts, the guilds stand as they did at its beginning.</summary>
    private void ShowRanking()
    {
        (mShownHalfTime, mShownRanking) = (War.HalfTimeList, War.GvGRankingViewList);
        mRankingTitle.Text = LocalizedText.Get(mShownHalfTime.Count > 0 ? "sys.GVG_RANKING_HALFTIME" : "sys.GVG_RANKING_NOW");
        var lines = mShownHalfTime.Count == 0 ? mShownRanking.Select(static guild => (guild, guild.Rank, guild.Point))
            : mShownHalfTime.Index().Join(mShownRanking, static half => half.Item.Gid, static guild => guild.id, static (half, guild) => (guild, half.Index + 1, half.Item.Point));
        mRankingTemplate.Repeat(lines, static (row, line) => row.Get<GvGViewRankingContent>()!.Setup(line.guild, line.Item2, line.Item3).Ground.Color = War.ColorOf(line.guild.id));
    }

    protected override void Update()
    {
        if (GvGManager.Instance?.GvGPeriod is null) return;
        SetNextPhaseTime(mPhaseText, mNextText);
        bool isOver = War.GvGStatusPhase == GvGManager.GvGStatus.Finished;
        mPresetButton.Interactable = !isOver;
        mToday.SetActive(!isOver);
        if (mShownHalfTime != War.HalfTimeList || mShownRanking != War.GvGRankingViewList) ShowRanking();
    }
}

public class GvGViewRankingContent : Component
{
    public Label Rank, GuildName, Score;
    public Image Ground, Emblem;

    public GvGViewRankingContent Setup(ViewGuildData guild, int rank, int score)
    {
        (Rank.Text, GuildName.Text) = ($"{rank}", guild.name);
        Score.Show(score);
        GuildManager.ShowEmblem(Emblem, guild.award_id);
        return this;
    }
}

/*
 * Draws the war's map and the panel with phase and ranking from the state in GvGManager.
 * GvGMap.Refresh hands each icon the data of its place, and the icon keeps it so that its own
 * Update can run the waiting clock. SetNodeStatus is the one spot that sets battle signs and
 * frames, called on a refresh and whenever the wait begins or ends. GvGInfo needs no call: it
 * checks phase and ranking each frame and rebuilds the ranking rows only when the manager holds
 * other arrays.
 */
namespace VIDA;

/// <summary>A part of the war's room.</summary>
public abstract class GvGScreen : GuildScreen
{
    protected static GvGManager War => GvGManager.Instance!;

    public static IEnumerable<(RaidRewardType, string, int)> RewardsOf(GvGRewardParam? set) => (set?.Rewards ?? []).Select(static reward => (reward.Type, reward.IName, reward.Num));

    /// <summary>
    /// A guild that the war doesn't list is shown as the wardens.
    /// </summary>
    protected static string NameOf(int guild) => War.FindViewGuild(guild)?.name ?? LocalizedText.Get("sys.GVG_WARDENS");
}

/// <summary>The land that the guilds fight over.</summary>
public class GvGMap : GvGScreen
{
    public GvGNode[] mMapNodes = [];

    public void Refresh()
    {
        // Find yields null for a place without data, and the icon then hides itself.
        foreach (var icon in mMapNodes) icon.Refresh(War.NodeDataList.Find(node => node.NodeId == icon.NodeId));
    }
}

/// <summary>A place on the map, in the colour of whoever holds it, with the flag of whoever is after it.</summary>
public class GvGNode : GvGScreen
{
    /// <summary>
    /// The opacity of signs for battles that don't concern the own guild.
    /// </summary>
    private const float Quiet = 0.55f;

    public int NodeId;
    public Label mNodeName, mDefensePartyNum, mCoolTimeText;
    public Image mGround, mDefenseGuildImage, mOffenseGuild;

    /// <summary>Tells at a glance how well the place is guarded.</summary>
    public ImageArray mDefensePartyIcon;
    public Button mButton;

    /// <summary>A battle is announced; it goes on; it goes on at a place of the own guild. Others' battles have quiet signs.</summary>
    public Image mPrepare, mBattle, mDefense;

    /// <summary>Frames: what the own guild is after, and what it has to fear for.</summary>
    public GameObject mBattleAnimON, mDefenseAnimON;

    /// <summary>The clock of a place that can't be attacked yet.</summary>
    public GameObject mCoolTime;

    private GvGNodeData? mGvGNodeData;

    /// <summary>
    /// A place's wait counts only during an attack phase; in others the clock stays hidden.
    /// </summary>
    private bool IsWaiting => mGvGNodeData is { IsAttackWait: true } && War.GvGStatusPhase.IsOffence();

    public void Refresh(GvGNodeData? node)
    {
        mGvGNodeData = node;
        GameObject.SetActive(node is not null);
        if (node is null) return;
        (mNodeName.Text, mDefensePartyNum.Text) = (node.NodeParam.Name, $"{node.DefensePartyNum}");
        // The icon index comes from the war manager, while the label above shows the plain number.
        mDefensePartyIcon.ImageIndex = War.GetDefensePartyIconIndex(node);
        (mGround.Color, mOffenseGuild.Color) = (War.ColorOf(node.GuildId), War.ColorOf(node.DeclaredGuildId));
        GuildManager.ShowEmblem(mDefenseGuildImage, War.FindViewGuild(node.GuildId)?.award_id);
        mOffenseGuild.GameObject.SetActive(node.DeclaredGuildId != 0);
        mButton.Interactable = War.GvGStatusPhase != GvGManager.GvGStatus.Finished;
        // Depends on mGvGNodeData being set above, as IsWaiting reads it.
        SetNodeStatus(node.State);
    }

    public void OnSelectNode() => War.OpenNodeInfo(NodeId);

    protected override void Update()
    {
        if (mGvGNodeData is null) return;
        // The clock's visibility doubles as a record of the last drawn state. When it no longer
        // fits, the signs are redrawn too, because they stay hidden during the wait.
        if (IsWaiting != mCoolTime.Active) SetNodeStatus(mGvGNodeData.State);
        // The pattern always matches and only names the remaining time, so the test is IsWaiting
        // alone.
        if (IsWaiting && mGvGNodeData.AttackEnableTime - TimeManager.ServerTime is var left) mCoolTimeText.Text = LocalizedText.Get("sys.GVG_DECLARE_COOL_TIME", left.Minutes, left.Seconds);
    }

    private void SetNodeStatus(GvGNodeState state)
    {
        var phase = War.GvGStatusPhase;
        // A place is "ours" both when the own guild attacks it and when an enemy is after it.
        bool isOurs = state is GvGNodeState.DeclareSelf or GvGNodeState.DeclaredEnemy, isContested = isOurs || state == GvGNodeState.DeclareOther;
        bool isSigned = isContested && !IsWaiting && phase is not (GvGManager.GvGStatus.OffenseCoolTime or GvGManager.GvGStatus.AggregationTime or GvGManager.GvGStatus.Finished);
        mCoolTime.SetActive(IsWaiting);
        // The three conditions exclude each other, so at most one sign shows. A battle of others
        // during an attack phase shows mBattle at 0.55 opacity; one against the own guild shows
        // mDefense at full.
        foreach (var (sign, isShown) in new[]
        {
            (mPrepare, !phase.IsOffence()), (mBattle, phase.IsOffence() && state != GvGNodeState.DeclaredEnemy), (mDefense, phase.IsOffence() && state == GvGNodeState.DeclaredEnemy),
        })
        {
            sign.GameObject.SetActive(isSigned && isShown);
            sign.Color = sign.Color with { A = isOurs ? 1 : Quiet };
        }
        // Unlike the signs, the frames follow the state alone and remain during waits and cool
        // time.
        mBattleAnimON.SetActive(state == GvGNodeState.DeclareSelf);
        mDefenseAnimON.SetActive(state == GvGNodeState.DeclaredEnemy);
    }
}

/// <summary>The phase of the day with its clock, and how the guilds of the group stand.</summary>
public class GvGInfo : GvGScreen
{
    /// <summary>
    /// Indexed by the number of a GvGStatus value, so the order must follow that enum and a new
    /// phase needs an entry here.
    /// </summary>
    private static readonly string[] Captions =
        ["REMAIN_DECLARATON", "REMAIN_OFFENCEFIRSTHALF", "REMAIN_OFFENCECOOLTIME", "REMAIN_OFFENCELATTERHALF", "START_OFFENCE", "START_DECLARATON", "FINISH"];

    public Label mPhaseText, mNextText, mRankingTitle;
    public GameObject mRankingTemplate, mRankingRoot;

    /// <summary>
    /// Must agree with whether mRankingRoot starts out visible, or the first press seems to do
    /// nothing.
    /// </summary>
    private bool isRankingDraw = true;
    private JSON_GvGRankingData[] mShownRanking = [];
    private JSON_GvGHalfTime[] mShownHalfTime = [];

    public static string CaptionOf(GvGManager.GvGStatus phase) => "sys.GVG_PHASE_" + Captions[(int)phase];

    public void OnChangeRankingDraw() => mRankingRoot.SetActive(isRankingDraw = !isRankingDraw);

    /// <summary>While half time lasts, the guilds stand as they did at its beginning.</summary>
    private void ShowRanking()
    {
        (mShownHalfTime, mShownRanking) = (War.HalfTimeList, War.GvGRankingViewList);
        mRankingTitle.Text = LocalizedText.Get(mShownHalfTime.Length > 0 ? "sys.GVG_RANKING_HALFTIME" : "sys.GVG_RANKING_NOW");
        // At half time the order, place and points come from the half-time list, and the name and
        // emblem from the current ranking. The place is the position in that list: its third entry
        // shows as 3. A guild missing from either list gets no row.
        var lines = mShownHalfTime.Length == 0 ? mShownRanking.Select(static guild => ((JSON_ViewGuild)guild, guild.rank, guild.point))
            : mShownHalfTime.Index().Join(mShownRanking, static half => half.Item.gid, static guild => guild.id, static (half, guild) => ((JSON_ViewGuild)guild, half.Index + 1, half.Item.point));
        // Setup returns the row's content, which lets the colour be set in the same expression.
        mRankingTemplate.Repeat(lines, static (row, line) => row.Get<GvGViewRankingContent>()!.Setup(line.Item1, line.Item2, line.Item3).Ground.Color = War.ColorOf(line.Item1.id));
    }

    protected override void Update()
    {
        // Idle until both the war manager and its period exist.
        if (GvGManager.Instance?.GvGPeriod is not { } period) return;
        var (phase, until) = period.PhaseAt(TimeManager.ServerTime);
        mPhaseText.Text = LocalizedText.Get(CaptionOf(phase));
        if (phase == GvGManager.GvGStatus.Finished) mNextText.Text = "";
        else mNextText.Show("sys.GVG_PHASE_TIME", until - TimeManager.ServerTime);
        // Compares references, not contents: a new array redraws the rows, while a change inside
        // the same array would go unnoticed.
        if (mShownHalfTime != War.HalfTimeList || mShownRanking != War.GvGRankingViewList) ShowRanking();
    }
}

/// <summary>
/// One line of the ranking. Rank and score are passed in rather than read from the guild, because
/// at half time they differ from its current ones.
/// </summary>
public class GvGViewRankingContent : Component
{
    public Label Rank, GuildName, Score;
    public Image Ground, Emblem;

    public GvGViewRankingContent Setup(JSON_ViewGuild guild, int rank, int score)
    {
        (Rank.Text, GuildName.Text) = ($"{rank}", guild.name);
        Score.Show(score);
        GuildManager.ShowEmblem(Emblem, guild.award_id);
        return this;
    }
}

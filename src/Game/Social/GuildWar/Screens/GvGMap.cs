namespace VIDA;

/// <summary>A part of the war's room.</summary>
public abstract class GvGScreen : GuildScreen
{
    protected static GvGManager War => GvGManager.Instance!;

    public static IEnumerable<(RaidRewardType, string, int)> RewardsOf(GvGRewardParam? set) => (set?.Rewards ?? []).Select(static reward => (reward.Type, reward.IName, reward.Num));

    protected static string NameOf(int guild) => War.FindViewGuild(guild)?.name ?? LocalizedText.Get("sys.GVG_WARDENS");
}

/// <summary>A place on the map, in the colour of whoever holds it, with the flag of whoever is after it.</summary>
public class GvGNode : GvGScreen
{
    public int NodeId;
    public Label mNodeName, mDefensePartyNum;
    public Image mGround, mDefenseGuildImage, mOffenseGuild;
    public Button mButton;

    /// <summary>Frames: what the guild is after, and what it has to fear for. The sword stands there while battles go on.</summary>
    public GameObject mBattle, mAttacked, mFighting;

    public void Refresh(GvGNodeData? node)
    {
        GameObject.SetActive(node is not null);
        if (node is null) return;
        (mNodeName.Text, mDefensePartyNum.Text) = (node.NodeParam.Name, $"{node.DefensePartyNum}");
        (mGround.Color, mOffenseGuild.Color) = (War.ColorOf(node.GuildId), War.ColorOf(node.DeclaredGuildId));
        GuildManager.ShowEmblem(mDefenseGuildImage, War.FindViewGuild(node.GuildId)?.award_id);
        bool isContested = node.DeclaredGuildId != 0, isOurs = node.State is GvGNodeState.DeclareSelf or GvGNodeState.DeclaredEnemy;
        mOffenseGuild.GameObject.SetActive(isContested);
        mFighting.SetActive(isContested && War.GvGStatusPhase.IsOffence());
        if (isContested && !isOurs) mOffenseGuild.Color = mOffenseGuild.Color with { A = 0.6f };
        mBattle.SetActive(node.State == GvGNodeState.DeclareSelf);
        mAttacked.SetActive(node.State == GvGNodeState.DeclaredEnemy);
        mButton.Interactable = War.GvGStatusPhase != GvGManager.GvGStatus.Finished;
    }

    public void OnSelectNode() => War.OpenNodeInfo(NodeId);
}

/// <summary>The phase of the day with its clock, and how the guilds of the group stand.</summary>
public class GvGInfo : GvGScreen
{
    private static readonly string[] Captions =
        ["REMAIN_DECLARATON", "REMAIN_OFFENCEFIRSTHALF", "REMAIN_OFFENCECOOLTIME", "REMAIN_OFFENCELATTERHALF", "START_OFFENCE", "START_DECLARATON", "FINISH"];

    public Label mPhaseText, mNextText, mRankingTitle;
    public GameObject mRankingTemplate;

    private JSON_GvGRankingData[] mRanking = [];
    private JSON_GvGHalfTime[] mShownHalfTime = [];

    public static string CaptionOf(GvGManager.GvGStatus phase) => "sys.GVG_PHASE_" + Captions[(int)phase];

    public void SetRankingData(JSON_GvGRankingData[] ranking)
    {
        mRanking = ranking;
        ShowRanking();
    }

    /// <summary>While half time lasts, the guilds stand as they did at its beginning.</summary>
    private void ShowRanking()
    {
        mShownHalfTime = War.HalfTimeList;
        mRankingTitle.Text = LocalizedText.Get(mShownHalfTime.Length > 0 ? "sys.GVG_RANKING_HALFTIME" : "sys.GVG_RANKING_NOW");
        var lines = mShownHalfTime.Length == 0 ? mRanking.Select(static guild => ((JSON_ViewGuild)guild, guild.rank, guild.point))
            : mShownHalfTime.Index().Join(mRanking, static half => half.Item.gid, static guild => guild.id, static (half, guild) => ((JSON_ViewGuild)guild, half.Index + 1, half.Item.point));
        mRankingTemplate.Repeat(lines, static (row, line) => row.Get<GvGGuildLine>()!.Setup(line.Item1, line.Item2, line.Item3).Ground.Color = War.ColorOf(line.Item1.id));
    }

    protected override void Update()
    {
        if (GvGManager.Instance?.GvGPeriod is not { } period) return;
        var (phase, until) = period.PhaseAt(TimeManager.ServerTime);
        mPhaseText.Text = LocalizedText.Get(CaptionOf(phase));
        if (phase == GvGManager.GvGStatus.Finished) mNextText.Text = "";
        else mNextText.Show("sys.GVG_PHASE_TIME", until - TimeManager.ServerTime);
        if (mShownHalfTime != War.HalfTimeList) ShowRanking();
    }
}

public class GvGGuildLine : Component
{
    public Label Rank, GuildName, Score;
    public Image Ground, Emblem;

    public GvGGuildLine Setup(JSON_ViewGuild guild, int rank, int score)
    {
        (Rank.Text, GuildName.Text, Score.Text) = ($"{rank}", guild.name, $"{score}");
        GuildManager.ShowEmblem(Emblem, guild.award_id);
        return this;
    }
}

/// <summary>Members by the parties that they beat.</summary>
public class GvGRankingList : GvGScreen
{
    public GameObject Template, Nothing;

    public void Setup(JSON_GvGScoreRanking[]? lines)
    {
        Nothing.SetActive(lines is not { Length: > 0 });
        Template.Repeat(lines, static (row, line) =>
            GuildRaidScreen.BindMember(row, new(line.role, line.rank, line.score, line.name, line.level, GuildRaidRankingMember.UnitOf(line.unit), -1)));
    }
}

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
    public GameObject mBattle;

    public void Refresh(GvGNodeData? node)
    {
        GameObject.SetActive(node is not null);
        if (node is null) return;
        (mNodeName.Text, mDefensePartyNum.Text) = (node.NodeParam.Name, $"{node.DefensePartyNum}");
        (mGround.Color, mOffenseGuild.Color) = (War.ColorOf(node.GuildId), War.ColorOf(node.DeclaredGuildId));
        GuildManager.ShowEmblem(mDefenseGuildImage, War.FindViewGuild(node.GuildId)?.award_id);
        mOffenseGuild.GameObject.SetActive(node.DeclaredGuildId != 0);
        mBattle.SetActive(node.State == GvGNodeState.DeclareSelf);
    }

    public void OnSelectNode() => War.OpenNodeInfo(NodeId);
}

/// <summary>The phase of the day with its clock, and how the guilds of the group stand.</summary>
public class GvGInfo : GvGScreen
{
    private static readonly string[] Captions =
        ["REMAIN_DECLARATON", "REMAIN_OFFENCEFIRSTHALF", "REMAIN_OFFENCECOOLTIME", "REMAIN_OFFENCELATTERHALF", "START_OFFENCE", "START_DECLARATON", "FINISH"];

    public Label mPhaseText, mNextText;
    public GameObject mRankingTemplate;

    public void SetRankingData(JSON_GvGRankingData[] ranking) => mRankingTemplate.Repeat(ranking, static (row, guild) =>
        row.Get<GvGGuildLine>()!.Setup(guild, guild.rank, guild.point).Ground.Color = War.ColorOf(guild.id));

    protected override void Update()
    {
        if (GvGManager.Instance?.GvGPeriod is not { } period) return;
        var (phase, until) = period.PhaseAt(TimeManager.ServerTime);
        mPhaseText.Text = LocalizedText.Get("sys.GVG_PHASE_" + Captions[(int)phase]);
        mNextText.Show("sys.GVG_PHASE_TIME", until - TimeManager.ServerTime);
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

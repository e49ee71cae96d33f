namespace VIDA;

/// <summary>A part of the war's room.</summary>
public abstract class GvGScreen : GuildScreen
{
    protected static GvGManager War => GvGManager.Instance!;

    public static IEnumerable<(RaidRewardType, string, int)> RewardsOf(GvGRewardParam? set) => (set?.Rewards ?? []).Select(static reward => (reward.Type, reward.IName, reward.Num));

    protected static string NameOf(int guild) => War.FindViewGuild(guild)?.name ?? LocalizedText.Get("sys.GVG_WARDENS");

    /// <summary>Has the widgets of a part of the screen tell where the battles for a place are fought.</summary>
    protected static void ShowGround(GameObject part, GvGNodeData node)
    {
        DataSource.Bind(part, Hub.FindQuest(node.NodeParam.QuestId));
        GameParameter.UpdateAll(part);
    }
}

/// <summary>The land that the guilds fight over.</summary>
public class GvGMap : GvGScreen
{
    public GvGNode[] mMapNodes = [];

    public void Refresh()
    {
        foreach (var icon in mMapNodes) icon.Refresh(War.NodeDataList.Find(node => node.NodeId == icon.NodeId));
    }
}

/// <summary>A place on the map, in the colour of whoever holds it, with the flag of whoever is after it.</summary>
public class GvGNode : GvGScreen
{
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

    private bool IsWaiting => mGvGNodeData is { IsAttackWait: true } && War.GvGStatusPhase.IsOffence();

    public void Refresh(GvGNodeData? node)
    {
        mGvGNodeData = node;
        GameObject.SetActive(node is not null);
        if (node is null) return;
        (mNodeName.Text, mDefensePartyNum.Text) = (node.NodeParam.Name, $"{node.DefensePartyNum}");
        mDefensePartyIcon.ImageIndex = War.GetDefensePartyIconIndex(node);
        (mGround.Color, mOffenseGuild.Color) = (War.ColorOf(node.GuildId), War.ColorOf(node.DeclaredGuildId));
        GuildManager.ShowEmblem(mDefenseGuildImage, War.FindViewGuild(node.GuildId)?.award_id);
        mOffenseGuild.GameObject.SetActive(node.DeclaredGuildId != 0);
        mButton.Interactable = War.GvGStatusPhase != GvGManager.GvGStatus.Finished;
        SetNodeStatus(node.State);
    }

    public void OnSelectNode() => War.OpenNodeInfo(NodeId);

    protected override void Update()
    {
        if (mGvGNodeData is null) return;
        if (IsWaiting != mCoolTime.Active) SetNodeStatus(mGvGNodeData.State);
        if (IsWaiting && mGvGNodeData.AttackEnableTime - TimeManager.ServerTime is var left) mCoolTimeText.Text = LocalizedText.Get("sys.GVG_DECLARE_COOL_TIME", left.Minutes, left.Seconds);
    }

    private void SetNodeStatus(GvGNodeState state)
    {
        var phase = War.GvGStatusPhase;
        bool isOurs = state is GvGNodeState.DeclareSelf or GvGNodeState.DeclaredEnemy, isContested = isOurs || state == GvGNodeState.DeclareOther;
        bool isSigned = isContested && !IsWaiting && phase is not (GvGManager.GvGStatus.OffenseCoolTime or GvGManager.GvGStatus.AggregationTime or GvGManager.GvGStatus.Finished);
        mCoolTime.SetActive(IsWaiting);
        foreach (var (sign, isShown) in new[]
        {
            (mPrepare, !phase.IsOffence()), (mBattle, phase.IsOffence() && state != GvGNodeState.DeclaredEnemy), (mDefense, phase.IsOffence() && state == GvGNodeState.DeclaredEnemy),
        })
        {
            sign.GameObject.SetActive(isSigned && isShown);
            sign.Color = sign.Color with { A = isOurs ? 1 : Quiet };
        }
        mBattleAnimON.SetActive(state == GvGNodeState.DeclareSelf);
        mDefenseAnimON.SetActive(state == GvGNodeState.DeclaredEnemy);
    }
}

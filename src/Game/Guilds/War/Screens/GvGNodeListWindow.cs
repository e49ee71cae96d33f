namespace VIDA;

/// <summary>The places that the guild is after, or those that it holds.</summary>
[Pin(PIN_INPUT_ATTACK, "Attack List", PinTypes.Input, 10)]
[Pin(PIN_INPUT_OCCUPY, "Occupy List", PinTypes.Input, 11)]
[Pin(PIN_INPUT_SELECTDEFENSE, "Select Defense", PinTypes.Output, 100)]
public class GvGNodeListWindow : GvGScreen
{
    public const int PIN_INPUT_ATTACK = 10, PIN_INPUT_OCCUPY = 11, PIN_INPUT_SELECTDEFENSE = 100;

    public GameObject nodeTemplate, Nothing;

    public enum GVG_OFFENSENODE_TYPE { Attack, OccupySelf }

    public override void Activated(int pinID) => Refresh(pinID == PIN_INPUT_ATTACK ? GVG_OFFENSENODE_TYPE.Attack : GVG_OFFENSENODE_TYPE.OccupySelf);

    public void onNodeDetail(GameObject row) => War.OpenNodeInfo(BoundAt<GvGNodeData>(row)!.NodeId);

    public void onNodeDefenseSetting(GameObject row)
    {
        War.Select(BoundAt<GvGNodeData>(row)!.NodeId);
        Fire(PIN_INPUT_SELECTDEFENSE);
    }

    private void Refresh(GVG_OFFENSENODE_TYPE type)
    {
        var nodes = War.NodeDataList.FindAll(node => type == GVG_OFFENSENODE_TYPE.Attack ? node.State == GvGNodeState.DeclareSelf : node.IsOwn);
        Nothing.SetActive(nodes.Count == 0);
        nodeTemplate.Repeat(nodes, static (row, node) =>
        {
            ShowGround(row, node);
            row.Get<GvGNodeListWindowContent>()!.Setup(node);
        });
    }
}

public class GvGNodeListWindowContent : GvGScreen
{
    public Label mTitle, mTitleType, mPartyCount, mPoints, mCoolTimeText;

    /// <summary>The attack hasn't begun; it runs; somebody has declared on the place; it can't be attacked yet.</summary>
    public GameObject PrepareStatus, OffenseStatus, DefenseStatus, CoolTimeStatus;

    /// <summary>Leads to the guards of a place that the guild holds.</summary>
    public GameObject mDefenseButton;

    private GvGNodeData? mGvGNodeData;

    public void Setup(GvGNodeData node)
    {
        mGvGNodeData = node;
        bool isAttack = node.State == GvGNodeState.DeclareSelf, isOpen = War.GvGStatusPhase.IsOffence();
        (mTitle.Text, mTitleType.Text) = (node.NodeParam.Name, isAttack ? NameOf(node.GuildId) : node.DeclaredGuildId == 0 ? "" : NameOf(node.DeclaredGuildId));
        (mPartyCount.Text, mPoints.Text) = ($"{node.DefensePartyNum}", $"{node.NodeParam.Point}");
        PrepareStatus.SetActive(isAttack && !isOpen);
        OffenseStatus.SetActive(isAttack && isOpen && !node.IsAttackWait);
        DefenseStatus.SetActive(node.State == GvGNodeState.DeclaredEnemy);
        mDefenseButton.SetActive(node.IsOwn && War.GvGStatusPhase != GvGManager.GvGStatus.Finished);
    }

    protected override void Update()
    {
        if (mGvGNodeData is not { } node) return;
        bool mustWait = node.IsAttackWait && War.GvGStatusPhase.IsOffence();
        if (CoolTimeStatus.Active && !mustWait) Setup(node);
        CoolTimeStatus.SetActive(mustWait);
        if (mustWait && node.AttackEnableTime - TimeManager.ServerTime is var left) mCoolTimeText.Text = LocalizedText.Get("sys.GVG_DECLARE_COOL_TIME", left.Minutes, left.Seconds);
    }
}

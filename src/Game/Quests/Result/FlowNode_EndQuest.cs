namespace VIDA;

/// <summary>Closes the result of a battle, or leaves a battle that still runs.</summary>
[NodeType("System/クエスト終了")]
[Pin(0, "End", PinTypes.Input)]
[Pin(1, "ForceEnd", PinTypes.Input, 1)]
[Pin(101, "ForceEnded", PinTypes.Output, 101)]
public class FlowNode_EndQuest : FlowNode
{
    /// <summary>The same quest begins anew, after another choice of a companion.</summary>
    public bool Restart;

    private readonly Promise price = new(static () => SceneBattle.Instance.OrNull()?.CurrentQuest?.RequiredApWithPlayerLv(GameManager.Instance.Player.Lv));

    public override void OnActivate(int pinID)
    {
        var scene = SceneBattle.Instance.OrNull();
        if (pinID == 0 && scene is not null) End(scene);
        else if (pinID == 1 && scene is null) Left();
        else if (pinID == 1)
        {
            Enabled = true;
            scene!.ForceEndQuest();
        }
    }

    protected override void Awake()
    {
        base.Awake();
        price.Give();
    }

    protected override void Update()
    {
        if (SceneBattle.Instance.OrNull() is null) Left();
    }

    private void End(SceneBattle scene)
    {
        var player = GameManager.Instance.Player;
        if (Restart && !price.Holds(static () => GameParameter.UpdateValuesOfType(ParameterTypes.QUEST_STAMINA))) return;
        if (Restart && scene.CurrentQuest is { } again && player.Stamina < again.RequiredApWithPlayerLv(player.Lv))
        {
            GameManager.Instance.StartBuyStaminaSequence(true); // the result stays, for when there is enough
            return;
        }
        if (Network.Mode == Network.EConnectMode.Offline && scene.Battle is { } battle && battle.GetQuest() is { } quest)
            quest.clear_missions |= battle.GetQuestRecord()!.bonusFlags;
        scene.ExitRequest = Restart ? SceneBattle.ExitRequests.Restart : SceneBattle.ExitRequests.End;
    }

    private void Left()
    {
        Enabled = false;
        ActivateOutputLinks(101);
    }
}

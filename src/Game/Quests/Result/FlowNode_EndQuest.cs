/*
 * Ends a battle's result through the scene's ExitRequest, or breaks off a running battle through
 * ForceEndQuest. A forced end takes several frames: OnActivate enables the node, Update looks each
 * frame whether the scene is gone, and Left then fires the output. Without a scene a forced end
 * fires at once, while a plain end does nothing.
 */
namespace VIDA;

/// <summary>Closes the result of a battle, or leaves a battle that still runs.</summary>
[NodeType("System/クエスト終了")]
[Pin(PIN_IN_END, "End", PinTypes.Input)]
[Pin(PIN_IN_FORCE_END, "ForceEnd", PinTypes.Input, 1)]
[Pin(PIN_OUT_FORCE_ENDED, "ForceEnded", PinTypes.Output, 101)]
public class FlowNode_EndQuest : FlowNode
{
    public const int PIN_IN_END = 0, PIN_IN_FORCE_END = 1, PIN_OUT_FORCE_ENDED = 101;

    /// <summary>The same quest begins anew, after another choice of a companion.</summary>
    public bool Restart;

    private readonly Promise price = new(static () => SceneBattle.Instance.OrNull()?.CurrentQuest?.RequiredApWithPlayerLv(GameManager.Instance.Player.Lv));

    public override void OnActivate(int pinID)
    {
        var scene = SceneBattle.Instance.OrNull();
        if (pinID == PIN_IN_END && scene is not null) End(scene);
        else if (pinID == PIN_IN_FORCE_END && scene is null) Left();
        else if (pinID == PIN_IN_FORCE_END)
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
        // A restart goes no further until the price holds; a plain end doesn't ask for it.
        if (Restart && !price.Holds(static () => GameParameter.UpdateValuesOfType(ParameterTypes.QUEST_STAMINA))) return;
        if (Restart && scene.CurrentQuest is { } again && player.Stamina < again.RequiredApWithPlayerLv(player.Lv))
        {
            GameManager.Instance.StartBuyStaminaSequence(true); // the result stays, for when there is enough
            return;
        }
        // Offline the missions are noted in the quest here. Or-ing keeps earlier ones: 0b001 with
        // 0b100 gives 0b101.
        if (Network.Mode == Network.EConnectMode.Offline && scene.Battle is { } battle && battle.GetQuest() is { } quest)
            quest.clear_missions |= battle.GetQuestRecord()!.bonusFlags;
        scene.ExitRequest = Restart ? SceneBattle.ExitRequests.Restart : SceneBattle.ExitRequests.End;
    }

    private void Left()
    {
        // Disabled before the output fires, or Update would fire it again in the next frame.
        Enabled = false;
        ActivateOutputLinks(PIN_OUT_FORCE_ENDED);
    }
}

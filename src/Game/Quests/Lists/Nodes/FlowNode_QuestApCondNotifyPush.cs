namespace VIDA;

/// <summary>Tells from which level the chosen quest costs stamina, if the player is below it.</summary>
[NodeType("System/QuestApCondNotifyPush", DefaultNodeColor)]
[Pin(PIN_IN_INPUT, "Input", PinTypes.Input, 1)]
[Pin(PIN_OUT_PUSH, "NotifyPush", PinTypes.Output, 101)]
[Pin(PIN_OUT_NO_PUSH, "NotifyNoPush", PinTypes.Output, 102)]
[Pin(PIN_OUT_OUTPUT, "Output", PinTypes.Output, 201)]
public class FlowNode_QuestApCondNotifyPush : FlowNode
{
    public const int PIN_IN_INPUT = 1, PIN_OUT_PUSH = 101, PIN_OUT_NO_PUSH = 102, PIN_OUT_OUTPUT = 201;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_INPUT) return;
        var quest = GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID);
        bool isEarly = quest is { IsScenario: false } && GameManager.Instance.Player.Lv < quest.aplv;
        if (isEarly) NotifyList.Push(LocalizedText.Get("sys.QUEST_AP_CONDITION", quest!.aplv));
        ActivateOutputLinks(isEarly ? PIN_OUT_PUSH : PIN_OUT_NO_PUSH);
        ActivateOutputLinks(PIN_OUT_OUTPUT);
    }
}

namespace VIDA;

public class ReqEventBoardParam(Network.ResponseCallback response) : WebAPI("event/board", response);

[NodeType("EventBoard/ReqEventBoardParam", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_UNREADABLE, "Unreadable", PinTypes.Output, 2)]
public class FlowNode_ReqEventBoardParam : RequestNode<JSON_EventBoardParamResponse>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_UNREADABLE = 2;

    protected override WebAPI Ask() => new ReqEventBoardParam(ResponseCallback);

    protected override void Take(JSON_EventBoardParamResponse body)
    {
        if (!new EventBoardParamResponse().Deserialize(body)) ActivateOutputLinks(PIN_OUT_UNREADABLE);
    }
}

/// <summary>Tells which window the chosen event of the board needs.</summary>
[NodeType("EventBoard/CheckEventType", DefaultNodeColor)]
[Pin(1, "In", PinTypes.Input, 0)]
[Pin(101, "Event Milestone", PinTypes.Output, 101)]
[Pin(102, "Gem Purchase", PinTypes.Output, 102)]
[Pin(103, "Bundle Purchase", PinTypes.Output, 103)]
[Pin(104, "Levelup Bundle", PinTypes.Output, 104)]
[Pin(105, "Login Collection", PinTypes.Output, 105)]
[Pin(106, "Gems bought", PinTypes.Output, 106)]
[Pin(107, "Gems spent", PinTypes.Output, 107)]
[Pin(109, "Event Quest", PinTypes.Output, 109)]
[Pin(110, "PvP Quest", PinTypes.Output, 110)]
[Pin(111, "Arena Challenge", PinTypes.Output, 111)]
[Pin(112, "28 Login Bonus", PinTypes.Output, 112)]
[Pin(113, "Buy Use Bonus", PinTypes.Output, 113)]
public class FlowNode_CheckEventType : FlowNode
{
    public static int PinOf(EventBoardType type) => type switch
    {
        EventBoardType.LoginBonus28 => 112,
        EventBoardType.BuyUseBonus => 113,
        _ => 100 + (int)type,
    };

    public override void OnActivate(int pinID)
    {
        if (pinID != 1 || GlobalVars.SelectedEventBoardParam is not { EventType: not (EventBoardType.None or EventBoardType.FirstPurchase) } chosen) return;
        if (chosen.EventType is EventBoardType.EventQuest or EventBoardType.PvpQuest) QuestParam.GotoEventListQuest(chosen.EventCategoryId);
        ActivateOutputLinks(PinOf(chosen.EventType));
    }
}

[NodeType("EventBoard/CheckEventCategory", DefaultNodeColor)]
[Pin(1, "In", PinTypes.Input, 0)]
[Pin(100, "Event", PinTypes.Output, 100)]
public class FlowNode_CheckEventCategoryId : FlowNode
{
    public EventCategoryTypes CheckType;

    public enum EventCategoryTypes
    {
        None = 0,
        Quest = 1,
    }

    public override void OnActivate(int pinID)
    {
        if (pinID != 1 || CheckType != EventCategoryTypes.Quest) return;
        if (GameManager.Instance.FindQuest(GlobalVars.SelectedEventBoardParam?.EventCategoryId) is not { Chapter: not null } quest) return;
        if (QuestParam.TransSectionGotoQuest(quest.iname, out var type, null) && type == QuestTypes.Event) ActivateOutputLinks(100);
    }
}

/// <summary>Puts a window on the board.</summary>
[NodeType("EventBoard/Sheet", DefaultNodeColor)]
[Pin(1, "Create", PinTypes.Input, 0)]
public class FlowNode_BoardSheet : FlowNode
{
    public EventBoard? Board;
    public GameObject? Template;

    public override void OnActivate(int pinID) => Objects.Copy(Template!, Board!.DetailRoot);
}

namespace VIDA;

/// <summary>Whether the chosen quest is of one of some kinds.</summary>
[NodeType("System/CompSelectedQuestType", DefaultNodeColor)]
[Pin(PIN_IN_COMP, "Comp", PinTypes.Input, 1)]
[Pin(PIN_OUT_YES, "Yes", PinTypes.Output, 111)]
[Pin(PIN_OUT_NO, "No", PinTypes.Output, 112)]
public class FlowNode_CompSelectedQuestType : FlowNode
{
    public const int PIN_IN_COMP = 1;
    public const int PIN_OUT_YES = 111;
    public const int PIN_OUT_NO = 112;

    public QuestTypes[]? mCompQuestTypes;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_COMP) return;
        bool suits = GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID) is { } quest && mCompQuestTypes?.Contains(quest.type) == true;
        ActivateOutputLinks(suits ? PIN_OUT_YES : PIN_OUT_NO);
    }
}

/// <summary>Whether the lists have a place to open at.</summary>
[NodeType("Story/IsSelectedQuestId", DefaultNodeColor)]
[Pin(PIN_IN_INPUT, "Check", PinTypes.Input, 1)]
[Pin(PIN_OUT_SELECTED, "Selected", PinTypes.Output, 100)]
[Pin(PIN_OUT_NOT_SELECTED, "Not Selected", PinTypes.Output, 110)]
public class FlowNode_IsSelectedQuestId : FlowNode
{
    public const int PIN_IN_INPUT = 1;
    public const int PIN_OUT_SELECTED = 100;
    public const int PIN_OUT_NOT_SELECTED = 110;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_INPUT) return;
        bool isSelected = GlobalVars.SelectedStoryPart.Get() != 0 || !string.IsNullOrEmpty(GlobalVars.SelectedSection) || !string.IsNullOrEmpty(GlobalVars.SelectedChapter);
        ActivateOutputLinks(isSelected ? PIN_OUT_SELECTED : PIN_OUT_NOT_SELECTED);
    }
}

/// <summary>Lets the lists open anew.</summary>
[NodeType("Story/ResetGlobalVars", DefaultNodeColor)]
[Pin(PIN_IN_INPUT, "In", PinTypes.Input, 1)]
[Pin(PIN_OUT_OUTPUT, "Out", PinTypes.Output, 100)]
public class FlowNode_ResetQuestIdGlobalVars : FlowNode
{
    public const int PIN_IN_INPUT = 1;
    public const int PIN_OUT_OUTPUT = 100;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_INPUT) return;
        GlobalVars.SelectedStoryPart.Set(0);
        GlobalVars.SelectedSection.Reset();
        GlobalVars.SelectedChapter.Reset();
        GlobalVars.SelectedQuestID = "";
        ActivateOutputLinks(PIN_OUT_OUTPUT);
    }
}

/// <summary>Remembers the chosen quest in a setting.</summary>
[NodeType("System/PlayerPrefs/SaveSelectedQuestId", DefaultNodeColor)]
[Pin(PIN_IN, "In", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 11)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 21)]
public class FlowNode_SaveSelectedQuestId : FlowNode
{
    public const int PIN_IN = 1;
    public const int PIN_OUT_SUCCESS = 11;
    public const int PIN_OUT_FAILED = 21;

    public string mKeyName = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN) return;
        bool isKnown = !string.IsNullOrEmpty(mKeyName) && !string.IsNullOrEmpty(GlobalVars.SelectedQuestID);
        if (isKnown) PlayerPrefsUtility.SetString(mKeyName, GlobalVars.SelectedQuestID, IsSave: true);
        ActivateOutputLinks(isKnown ? PIN_OUT_SUCCESS : PIN_OUT_FAILED);
    }
}

/// <summary>Says which page of the event quests opens next.</summary>
[NodeType("System/Quest/Selector", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input, 0)]
[Pin(100, "Out", PinTypes.Output, 100)]
public class FlowNode_QuestSelector : FlowNode
{
    public GlobalVars.EventQuestListType EventQuestListType;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0) GlobalVars.ReqEventPageListType = EventQuestListType;
        ActivateOutputLinks(100);
    }
}

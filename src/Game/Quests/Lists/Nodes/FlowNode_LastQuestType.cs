namespace VIDA;

/// <summary>Goes on by the kind of the quest that was played last.</summary>
[NodeType("Battle/LastQuestType", DefaultNodeColor)]
[Pin(PIN_IN_SINGLE_OR_MULTI, "Input", PinTypes.Input, 100)]
[Pin(PIN_IN_KIND, "Input", PinTypes.Input, 200)]
[Pin(PIN_OUT_SINGLE, "SinglePlay", PinTypes.Output, 101)]
[Pin(PIN_OUT_MULTI, "MultiPlay", PinTypes.Output, 102)]
[Pin(201, "Story", PinTypes.Output, 201)]
[Pin(202, "Multi", PinTypes.Output, 202)]
[Pin(203, "Arena", PinTypes.Output, 203)]
[Pin(204, "Tutorial", PinTypes.Output, 204)]
[Pin(205, "Free", PinTypes.Output, 205)]
[Pin(206, "Event", PinTypes.Output, 206)]
[Pin(207, "Character", PinTypes.Output, 207)]
[Pin(208, "Tower", PinTypes.Output, 208)]
[Pin(209, "VersusFree", PinTypes.Output, 209)]
[Pin(210, "VersusRank", PinTypes.Output, 210)]
[Pin(211, "Gps", PinTypes.Output, 211)]
[Pin(212, "Extra", PinTypes.Output, 212)]
[Pin(213, "MultiTower", PinTypes.Output, 213)]
[Pin(214, "Beginner", PinTypes.Output, 214)]
[Pin(215, "MultiGps", PinTypes.Output, 215)]
[Pin(216, "Ordeal", PinTypes.Output, 216)]
[Pin(217, "RankMatch", PinTypes.Output, 217)]
[Pin(218, "Raid", PinTypes.Output, 218)]
[Pin(219, "GenesisStory", PinTypes.Output, 219)]
[Pin(220, "GenesisBoss", PinTypes.Output, 220)]
[Pin(221, "AdvanceStory", PinTypes.Output, 221)]
[Pin(222, "AdvanceBoss", PinTypes.Output, 222)]
[Pin(223, "UnitRental", PinTypes.Output, 223)]
[Pin(224, "GuildRaid", PinTypes.Output, 224)]
[Pin(225, "GvG", PinTypes.Output, 225)]
[Pin(226, "WorldRaid", PinTypes.Output, 226)]
[Pin(227, "CombatPower", PinTypes.Output, 227)]
[Pin(228, "DragonGod", PinTypes.Output, 228)]
[Pin(229, "PointEvent", PinTypes.Output, 229)]
public class FlowNode_LastQuestType : FlowNode
{
    public const int PIN_IN_SINGLE_OR_MULTI = 100, PIN_IN_KIND = 200, PIN_OUT_SINGLE = 101, PIN_OUT_MULTI = 102;
    private const int FirstKind = 201;

    public override void OnActivate(int pinID)
    {
        Enabled = false;
        if (GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID) is not { } quest)
        {
            ActivateOutputLinks(PIN_OUT_SINGLE);
            ActivateOutputLinks(FirstKind);
        }
        else if (pinID == PIN_IN_KIND)
        {
            ActivateOutputLinks(FirstKind + (int)quest.type);
        }
        else if (pinID == PIN_IN_SINGLE_OR_MULTI)
        {
            if (quest.type > QuestTypes.PointEvent) DebugUtility.LogError("QuestTypesにTypeを追加したらここも見てください。");
            ActivateOutputLinks(quest.IsMultiAll ? PIN_OUT_MULTI : PIN_OUT_SINGLE);
        }
    }
}

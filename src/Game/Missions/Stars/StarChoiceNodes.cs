using static VIDA.TrophyStarMissionParam;

namespace VIDA;

[NodeType("Trophy/StarMission/Check/Data", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Check", PinTypes.Input, 1)]
[Pin(PIN_OUT_EXIST, "Exist", PinTypes.Output, 111)]
[Pin(PIN_OUT_NOT_EXIST, "NotExist", PinTypes.Output, 112)]
public class FlowNode_CheckTrophyStarMissionData : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_EXIST = 111, PIN_OUT_NOT_EXIST = 112;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CHECK) ActivateOutputLinks(PlayersStars != null ? PIN_OUT_EXIST : PIN_OUT_NOT_EXIST);
    }
}

[NodeType("Trophy/StarMission/Set/Type", DefaultNodeColor)]
[Pin(PIN_IN_DAILY, "Set Daily", PinTypes.Input, 1)]
[Pin(PIN_IN_WEEKLY, "Set Weekly", PinTypes.Input, 2)]
[Pin(PIN_OUT_DONE, "Done", PinTypes.Output, 101)]
public class FlowNode_SetTrophyStarMissionType : FlowNode
{
    public const int PIN_IN_DAILY = 1, PIN_IN_WEEKLY = 2, PIN_OUT_DONE = 101;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PIN_IN_DAILY or PIN_IN_WEEKLY)) return;
        SelectStarMissionType = pinID == PIN_IN_DAILY ? eStarMissionType.DAILY : eStarMissionType.WEEKLY;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

[Pin(PIN_IN_COMPARE, "Comp", PinTypes.Input, 1)]
[Pin(PIN_OUT_EQUAL, "Equal", PinTypes.Output, 101)]
[Pin(PIN_OUT_UNEQUAL, "Not Equal", PinTypes.Output, 102)]
public class FlowNode_CompTrophyStarMissionType : FlowNode
{
    public const int PIN_IN_COMPARE = 1, PIN_OUT_EQUAL = 101, PIN_OUT_UNEQUAL = 102;

    public eStarMissionType Type;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_COMPARE) ActivateOutputLinks(Type == SelectStarMissionType ? PIN_OUT_EQUAL : PIN_OUT_UNEQUAL);
    }
}

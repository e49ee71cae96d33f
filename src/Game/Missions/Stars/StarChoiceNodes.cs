using static VIDA.TrophyStarMissionParam;

namespace VIDA;

[NodeType("Trophy/StarMission/Check/Data", DefaultNodeColor)]
[Pin(1, "Check", PinTypes.Input, 1)]
[Pin(111, "Exist", PinTypes.Output, 111)]
[Pin(112, "NotExist", PinTypes.Output, 112)]
public class FlowNode_CheckTrophyStarMissionData : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 1) ActivateOutputLinks(PlayersStars != null ? 111 : 112);
    }
}

[NodeType("Trophy/StarMission/Set/Type", DefaultNodeColor)]
[Pin(1, "Set Daily", PinTypes.Input, 1)]
[Pin(2, "Set Weekly", PinTypes.Input, 2)]
[Pin(101, "Done", PinTypes.Output, 101)]
public class FlowNode_SetTrophyStarMissionType : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID is not (1 or 2)) return;
        SelectStarMissionType = pinID == 1 ? eStarMissionType.DAILY : eStarMissionType.WEEKLY;
        ActivateOutputLinks(101);
    }
}

[Pin(1, "Comp", PinTypes.Input, 1)]
[Pin(101, "Equal", PinTypes.Output, 101)]
[Pin(102, "Not Equal", PinTypes.Output, 102)]
public class FlowNode_CompTrophyStarMissionType : FlowNode
{
    public eStarMissionType Type;

    public override void OnActivate(int pinID)
    {
        if (pinID == 1) ActivateOutputLinks(Type == SelectStarMissionType ? 101 : 102);
    }
}

/*
 * Creates a ranking window for the battle kind that the input pin stands for. OnActivate stores
 * the kind before it starts the creation, since OnInstanceCreate reads it to set the new
 * UsageRateRanking.
 */
namespace VIDA;

/// <summary>Opens the ranking of units at one kind of battle.</summary>
[NodeType("UI/GUIRanking")]
[Pin(PIN_CREATE_QUEST, "CreateQuest", PinTypes.Input, 200)]
[Pin(PIN_CREATE_ARENA, "CreateArena", PinTypes.Input, 201)]
[Pin(PIN_CREATE_TOWER_MATCH, "CreateTowerMatch", PinTypes.Input, 202)]
public class FlowNode_GUIRanking : FlowNode_GUI
{
    public const int PIN_CREATE_QUEST = 200, PIN_CREATE_ARENA = 201, PIN_CREATE_TOWER_MATCH = 202;

    public UsageRateRanking.ViewInfoType type;

    public override void OnActivate(int pinID)
    {
        if (pinID is >= PIN_CREATE_QUEST and <= PIN_CREATE_TOWER_MATCH)
        {
            // The distance from 200 is the enum value, so pin 201 gives 1; the pins must keep the
            // order of ViewInfoType.
            type = (UsageRateRanking.ViewInfoType)(pinID - PIN_CREATE_QUEST);
            OnCreatePinActive();
        }
        else base.OnActivate(pinID);
    }

    protected override void OnInstanceCreate()
    {
        base.OnInstanceCreate();
        mInstance!.InChildren<UsageRateRanking>()?.OnChangedToggle(type);
    }
}

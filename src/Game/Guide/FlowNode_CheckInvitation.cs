namespace VIDA;

/// <summary>Goes on if the bag holds enough shards for somebody to join the crew.</summary>
[Pin(PIN_IN_ASK, "Ask", PinTypes.Input)]
[Pin(PIN_OUT_SOMEBODY, "Somebody", PinTypes.Output)]
public class FlowNode_CheckInvitation : FlowNode
{
    public const int PIN_IN_ASK = 0, PIN_OUT_SOMEBODY = 1;

    public override void OnActivate(int pinID)
    {
        if (Array.Exists(GameManager.Instance.MasterParam.GetAllUnits(), static unit => unit.CheckEnableUnlock())) ActivateOutputLinks(PIN_OUT_SOMEBODY);
    }
}

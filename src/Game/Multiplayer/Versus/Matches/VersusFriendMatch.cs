namespace VIDA;

/// <summary>
/// The player puts the game aside to send a friend the invitation. The connection may not outlive that, but the friend has the room's
/// number: so the room waits for its host, who goes back into it. This tells the graph of its screen when.
/// </summary>
public class VersusFriendMatch : Component
{
    public const string Away = "REUSE_ROOM", Back = "RECONNECT";
    private bool isAway;

    protected override void OnAppFocus(bool focused)
    {
        if (focused ? !isAway : !GlobalVars.VersusRoomReuse || !PhotonManager.IsInRoom || !VersusDraftList.IsAlone) return;
        isAway = !focused;
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, isAway ? Away : Back);
    }
}

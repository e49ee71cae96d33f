/*
 * Sends the iname in GlobalVars.UnlockUnitID to the server and applies the player data that comes
 * back. Only then does Welcome look the unit up, show it, update the unit trophies and fire pin 1.
 */
using System.Collections;

namespace VIDA;

public class ReqUnitUnlock(string iname, Network.ResponseCallback response) : GrowthRequest("unit/add", response, Pair("iname", iname));

/// <summary>Has the unit that was chosen for unlocking join the crew for its shards, and shows it.</summary>
[NodeType("System/Unit/ReqUnitUnlock", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqUnitUnlock : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        ExecRequest(new ReqUnitUnlock(GlobalVars.UnlockUnitID!, ResponseCallback));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<Json_PlayerDataAll>(www) is not { } body)
        {
            OnFailed();
            return;
        }
        Network.RemoveAPI();
        GrowthAnswer.Apply(body);
        StartTask(Welcome());
    }

    private IEnumerator Welcome()
    {
        var player = GameManager.Instance.Player;
        // The lookup counts on the answer having been applied; if it finds nothing, the window is
        // skipped and the node still finishes.
        if (player.FindUnitDataByUnitID(GlobalVars.UnlockUnitID) is { } unit) yield return UnitGetWindow.Show(unit, this);
        player.UpdateUnitTrophyStates(false);
        Finish(1);
    }
}

/*
 * Unlocks the unit named by GlobalVars.UnlockUnitID and plays its welcome before the flow goes on.
 * Take applies the answer first; Done then starts Welcome, which fires the download pin, waits for
 * the assets, shows the unit and only then finishes.
 */
using System.Collections;

namespace VIDA;

public class ReqUnitUnlock(string iname, Network.ResponseCallback response) : WebAPI("unit/add", response, ("iname", iname));

/// <summary>Has the unit that was chosen for unlocking join the crew for its shards, and shows it.</summary>
[NodeType("System/Unit/ReqUnitUnlock", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_DOWNLOAD, "Download Assets", PinTypes.Output, 2)]
public class FlowNode_ReqUnitUnlock : RequestNode<Json_PlayerDataAll>
{
    public const int PIN_OUT_DOWNLOAD = 2;

    protected override WebAPI Ask() => new ReqUnitUnlock(GlobalVars.UnlockUnitID!, ResponseCallback);

    protected override void Take(Json_PlayerDataAll body) => GrowthAnswer.Apply(body);

    protected override Action On(Network.EErrCode code) => OnFailed;

    /// <summary>
    /// Replaces the immediate finish: the pin is handed to Welcome, which fires it last.
    /// </summary>
    protected override void Done(int pin) => StartTask(Welcome(pin));

    private IEnumerator Welcome(int pin)
    {
        ActivateOutputLinks(PIN_OUT_DOWNLOAD);
        // Lets a frame pass after the download pin fires, so isDone is not read before the linked
        // nodes have had time to act.
        yield return null;
        while (!AssetDownloader.isDone) yield return null;
        yield return UnitGetWindow.Show(GlobalVars.UnlockUnitID!, this);
        Player.UpdateUnitTrophyStates(false);
        Finish(pin);
    }
}

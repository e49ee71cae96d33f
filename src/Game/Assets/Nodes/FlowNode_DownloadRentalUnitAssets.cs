/*
 * Queues the assets of the player's rented unit, downloads them in a window and then fires the end
 * pin, which also fires at once if there is no such unit.
 */
using System.Collections;

namespace VIDA;

/// <summary>Fetches what the lent unit needs.</summary>
[NodeType("UnitRental/Download", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input, 1)]
[Pin(PIN_OUT_END, "End", PinTypes.Output, 111)]
public class FlowNode_DownloadRentalUnitAssets : FlowNode
{
    private const int PIN_IN_START = 1, PIN_OUT_END = 111;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        if (GameManager.GetInstanceIfInitialized()?.Player.GetRentalUnit() is not { } unit)
        {
            ActivateOutputLinks(PIN_OUT_END);
            return;
        }
        // Queued first, since the task below downloads what is waiting.
        DownloadUtility.DownloadUnit(unit.UnitParam, null);
        StartTask(Download());
    }

    private IEnumerator Download()
    {
        yield return AssetDownloader.DownloadInWindow();
        ActivateOutputLinks(PIN_OUT_END);
    }
}

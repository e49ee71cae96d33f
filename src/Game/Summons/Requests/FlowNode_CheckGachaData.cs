/*
 * Downloads what is needed to show the featured units and artifacts of all summons in hub.Gachas.
 * OnActivate reports success at once when asset bundles aren't in use; otherwise it starts
 * Download, which waits and then reports completion or cancelling.
 */
using System.Collections;

namespace VIDA;

/// <summary>Makes sure that the featured units and artifacts of all summons can be shown.</summary>
[NodeType("System/Check/CheckGachaData", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "In", PinTypes.Input, 0)]
[Pin(PIN_IN_CONFIRM, "確認", PinTypes.Input, 1)]
[Pin(PIN_OUT_DOWNLOAD_START, "ダウンロード開始", PinTypes.Output, 10)]
[Pin(PIN_OUT_DOWNLOADED, "ダウンロード完了", PinTypes.Output, 11)]
[Pin(PIN_OUT_ERROR, "エラー発生", PinTypes.Output, 99)]
[Pin(PIN_OUT_CANCELLED, "キャンセル", PinTypes.Output, 12)]
public class FlowNode_CheckGachaData : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_IN_CONFIRM = 1;
    public const int PIN_OUT_DOWNLOAD_START = 10, PIN_OUT_DOWNLOADED = 11, PIN_OUT_ERROR = 99, PIN_OUT_CANCELLED = 100;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CHECK) return;
        if (!AssetManager.UseDLC || !GameUtility.Config_UseAssetBundles.Value)
        {
            ActivateOutputLinks(PIN_OUT_DOWNLOADED);
        }
        else if (!Enabled)
        {
            Enabled = true;
            StartTask(Download());
        }
    }

    private IEnumerator Download()
    {
        var hub = GameManager.Instance;
        // Units the player already has are left out; artifacts are passed on unfiltered.
        var units = hub.Gachas.SelectMany(static gacha => gacha.units ?? []).Where(unit => hub.Player.FindUnitDataByUnitID(unit.iname) is null);
        bool cancelled = false;
        yield return GachaDownloads.Of(units, hub.Gachas.SelectMany(static gacha => gacha.artifacts ?? []), [], () => cancelled = true);
        // Cleared before the output fires, so that a flow leading back here can start a new check.
        Enabled = false;
        ActivateOutputLinks(cancelled ? PIN_OUT_CANCELLED : PIN_OUT_DOWNLOADED);
    }
}

using System.Collections;

namespace VIDA;

/// <summary>Makes sure that the featured units and artifacts of all summons can be shown.</summary>
[NodeType("System/Check/CheckGachaData", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input, 0)]
[Pin(1, "確認", PinTypes.Input, 1)]
[Pin(10, "ダウンロード開始", PinTypes.Output, 10)]
[Pin(11, "ダウンロード完了", PinTypes.Output, 11)]
[Pin(99, "エラー発生", PinTypes.Output, 99)]
[Pin(100, "キャンセル", PinTypes.Output, 12)]
public class FlowNode_CheckGachaData : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (!AssetManager.UseDLC || !GameUtility.Config_UseAssetBundles.Value)
        {
            ActivateOutputLinks(11);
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
        var units = hub.Gachas.SelectMany(static gacha => gacha.units ?? []).Where(unit => hub.Player.FindUnitDataByUnitID(unit.iname) is null);
        bool cancelled = false;
        yield return GachaDownloads.Of(units, hub.Gachas.SelectMany(static gacha => gacha.artifacts ?? []), [], () => cancelled = true);
        Enabled = false;
        ActivateOutputLinks(cancelled ? 100 : 11);
    }
}

using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Fetches the picture of whoever leads the other side, or both sides of a match that is watched, before it is shown.</summary>
[Pin(PIN_IN_START, "Start", Input), Pin(PIN_IN_START_AUDIENCE, "StartAudience", Input), Pin(PIN_OUT_FINISH, "Finish", Output), Pin(PIN_OUT_ERROR, "Error", Output)]
public class FlowNode_MP_VersusDownloadUnit : RoomNode
{
    public const int PIN_IN_START = 0, PIN_IN_START_AUDIENCE = 1, PIN_OUT_FINISH = 100, PIN_OUT_ERROR = 101;

    public static void AddAssets(PhotonPlayerData? player)
    {
        if (player?.units?.FirstOrDefault()?.unit is { } leader) AssetManager.PrepareAssets(AssetPath.UnitSkinImage(leader.UnitParam, leader.GetSelectedSkin(), leader.CurrentJobId));
    }

    public override void OnActivate(int pinID)
    {
        bool isAskedLater = pinID == PIN_IN_START && GameUtility.Config_ToggleDownloadPrompt; // before the battle, and for all at once
        if (!AssetManager.UseDLC || !GameUtility.Config_UseAssetBundles || isAskedLater)
        {
            ActivateOutputLinks(PIN_OUT_FINISH);
            return;
        }
        if (pinID == PIN_IN_START) AddAssets(Others.FirstOrDefault()?.data);
        else foreach (var player in Hub.AudienceRoomParam?.data?.players ?? []) AddAssets(player);
        Run(Download());
    }

    private IEnumerable<int?> Download()
    {
        if (!AssetDownloader.isDone) AssetDownloader.StartDownload(false);
        for (bool isTold = false; !AssetDownloader.isDone; isTold = AssetDownloader.HasError)
        {
            yield return null;
            if (AssetDownloader.HasError && !isTold) ActivateOutputLinks(PIN_OUT_ERROR); // once, however long the player takes to decide
        }
        yield return PIN_OUT_FINISH;
    }
}

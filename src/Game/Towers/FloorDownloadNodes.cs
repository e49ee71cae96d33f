using System.Collections;

namespace VIDA;

/// <summary>Fetches what floors show before they are fought: first their maps, then the faces of those who wait there.</summary>
[Pin(0, "Start", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public abstract class FloorDownloadNode : FlowNode
{
    protected static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        if (!AssetManager.UseDLC || !GameUtility.Config_UseAssetBundles.Value || AssetManager.AssetRevision < 1)
        {
            ActivateOutputLinks(1);
            return;
        }
        Enabled = true;
        StartTask(Fetch());
    }

    protected abstract IEnumerable<FloorParamBase> Floors();

    /// <summary>Asks for the faces on the maps, which are there by then.</summary>
    protected abstract void PrepareFaces();

    private IEnumerator Fetch()
    {
        while (!AssetDownloader.isDone) yield return WaitFor.EndOfFrame;
        foreach (string map in Floors().SelectMany(static floor => floor.map).Select(static map => map.mapSetName).Where(static name => !string.IsNullOrEmpty(name)))
            AssetManager.PrepareAssets(AssetPath.LocalMap(map));
        yield return Run();
        PrepareFaces();
        yield return Run();
        ProgressWindow.Close();
        yield return null;
        Enabled = false;
        ActivateOutputLinks(1);
    }

    private static IEnumerator Run()
    {
        if (!AssetDownloader.isDone) ProgressWindow.OpenGenericDownloadWindow(forceShow: false, autoUpdateProgressText: true);
        AssetDownloader.StartDownload(checkUpdates: false);
        while (!AssetDownloader.isDone) yield return WaitFor.EndOfFrame;
    }
}

/// <summary>From the floor to be fought on, as many as the room tells about.</summary>
[NodeType("Tower/DownloadTowerMapSets")]
public class FlowNode_DownloadTowerMapSets : FloorDownloadNode
{
    public int DownloadAssetNums = 10;

    protected override IEnumerable<TowerFloorParam> Floors() =>
        Hub.FindTowerFloors(GlobalVars.SelectedTowerID).SkipWhile(static floor => floor != Hub.TowerResuponse.currentFloor).Take(DownloadAssetNums);

    protected override void PrepareFaces() => DownloadUtility.DownloadTowerQuests([.. Floors()]);
}

/// <summary>All floors of the tower for several crews.</summary>
[NodeType("MultiPlay/MultiTower/Download")]
public class FlowNode_MP_MultiTowerDownload : FloorDownloadNode
{
    protected override IEnumerable<MultiTowerFloorParam> Floors() => Hub.GetMTAllFloorParam(GlobalVars.SelectedMultiTowerID);

    protected override void PrepareFaces()
    {
        foreach (var floor in Floors()) DownloadUtility.DownloadMultiTowerQuest(floor);
    }
}

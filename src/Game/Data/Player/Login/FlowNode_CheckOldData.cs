using System.Collections;

namespace VIDA;

/// <summary>Finds and removes the downloads of older versions, which lay in another folder.</summary>
[NodeType("System/Check/CheckOldData")]
[Pin(PINID_CHECK, "Check", PinTypes.Input, PINID_CHECK)]
[Pin(PINID_DELETE, "Delete", PinTypes.Input, PINID_DELETE)]
[Pin(PINID_EXIST, "Exist", PinTypes.Output, PINID_EXIST)]
[Pin(PINID_NOT_EXIST, "Not Exist", PinTypes.Output, PINID_NOT_EXIST)]
[Pin(PINID_FINISH, "Finish", PinTypes.Output, PINID_FINISH)]
public class FlowNode_CheckOldData : FlowNode
{
    private const int PINID_CHECK = 100, PINID_DELETE = 101, PINID_EXIST = 200, PINID_NOT_EXIST = 201, PINID_FINISH = 202;

    public override void OnActivate(int pinID)
    {
        if (!AssetManager.UseDLC || !GameUtility.Config_UseAssetBundles) ActivateOutputLinks(PINID_NOT_EXIST);
        else if (pinID == PINID_CHECK) ActivateOutputLinks(IsExist() ? PINID_EXIST : PINID_NOT_EXIST);
        else if (pinID == PINID_DELETE) StartTask(DeleteOldData());
    }

    private static bool IsExist() => Directory.Exists(AssetDownloader.OldDownloadPath);

    private IEnumerator DeleteOldData()
    {
        CriticalSection.Enter(CriticalSections.Default);
        var canvas = UIUtility.PushCanvas();
        if (AssetManager.Load<GameObject>("UI/OptimizeData") is { } window) Objects.Copy(window, canvas.Transform);
        string folder = AssetDownloader.OldDownloadPath;
        var deleting = Task.Run(() => DeleteThread(folder));
        while (!deleting.IsCompleted) yield return null;

        CriticalSection.Leave(CriticalSections.Default);
        if (canvas) UIUtility.PopCanvas();
        ActivateOutputLinks(PINID_FINISH);
    }

    private static void DeleteThread(string folder)
    {
        try
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"Old downloads stay where they are: {e.Message}");
        }
    }
}

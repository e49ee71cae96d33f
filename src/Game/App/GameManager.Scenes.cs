using System.Collections;

namespace VIDA;

// What the hub itself brings on screen.
public partial class GameManager
{
    private const string PromoPopup = "UI/GooglePointReward";

    /// <summary>Goes to a scene, after fetching what it needs.</summary>
    public void DownloadAndTransitScene(string sceneName)
    {
        if (!AssetManager.IsAssetBundle(sceneName))
        {
            GameUtility.RequestScene(sceneName);
            return;
        }
        CriticalSection.Enter(CriticalSections.SceneChange);
        StartTask(DownloadAndTransitSceneAsync(sceneName));
    }

    /// <summary>Tells of gifts that came from the platform's store.</summary>
    public void ShowGPPFeedback()
    {
        if (!GlobalVars.GPPPopupEnabled) return;
        mPlayer.SetGooglePointPopup(true);
        StartTask(ShowGPPFeedbackAsync());
    }

    private static IEnumerator DownloadAndTransitSceneAsync(string sceneName)
    {
        AssetManager.PrepareAssets(sceneName);
        if (!AssetDownloader.isDone)
        {
            AssetDownloader.StartDownload(checkUpdates: false);
            ProgressWindow.OpenGenericDownloadWindow(forceShow: false, autoUpdateProgressText: true);
            while (!AssetDownloader.isDone) yield return null;
        }
        AssetManager.LoadSceneImmediate(sceneName, additive: false);
        CriticalSection.Leave(CriticalSections.SceneChange);
    }

    private static IEnumerator ShowGPPFeedbackAsync()
    {
        if (AssetManager.LoadAsync<GameObject>(PromoPopup) is not { } load) yield break;
        while (!load.isDone) yield return null;
        if (load.asset is not GameObject template) yield break;
        var popup = Objects.Copy(template);
        popup.Get<CanvasStack>()?.BecomeSystem(-1);
        popup.Get<IFlowInterface>()?.Activated(1);
    }
}

using System.Collections;

namespace VIDA;

/// <summary>Brings the scene of a battle map beside those that are open.</summary>
public static class GroundLoader
{
    private const int FramesToWake = 30;

    /// <summary>A task. If the scene can't be loaded, or is no field, <paramref name="woke"/> is never called.</summary>
    public static IEnumerator Load(BattleMap map, Action<TacticsSceneSettings> woke, Action<float>? progress = null)
    {
        TacticsSceneSettings? ground = null;
        TacticsSceneSettings.AutoDeactivateScene = true;
        CriticalSection.Enter(CriticalSections.SceneChange); // until the map's root wakes
        SceneAwakeObserver.AddListener(Listen);
        if (AssetManager.LoadSceneAsync(map.MapSceneName, true) is { } request)
        {
            while (!request.canBeActivated) yield return null;
            request.ActivateScene();
            while (!request.isDone)
            {
                progress?.Invoke(request.progress);
                yield return null;
            }
            request.ActivateScene();
            for (int frames = 0; !ground && frames < FramesToWake; frames++) yield return null;
            if (!ground) DebugUtility.LogError($"The scene {map.MapSceneName} is no field.");
        }
        if (!ground)
        {
            SceneAwakeObserver.RemoveListener(Listen);
            CriticalSection.Leave(CriticalSections.SceneChange);
            yield break;
        }
        yield return ground!.GenerateGridMeshAsync(map.Width, map.Height);
        TacticsSceneSettings.SetScenesActive(true);

        void Listen(GameObject root)
        {
            if (root.Get<TacticsSceneSettings>() is not { } found) return;
            SceneAwakeObserver.RemoveListener(Listen);
            CriticalSection.Leave(CriticalSections.SceneChange);
            Prepare(found);
            woke(ground = found);
        }
    }

    private static void Prepare(TacticsSceneSettings map)
    {
        GameUtility.DeactivateActiveChildComponents<Camera>(map);

        // Lights of the map are baked into it; figures have their own.
        if (map.Transform.Find("light") is { } lights)
            for (int i = lights.ChildCount - 1; i >= 0; i--)
                if (lights.Child(i).GameObject is { Name: not "Ambient Light" } light) Objects.Destroy(light);
        if (Camera.Main?.Get<RenderPipeline>() is { } picture) (picture.BackgroundImage, picture.ScreenFilter) = (map.BackgroundImage, map.ScreenFilter);
    }
}

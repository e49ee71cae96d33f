namespace VIDA;

/// <summary>Takes down the story's stage and loads another, which the game's own cameras show.</summary>
public abstract class EventAction_SceneBase : EventAction
{
    /// <summary>Empty for none.</summary>
    public string SceneID = "";
    public bool FadeIn = true, WaitFadeIn = true;
    public float FadeInTime = 3;

    private SceneRequest? mAsyncOp;

    public override void Update()
    {
        if (mAsyncOp is null)
        {
            if (!(WaitFadeIn && FadeIn && GameUtility.IsScreenFading)) ActivateNext();
            return;
        }
        if (mAsyncOp is { canBeActivated: true, IsActivated: false }) mAsyncOp.ActivateScene();
        if (!mAsyncOp.isDone) return;
        if (FadeIn) GameUtility.FadeIn(FadeInTime);
        CriticalSection.Leave(CriticalSections.SceneChange);
        mAsyncOp = null;
    }

    /// <summary>A stage that is half loaded has to arrive first.</summary>
    public override bool ReplaySkipButtonEnable() => mAsyncOp is null;

    protected override void OnActivate()
    {
        Sequence!.Scene = null;
        if (SceneID == "") return;
        if ((mAsyncOp = AssetManager.LoadSceneAsync(SceneID, true)) is null) return; // a damaged download lacks it
        if (FadeIn) GameUtility.FadeOut(0);
        SceneAwakeObserver.AddListener(OnSceneLoad);
        CriticalSection.Enter(CriticalSections.SceneChange);
    }

    private void OnSceneLoad(GameObject root)
    {
        Sequence!.Scene = root;
        foreach (var camera in root.AllInChildren<Camera>(true)) camera.GameObject.SetActive(false);
        SceneAwakeObserver.RemoveListener(OnSceneLoad);
    }
}

public class EventAction_Scene : EventAction_SceneBase;

public class EventAction_Scene2 : EventAction_SceneBase;

/// <summary>The same among portraits, where skipping stops in front of it.</summary>
public class Event2dAction_Scene : EventAction_SceneBase;

public class Event2dAction_Scene2 : EventAction_SceneBase;

using System.Collections;

namespace VIDA;

/// <summary>The first summon of all: shows what came, and then lets the player draw again or keep it.</summary>
[Pin(IN_PLAY, "PlayAnim", PinTypes.Input, IN_PLAY)]
[Pin(IN_RESULT, "ShowResult", PinTypes.Input, IN_RESULT)]
[Pin(IN_REDRAW, "RedrawGacha", PinTypes.Input, IN_REDRAW)]
[Pin(IN_SELECT, "SelectRedraw", PinTypes.Input, IN_SELECT)]
[Pin(IN_CANCEL, "CancelRedraw", PinTypes.Input, IN_CANCEL)]
[Pin(OUT_PLAY, "PlayAnim", PinTypes.Output, OUT_PLAY)]
[Pin(OUT_REDRAW, "RedrawGacha", PinTypes.Output, OUT_REDRAW)]
[Pin(OUT_RESULT, "ShowResult", PinTypes.Output, OUT_RESULT)]
[Pin(OUT_CANCEL, "CancelRedraw", PinTypes.Output, OUT_CANCEL)]
public class TutorialGacha : Screen
{
    public const int IN_PLAY = 0, IN_RESULT = 1, IN_REDRAW = 2, IN_SELECT = 3, IN_CANCEL = 4, OUT_PLAY = 10, OUT_REDRAW = 11, OUT_RESULT = 12, OUT_CANCEL = 13;

    public string GachaAnimPrefab = "UI/GachaAnim2", GachaResultPrefab = "UI/GachaResult";
    public Transform UIRoot;

    /// <summary>What belongs to the result and is hidden during the show.</summary>
    public GameObject[] ResultOptionObject = [];

    private GachaController? m_GachaController;
    private GameObject? m_GachaResult;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case IN_PLAY: StartTask(Play()); break;
            case IN_RESULT: StartTask(ShowResult()); break;
            case IN_REDRAW or IN_SELECT: Fire(OUT_REDRAW); break;
            case IN_CANCEL:
                EndShow();
                if (m_GachaResult) Objects.Destroy(m_GachaResult);
                m_GachaResult = null;
                Fire(OUT_CANCEL);
                break;
        }
    }

    private IEnumerator Play()
    {
        if (GachaResultData.drops.Length == 0)
        {
            DebugUtility.LogError("召喚したいユニットの情報がセット出来ません.");
            yield break;
        }
        ShowOptions(false);
        if (!m_GachaController)
        {
            var load = AssetManager.LoadAsync<GameObject>(GachaAnimPrefab)!;
            while (!load.isDone) yield return null;
            if (Open(load, Transform, "召喚演出のprefabのLoadに失敗しました.") is not { } show) yield break;
            m_GachaController = show.Get<GachaController>();
        }
        m_GachaResult.OrNull()?.InChildren<GachaResultThumbnailWindow>(inactive: true)?.SetDetailActiveStatus(false);
        Fire(OUT_PLAY);
    }

    private IEnumerator ShowResult()
    {
        EndShow();
        if (!m_GachaResult)
        {
            var load = AssetManager.LoadAsync<GameObject>(GachaResultPrefab)!;
            while (!load.isDone) yield return null;
            if ((m_GachaResult = Open(load, UIRoot, "Failed to load prefab of summoning result.")) is null) yield break;
            BackHandler.StayOpen(m_GachaResult); // whoever is sent away may not come back
        }
        ShowOptions(true);
        Fire(OUT_RESULT);
    }

    private static GameObject? Open(LoadRequest load, Transform place, string failure)
    {
        if (load.asset is not GameObject template)
        {
            DebugUtility.LogError(failure);
            return null;
        }
        var copy = Objects.Copy(template);
        copy.Transform.SetParent(place, keepWorld: false);
        return copy;
    }

    private void EndShow()
    {
        if (m_GachaController) Objects.Destroy(m_GachaController!.GameObject);
        m_GachaController = null;
    }

    private void ShowOptions(bool shown) => Array.ForEach(ResultOptionObject, part => part.SetActive(shown));
}

/// <summary>Opens that screen, and goes on when it has gone.</summary>
[Pin(0, "Start", PinTypes.Input)]
[Pin(1, "Finished", PinTypes.Output)]
public class FlowNode_TutorialGacha : FlowNode
{
    public string Prefab_TutorialGacha = "";

    private TutorialGacha? m_TutorialGacha;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        Enabled = true;
        StartTask(Run());
    }

    private IEnumerator Run()
    {
        var load = AssetManager.LoadAsync<GameObject>(Prefab_TutorialGacha);
        while (load is { isDone: false }) yield return null;
        if (load?.asset is GameObject template)
        {
            m_TutorialGacha = Objects.Copy(template).Get<TutorialGacha>();
            m_TutorialGacha!.Transform.SetParent(Transform, keepWorld: false);
            while (m_TutorialGacha) yield return null;
            m_TutorialGacha = null;
        }
        else
        {
            // The opening goes on without a summon rather than not at all.
            DebugUtility.LogError("チュートリアル召喚で使用するPrefabが読み込めませんでした.");
        }
        Enabled = false;
        ActivateOutputLinks(1);
    }
}

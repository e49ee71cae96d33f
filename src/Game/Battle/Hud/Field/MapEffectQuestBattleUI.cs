using System.Collections;

namespace VIDA;

/// <summary>The button that shows in a battle who profits from its map.</summary>
public class MapEffectQuestBattleUI : Component
{
    public VIDA_Button? ButtonMapEffect;
    public string PrefabPath = "";

    private LoadRequest? mReqMapEffect;

    public void ReqOpenMapEffect() => StartTask(OpenMapEffect());

    protected override void Start()
    {
        ButtonMapEffect.OrNull()?.AddListener(_ => ReqOpenMapEffect());
        GameUtility.SetGameObjectActive(ButtonMapEffect, !string.IsNullOrEmpty(SceneBattle.Instance.OrNull()?.CurrentQuest?.MapEffectId));
    }

    private IEnumerator OpenMapEffect()
    {
        if (mReqMapEffect is not null || PrefabPath == "" || SceneBattle.Instance.OrNull()?.CurrentQuest is not { } playing) yield break;
        if (GameManager.GetInstanceIfInitialized()?.FindQuest(playing.iname) is not { } quest) yield break;
        mReqMapEffect = AssetManager.LoadAsync<GameObject>(PrefabPath);
        while (mReqMapEffect is { isDone: false }) yield return null;
        MapEffectQuest.Open(mReqMapEffect?.asset as GameObject, Transform.Parent?.Parent, quest);
        mReqMapEffect = null;
    }
}

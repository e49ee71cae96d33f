using System.Collections;

namespace VIDA;

/// <summary>The entrance of somebody who joins the crew. Who is there already leaves shards, which a gauge counts towards the next awakenings.</summary>
public class UnitGetWindow : Popup
{
    public Label Remark, ShardNum;

    /// <summary>Holds the gauge.</summary>
    public GameObject ShardGauge;

    /// <summary>The light behind the figure, by rarity.</summary>
    public GameObject NormalGetEffect, RareGetEffect, SRareGetEffect;
    public VIDA_Button CloseButton;

    private GetUnitShard? mShardWindow;
    private bool mIsClickClose;

    /// <summary>Shows it, and after it what a newcomer brings along.</summary>
    /// <param name="owner">Whoever waits for it.</param>
    public static IEnumerator Show(string unitId, Component owner, bool isConver = false, int covertPieces = 0)
    {
        string path = GameSettings.Instance.UnitGet_EffectTemplate;
        if (Master.FindUnitParam(unitId) == null || string.IsNullOrEmpty(path)) yield break;
        yield return AssetManager.LoadAsync<GameObject>(path);
        if (Open<UnitGetWindow>(path, owner) is not { } window) yield break;
        window.Init(unitId, isConver, covertPieces);
        yield return window.Gone();
        if (isConver || Player.FindUnitDataByUnitID(unitId) is not { } unit) yield break;
        FlowNode_ExtraUnitOpenPopup.ReserveOpenExtraQuestPopup(unitId);
        if (!unit.IsOpenCharacterQuest()) yield break;
        Hub.AddCharacterQuestPopup(unit);
        yield return Hub.ShowCharacterQuestPopupAsync(GameSettings.Instance.CharacterQuest_Unlock);
    }

    /// <param name="covertPieces">The shards of somebody known; 0 for as many as the rarity says.</param>
    public void Init(string unitId, bool isConver, int covertPieces)
    {
        var unit = UnitData.CreateUnitDataForDisplay(unitId)!;
        if (Player.FindUnitDataByUnitID(unitId) is { } owned) unit.Setup(owned);
        unit.ResetJobSkinAll();
        DataSource.Bind(GameObject, unit);
        GameParameter.UpdateAll(GameObject);
        PlayAnim(unit.UnitParam.rare);
        ShardNum.GameObject.SetActive(isConver);
        ShardGauge.SetActive(isConver && unit.AwakeLv < unit.GetAwakeLevelCap());
        if (!isConver) return;
        int pieces = covertPieces > 0 ? covertPieces : unit.GetChangePieces();
        Remark.Text = LocalizedText.Get("sys.UNIT_GET_KNOWN");
        ShardNum.Text = LocalizedText.Get("sys.UNIT_TICKET_PIECES", pieces);
        if (!ShardGauge.Active) return;
        mShardWindow = ShardGauge.InChildren<GetUnitShard>()!;
        mShardWindow.Refresh(unit.UnitParam, Master.GetItemParam(unit.UnitParam.piece)?.name ?? "", unit.AwakeLv, pieces, 0);
    }

    protected override void Awake()
    {
        base.Awake();
        Bind(CloseButton, OnCloseClick);
    }

    protected override void Update()
    {
        base.Update();
        if (mIsClickClose && mShardWindow is not { IsRunningAnimator: true }) Close();
    }

    private void PlayAnim(int rarity)
    {
        NormalGetEffect.SetActive(rarity < 3);
        RareGetEffect.SetActive(rarity == 3);
        SRareGetEffect.SetActive(rarity > 3);
        if (Master.GetRarityParam(rarity)?.DropSE is { Length: > 0 } jingle) MySound.Instance.PlayJingle(jingle);
    }

    /// <summary>A gauge that still counts is hurried to its end first.</summary>
    private void OnCloseClick()
    {
        mIsClickClose = true;
        mShardWindow.OrNull()?.OnClicked();
    }
}

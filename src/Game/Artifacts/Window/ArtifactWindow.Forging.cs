using static VIDA.ArtifactData;
using static VIDA.Network;

namespace VIDA;

// Raising the rarity of an artifact, and making a new one from its pieces.
[Pin(PIN_IN_RARITY_UP, "Rarity Up", PinTypes.Input)]
[Pin(PIN_OUT_RARITY_UP_END, "Rarity Up End", PinTypes.Output)]
[Pin(PIN_OUT_RARITY_UP_CLOSED, "Rarity Up Dialog Close", PinTypes.Output)]
[Pin(PIN_IN_TRANSMUTE, "Transmute", PinTypes.Input)]
[Pin(PIN_OUT_TRANSMUTE_BEGIN, "Transmute Begin", PinTypes.Output)]
[Pin(PIN_OUT_TRANSMUTE_END, "Transmute End", PinTypes.Output)]
public partial class ArtifactWindow
{
    public const int PIN_IN_RARITY_UP = 200, PIN_OUT_RARITY_UP_END = 201, PIN_OUT_RARITY_UP_CLOSED = 202;
    public const int PIN_IN_TRANSMUTE = 300, PIN_OUT_TRANSMUTE_BEGIN = 301, PIN_OUT_TRANSMUTE_END = 302;

    /// <summary>The kinds of row in the windows that tell what changed.</summary>
    public const int ArtifactDataID = 1, ItemDataID = 2, NewAbilityID = 3;

    public GrowthRow RarityUpListItem;
    public Label RarityUpCost, RarityUpNote, TransmuteCost, TransmuteCondition;
    public VIDA_Button RarityUpButton;
    public GameObject RarityUpHilit, TransmutePanel, FavoriteButton;
    public MaterialPanel TransmuteMaterial;
    public string RarityUpResult = "", TransmuteResult = "", ForgeSE = "";

    /// <summary>The first thing that stands in the way.</summary>
    private static string ObstacleText(RarityUpResults flags) => flags.HasFlag(RarityUpResults.RarityMaxed) ? "sys.ARTI_RARITYUP_MAX"
        : flags.HasFlag(RarityUpResults.NoLv) ? "sys.ARTI_RARITYUP_NOLV"
        : flags.HasFlag(RarityUpResults.NoGold) ? "sys.ARTI_RARITYUP_NOGOLD" : "sys.ARTI_RARITYUP_NOMTRL";

    private void RefreshRarityUpInfo(ArtifactData artifact)
    {
        var flags = artifact.CheckEnableRarityUp();
        bool isPossible = flags == RarityUpResults.Success, isMaxed = flags.HasFlag(RarityUpResults.RarityMaxed);
        RarityUpButton.Interactable = isPossible;
        RarityUpHilit.SetActive(isPossible);
        RarityUpCost.Transform.Parent!.GameObject.SetActive(!isMaxed);
        RarityUpCost.Text = Written.Number(artifact.RarityParam!.ArtifactRarityUpCost);
        RarityUpNote.Text = (isPossible ? "" : LocalizedText.Get(ObstacleText(flags)) + ". ")
            + (isMaxed ? "" : LocalizedText.Get("sys.ARTI_RARITYUP_NEEDS", artifact.LvCap, artifact.GetKakeraNeedNum()));

        // Its own pieces go first.
        RarityUpListItem.ClearCopies();
        int need = isMaxed ? 0 : artifact.GetKakeraNeedNum();
        foreach (var stack in artifact.GetKakeraDataListForRarityUp())
        {
            int take = Math.Min(need, stack.Num);
            if (take > 0) RarityUpListItem.AddCopy(row => row.Show(stack.Param!, take));
            need -= take;
        }
    }

    private void AddRarity()
    {
        if (IsBusy || ExpPanel.IsBusy || mCurrentArtifact is not { } artifact || artifact.Rarity >= artifact.RarityCap) return;
        if (artifact.CheckEnableRarityUp() is not RarityUpResults.Success and var flags) Refuse(ObstacleText(flags));
        else Confirm(() => OnAddRarityAccept(artifact), "sys.ARTI_RARITYUP_CONFIRM", artifact.ArtifactParam!.name, artifact.RarityParam!.ArtifactRarityUpCost, artifact.GetKakeraNeedNum());
    }

    private void OnAddRarityAccept(ArtifactData artifact)
    {
        int cap = artifact.GetLevelCap(), known = artifact.LearningAbilities?.Count ?? 0, price = artifact.RarityParam!.ArtifactRarityUpCost;
        artifact.RarityUp();
        GrowthAnswer.RefreshPurse();
        Play(ForgeSE);
        var told = ShowResult(RarityUpResult, artifact,
        [
            new() { ItemID = ArtifactDataID, Label = LocalizedText.Get("sys.ARTI_MAXRULV"), ValOld = $"{cap}", ValNew = $"{artifact.GetLevelCap()}" },
            .. (artifact.LearningAbilities ?? []).Skip(known).Select(static ability => new ChangeListData { ItemID = NewAbilityID, Label = ability.AbilityName }),
        ], () => Fire(PIN_OUT_RARITY_UP_CLOSED));
        Player.OnArtifactEvolution(artifact.ArtifactParam!.iname);
        Hub.ServerSyncTrophyExecStart(out string trophies, out string bingo);
        AddAsyncRequest(new RequestAddRare { UniqueID = artifact.UniqueID, trophyprog = trophies, bingoprog = bingo, Callback = www => AddRarityResult(www, TakeBack) });
        mBusy = true;
        FlushRequests(immediate: false);

        void TakeBack()
        {
            told.OrNull()?.Close();
            Player.GainGold(price);
            GrowthAnswer.RefreshPurse();
        }
    }

    /// <param name="takeBack">What was shown and paid ahead of the answer.</param>
    private void AddRarityResult(WWWResult www, Action takeBack)
    {
        if (Answer.Take<Json_PlayerDataAll>(www, ArtifactAnswer.Merge, refused: _ => Show(takeBack)) is null) return;
        Hub.ServerSyncTrophyExecEnd(www);
        Show();

        void Show(Action? first = null)
        {
            first?.Invoke();
            (mBusy, mUnanswered) = (false, mUnanswered - 1);
            if (!this) return;
            if (!IsImmediateMode) RefreshSortFilter();
            Fire(PIN_OUT_RARITY_UP_END);
        }
    }

    /// <summary>An artifact without an id is only a look at one that can be made.</summary>
    private void RefreshTransmuteInfo(ArtifactData artifact)
    {
        TransmutePanel.SetActive(artifact.UniqueID == 0 && artifact.ArtifactParam!.is_create);
        mProcessWindow.SetActive(artifact.UniqueID != 0 && IsEnbBtnArtiStrengthen);
        FavoriteButton.SetActive(artifact.UniqueID != 0);
        if (!TransmutePanel.Active) return;
        TransmuteMaterial.SetMaterial(artifact.GetKakeraCreateNum(), artifact.Kakera);
        TransmuteCost.Text = Written.Number(artifact.RarityParam!.ArtifactCreateCost);
        TransmuteCondition.Text = artifact.Kakera is { } piece ? LocalizedText.Get("sys.ARTI_TRANSMUTE_REQ", piece.name, artifact.GetKakeraCreateNum()) : "";
    }

    private void TransmuteArtifact()
    {
        if (IsBusy || mCurrentArtifact?.ArtifactParam is not { } param) return;
        var rarity = Hub.MasterParam.GetRarityParam(param.rareini)!;
        var (have, need, cost) = (Player.GetItemAmount(param.kakera), rarity.ArtifactCreatePieceNum, rarity.ArtifactCreateCost);
        if (!Hub.MasterParam.GetArtifactMaxNum(param)) Refuse("sys.ARTI_TRANSMUTE_MAXNUM", param.name, param.maxnum);
        else if (have < need) Refuse("sys.ARTI_TRANSMUTE_NOKAKERA", param.name, need, need - have, have);
        else if (Player.Gold < cost) Refuse("sys.ARTI_TRANSMUTE_NOGOLD", param.name, cost, cost - Player.Gold, Player.Gold);
        else if (Player.ArtifactNum >= Player.ArtifactCap) Refuse("sys.ARTI_FULL");
        else Confirm(() => OnTransmuteAccept(param), "sys.ARTI_TRANSMUTE_CONFIRM", param.name, cost, need);
    }

    private void OnTransmuteAccept(ArtifactParam param)
    {
        ArtifactData[] before = [.. Player.Artifacts];
        int gold = Player.Gold;
        Fire(PIN_OUT_TRANSMUTE_BEGIN);
        Player.OnArtifactTransmute(param.iname);
        Hub.ServerSyncTrophyExecStart(out string trophies, out string bingo);
        RequestAPI(new ReqArtifactAdd(param.iname, www => OnTransmuteResult(www, before, gold), trophies, bingo));
    }

    private void OnTransmuteResult(WWWResult www, ArtifactData[] before, int gold)
    {
        var refusal = ErrCode;
        if (GrowthAnswer.Swallow(EErrCode.ArtifactPieceShort, EErrCode.ArtifactBoxLimit))
        {
            Refuse(refusal == EErrCode.ArtifactBoxLimit ? "sys.ARTI_FULL" : "sys.ARTI_NOKAKERA_ERR");
            return;
        }
        if (Answer.Take<Json_PlayerDataAll>(www, ArtifactAnswer.Merge) is null) return;
        Hub.ServerSyncTrophyExecEnd(www);
        AnalyticsManager.TrackGoldUse(gold - Player.Gold, "Transmute Equip");
        if (!this) return;
        Play(ForgeSE);
        RefreshSortFilter();
        if (Player.Artifacts.Except(before).FirstOrDefault() is { } made) ShowResult(TransmuteResult, made, [], () => Fire(PIN_OUT_TRANSMUTE_END));
        else Fire(PIN_OUT_TRANSMUTE_END);
    }

    private Popup? ShowResult(string path, ArtifactData? artifact, ChangeListData[] changes, Action then)
    {
        if (Popup.Open<Popup>(path, this) is not { } window)
        {
            then();
            return null;
        }
        DataSource.Bind(window.GameObject, artifact);
        window.InChildren<ChangeList>()?.SetData(changes);
        GameParameter.UpdateAll(window.GameObject);
        window.OnClosed = then;
        return window;
    }
}

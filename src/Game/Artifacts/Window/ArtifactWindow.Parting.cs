namespace VIDA;

// Taking artifacts apart, and selling them.
[Pin(PIN_IN_DECOMPOSE, "Decompose", PinTypes.Input)]
[Pin(PIN_OUT_DECOMPOSE_END, "Decompose End", PinTypes.Output, 402)]
[Pin(PIN_OUT_DECOMPOSE_BEGIN, "Decompose Begin", PinTypes.Output, 401)]
[Pin(PIN_IN_SELL, "Sell", PinTypes.Input)]
[Pin(PIN_OUT_SELL_BEGIN, "Sell Begin", PinTypes.Output)]
[Pin(PIN_OUT_SELL_END, "Sell End", PinTypes.Output)]
public partial class ArtifactWindow
{
    public const int PIN_IN_DECOMPOSE = 400, PIN_OUT_DECOMPOSE_END = 401, PIN_OUT_DECOMPOSE_BEGIN = 402;
    public const int PIN_IN_SELL = 600, PIN_OUT_SELL_BEGIN = 601, PIN_OUT_SELL_END = 602;
    public const string ARTIFACT_RARITY_CHECK_UI_PATH = "UI/ArtifactRarityCheck";

    /// <summary>The kinds of row for currencies. Their bytes spell GOLD, COIN, MCON and ACON.</summary>
    public const int GoldID = 0x444C4F47, CoinID = 0x4E494F43, MultiCoinID = 0x4E4F434D, ArenaCoinID = 0x4E4F4341;

    public Label? DecomposeHelp;
    public GameObject? DecomposeWarning;

    /// <summary>The pieces that one artifact would give: how many the player has, and would have then.</summary>
    public GrowthRow? DecomposeItem;
    public Label? DecomposeKakeraNumOld, DecomposeKakeraNumNew;
    public int DecomposeWarningRarity = 2;

    /// <summary>From so many diamonds on, the player is asked a second time.</summary>
    public int RarityCheckValue;

    public string DecomposeResult = "", SellResult = "", DecomposeSE = "", SellSE = "";

    public static long CalcDecomposeCost(IEnumerable<ArtifactData> artifacts) =>
        artifacts.Where(static artifact => artifact.Kakera != null).Sum(static artifact => Math.Abs((long)artifact.RarityParam!.ArtifactChangeCost));

    private static IEnumerable<ChangeListData> CreateItemChangeSet(Dictionary<ItemParam, int> snapshot) =>
        from item in Player.Items
        let before = snapshot.GetValueOrDefault(item.Param!)
        where before != item.Num
        select new ChangeListData { ItemID = ItemDataID, MetaDataType = typeof(ItemParam), MetaData = item.Param, ValOld = $"{before}", ValNew = $"{item.Num}" };

    private static IEnumerable<ChangeListData> CreateCurrencyChangeSet(CurrencyTracker gained) =>
        from row in new (int ID, int Change, int Now)[]
        {
            (GoldID, gained.Gold, Player.Gold), (CoinID, gained.Coin, Player.Coin),
            (MultiCoinID, gained.MultiCoin, Player.MultiCoin), (ArenaCoinID, gained.ArenaCoin, Player.ArenaCoin),
        }
        where row.Change != 0
        select new ChangeListData { ItemID = row.ID, ValOld = $"{row.Now - row.Change}", ValNew = $"{row.Now}" };

    private void RefreshDecomposeInfo()
    {
        var chosen = GetSelectedArtifacts();
        GameUtility.SetGameObjectActive(DecomposeWarning, Array.Exists(chosen, artifact => artifact.Rarity >= DecomposeWarningRarity));
        var (only, piece) = chosen is [{ Kakera: { } kind } single] ? (single, kind) : default;
        GameUtility.SetGameObjectActive(DecomposeItem, piece != null);
        if (only == null || piece == null)
        {
            GameUtility.SetText(DecomposeHelp, LocalizedText.Get("sys.ARTI_DECOMPOSE_PIECES", chosen.Sum(static artifact => artifact.Kakera is null ? 0 : artifact.GetKakeraChangeNum())));
            return;
        }
        int gain = only.GetKakeraChangeNum(), held = Player.GetItemAmount(piece.iname);
        GameUtility.SetText(DecomposeHelp, LocalizedText.Get("sys.ARTI_DECOMPOSE_HELP", only.ArtifactParam!.name, piece.name, gain));
        DecomposeItem.OrNull()?.Show(piece);
        GameUtility.SetText(DecomposeKakeraNumOld, held);
        GameUtility.SetText(DecomposeKakeraNumNew, Math.Min(held + gain, piece.cap));
    }

    private void DecomposeArtifact()
    {
        if (IsBusy) return;
        var chosen = GetSelectedArtifacts();
        long cost = CalcDecomposeCost(chosen);
        if (chosen.Length == 0) Refuse("sys.ARTI_NOTHING2SELL");
        else if (Array.Exists(chosen, static artifact => artifact.Kakera is null)) Refuse("sys.ARTI_DECOMPOSE_NODEC");
        else if (Player.Gold < cost) Refuse("sys.ARTI_DECOMPOSE_NOGOLD", chosen.Length, cost, cost - Player.Gold);
        else AskBeforeParting(ArtifactRarityCheck.Type.DECOMPOSE, chosen, "sys.ARTI_DECOMPOSE_CONFIRM", cost, "sys.ARTI_DECOMPOSE_CONFIRM2", OnDecomposeAccept);
    }

    private void SellArtifacts()
    {
        if (IsBusy) return;
        if (GetSelectedArtifacts() is not [_, ..] chosen) Refuse("sys.ARTI_NOTHING2SELL");
        else if (Array.Exists(chosen, static artifact => artifact.GetSellPrice() == 0)) Refuse("sys.ARTI_SELL_LENT");
        else AskBeforeParting(ArtifactRarityCheck.Type.SELL, chosen, "sys.ARTI_SELL_CONFIRM", chosen.Sum(static artifact => (long)artifact.GetSellPrice()), "sys.ARTI_SELL_CONFIRM2", OnSellAccept);
    }

    /// <summary>Asks once, again if some are rare, and again if some are worn, be it only in the arena or by a unit that is lent.</summary>
    private void AskBeforeParting(ArtifactRarityCheck.Type type, ArtifactData[] chosen, string question, long gold, string wornQuestion, Action<long[]> part)
    {
        Confirm(CheckRarity, question, chosen.Length, gold);

        void CheckRarity()
        {
            bool isRare = Array.Exists(chosen, artifact => artifact.Rarity + 1 >= RarityCheckValue);
            if (isRare && Popup.Open<ArtifactRarityCheck>(ARTIFACT_RARITY_CHECK_UI_PATH, this) is { } check) check.Setup(type, chosen, RarityCheckValue, CheckWorn);
            else CheckWorn();
        }

        void CheckWorn()
        {
            if (Array.Exists(chosen, static artifact => artifact.IsEquipped(true))) Confirm(Part, wornQuestion);
            else Part();
        }

        void Part() => part(Array.ConvertAll(chosen, static artifact => artifact.UniqueID));
    }

    private void OnDecomposeAccept(long[] ids)
    {
        var (snapshot, gold) = (Player.CreateItemSnapshot(), Player.Gold);
        Play(DecomposeSE);
        Fire(PIN_OUT_DECOMPOSE_BEGIN);
        Network.RequestAPI(new ReqArtifactConvert(ids, www => OnDecomposeResult(www, snapshot, gold)));
    }

    private void OnDecomposeResult(WWWResult www, Dictionary<ItemParam, int> before, int gold)
    {
        if (Answer.Take<ReqArtifactConvert.Response>(www, ArtifactAnswer.Converted) is null) return;
        AnalyticsManager.TrackGoldUse(gold - Player.Gold, "Disassemble Equip");
        if (!this) return;
        ForgetSelection();
        ShowResult(DecomposeResult, null, [.. CreateItemChangeSet(before)], () => Fire(PIN_OUT_DECOMPOSE_END));
    }

    private void OnSellAccept(long[] ids)
    {
        var tracker = new CurrencyTracker();
        Play(SellSE);
        Fire(PIN_OUT_SELL_BEGIN);
        if (Network.Mode != Network.EConnectMode.Offline)
        {
            Network.RequestAPI(new ReqArtifactSell(ids, www => OnSellResult(www, tracker)));
            return;
        }
        Player.OfflineSellArtifacts([.. ids.Select(Player.FindArtifactByUniqueID).OfType<ArtifactData>()]);
        ShowSold(tracker);
    }

    private void OnSellResult(WWWResult www, CurrencyTracker gained)
    {
        if (Answer.Take<ReqArtifactSell.Response>(www, ArtifactAnswer.Sold) is not null && this) ShowSold(gained);
    }

    private void ShowSold(CurrencyTracker gained)
    {
        gained.EndTracking();
        Fire(PIN_OUT_SELL_END);
        ForgetSelection();
        ShowResult(SellResult, null, [.. CreateCurrencyChangeSet(gained)], static () => { });
    }

    private void ForgetSelection()
    {
        foreach (var list in Lists) list.ClearSelection();
        RefreshArtifactList();
    }
}

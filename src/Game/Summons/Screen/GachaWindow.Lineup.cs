namespace VIDA;

// Which summon stands under which tab, and whom the player may choose for it.
public partial class GachaWindow
{
    public const int SUMMON_COST_COIN = 1, SUMMON_COST_ITEM = 2;

    private static readonly GachaCostType[] ButtonOrder = [GachaCostType.ITEM, GachaCostType.GOLD, GachaCostType.COIN, GachaCostType.COIN_P];

    private readonly Dictionary<string, GachaPickupSelectParam> mGachaPickupSelectLists = [];
    private List<GachaTopParamNew> mGachaListRare = [], mGachaListNormal = [], mGachaListArtifact = [], mGachaListTicket = [], mGachaListAll = [];
    private List<GachaTopParamNewGroups> mGachaListSpecials = [];

    /// <summary>When the first of the offers, or its round, ends.</summary>
    private long mNextEnd = long.MaxValue;

    /// <summary>Whom the player has just chosen to be featured.</summary>
    public List<GachaDropData> RequestPickupSelectDatas { get; private set; } = [];

    public static bool IsFreePause(IEnumerable<GachaTopParamNew> gachas) => gachas.Any(static gacha => gacha.IsFreePause);

    /// <summary>By the way of paying, then by the number of results. What is paid in another way gets no button.</summary>
    public static List<GachaTopParamNew> SortGachaList(List<GachaTopParamNew> gachas) =>
        [.. ButtonOrder.SelectMany(type => gachas.Where(gacha => gacha.CostType == type).OrderBy(static gacha => gacha.num))];

    public void SetupGachaList(GachaParam[] lineup)
    {
        mGachaListRare = [];
        mGachaListNormal = [];
        mGachaListArtifact = [];
        mGachaListTicket = [];
        mGachaListSpecials = [];
        mGachaListAll = [];
        foreach (var param in lineup)
        {
            var gacha = GachaTopParamNew.Of(param);
            if (gacha.category.Contains("coin")) mGachaListRare.Add(gacha);
            else if (gacha.category.Contains("gold")) mGachaListNormal.Add(gacha);
            else if (gacha.group.Contains("bugu-")) mGachaListArtifact.Add(gacha);
            else if (gacha.ticket_iname != "") mGachaListTicket.Add(gacha);
            else if (gacha.asset_bg != "" || gacha.asset_title != "") AddSpecial(gacha, param);
            else continue;
            mGachaListAll.Add(gacha);
        }
        if (mGachaListRare.Count > 1) mGachaListRare = SortGachaList(mGachaListRare);
        mGachaListNormal = [.. mGachaListNormal.OrderBy(static gacha => gacha.num)];
        foreach (var tab in mGachaListSpecials) tab.lists = SortGachaList(tab.lists);
        mGachaListSpecials.RemoveAll(static tab => tab.lists.Count == 0);
        long now = Network.GetServerTime();
        if (mNextEnd <= now) return; // whatever has fetched the offers meanwhile, LookForEnds still has to tell of that
        mNextEnd = mGachaListAll.Select(static gacha => gacha.GetTimerAt()).Where(end => end > now).DefaultIfEmpty(long.MaxValue).Min();
    }

    public GachaTopParamNew[]? GetCurrentGachaLists(GachaTabCategory category) => (category switch
    {
        GachaTabCategory.RARE => mGachaListRare,
        GachaTabCategory.ARTIFACT => mGachaListArtifact,
        GachaTabCategory.TICKET => mGachaListTicket,
        GachaTabCategory.NORMAL => mGachaListNormal,
        GachaTabCategory.SPECIAL => mGachaListSpecials.ElementAtOrDefault(mCurrentTabSPIndex)?.lists,
        _ => null,
    })?.ToArray();

    public GachaTopParamNew[]? GetCurrentGacha() => GetCurrentGachaLists(mSelectTab);

    public string GetCurrentGachaId() => GetCurrentGacha()?.FirstOrDefault()?.iname ?? "";

    public void SetupGachaSelectList(string key, Json_GachaPickups[]? pickups, int num)
    {
        if (string.IsNullOrEmpty(key) || pickups is not { Length: > 0 } || IsAlreadyPickupSelectList(key)) return;
        (mGachaPickupSelectLists[key] = new()).Setup(num, pickups);
    }

    public bool IsAlreadyPickupSelectList(string iname) => mGachaPickupSelectLists.ContainsKey(iname);

    public GachaPickupSelectParam? GetCurrentGachaPickupSelectParam() => mGachaPickupSelectLists.GetValueOrDefault(GetCurrentGachaId());

    public void SetRequestPickupSelectData(List<GachaDropData>? picks)
    {
        if (picks?.Count > 0) RequestPickupSelectDatas = picks.ConvertAll(static pick => pick.CopyTo(new GachaDropData()));
    }

    /// <summary>What ends while the player stands before it gives way to what comes next. Whoever looks at a result sees that afterwards.</summary>
    private void LookForEnds()
    {
        if (Network.GetServerTime() <= mNextEnd + 1) return; // the server's clock may be a little behind
        if (!Initialized || Clicked || Network.IsConnecting || GachaResultData.drops.Length > 0) return;
        if (CanvasStack.TopShown is not null) return; // whoever is asked about a summon may still say yes
        mNextEnd = long.MaxValue;
        Fire(PIN_OT_OVER);
    }

    private void AddSpecial(GachaTopParamNew gacha, GachaParam param)
    {
        if (gacha.group != "" && mGachaListSpecials.Find(known => known.group == gacha.group) is { } tab)
        {
            tab.lists.Add(gacha);
            return;
        }
        List<GachaTopParamNew> buttons = [gacha];
        if (gacha.CostType == GachaCostType.COIN_OR_ITEM)
        {
            var (forCoins, forItem) = (GachaTopParamNew.Of(param), GachaTopParamNew.Of(param));
            (forCoins.coin_item_cost_type, forCoins.item_iname, forCoins.item_num) = (SUMMON_COST_COIN, "", 0);
            (forItem.coin_item_cost_type, forItem.coin) = (SUMMON_COST_ITEM, -1);
            buttons = [forCoins, forItem];
        }
        mGachaListSpecials.Add(new() { lists = buttons, group = gacha.group, tab_image = gacha.asset_title, bg_image = gacha.asset_bg });
    }

    /// <summary>The summons of one special tab.</summary>
    public class GachaTopParamNewGroups
    {
        public List<GachaTopParamNew> lists = [];
        public string group = "", tab_image = "", bg_image = "";

        /// <summary>Stands for the tab: what is good now, or the first of them.</summary>
        public GachaTopParamNew Front => lists.Find(static gacha => gacha.advice != SummonAdvice.None) ?? lists[0];
    }
}

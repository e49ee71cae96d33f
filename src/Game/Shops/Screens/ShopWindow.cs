/*
 * Runs the entry to the general shop, together with the signs and texts that follow the open shop.
 * ShopWindow is driven by its pins: starting leads on to the guerrilla shop if that is open, and
 * otherwise tries the gold exchange; a chosen unit leads to the piece exchange. ShopTitle and
 * ShopText read GlobalVars.ShopType only when they first show, so it has to be set before them.
 * ShopHomeIcon keeps watching the player's state, and ShopLineupWindow turns the groups it is
 * given into one text.
 */
namespace VIDA;

/// <summary>The general shop. On entering it leads to the surprise shop if that is open, or offers once to change valuables into gold.</summary>
[Pin(PIN_IN_START, "開始", PinTypes.Input, 1)]
[Pin(PIN_IN_SELL, "換金(1度だけ表示)", PinTypes.Input, 2)]
[Pin(PIN_IN_UNIT_SELECTED, "ユニットが選択された", PinTypes.Input, 3)]
[Pin(PIN_OUT_SELL, "換金", PinTypes.Output, 10)]
[Pin(PIN_OUT_GOTO_GUERRILLA, "ゲリラショップへ遷移", PinTypes.Output, 12)]
[Pin(PIN_OUT_GOTO_PIECE_EXCHANGE, "欠片変換ウィンドウへ遷移", PinTypes.Output, 13)]
public class ShopWindow : ShopFront
{
    public const int PIN_IN_START = 1, PIN_IN_SELL = 2, PIN_IN_UNIT_SELECTED = 3;
    public const int PIN_OUT_SELL = 10, PIN_OUT_GOTO_GUERRILLA = 12, PIN_OUT_GOTO_PIECE_EXCHANGE = 13;
    public const string ImgPathPrefix = "MenuChar/MenuChar_Shop_";

    /// <summary>
    /// Static, so it outlasts the window: a later entry doesn't try the exchange by itself again.
    /// </summary>
    public static bool ShowedExchangeDialog;

    public GameObject? GuerrillaShopBanner;
    public LevelLock[] ShopLevelLock = [];

    private EShopType[] NpcRandArray = [];
    /// <summary>
    /// Set only when the offer really goes out, so a try that CheckEnableConvertGold turned down
    /// can be repeated through the sell pin.
    /// </summary>
    private bool alreadyShowExchange;

    /// <summary>
    /// Draws anew at each read, so two reads may name different keepers. It is null until Awake has
    /// found an unlocked shop.
    /// </summary>
    protected override string? Keeper => NpcRandArray is [] ? null : ImgPathPrefix + NpcRandArray[System.Random.Shared.Next(NpcRandArray.Length)];

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_START) Enter();
        else if (pinID == PIN_IN_SELL) ShowExchangeDialog();
        else if (pinID == PIN_IN_UNIT_SELECTED) ShowExchangePieceDialog();
    }

    public void ShowExchangeDialog()
    {
        if (alreadyShowExchange || !Player.CheckEnableConvertGold()) return;
        alreadyShowExchange = true;
        ActivateOutputLinks(PIN_OUT_SELL);
    }

    public void ShowExchangePieceDialog()
    {
        if ((FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetDataSource<UnitData>("_self") is not { } unit) return;
        // Set before the output fires, so that whatever follows the link finds the unit.
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
        ActivateOutputLinks(PIN_OUT_GOTO_PIECE_EXCHANGE);
    }

    protected override void Awake()
    {
        EShopType[] kept = [EShopType.Normal, EShopType.Tabi, EShopType.Kimagure];
        // Each unlocked gate brings the kept shops whose unlock target equals its condition. A
        // gate for another shop brings none, so its keeper is never drawn.
        NpcRandArray = [.. ShopLevelLock.Where(static gate => Player.CheckUnlock(gate.Condition))
            .SelectMany(gate => kept.Where(type => type.ToUnlockTargets() == gate.Condition))];
    }

    private void Enter()
    {
        Show(GuerrillaShopBanner, Player.IsGuerrillaShopOpen());
        if (Player.IsGuerrillaShopOpen()) ActivateOutputLinks(PIN_OUT_GOTO_GUERRILLA);
        else if (!ShowedExchangeDialog)
        {
            // Used up before the check, so an entry with nothing to exchange counts too. An entry
            // that leads to the guerrilla shop leaves it alone.
            ShowedExchangeDialog = true;
            ShowExchangeDialog();
        }
    }
}

/// <summary>Shows the sign of the open shop.</summary>
public class ShopTitle : Component
{
    public ImageArray IamgeArray;

    protected override void Start()
    {
        // The place in this list is the image's index, so the image array must keep the same
        // order: Guerrilla takes image 3. For other shops the sign hides.
        int index = Array.IndexOf([EShopType.Normal, EShopType.Tabi, EShopType.Kimagure, EShopType.Guerrilla], GlobalVars.ShopType);
        if (index < 0) GameObject.SetActive(false);
        else IamgeArray.ImageIndex = index;
    }
}

/// <summary>A text that goes by the shop which is open when it first shows.</summary>
public class ShopText : Component
{
    public string Normal = "", Tabi = "", Kimagure = "", Monozuki = "", Tour = "", Arena = "", Multi = "", AwakePiece = "", Artifact = "", Limited = "", Port = "";

    private string? mTextID;

    protected override void LateUpdate()
    {
        // Null means not chosen yet, while an empty ID means chosen with nothing to show. Either
        // way the choice is made once, as soon as there is a label.
        if (mTextID != null || this.Get<Label>() is not { } label) return;
        // The place is the number of the EShopType, so Port is read at 12. The empty strings hold
        // places 9 and 11, and numbers past the end get no text.
        string[] byType = [Normal, Tabi, Kimagure, Monozuki, Tour, Arena, Multi, AwakePiece, Artifact, "", Limited, "", Port];
        mTextID = byType.ElementAtOrDefault((int)GlobalVars.ShopType) ?? "";
        if (mTextID != "") label.Text = LocalizedText.Get(mTextID);
    }
}

/// <summary>The shop's sign at home, which changes while the surprise shop is open.</summary>
[Pin(0, "Refresh", PinTypes.Input, 0)]
public class ShopHomeIcon : ShopPanel
{
    public GameObject? ShopIcon, GuerrillaIcon;

    private bool shown;

    public static ShopHomeIcon? Instance { get; private set; }

    public override void Activated(int pinID)
    {
        if (pinID == 0) Refresh();
    }

    public void Refresh()
    {
        shown = Player.IsGuerrillaShopOpen();
        Show(GuerrillaIcon, shown);
        Show(ShopIcon, !shown);
    }

    protected override void Awake() => Instance = this;

    protected override void Start() => Refresh();

    protected override void Update()
    {
        // Refresh stores the state it showed, so the icons are switched only in the frame where it
        // changes.
        if (shown != Player.IsGuerrillaShopOpen()) Refresh();
    }

    protected override void OnDestroy()
    {
        // A newer icon may have taken the place already, and its entry must stay.
        if (Instance == this) Instance = null;
    }
}

/// <summary>Lists all that may turn up in the open shop.</summary>
public class ShopLineupWindow : Component
{
    public Label? title, lineuplist;

    public void SetItemInames(Json_ShopLineupItem[]? groups)
    {
        if (groups is not { Length: > 0 }) return;
        // Each name ends its own line, and the extra line break leaves a gap after each group.
        string text = string.Concat(groups.Where(static group => group.items != null).Select(static group => string.Concat(group.items!.Select(LineOf)) + "\n"));
        GameUtility.SetText(lineuplist, text + LocalizedText.Get("sys.MSG_SHOP_LINEUP_CAUTION"));
    }

    protected override void Start()
    {
        if (title && lineuplist) title!.Text = $"{LocalizedText.Get("sys.TITLE_SHOP_LINEUP")} ({GameManager.Instance.Player.GetShopName(GlobalVars.ShopType)})";
    }

    private static string LineOf(Json_ShopLineupItemDetail? entry)
    {
        // An entry without a kind or a name adds no line; only an Unknown kind is logged as well.
        if (entry?.GetShopItemTypeWithIType() is not { } kind) return "";
        if (kind != EShopItemType.Unknown) return ShopGoods.NameOf(entry.iname, kind) is { } name ? $"・{name}\n" : "";
        DebugUtility.LogError($"不明な商品タイプです (item.itype => {entry.itype})");
        return "";
    }
}

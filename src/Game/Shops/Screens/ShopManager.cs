/*
 * Opens and closes shop windows and marks the chosen tab. ShopManager reads GlobalVars.ShopType
 * when its load pin fires, closes the window it has, then copies the template for the new type and
 * fires the load pin that belongs to it. ShopMenu turns its four inputs into tabs and lights one
 * mark; it does not write GlobalVars.ShopType, so choosing a tab there opens no window by itself.
 */
namespace VIDA;

/// <summary>Keeps one shop's window open at a time, and has its keeper step forward.</summary>
[Pin(PIN_IN_LOADSHOP, "Load shop", PinTypes.Input, 5)]
[Pin(PIN_OUT_lOAD_SHOP, "Is Shop", PinTypes.Output, 500)]
[Pin(PIN_OUT_lOAD_LIMITED, "Is Limited", PinTypes.Output, 501)]
[Pin(PIN_OUT_lOAD_EVENT, "Is Event", PinTypes.Output, 502)]
[Pin(PIN_OUT_lOAD_KAKERA, "Is Kakera", PinTypes.Output, 503)]
[Pin(PIN_OUT_CLOSE_SHOP, "Close Shop", PinTypes.Output, 504)]
[Pin(PIN_OUT_CLOSE_LIMITED, "Close Limited", PinTypes.Output, 505)]
[Pin(PIN_OUT_CLOSE_EVENT, "Close Event", PinTypes.Output, 506)]
[Pin(PIN_OUT_CLOSE_KAKERA, "Close Kakera", PinTypes.Output, 507)]
[Pin(PIN_OUT_EXITSHOP, "Exit Shop", PinTypes.Output, 508)]
public class ShopManager : ShopPanel
{
    public const int PIN_IN_LOADSHOP = 5, PIN_OUT_EXITSHOP = 508;
    public const int PIN_OUT_lOAD_SHOP = 500, PIN_OUT_lOAD_LIMITED = 501, PIN_OUT_lOAD_EVENT = 502, PIN_OUT_lOAD_KAKERA = 503;
    public const int PIN_OUT_CLOSE_SHOP = 504, PIN_OUT_CLOSE_LIMITED = 505, PIN_OUT_CLOSE_EVENT = 506, PIN_OUT_CLOSE_KAKERA = 507;

    public GameObject? Shop_Normal, Shop_Limited, Shop_Event, Shop_Kakera;
    public Transform? Shop_Parent;
    public Animator? NPC_Normal, NPC_Limited, NPC_Event, NPC_Kakaera;

    private GameObject? Shop_Current;
    /// <summary>
    /// The type of the window that is open, which may differ from GlobalVars.ShopType. Current()
    /// looks up by this one.
    /// </summary>
    private EShopType ShopType_Current;
    private Animator? NPC_Current;

    public override void Activated(int pinID)
    {
        // Asking again for the shop that is already open does nothing, so its window keeps its
        // state.
        if (pinID != PIN_IN_LOADSHOP || (Shop_Current && ShopType_Current == GlobalVars.ShopType)) return;
        // Has to come before the new type is stored, because closing finds its pin through the old
        // one.
        CloseCurrentShop();
        ShopType_Current = GlobalVars.ShopType;
        // A type without an entry gives an empty tuple, so no window opens and no load pin fires.
        // Without Shop_Parent the copy goes beside its template.
        if (Current() is var (template, keeper, loaded, _) && template)
        {
            (NPC_Current, Shop_Current) = (keeper, Objects.Copy(template!, Shop_Parent.OrNull() ?? template!.Transform.Parent));
            Shop_Current.SetActive(true);
            ActivateOutputLinks(loaded);
        }
        NPC_Current.OrNull()?.Play("Show");
    }

    public void CloseCurrentShop()
    {
        // With nothing open there is nothing to announce, so each window's close pin fires once at
        // most.
        if (!Shop_Current) return;
        NPC_Current.OrNull()?.Play("Hide");
        // Fires while the window still exists; it is destroyed only after the linked nodes were
        // called.
        ActivateOutputLinks(Current().Closed);
        GameUtility.DestroyGameObject(Shop_Current);
        Shop_Current = null;
    }

    /// <summary>
    /// Runs on a scene change through the hook set in Awake. It only fires the exit pin and leaves
    /// the window as it is.
    /// </summary>
    public bool ExitShop()
    {
        ActivateOutputLinks(PIN_OUT_EXITSHOP);
        return true;
    }

    protected override void Awake()
    {
        ShopWindow.ShowedExchangeDialog = false;
        GameManager.Instance.OnSceneChange += ExitShop;
    }

    protected override void OnDestroy()
    {
        // Undoes the hook from Awake, or the hub would go on calling a destroyed manager. The hub
        // itself may be missing by now.
        if (GameManager.GetInstanceIfInitialized() is { } hub) hub.OnSceneChange -= ExitShop;
    }

    private (GameObject? Template, Animator? Keeper, int Loaded, int Closed) Current() => ShopType_Current switch
    {
        EShopType.Normal => (Shop_Normal, NPC_Normal, PIN_OUT_lOAD_SHOP, PIN_OUT_CLOSE_SHOP),
        EShopType.Limited => (Shop_Limited, NPC_Limited, PIN_OUT_lOAD_LIMITED, PIN_OUT_CLOSE_LIMITED),
        EShopType.Event => (Shop_Event, NPC_Event, PIN_OUT_lOAD_EVENT, PIN_OUT_CLOSE_EVENT),
        EShopType.Kakera => (Shop_Kakera, NPC_Kakaera, PIN_OUT_lOAD_KAKERA, PIN_OUT_CLOSE_KAKERA),
        _ => default,
    };
}

[Pin(PIN_IN_NORMAL, "通常ショップ", PinTypes.Input, 1)]
[Pin(PIN_IN_LIMITED, "秘密の店", PinTypes.Input, 2)]
[Pin(PIN_IN_EVENT, "コイン交換所", PinTypes.Input, 3)]
[Pin(PIN_IN_KAKERA, "魂の交換所", PinTypes.Input, 4)]
public class ShopMenu : ShopPanel
{
    public const int PIN_IN_NORMAL = 1, PIN_IN_LIMITED = 2, PIN_IN_EVENT = 3, PIN_IN_KAKERA = 4;

    /// <summary>The tabs, in the order of their inputs.</summary>
    public static readonly EShopType[] Tabs = [EShopType.Normal, EShopType.Limited, EShopType.Event, EShopType.Kakera];

    public GameObject? ActiveShop, ActiveGuerrilla, ActiveLimited, ActiveCoin, ActiveKakera, GuerrillaBallon;

    private GameObject? ActiveButton;

    public override void Activated(int pinID)
    {
        // Pin 3 picks Tabs[2], Event, so the order of Tabs has to follow the pin numbers. Other
        // pins only bring the balloon up to date.
        if (pinID is >= PIN_IN_NORMAL and <= PIN_IN_KAKERA) SelectButton(Tabs[pinID - PIN_IN_NORMAL]);
        Show(GuerrillaBallon, Player.IsGuerrillaShopOpen());
    }

    /// <summary>
    /// Puts out the last mark before lighting the next, so one at most is lit by this method.
    /// Guerrilla has no tab and is reached only by a direct call; a type without a mark leaves none
    /// lit.
    /// </summary>
    public void SelectButton(EShopType type)
    {
        Show(ActiveButton, false);
        ActiveButton = type switch
        {
            EShopType.Normal => ActiveShop,
            EShopType.Event => ActiveCoin,
            EShopType.Limited => ActiveLimited,
            EShopType.Guerrilla => ActiveGuerrilla,
            EShopType.Kakera => ActiveKakera,
            _ => null,
        };
        Show(ActiveButton, true);
    }
}

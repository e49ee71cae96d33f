/*
 * Lists the keys in a unit's door inventory and leads from a chosen one to the request. Init must
 * come first, as it stores the inventory that the later steps use and fills the rows. Choosing a
 * key checks its term again, notes it in GlobalVars.SelectedItemID and opens the confirm window,
 * whose acceptance closes this list and calls RequestTobiraMaster.
 */
namespace VIDA;

/// <summary>Chooses a key among those that open all doors of a unit. Those that end first stand first.</summary>
[Pin(PIN_OUT_INFORMATION, "お知らせ選択", PinTypes.Output)]
public class TobiraFullMasterItemListWindow : Popup
{
    public const string PATH = "UI/TobiraFullMasterItemList", TOBIRA_WEBVIEW_URL = "TOBIRA_WEBVIEW_URL";
    public const int PIN_OUT_INFORMATION = 102;

    public TobiraFullMasterItem mTemplateObject;
    public GameObject mEmptyObject;

    private UnitTobiraInventory mDoors;

    public void Init(UnitTobiraInventory doors)
    {
        mDoors = doors;
        // Removes ended keys from the inventory's own list, not from a copy, so its owner sees
        // them gone too.
        doors.UsableItemList.RemoveAll(static key => key.Param!.IsExpire);
        mEmptyObject.SetActive(doors.UsableItemList.Count == 0);
        mTemplateObject.Repeat(doors.UsableItemList.OrderBy(static key => key.Param!.end_at), (row, key) =>
        {
            row.Setup(key);
            Bind(row.SelectButton, () => UseButtonSelect(key));
            Bind(row.IconButton, () => IconSelect(key));
            Bind(row.InformationButton, () => InformationSelect(key));
        });
    }

    private void UseButtonSelect(ItemData key)
    {
        // A key can end while the list is open; it is then refused and the list rebuilt without
        // it.
        if (key.Param!.IsExpire)
        {
            Refuse("sys.TOBIRA_ENHANCE_MAX_DIALOG_EXPIRE");
            Init(mDoors);
            return;
        }
        // FlowNode_ReqTobiraFullMaster reads the key from here. It stays set even if the player
        // declines.
        GlobalVars.SelectedItemID = key.ItemID;
        Open<TobiraFullMasterConfirmWindow>(TobiraFullMasterConfirmWindow.PATH, this)?.Initialized(key, mDoors.CurrentUnit, () =>
        {
            Close();
            mDoors.RequestTobiraMaster(key);
        });
    }

    private void IconSelect(ItemData key) => CloserLook.AtItem(key.ItemID!, this);

    private void InformationSelect(ItemData key)
    {
        // Set before the pin fires, so that the page is known when the flow goes on.
        FlowNode_Variable.Set(TOBIRA_WEBVIEW_URL, TobiraFullMasterItem.PageOf(key));
        Fire(PIN_OUT_INFORMATION);
    }
}

/// <summary>A key in the list.</summary>
public class TobiraFullMasterItem : Component
{
    public GrowthRow Row;
    public Label UsePeriod;
    public VIDA_Button SelectButton, IconButton, InformationButton;

    /// <summary>A page that tells more about a key; some have none.</summary>
    public static string PageOf(ItemData key) =>
        GameManager.Instance.MasterParam.TobiraEnhanceMaxItemParams?.Find(use => use.ItemIname == key.ItemID)?.InformationUrl ?? "";

    public void Setup(ItemData key)
    {
        Row.Show(key.Param!, key.Num);
        // DateTime.MaxValue marks a key without an end, which shows no date.
        UsePeriod.Text = key.Param!.end_at == DateTime.MaxValue ? "" : LocalizedText.Get("sys.TOBIRA_KEY_UNTIL", Written.Date(key.Param.end_at));
        InformationButton.GameObject.SetActive(PageOf(key) != "");
    }
}

namespace VIDA;

/// <summary>Lists what the player has, a tab for each kind of item. It lies on the object of its pooled list.</summary>
[Pin(1, "Start", PinTypes.Input, 1)]
[Pin(2, "Refresh", PinTypes.Input, 2)]
[Pin(Chosen, "詳細表示", PinTypes.Output, Chosen)]
public class ItemListWindow : Screen
{
    public const int Chosen = 100;

    public GameObject? NoItemText;
    public Toggle? ToggleShowUsed, ToggleShowEquip, ToggleShowMaterial, ToggleShowEvolMaterial;
    public Toggle? ToggleShowUnitPiece, ToggleShowArtifactPiece, ToggleShowTicket, ToggleShowOther;

    private ItemData[] m_Items = [];
    private EItemTabType m_ItemType;
    private ContentController? m_ContenController;

    /// <summary>The closer look may have used some up.</summary>
    public override void Activated(int pinID) => GameParameter.UpdateAll(GameObject);

    protected override void Start()
    {
        if ((m_ContenController = this.Get<ContentController>()) is null) return;
        m_Items = [.. GameManager.Instance.Player.Items.Where(static item => item is
        {
            Param.IsExpire: false, Num: not 0, ItemType: not (EItemType.Other or EItemType.UnitSkin or EItemType.EventCoin or EItemType.Award),
        })];
        // In the order of the tabs.
        Toggle?[] toggles =
            [ToggleShowUsed, ToggleShowEquip, ToggleShowMaterial, ToggleShowEvolMaterial, ToggleShowUnitPiece, ToggleShowArtifactPiece, ToggleShowTicket, ToggleShowOther];
        foreach (var (i, toggle) in toggles.Index())
        {
            toggle.OrNull()?.Changed.Add(on =>
            {
                if (on) SelectType(EItemTabType.Used + i);
            });
        }
        SelectType(EItemTabType.Used);
    }

    protected override void OnDestroy() => m_ContenController.OrNull()?.Release();

    private void SelectType(EItemTabType tab)
    {
        if (tab == m_ItemType) return;
        m_ItemType = tab;
        var source = new ContentSource();
        source.SetTable([.. m_Items.Where(item => item.Param!.tabtype == tab).Select(item => new Row(this, item))]);
        m_ContenController!.Initialize(source, m_ContenController.GetAnchorePos());
        m_ContenController.scroller?.Stop();
        m_ContenController.KeepInTable();
        GameUtility.SetGameObjectActive(NoItemText, source.GetCount() == 0);
    }

    private void OnSelect(ItemData item)
    {
        GlobalVars.SelectedItemID = item.ItemID;
        Fire(Chosen);
    }

    private sealed class Row(ItemListWindow window, ItemData item) : ContentSource.Param
    {
        public override void OnSetup(ContentNode node)
        {
            DataSource.Bind(node.GameObject, item, is_clear: true);
            node.Get<ListItemEvents>()?.OnSelect = _ => window.OnSelect(item);
            GameParameter.UpdateAll(node.GameObject);
        }
    }
}

/// <summary>Tells about the chosen item, whether the player has it or not.</summary>
[Pin(1, "Reload", PinTypes.Input, 1)]
public class ItemListDetailWindow : Screen
{
    public GameObject? mItemLimitedText;

    /// <summary>Leads to the quests in which the item is found, if there are any.</summary>
    public VIDA_Button? mSources;

    /// <summary>On shards: has their unit awaken.</summary>
    public VIDA_Button? mAwaken;

    /// <summary>Leads to where things are sold.</summary>
    public VIDA_Button? mSell;

    public override void Activated(int pinID) => Refresh();

    public void Refresh()
    {
        var hub = GameManager.Instance;
        var own = hub.Player.FindItemDataByItemID(GlobalVars.SelectedItemID ?? "");
        if ((own?.Param ?? hub.MasterParam.GetItemParam(GlobalVars.SelectedItemID, false)) is not { } item) return;
        if (own is null) DataSource.Bind(GameObject, item, is_clear: true);
        else DataSource.Bind(GameObject, own, is_clear: true);
        GameUtility.SetGameObjectActive(mItemLimitedText, item.IsLimited);
        GameUtility.SetGameObjectActive(mSources, DropQuestList.QuestsWith(item).Count > 0);
        GameUtility.SetGameObjectActive(mAwaken, Sleeper(item) is not null);
        GameUtility.SetGameObjectActive(mSell, own is { Num: > 0 } && item.sell > 0);
        var use = ItemUses.Of(item, hub.MasterParam);
        foreach (var way in GameObject.AllInChildren<WayToUse>(inactive: true)) way.GameObject.SetActive(own is { Num: > 0 } && way.Use == use);
        GlobalVars.CommonMaterialQuestItemID = item.iname;
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Start()
    {
        Refresh();
        Popup.Bind(mAwaken, () =>
        {
            if (LevelLock.ShowLockMessage(Player.Lv, Player.VipRank, UnlockTargets.UnitAwaking) || Popup.Open<UnitKakuseiWindow>(UnitKakuseiWindow.PATH, this) is not { } window) return;
            window.OnClosed = Refresh;
            window.Refresh(Sleeper(Master.GetItemParam(GlobalVars.SelectedItemID)!)!);
        });
    }

    /// <summary>Whoever of the crew still has something to awaken for with these shards.</summary>
    private static UnitData? Sleeper(ItemParam item) => item.type == EItemType.UnitPiece
        && Player.FindUnitDataByUnitID(Master.GetUnitParamForPiece(item.iname, false)?.iname) is { } unit && unit.AwakeLv < unit.GetAwakeLevelCap() ? unit : null;
}

/// <summary>A button that leads to the room for one use of items.</summary>
public class WayToUse : Component
{
    public ItemUse Use;
}

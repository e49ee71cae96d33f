/*
 * Asks the player to confirm buying a set or an artifact, and opens detail windows for what a set
 * holds. Describe picks the branch: an artifact gets its stats and first ability shown, while a
 * set gets one row per child. ListContents fills a row through SetShopItemDesc and then hands it
 * to OnContent, a hook that does nothing in the base. The event and limited windows read their
 * offers from their own shop data, and the limited one uses the hook to build
 * GlobalVars.PreviewSkinList, whose order the preview buttons depend on.
 */
namespace VIDA;

/// <summary>Asks about a set, and lists what is in it; or about an artifact, and tells what it does.</summary>
[Pin(PINID_ARTIFACT_DETAIL_SET_INPUT, "武具詳細情報セット(in)", PinTypes.Input, 100)]
[Pin(PINID_ARTIFACT_DETAIL_SET_OUTPUT, "武具詳細情報セット(out)", PinTypes.Output, 101)]
public class ShopBuySetConfirmWindow : ShopConfirmation
{
    public const int PINID_ARTIFACT_DETAIL_SET_INPUT = 100, PINID_ARTIFACT_DETAIL_SET_OUTPUT = 101;

    public GameObject? ItemTemplate, ItemParent, ItemWindow, ArtifactWindow, ArtifactAbility;
    public GameObject? coinAmount, goldAmount, eventAmount;
    public Animator? ArtifactAbilityAnimation;
    public string AbilityListItemState = "";
    public int AbilityListItem_Hidden, AbilityListItem_Unlocked = 2;
    public Label? AmountNum;
    public StatusList? ArtifactStatus;
    public Button? m_SetEffectsButton;

    private readonly List<ShopSetItemListElement> shop_item_set_list = [];
    /// <summary>
    /// Null while the offer is a set, which turns SetArtifactDetailData and ShowJobList into
    /// no-ops.
    /// </summary>
    private ArtifactParam? mArtifactParam;
    /// <summary>
    /// Set by ShowJobList and reset by CloseJobList, so repeated calls write
    /// GlobalVars.ConditionJobs once until the list is closed.
    /// </summary>
    private bool mIsShowArtifactJob;

    public override void Activated(int pinID)
    {
        base.Activated(pinID);
        if (pinID != PINID_ARTIFACT_DETAIL_SET_INPUT) return;
        SetArtifactDetailData();
        ActivateOutputLinks(PINID_ARTIFACT_DETAIL_SET_OUTPUT);
    }

    public void SetArtifactDetailData()
    {
        if (mArtifactParam == null) return;
        ArtifactDetailWindow.SetArtifactParam(mArtifactParam);
        DataSource.Bind(GameObject, ShopGoods.AsNew(mArtifactParam));
    }

    public void ShowJobList()
    {
        if (mIsShowArtifactJob || mArtifactParam == null) return;
        (GlobalVars.ConditionJobs, mIsShowArtifactJob) = (mArtifactParam.condition_jobs, true);
    }

    public void CloseJobList() => mIsShowArtifactJob = false;

    protected override void Describe(ShopItem offer, ConceptCardData? card)
    {
        Show(ItemTemplate, false);
        Show(ItemWindow, !offer.IsArtifact);
        Show(ArtifactWindow, offer.IsArtifact);
        GameUtility.SetText(AmountNum, ShopGoods.Digits(offer.remaining_num));
        ShowPurse(offer, goldAmount, coinAmount, eventAmount);
        // Set anew on each call, so an artifact left from an earlier offer can't carry over into a
        // set.
        mArtifactParam = offer.IsArtifact ? Master.GetArtifactParam(offer.iname) : null;
        GameUtility.SetText(TextDesc, mArtifactParam?.Expr ?? Master.GetItemParam(offer.iname, false)?.Expr ?? "");
        if (mArtifactParam != null) DescribeArtifact(mArtifactParam);
        else ListContents(offer);
    }

    protected virtual void OnContent(ShopSetItemListElement element, Json_ShopItemDesc content)
    {
    }

    private void DescribeArtifact(ArtifactParam param)
    {
        var artifact = ShopGoods.AsNew(param)!;
        BaseStatus added = new(), scaled = new();
        artifact.GetHomePassiveBuffStatus(added, scaled);
        ArtifactStatus.OrNull()?.SetValues(added, scaled);
        string? ability = param.abil_inames?.FirstOrDefault();
        if (ability != null && ArtifactAbility) DataSource.Bind(ArtifactAbility!, Master.GetAbilityParam(ability));
        // With no LearningAbilities the test becomes null == true, which is false, so the animator
        // gets AbilityListItem_Hidden.
        bool learnt = artifact.LearningAbilities?.Exists(known => known.AbilityID == ability) == true;
        ArtifactAbilityAnimation.OrNull()?.SetInt(AbilityListItemState, learnt ? AbilityListItem_Unlocked : AbilityListItem_Hidden);

        if (!m_SetEffectsButton) return;
        m_SetEffectsButton!.Interactable = Master.ExistSkillAbilityDeriveDataWithArtifact(param.iname);
    }

    private void ListContents(ShopItem offer)
    {
        // Describe may run again on the same window, so old rows go first; the destroy must
        // precede Clear, which drops the references to them.
        GameUtility.DestroyGameObjects(shop_item_set_list);
        shop_item_set_list.Clear();
        foreach (var content in offer.children ?? [])
        {
            var element = NewRow(ItemTemplate!, ItemParent.OrNull()?.Transform).Get<ShopSetItemListElement>()!;
            // Has to run before OnContent, because the limited window's override reads
            // element.itemData from the data bound to the row.
            element.SetShopItemDesc(content);
            OnContent(element, content);
            shop_item_set_list.Add(element);
        }
        DataSource.Bind(GameObject, Player.FindItemDataByItemID(offer.iname));
    }
}

public class EventShopBuySetConfirmWindow : ShopBuySetConfirmWindow
{
    protected override IEnumerable<ShopItem> Offers => Player.GetEventShopData().items;
}

/// <summary>Here clothes in a set can be tried on.</summary>
public class LimitedShopBuySetConfirmWindow : ShopBuySetConfirmWindow
{
    protected override IEnumerable<ShopItem> Offers => Player.GetLimitedShopData().items;

    protected override void Describe(ShopItem offer, ConceptCardData? card)
    {
        // Emptied before the base call, since that call refills the list through OnContent;
        // clearing afterwards would leave the buttons with indexes into an empty list.
        GlobalVars.PreviewSkinList.Clear();
        base.Describe(offer, card);
    }

    protected override void OnContent(ShopSetItemListElement element, Json_ShopItemDesc content)
    {
        if ((element as LimitedShopSetItemListElement)?.InfoButton.OrNull() is not { } button) return;
        // Hidden first, so the early return below leaves the button hidden for contents that
        // aren't skins or have no skin found.
        Show(button.GameObject, false);
        bool isSkin = element.itemData?.ItemType == EItemType.Other && content.iname.StartsWith("IT_SK_", StringComparison.Ordinal);
        if (!isSkin || !Master.FindSkinOwner(content.iname, out var skin, out _) || skin == null) return;
        // Taken before Add, so it equals the position the skin is about to get: with two skins
        // listed it is 2. The local belongs to this call, so each button's handler keeps its own
        // index.
        int skinPreviewIndex = GlobalVars.PreviewSkinList.Count;
        GlobalVars.PreviewSkinList.Add(skin);
        Show(button.GameObject, true);
        button.Clicked.Add(() =>
        {
            GlobalVars.SelectedSkinForPreview = skinPreviewIndex;
            GlobalEvent.Invoke("SKIN_PREVIEW_CLICK", null);
        });
    }

    protected override void OnDestroy()
    {
        // The indexes lose their meaning with the window, so the list and the selection are reset
        // together; -1 matches no position in a list.
        GlobalVars.PreviewSkinList.Clear();
        GlobalVars.SelectedSkinForPreview = -1;
    }
}

/// <summary>One of the things in a set.</summary>
public class ShopSetItemListElement : Component
{
    public Label? itemName;
    public GameObject? ItemIcon, ArtifactIcon, ConceptCard, ItemDetailWindow, ArtifactDetailWindow, ConceptCardDetailWindow;

    private GameObject? mDetailWindow;
    private LimitedShopItem? mShopItem;
    private ConceptCardData? mConceptCardData;

    public ItemData? itemData { get => DataSource.FindDataOfClass<ItemData>(GameObject, null); set => DataSource.Bind(GameObject, value); }
    public ArtifactParam? ArtifactParam { get => DataSource.FindDataOfClass<ArtifactParam>(GameObject, null); set => DataSource.Bind(GameObject, value); }

    public void SetShopItemDesc(Json_ShopItemDesc item)
    {
        var kind = ShopGoods.KindOf(item);
        // An unknown kind is logged and the row is still filled, with an empty name if NameOf
        // returns null.
        if (kind == EShopItemType.Unknown) DebugUtility.LogError($"不明な商品タイプが設定されています (item.iname({item.iname}) => {item.itype})");
        GameUtility.SetGameObjectActive(ItemIcon, item.IsItem);
        GameUtility.SetGameObjectActive(ArtifactIcon, item.IsArtifact);
        GameUtility.SetGameObjectActive(ConceptCard, item.IsConceptCard);
        GameUtility.SetText(itemName, LocalizedText.Get("sys.EVENT_SHOP_BUY_SET_ITEM", ShopGoods.NameOf(item.iname, kind) ?? "", item.num));
        mShopItem = new LimitedShopItem { iname = item.iname, num = item.num };
        if (ShopGoods.Bind(GameObject, item.iname, kind, item.num) is { } card) SetupConceptCard(card);
    }

    public void SetupConceptCard(ConceptCardData conceptCardData)
    {
        mConceptCardData = conceptCardData;
        ConceptCard.OrNull()?.InChildren<ConceptCardIcon>(inactive: true)?.Setup(conceptCardData);
    }

    public void OnClickDetailItem()
    {
        if (Open(ItemDetailWindow) is not { } window) return;
        DataSource.Bind(window, GameManager.Instance.Player.FindItemDataByItemID(itemData?.ItemID));
        DataSource.Bind(window, itemData?.Param);
        DataSource.Bind(window, mShopItem);
    }

    public void OnClickDetailArtifact()
    {
        if (Open(ArtifactDetailWindow) is { } window) DataSource.Bind(window, ShopGoods.AsNew(ArtifactParam));
    }

    public void OnClickDetailConceptCard()
    {
        // Selected before the copy is made, so the new window can read the card from the start.
        // The test mirrors the one in Open, so a click while a window is up leaves the selection
        // alone.
        if (!mDetailWindow) GlobalVars.SelectedConceptCardData.Set(mConceptCardData);
        Open(ConceptCardDetailWindow);
    }

    /// <summary>
    /// Null means nothing was opened, either because a window is still there or because no template
    /// is set; callers bind data just to a fresh copy.
    /// </summary>
    private GameObject? Open(GameObject? template) => mDetailWindow || !template ? null : mDetailWindow = Objects.Copy(template!);
}

public class EventShopSetItemListElement : ShopSetItemListElement;

public class LimitedShopSetItemListElement : ShopSetItemListElement
{
    public Button? InfoButton;
}

/*
 * Fills the purchase window for offers that are a set or an artifact, on top of the steps in
 * ShopConfirmation. Refresh there calls Describe, which stores mArtifactParam and shows one of two
 * halves: the artifact with its status and ability, or a list with one row for each thing in the
 * set. The later calls for details, jobs and artifact sets go by that stored field. The rows are
 * ShopSetItemListElement, which remember their kind and open the matching window of CloserLook
 * when pressed. The event and limited variants change just the shop that offers are looked up in.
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
    /// <summary>
    /// The numbers that DescribeArtifact writes into the animator parameter named by
    /// AbilityListItemState. They have to agree with the states of that animator.
    /// </summary>
    public int AbilityListItem_Hidden, AbilityListItem_Unlocked = 2;
    public Label? AmountNum;
    public StatusList? ArtifactStatus;
    public Button? m_SetEffectsButton;

    /// <summary>
    /// Null as long as the offer is a set. Describe writes it anew for each offer, and the other
    /// methods take null to mean that there is no artifact to tell about.
    /// </summary>
    private ArtifactParam? mArtifactParam;

    public override void Activated(int pinID)
    {
        // The base handles refreshing and the slider pins; pin 100 means nothing to it and is
        // handled below.
        base.Activated(pinID);
        if (pinID != PINID_ARTIFACT_DETAIL_SET_INPUT) return;
        SetArtifactDetailData();
        // Fired after the data is in place, because whatever follows this pin may read it. It
        // fires for a set too, where nothing was written.
        ActivateOutputLinks(PINID_ARTIFACT_DETAIL_SET_OUTPUT);
    }

    public void SetArtifactDetailData()
    {
        if (mArtifactParam == null) return;
        ArtifactDetailWindow.SetArtifactParam(mArtifactParam);
        // Replaces the offer's own data on the window with the artifact as it is when new.
        DataSource.Bind(GameObject, ShopGoods.AsNew(mArtifactParam));
    }

    /// <summary>Tells the list of jobs whom the artifact is for.</summary>
    public void ShowJobList() => GlobalVars.ConditionJobs = mArtifactParam?.condition_jobs;

    protected override void Describe(ShopItem offer, ConceptCardData? card)
    {
        Show(ItemTemplate, false);
        Show(ItemWindow, !offer.IsArtifact);
        Show(ArtifactWindow, offer.IsArtifact);
        GameUtility.SetText(AmountNum, offer.remaining_num);
        ShowPurse(offer, goldAmount, coinAmount, eventAmount);
        // For a set this writes null, and so clears what an earlier artifact left.
        mArtifactParam = offer.IsArtifact ? Master.GetArtifactParam(offer.iname) : null;
        // The artifact's text goes first, then that of an item of this name, and an empty text if
        // neither is known.
        GameUtility.SetText(TextDesc, mArtifactParam?.Expr ?? Master.GetItemParam(offer.iname, false)?.Expr ?? "");
        // Called for sets as well, which resets the global list of jobs to null.
        ShowJobList();
        if (mArtifactParam != null) DescribeArtifact(mArtifactParam);
        else ListContents(offer);
    }

    private void DescribeArtifact(ArtifactParam param)
    {
        var artifact = ShopGoods.Describe(param, ArtifactStatus, ArtifactAbility, m_SetEffectsButton);
        // Just the first ability in the artifact's list counts here. Without any learnt abilities
        // the comparison gives null, which is taken as not learnt.
        bool learnt = artifact.LearningAbilities?.Exists(known => known.AbilityID == param.abil_inames?.FirstOrDefault()) == true;
        ArtifactAbilityAnimation.OrNull()?.SetInt(AbilityListItemState, learnt ? AbilityListItem_Unlocked : AbilityListItem_Hidden);
    }

    public void OpenSets()
    {
        if (mArtifactParam != null) Popup.Open<ArtifactSetList>(ArtifactSetList.PATH, this)?.Show(mArtifactParam);
    }

    private void ListContents(ShopItem offer)
    {
        // One copy of the row is made for each child of the offer, so the template needs a
        // ShopSetItemListElement on it.
        ItemTemplate.Repeat(offer.children, static (row, content) => row.Get<ShopSetItemListElement>()!.SetShopItemDesc(content), ItemParent.OrNull()?.Transform);
        DataSource.Bind(GameObject, Player.FindItemDataByItemID(offer.iname));
    }
}

public class EventShopBuySetConfirmWindow : ShopBuySetConfirmWindow
{
    /// <summary>
    /// Refresh searches these offers for the chosen id, so it has to be the list that the player
    /// chose from.
    /// </summary>
    protected override IEnumerable<ShopItem> Offers => Player.GetEventShopData().items;
}

public class LimitedShopBuySetConfirmWindow : ShopBuySetConfirmWindow
{
    protected override IEnumerable<ShopItem> Offers => Player.GetLimitedShopData().items;
}

/// <summary>One of the things in a set. Pressing it tells more.</summary>
public class ShopSetItemListElement : Component
{
    public Label? itemName;
    public GameObject? ItemIcon, ArtifactIcon, ConceptCard;

    /// <summary>
    /// While this window exists, further presses on the row open no second one.
    /// </summary>
    private GameObject? mDetailWindow;
    /// <summary>
    /// Kept from Show, since OnClickDetail has to choose the kind of window later.
    /// </summary>
    private EShopItemType mKind;
    private ConceptCardData? mConceptCardData;

    /// <summary>
    /// Held by the binding on the game object and not in a field, so it changes whenever something
    /// binds an ItemData there.
    /// </summary>
    public ItemData? itemData { get => DataSource.FindDataOfClass<ItemData>(GameObject, null); set => DataSource.Bind(GameObject, value); }
    public ArtifactParam? ArtifactParam { get => DataSource.FindDataOfClass<ArtifactParam>(GameObject, null); set => DataSource.Bind(GameObject, value); }

    public void SetShopItemDesc(Json_ShopItemDesc item)
    {
        var kind = ShopGoods.KindOf(item);
        // An unknown kind is logged and the row is still shown, with its name and number but with
        // none of the three icons.
        if (kind == EShopItemType.Unknown) DebugUtility.LogError($"不明な商品タイプが設定されています (item.iname({item.iname}) => {item.itype})");
        Show(item.iname, kind, item.num);
    }

    public void SetupConceptCard(ConceptCardData conceptCardData)
    {
        // Kept for OnClickDetailConceptCard, which has no other source for the card.
        mConceptCardData = conceptCardData;
        ConceptCard.OrNull()?.InChildren<ConceptCardIcon>(inactive: true)?.Setup(conceptCardData);
    }

    protected void Show(string iname, EShopItemType kind, int num)
    {
        mKind = kind;
        GameUtility.SetGameObjectActive(ItemIcon, kind == EShopItemType.Item);
        GameUtility.SetGameObjectActive(ArtifactIcon, kind == EShopItemType.Artifact);
        GameUtility.SetGameObjectActive(ConceptCard, kind == EShopItemType.ConceptCard);
        GameUtility.SetText(itemName, LocalizedText.Get("sys.EVENT_SHOP_BUY_SET_ITEM", ShopGoods.NameOf(iname, kind) ?? "", num));
        // A card comes back just for goods that are one, and then needs its icon set up as well.
        if (ShopGoods.Bind(GameObject, iname, kind, num) is { } card) SetupConceptCard(card);
    }

    public void OnClickDetail()
    {
        if (mDetailWindow) return;
        if (mKind == EShopItemType.Artifact) OnClickDetailArtifact();
        else if (mKind == EShopItemType.ConceptCard) OnClickDetailConceptCard();
        else OnClickDetailItem();
    }

    /// <summary>
    /// Goes through At and not AtItem, so that an item standing for a unit or a skin gets the
    /// window of that unit or skin.
    /// </summary>
    public void OnClickDetailItem() => mDetailWindow = CloserLook.At(GiftRecieveItemData.Of(itemData?.ItemID ?? "", 1), this);

    public void OnClickDetailArtifact() => mDetailWindow = CloserLook.AtArtifact(ArtifactParam, this);

    public void OnClickDetailConceptCard() => mDetailWindow = CloserLook.AtCard(mConceptCardData);
}

public class EventShopSetItemListElement : ShopSetItemListElement;

public class LimitedShopSetItemListElement : ShopSetItemListElement;

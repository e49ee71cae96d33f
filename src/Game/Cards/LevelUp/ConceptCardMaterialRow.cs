using static VIDA.Showing;

namespace VIDA;

/// <summary>A row in which the player chooses how much of one thing a card gets.</summary>
public abstract class ConceptCardMaterialRow : Component
{
    public CountSlider Slider;

    public string IName { get; protected set; } = "";
    public int Count { get; set; }

    /// <summary>What one step of the slider gives, and for how many steps the player has enough.</summary>
    public int Worth { get; protected set; }
    public int Held { get; protected set; }

    /// <summary>The last one may give more than there is room for.</summary>
    public int MostFor(int room) => Worth <= 0 || room <= 0 ? 0 : Math.Min((room + Worth - 1) / Worth, Held);

    public virtual void Refresh(int room, bool canRise) => Slider.Show(Count, MostFor(room), canRise);
}

/// <summary>Cards that give experience or trust.</summary>
public class ConceptCardLevelUpListItem : ConceptCardMaterialRow
{
    public ConceptCardIcon CardIcon;
    public Toggle CheckUseMax;
    public Label? ConceptCardEnExp, CardNum;
    public int MaxCardNum = 999;

    public bool IsUseMax => CheckUseMax.IsOn;
    public SelecteConceptCardMaterial Choice => new() { mUniqueID = PlayerNow.GetConceptCardMaterialUniqueID(IName), mSelectedData = CardIcon.ConceptCard!, mSelectNum = Count };

    public void Init(ConceptCardMaterialData material, bool isMarked, Action changeUseMax)
    {
        var card = new ConceptCardData();
        card.Deserialize(new JSON_ConceptCard { iid = material.UniqueID, iname = material.IName });
        bool isExp = card.Param.type == eCardType.Enhance_exp;
        (IName, Held, Worth) = (material.IName, PlayerNow.GetConceptCardMaterialNum(material.IName), isExp ? card.Param.en_exp : card.Param.en_trust);
        CardIcon.Setup(card);
        Put(ConceptCardEnExp, isExp ? Words("sys.CARD_GIVES_EXP", Worth) : Words("sys.CARD_GIVES_TRUST", ConceptCardManager.ParseTrustFormat(card, Worth)));
        Put(CardNum, Math.Min(Held, MaxCardNum));
        CheckUseMax.IsOn = isMarked;
        CheckUseMax.Changed.Add(_ => changeUseMax());
    }
}

/// <summary>An item of which so many make one awakening.</summary>
public class ConceptCardLimitUpListItem : ConceptCardMaterialRow
{
    public GrowthRow ItemStatus;

    private ItemData mItemData;
    private int mNeedNum;

    /// <summary>How many of the items the chosen awakenings take.</summary>
    public int GetUseNum() => Count * mNeedNum;

    public void Init(ItemData item, int needNum)
    {
        mItemData = item;
        mNeedNum = needNum;
        IName = item.ItemID!;
        Held = item.Num / needNum;
        Worth = 1;
    }

    public override void Refresh(int room, bool canRise)
    {
        base.Refresh(room, canRise);
        ItemStatus.Show(mItemData.Param!, Written.Of(GetUseNum(), mItemData.Num));
    }
}

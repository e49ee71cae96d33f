/*
 * Picks one object by reward kind, binds the matching master record to it and shows it. Both
 * Initialize methods go through Show, which first hides and unbinds the objects of the kinds, then
 * calls Fill on the one that ObjectOf names. Only the Initialize that takes a kind wires up a
 * press. Fill is static and needs no icon, so RewardListItem calls it with its own objects.
 */
namespace VIDA;

/// <summary>Shows one reward by one of several objects, each made for a kind.</summary>
[Pin(PIN_OUT_UNIT, "Unit", PinTypes.Output, 101)]
[Pin(PIN_OUT_ITEM, "Item", PinTypes.Output, 102)]
[Pin(PIN_OUT_CONCEPT_CARD, "ConceptCard", PinTypes.Output, 103)]
[Pin(PIN_OUT_ARTIFACT, "Artifact", PinTypes.Output, 104)]
[Pin(PIN_OUT_AWARD, "Award", PinTypes.Output, 105)]
public class RewardIcon : Screen
{
    public const int PIN_OUT_UNIT = 101, PIN_OUT_ITEM = 102, PIN_OUT_CONCEPT_CARD = 103, PIN_OUT_ARTIFACT = 104, PIN_OUT_AWARD = 105;

    internal const string AmountText = "amount/Text_amount";

    public GameObject? mRewardUnit, mRewardItem, mRewardCard, mRewardArtifact, mRewardAward, mRewardGold, mRewardCoin;
    public GameObject? mRewardItemCommonIcon;
    /// <summary>
    /// Both are paths below the shown object: this one is switched on or off as a whole, while
    /// mTextAmount receives the number.
    /// </summary>
    public string mAmountObj = "amount";
    public string mTextAmount = AmountText;

    public delegate void RewardIconEvent();

    /// <summary>
    /// RewardListItem casts RaidRewardType to this by number and indexes its own array the same
    /// way, so a changed order would show the wrong kind.
    /// </summary>
    public enum eType
    {
        Item,
        Gold,
        Coin,
        Award,
        Unit,
        ConceptCard,
        Artifact,
        GuildEmblem,
    }

    /// <param name="handler">What a press does; without one, the pin of the kind fires.</param>
    public void Initialize(eType type, string? iname, int num, bool showCount = true, RewardIconEvent? handler = null)
    {
        // The -1 keeps Fill from writing the amount. If nothing can be shown the icon stays empty,
        // as Show has already reset it.
        if (Show(type, iname, showCount ? num : -1) is not { } shown) return;
        int pin = type switch
        {
            eType.Unit => PIN_OUT_UNIT,
            eType.Item => PIN_OUT_ITEM,
            eType.ConceptCard => PIN_OUT_CONCEPT_CARD,
            eType.Artifact => PIN_OUT_ARTIFACT,
            eType.Award => PIN_OUT_AWARD,
            _ => 0,
        };
        // Gold and coin have no pin, so without a handler they get no listener here.
        if (pin != 0) handler ??= () => Fire(pin);
        if (handler is not null) shown.Get<VIDA_Button>()?.AddClickListener(_ => handler());
        shown.Transform.Find(mAmountObj)?.GameObject.SetActive(showCount);
    }

    public void Initialize(GiftData gift)
    {
        // Needed although Show resets too: a gift that matches no branch would otherwise leave the
        // last reward visible.
        RewardReset();
        // One thing is shown: a name goes before currency, and gold before coin. A gift with a
        // name and 500 gold shows no gold.
        if (!string.IsNullOrEmpty(gift.iname))
        {
            if (gift.CheckGiftTypeIncluded(GiftTypes.Item)) Show(eType.Item, gift.iname, gift.num);
            else if (gift.CheckGiftTypeIncluded(GiftTypes.Award)) Show(eType.Award, gift.iname, gift.num);
            else if (gift.CheckGiftTypeIncluded(GiftTypes.Unit)) Show(eType.Unit, gift.iname, gift.num);
            else if (gift.CheckGiftTypeIncluded(GiftTypes.ConceptCard)) Show(eType.ConceptCard, gift.iname, gift.num);
            else if (gift.CheckGiftTypeIncluded(GiftTypes.Artifact)) Show(eType.Artifact, gift.iname, gift.num);
        }
        else if (gift.gold >= 1) Show(eType.Gold, "", gift.gold);
        else if (gift.coin >= 1) Show(eType.Coin, "", gift.coin);
    }

    public void RewardReset()
    {
        foreach (var kind in Enum.GetValues<eType>())
        {
            GameUtility.SetGameObjectActive(ObjectOf(kind), false);
            DataSource.Clear(ObjectOf(kind));
        }
    }

    public void SetItemCommonPieceItem(bool active) => GameUtility.SetGameObjectActive(mRewardItemCommonIcon, active);

    /// <summary>Binds the reward to the object of its kind and shows that. False when there is no such thing.</summary>
    /// <param name="num">Not written when below 0.</param>
    internal static bool Fill(GameObject? on, eType type, string? iname, int num, string amountText)
    {
        var master = GameManager.Instance.MasterParam;
        object? thing = type switch
        {
            eType.Item => master.GetItemParam(iname),
            eType.Award => master.GetAwardParam(iname),
            eType.Unit => master.FindUnitParam(iname),
            eType.Artifact => master.GetArtifactParam(iname),
            eType.ConceptCard => master.GetConceptCardParam(iname) is null ? null : ConceptCardData.CreateConceptCardDataForDisplay(iname!),
            _ => null,
        };
        // Gold and coin have no record to look up and pass without one; any other kind ends here
        // when its record is null.
        if (!on || thing is null && type is not (eType.Gold or eType.Coin)) return false;
        // The variable is typed as object, so the runtime type is passed to bind the record under
        // its own class.
        if (thing is not null) DataSource.Bind(on!, thing.GetType(), thing);
        // The word "or" joins patterns here, so the check of num covers all four kinds. Units,
        // awards and artifacts get no number.
        if (num >= 0 && type is eType.Item or eType.Gold or eType.Coin or eType.ConceptCard)
            GameUtility.SetText(on!.Transform.Find(amountText)?.GameObject, num);
        on!.SetActive(true);
        GameParameter.UpdateAll(on);
        return true;
    }

    private GameObject? Show(eType type, string? iname, int num)
    {
        RewardReset();
        return Fill(ObjectOf(type), type, iname, num, mTextAmount) ? ObjectOf(type) : null;
    }

    private GameObject? ObjectOf(eType type) => type switch
    {
        eType.Item => mRewardItem,
        eType.Gold => mRewardGold,
        eType.Coin => mRewardCoin,
        eType.Award => mRewardAward,
        eType.Unit => mRewardUnit,
        eType.ConceptCard => mRewardCard,
        eType.Artifact => mRewardArtifact,
        _ => null,
    };
}

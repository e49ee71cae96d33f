/*
 * Keeps the state that the card windows share and turns input pins into set-up, clearing and
 * animations. Awake publishes the instance and loads the saved filter and sort order. PIN_INIT
 * then runs Init, which sets up the lists and finds the ConceptCardDetail; animations reach their
 * level object through that, so Init has to come first. Each animation pin hands over a callback
 * that fires its output pin. The static totals of this class read the selection and materials
 * through Instance.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>What the windows of the card screen and its requests share: the card at hand, the cards to be spent, order and filter.</summary>
[Pin(PIN_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_CLEAR_MAT, "選択素材等クリア", PinTypes.Input)]
[Pin(PIN_ENHANCE_ANIM, "強化アニメ再生", PinTypes.Input)]
[Pin(PIN_TRUSTMASTER_ANIM, "トラストマスター再生", PinTypes.Input)]
[Pin(PIN_AWAKE_ANIM, "限界突破アニメ再生", PinTypes.Input)]
[Pin(PIN_GROUPSKILL_POWERUP_ANIM, "グループスキル強化再生", PinTypes.Input)]
[Pin(PIN_GROUPSKILL_MAX_POWERUP_ANIM, "VisionMaster再生", PinTypes.Input)]
[Pin(PIN_ENHANCE_ANIM_OUTPUT, "強化アニメ再生後", PinTypes.Output)]
[Pin(PIN_TRUSTMASTER_ANIM_OUTPUT, "トラストマスター再生後", PinTypes.Output)]
[Pin(PIN_AWAKE_ANIM_OUTPUT, "限界突破アニメ再生後", PinTypes.Output)]
[Pin(PIN_GROUPSKILL_POWERUP_ANIM_OUTPUT, "グループスキル強化再生後", PinTypes.Output)]
[Pin(PIN_GROUPSKILL_MAX_POWERUP_ANIM_OUTPUT, "VisionMaster再生後", PinTypes.Output)]
[Pin(PIN_TIPS_EQUIPMENT_OUTPUT, "TIPS表示", PinTypes.Output)]
public partial class ConceptCardManager : Screen
{
    /// <summary>
    /// The output pin of an animation is its input pin plus 100, as with 10 and 110.
    /// </summary>
    public const int PIN_INIT = 0, PIN_CLEAR_MAT = 1, PIN_ENHANCE_ANIM = 10, PIN_TRUSTMASTER_ANIM = 11, PIN_AWAKE_ANIM = 12;
    public const int PIN_GROUPSKILL_POWERUP_ANIM = 13, PIN_GROUPSKILL_MAX_POWERUP_ANIM = 14;
    public const int PIN_ENHANCE_ANIM_OUTPUT = 110, PIN_TRUSTMASTER_ANIM_OUTPUT = 111, PIN_AWAKE_ANIM_OUTPUT = 112;
    public const int PIN_GROUPSKILL_POWERUP_ANIM_OUTPUT = 113, PIN_GROUPSKILL_MAX_POWERUP_ANIM_OUTPUT = 114, PIN_TIPS_EQUIPMENT_OUTPUT = 200;

    public GameObject? mConceptCardList, mConceptCardEnhanceList, mConceptCardDetail, mConceptCardCheck, mConceptCardSellList, mConceptCardSellCheckList;

    /// <summary>
    /// Zero means that no card is selected, so a card whose id is 0 can't be held as the selection.
    /// </summary>
    private long mSelectedUniqueID;

    public static ConceptCardManager? Instance { get; private set; }

    /// <summary>From so many stars on, a card is worth a warning.</summary>
    public int CostConceptCardRare { get; set; }
    public bool ToggleSameSelectCard { get; set; }
    public ConceptCardListSortWindow.Type SortType { get; set; }
    public ConceptCardListSortWindow.Type SortOrderType { get; set; }
    public FilterConceptCardPrefs FilterPrefs { get; private set; }

    /// <summary>The cards to be merged into the selected one, or to be sold.</summary>
    public MultiConceptCard SelectedMaterials { get; } = new();
    /// <summary>
    /// Counted stacks for a bulk merge. They are separate from SelectedMaterials, which holds
    /// single cards, and have totals of their own.
    /// </summary>
    public List<SelecteConceptCardMaterial> BulkSelectedMaterialList { get; set; } = [];
    public Dictionary<string, int> SelectedAwakeMaterialList { get; set; } = [];
    public ConceptCardData? SelectedConceptCardMaterialData { get; set; }
    /// <summary>
    /// Null until Init has run, although its type doesn't say so.
    /// </summary>
    public ConceptCardDetail ConceptCardDetail { get; private set; }

    public ConceptCardData? SelectedConceptCardData
    {
        // Only the id is kept, and the card is looked up at each read. The result therefore
        // follows what the player holds under that id now, and a caller that reads it twice may
        // get different objects.
        get => mSelectedUniqueID == 0 ? null : PlayerNow.FindConceptCardByUniqueID(mSelectedUniqueID);
        set => mSelectedUniqueID = value?.UniqueID ?? 0;
    }

    public bool IsBranceListActive => IsActive(mConceptCardList);
    public bool IsEnhanceListActive => IsActive(mConceptCardEnhanceList);
    public bool IsDetailActive => IsActive(mConceptCardDetail);
    public bool IsSellListActive => IsActive(mConceptCardSellList);

    /// <summary>
    /// Goes through ConceptCardDetail, so using it before Init throws.
    /// </summary>
    private ConceptCardDetailLevel mLevelObject => ConceptCardDetail.Description.Level;

    /// <summary>The manager above one of its windows.</summary>
    public static ConceptCardManager? Of(Component window)
    {
        // Inactive parents are searched too, so that a window can find its manager while the
        // screen is hidden. A failed search is logged and still returns null, which the caller has
        // to handle.
        var manager = window.InParents<ConceptCardManager>(inactive: true);
        if (manager == null) DebugUtility.LogError("Not found ConceptCardManager.");
        return manager;
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INIT: Init(); break;
            case PIN_CLEAR_MAT: ClearMaterials(); break;
            case PIN_ENHANCE_ANIM: mLevelObject.StartLevelupAnimation(Firing(PIN_ENHANCE_ANIM_OUTPUT)); break;
            case PIN_TRUSTMASTER_ANIM: mLevelObject.StartTrustMasterAnimation(Firing(PIN_TRUSTMASTER_ANIM_OUTPUT)); break;
            case PIN_AWAKE_ANIM: mLevelObject.StartAwakeAnimation(Firing(PIN_AWAKE_ANIM_OUTPUT)); break;
            case PIN_GROUPSKILL_POWERUP_ANIM: mLevelObject.StartGroupSkillPowerUpAnimation(Firing(PIN_GROUPSKILL_POWERUP_ANIM_OUTPUT)); break;
            case PIN_GROUPSKILL_MAX_POWERUP_ANIM: mLevelObject.StartGroupSkillMaxPowerUpAnimation(Firing(PIN_GROUPSKILL_MAX_POWERUP_ANIM_OUTPUT)); break;
        }

        // Binds the pin in a callback, so that the output fires when the animation calls back and
        // not when the input pin arrives.
        Action Firing(int pin) => () => Fire(pin);
    }

    /// <summary>
    /// Id 0 is ruled out first; otherwise a card without an id would match while nothing is
    /// selected.
    /// </summary>
    public bool IsEqualsSelectedConceptCardData(ConceptCardData? card) => card != null && card.UniqueID != 0 && card.UniqueID == mSelectedUniqueID;

    public bool IsSellList(GameObject list) => list == mConceptCardSellList;

    public bool IsEnhanceList(GameObject list) => list == mConceptCardEnhanceList;

    public void SetFilterPrefs(FilterConceptCardPrefs prefs) => FilterPrefs = prefs;

    public void ClearMaterials() => SelectedMaterials.Clear();

    public void SetupLevelupAnimation()
    {
        // Takes the selected card into account, so that trust from its copies is part of what the
        // animation shows. The awakening levels aren't needed here and are dropped.
        CalcTotalExpTrust(SelectedConceptCardData, SelectedMaterials, out int exp, out int trust, out _);
        mLevelObject.SetupLevelupAnimation(exp, trust);
    }

    public void SetupBulkLevelupAnimation()
    {
        CalcTotalExpTrustMaterialData(out int exp, out int trust);
        ConceptCardDetail.Description.SetParam(SelectedConceptCardData!, 0, 0, 0); // cards that are chosen for a merge add nothing to this
        mLevelObject.SetupLevelupAnimation(exp, trust);
    }

    /// <summary>
    /// Passing null for the selected card leaves out what copies would add: trust is then the plain
    /// sum of en_trust.
    /// </summary>
    public void GetTotalExp(out int exp, out int trust) => CalcTotalExpTrust(null, SelectedMaterials, out exp, out trust, out _);

    /// <summary>
    /// The static members work through Instance, so they see an empty choice until this has run. A
    /// second manager takes the place of the first.
    /// </summary>
    protected override void Awake()
    {
        (Instance, FilterPrefs) = (this, FilterConceptCardPrefs.Load());
        (SortType, SortOrderType) = (ConceptCardListSortWindow.LoadDataType(), ConceptCardListSortWindow.LoadDataOrderType());
    }

    protected override void OnDestroy()
    {
        // If a newer manager has already put itself into Instance, destroying the older one must
        // not clear it.
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    private static bool IsActive(GameObject? window) => window != null && window.Active;

    /// <summary>
    /// Initializes one list component at most, the first found in this order: paged list, scrolling
    /// list, sell check list. A window that is missing or has none of them is passed over.
    /// </summary>
    private static void CallConceptCardInit(GameObject? window)
    {
        if (window == null) return;
        if (window.Get<ConceptCardList>() is { } paged) paged.Init();
        else if (window.Get<ConceptCardScrollList>() is { } scrolling) scrolling.Init();
        else window.Get<ConceptCardSellCheckList>()?.Init();
    }

    private void Init()
    {
        foreach (var list in new[] { mConceptCardList, mConceptCardEnhanceList, mConceptCardSellList }) CallConceptCardInit(list);
        // Unlike the lists, which may be missing, the detail window must be assigned and carry
        // this component, or Init fails here and the steps below don't run.
        ConceptCardDetail = mConceptCardDetail!.Get<ConceptCardDetail>()!;
        ConceptCardDetail.Init();
        CallConceptCardInit(mConceptCardCheck);
        CallConceptCardInit(mConceptCardSellCheckList);
        PlayerNow.UpdateConceptCardTrophyAll();
        // One owned card of the equipment type is enough to fire the tips pin, and it fires at
        // most once for each Init.
        if (PlayerNow.ConceptCards.Exists(static card => card.Param.type == eCardType.Equipment))
            Fire(PIN_TIPS_EQUIPMENT_OUTPUT);
    }
}

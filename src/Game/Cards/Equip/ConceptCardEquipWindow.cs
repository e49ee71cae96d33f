/*
 * Lets the player pick a card for one slot of a unit and passes the resulting slots on to be
 * saved. Init must come first, as nearly everything here reads SelectedUnit and SelectedCardIndex.
 * Start asks for the card data through an output pin, and the pin that reports its arrival builds
 * the list. Taps, sorting, filtering and growth then go through RefreshSelectedCard and
 * RefreshList, which share mSelectedCardData. The OK and release buttons end in
 * AcceptEquipConceptCard, or close the window when nothing would change.
 */
using System.Collections;
using static VIDA.Showing;

namespace VIDA;

/// <summary>Chooses the card for one slot of one unit, and hands the unit's new slots to the request node beside it.</summary>
[Pin(PIN_CARD_SELECT_ICON, "想札アイコン選択", PinTypes.Input)]
[Pin(PIN_CLICK_OK, "OKボタン", PinTypes.Input)]
[Pin(PIN_CLICK_RELEASE, "外すボタン", PinTypes.Input)]
[Pin(PIN_END_REQUEST_CARD_DATAS, "真理想札データ取得完了", PinTypes.Input)]
[Pin(PIN_SORT_DATAS, "ソート", PinTypes.Input)]
[Pin(PIN_FILTER_DATAS, "フィルター", PinTypes.Input)]
[Pin(PIN_SET_DETAIL_DATA, "想札詳細設定", PinTypes.Input)]
[Pin(PIN_CHANGE_EQUIP, "装備変更", PinTypes.Output)]
[Pin(PIN_START_REQUEST_CARD_DATAS, "真理想札データ取得開始", PinTypes.Output)]
[Pin(PIN_CLOSE_WINDOW, "ウィンドウ閉じる", PinTypes.Output)]
[Pin(PIN_SET_DETAIL_DATA_END, "想札詳細設定完了", PinTypes.Output)]
public class ConceptCardEquipWindow : Screen
{
    public const int PIN_CARD_SELECT_ICON = 30, PIN_CLICK_OK = 40, PIN_CLICK_RELEASE = 50, PIN_END_REQUEST_CARD_DATAS = 60;
    public const int PIN_SORT_DATAS = 70, PIN_FILTER_DATAS = 75, PIN_SET_DETAIL_DATA = 80;
    public const int PIN_CHANGE_EQUIP = 1000, PIN_START_REQUEST_CARD_DATAS = 1010, PIN_CLOSE_WINDOW = 1020, PIN_SET_DETAIL_DATA_END = 1030;

    public ConceptCardEquipScrollList mConceptCardEquipScrollList;
    public Toggle mIgnoreEquipedConceptCardToggle;
    public ConceptCardIcon mIcon;
    public Label? mExpText, SortText, DecreaseEffectText;
    public Slider mExpSlider;
    public StatusList mStatus;

    /// <summary>What the unit would gain and lose by the selected card, below a heading that shows with it.</summary>
    public StatusList? Difference;
    public GameObject? DifferenceObject;
    public GameObject? mParamViewObject, mEmptyParamViewObject, mTrustObject, DecreaseEffectObject, SubslotBadge, mButtonMementoEnhance;
    public ImageArray? FilterBgImages;
    public Button? ButtonAutoEquip, SelectButton, ReleaseButton;

    /// <summary>The template of the screen on which the selected card can grow meanwhile.</summary>
    public GameObject MementoEnhanceMenu;

    /// <summary>
    /// The card under consideration, which need not be the worn one. It is null while nothing is
    /// selected, and the empty panel then shows.
    /// </summary>
    private ConceptCardData? mSelectedCardData;

    /// <summary>
    /// Set in Awake and cleared in OnDestroy, so a window made later replaces an earlier one here.
    /// </summary>
    public static ConceptCardEquipWindow? Instance { get; private set; }

    public UnitData SelectedUnit { get; private set; }
    public int SelectedCardIndex { get; private set; }
    /// <summary>
    /// Init loads both sort settings. A new value shows once RefreshList runs, which PIN_SORT_DATAS
    /// brings about.
    /// </summary>
    public ConceptCardListSortWindow.Type SortType { get; set; }
    public ConceptCardListSortWindow.Type SortOrderType { get; set; }
    public Action? OnCancelAction { get; set; }
    public Action? OnChangeAction { get; set; }

    /// <summary>
    /// Read from the unit at each use rather than stored, so it follows the unit's present slots.
    /// Null means the slot is empty.
    /// </summary>
    private ConceptCardData? Worn => SelectedUnit.GetConceptCardByIndex(SelectedCardIndex);
    private bool IsSubSlot => !ConceptCardData.IsMainSlot(SelectedCardIndex);
    /// <summary>
    /// Leaves out the slot being edited, then drops the empty slots, since OfType skips nulls.
    /// </summary>
    private IEnumerable<ConceptCardData> InOtherSlots => SelectedUnit.ConceptCards.Where((_, slot) => slot != SelectedCardIndex).OfType<ConceptCardData>();

    /// <summary>
    /// The unit and the slot are set first because Worn and IsSubSlot depend on them.
    /// </summary>
    public void Init(UnitData unit, int selectedCardIndex)
    {
        (SelectedUnit, SelectedCardIndex) = (unit, selectedCardIndex);
        (SortType, SortOrderType) = (ConceptCardListSortWindow.LoadDataType(), ConceptCardListSortWindow.LoadDataOrderType());
        GameUtility.SetToggle(mIgnoreEquipedConceptCardToggle, ConceptCardEquipScrollList.IsIgnoreEquipedConceptCard);
        // Added after the toggle has taken its stored state, so that first assignment does not
        // reach this handler and refresh the list early.
        mIgnoreEquipedConceptCardToggle.Changed.Add(OnChangeIgnoreEquipedCardToggle);
        ConceptCardEquipDetail.SetSelectedUnitData(unit, selectedCardIndex);
        Reveal(SubslotBadge, IsSubSlot);
        Rebind(GameObject, unit);
        // The worn card starts out selected, so pressing OK straight away counts as no change.
        RefreshSelectedCard(Worn);
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_CARD_SELECT_ICON: SelectCardIcon(); break;
            case PIN_CLICK_OK: ClickOKButton(); break;
            case PIN_CLICK_RELEASE: ClickReleaseButton(); break;
            case PIN_END_REQUEST_CARD_DATAS: StartTask(ShowList()); break;
            case PIN_SORT_DATAS or PIN_FILTER_DATAS: RefreshList(); break;
            case PIN_SET_DETAIL_DATA:
                // The card is stored before the pin fires, because whatever follows that pin looks
                // for it in GlobalVars.
                GlobalVars.SelectedConceptCardData.Set(mSelectedCardData);
                Fire(PIN_SET_DETAIL_DATA_END);
                break;
        }
    }

    /// <summary>
    /// Hands the selected card to the manager on the new screen. When that screen is destroyed, by
    /// whatever route, the listener brings this window up to date.
    /// </summary>
    public void OpenMomentoEnhanceMenu()
    {
        var menu = ConceptCardUtility.Overlay(MementoEnhanceMenu);
        menu.Get<ConceptCardManager>()!.SelectedConceptCardData = mSelectedCardData;
        menu.Get<DestroyEventListener>()!.Listeners += _ => CloseMomentoEnhanceMenu();
    }

    protected override void Awake() => Instance = this;

    protected override void Start() => Fire(PIN_START_REQUEST_CARD_DATAS);

    protected override void OnDestroy()
    {
        // A newer window may already have taken over Instance. The older one must then leave both
        // Instance and the detail's unit alone, or it would wipe what the newer one has set.
        if (!ReferenceEquals(Instance, this)) return;
        Instance = null;
        ConceptCardEquipDetail.SetSelectedUnitData(null, 0);
    }

    private void CloseMomentoEnhanceMenu()
    {
        // The growth screen can outlive this window, for example when both are torn down together,
        // and then there is nothing left to refresh.
        if (!this) return;
        // The card is looked up again by its unique ID so that the window shows the player's
        // present data. If the lookup gives null, the selection becomes empty. This comes before
        // RefreshList, which passes the selection on to the list.
        RefreshSelectedCard(PlayerNow.FindConceptCardByUniqueID(mSelectedCardData?.UniqueID ?? 0));
        RefreshList();
    }

    private void OnChangeIgnoreEquipedCardToggle(bool isOn)
    {
        ConceptCardEquipScrollList.IsIgnoreEquipedConceptCard = isOn;
        RefreshList();
    }

    // The window itself has just been made.
    private IEnumerator ShowList()
    {
        // When the loop is already late, the list is built after the next resume instead of adding
        // to the present frame.
        if (GameLoop.IsLate) yield return null;
        RefreshList();
    }

    /// <summary>
    /// Suppose slot 1 holds a copy of a card with unique ID 7 and slot 0 is being edited. The test
    /// given to the list is true for another copy with ID 9 but false for ID 7 itself. The
    /// selection is passed on after Init, so that the rebuilt list knows it.
    /// </summary>
    private void RefreshList()
    {
        // Nobody wears two copies of a card. The one in the other slot may still move over.
        mConceptCardEquipScrollList.Init(this, card => InOtherSlots.Any(other => other.Param == card.Param && other.UniqueID != card.UniqueID));
        mConceptCardEquipScrollList.SetSelectedCardData(mSelectedCardData);
        // The button follows a trial run: it is enabled if an automatic choice can be made for
        // this unit and slot.
        Allow(ButtonAutoEquip, AutoEquipConceptCard.CreateAutoEquipConceptCard(SelectedUnit, SelectedCardIndex) != null);
        Put(SortText, Words(ConceptCardListSortWindow.GetTypeString(SortType)));
        Put(FilterBgImages, FilterConceptCardPrefs.Load().IsDisableFilterAll() ? 0 : 1);
    }

    private void SelectCardIcon()
    {
        // An event value of another type changes nothing. A list without an icon, or an icon
        // without a card, clears the selection.
        if (FlowNode_ButtonEvent.currentValue is SerializeValueList pressed) RefreshSelectedCard(pressed.GetComponent<ConceptCardIcon>("_self")?.ConceptCard);
    }

    private void SetActiveParamViewObject(bool is_empty)
    {
        Reveal(mParamViewObject, !is_empty);
        Reveal(mButtonMementoEnhance, !is_empty);
        Reveal(mEmptyParamViewObject, is_empty);
    }

    /// <summary>
    /// Each change of selection passes through here, so the field, the list, the panels and the
    /// buttons stay in step. SetParam needs a card and is skipped for null, when its panel is
    /// hidden anyway.
    /// </summary>
    private void RefreshSelectedCard(ConceptCardData? card)
    {
        mSelectedCardData = card;
        mConceptCardEquipScrollList.SetSelectedCardData(card);
        SetActiveParamViewObject(is_empty: card == null);
        // A card in use in the guild war can be looked at but not confirmed.
        Allow(SelectButton, card != null && !ConceptCardUtility.IsUsedInGuildWar(card));
        // Depends on the worn card, not on the selected one, because releasing empties the slot
        // whatever is selected.
        Allow(ReleaseButton, Worn != null);
        if (card != null) SetParam(card);
    }

    private void SetParam(ConceptCardData card)
    {
        ConceptCardUtility.GetExpParameter(card.Rarity, card.Exp, card.CurrentLvCap, out _, out int nextExp, out int expTbl);
        mIcon.Setup(card);
        Reveal(mTrustObject, card.GetReward() != null);
        Put(mExpText, nextExp);
        mExpSlider.Value = ConceptCardUtility.Progress(nextExp, expTbl);

        var effects = card.GetEnableEquipEffects(SelectedUnit, SelectedUnit.CurrentJob);
        // The last two are scratch objects filled anew for each effect, while add and mul hold the
        // running sums. The totals rely on GetStatus replacing what the previous effect left
        // there.
        var (add, mul, oneAdd, oneMul) = (new BaseStatus(), new BaseStatus(), new BaseStatus(), new BaseStatus());
        foreach (var effect in effects)
        {
            effect.GetStatus(oneAdd, oneMul);
            add.Add(oneAdd);
            mul.Add(oneMul);
        }
        mStatus.SetValues(add, mul);
        // A comparison needs two different cards, so it stays hidden for an empty slot and for the
        // worn card itself.
        bool changes = Worn is { } worn && worn.UniqueID != card.UniqueID;
        Reveal(DifferenceObject, changes);
        if (changes) Difference.OrNull()?.SetValues(SelectedUnit.TryConceptCard(SelectedCardIndex, card), new BaseStatus());
        // The reduction is shown for a sub slot, and there if at least one active effect is
        // subject to it.
        ConceptCardUtility.ShowDecrease(DecreaseEffectObject, DecreaseEffectText,
            IsSubSlot && effects.Exists(static effect => effect.IsDecreaseEffectOnSub), card.CurrentDecreaseEffectRate);
    }

    private void ClickOKButton()
    {
        // With no card, or with the one already in this slot, there is nothing to save. The window
        // closes and the host hears of a cancel.
        if (mSelectedCardData is not { } card || card.UniqueID == Worn?.UniqueID)
        {
            Fire(PIN_CLOSE_WINDOW);
            CancelEquipConceptCard();
        }
        else if (card.GetOwner() is { } owner)
        {
            // The card in this very slot was dealt with above, so an owner equal to this unit
            // means the card would move over from another of its slots. For another owner, the
            // question depends on whether that unit would lose its main card or a sub card.
            string question = owner.UniqueID == SelectedUnit.UniqueID ? "sys.CONCEPT_CARD_EQUIP_CHANGE_CONFIRM"
                : owner.MainConceptCard?.UniqueID == card.UniqueID ? "sys.CONCEPT_CARD_EQUIP_MAIN_CONFIRM" : "sys.CONCEPT_CARD_EQUIP_SUB_CONFIRM";
            UIUtility.ConfirmBox(Words(question, owner.UnitParam.name), _ => AcceptEquipConceptCard(card), _ => CancelEquipConceptCard());
        }
        else
        {
            AcceptEquipConceptCard(card);
        }
    }

    private void ClickReleaseButton()
    {
        // An already empty slot needs no request, so the window just closes.
        if (Worn != null) AcceptEquipConceptCard(null);
        else Fire(PIN_CLOSE_WINDOW);
    }

    private void CancelEquipConceptCard() => OnCancelAction?.Invoke();

    /// <param name="card">None leaves the slot empty.</param>
    private void AcceptEquipConceptCard(ConceptCardData? card)
    {
        var slots = ConceptCardUtility.SetConceptCardData(SelectedUnit.ConceptCards, SelectedCardIndex, card);
        // The request node must hold the new slots before PIN_CHANGE_EQUIP fires, as the flow
        // behind that pin sends them. The node has to sit on this same object. OnChangeAction
        // follows at once, since this method itself waits for no reply.
        this.Get<FlowNode_ReqConceptCardSet>()!.SetEquipParam(slots, SelectedUnit.UniqueID);
        Fire(PIN_CHANGE_EQUIP);
        OnChangeAction?.Invoke();
    }
}

/*
 * Runs the choosing of featured units or cards for the current summon. Init loads the choices and
 * the earlier selection from GachaWindow, then builds the list and the slots. Each click goes
 * through SetSelectPickupData, which changes mSelectedDatas and calls Refresh to redraw everything
 * from it. OnDecide hands the selection back to GachaWindow and fires the pin that suits the
 * summon's type.
 */
namespace VIDA;

/// <summary>Lets the player choose whom a summon features. One choice too many pushes the oldest out.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input, PIN_IN_INIT)]
[Pin(PIN_IN_REFRESH, "表示更新", PinTypes.Input, PIN_IN_REFRESH)]
[Pin(PIN_IN_DECIDE, "決定ボタンをタップ", PinTypes.Input, PIN_IN_DECIDE)]
[Pin(PIN_OUT_CONFIRM, "確認", PinTypes.Output, PIN_OUT_CONFIRM)]
[Pin(PIN_OUT_DECIDE, "決定", PinTypes.Output, PIN_OUT_DECIDE)]
public class GachaPickupSelectWindow : Screen
{
    public const int PIN_IN_INIT = 1, PIN_IN_REFRESH = 2, PIN_IN_DECIDE = 3, PIN_OUT_CONFIRM = 11, PIN_OUT_DECIDE = 12;

    public GameObject? mPickupUnitList, mPickupCardList;
    public ContentController? mContentControllerUnit, mContentControllerCard;
    public Transform? SelectedListParent;
    public GameObject? SelectedListItem;
    public Button? DecideButton;

    /// <summary>Tells all about the last choice.</summary>
    public GameObject? LookButton;

    /// <summary>
    /// Kept in the order of choosing: the first is the oldest and is pushed out first, the last is
    /// what LookCloser shows. Entries are compared by Iname.
    /// </summary>
    private readonly List<GachaDropData> mSelectedDatas = [];
    private readonly List<GachaDropIconNode> mSelectedLists = [];
    private GachaPickupIconParam[] mIconParams = [];
    private int mSelectMax = 1;
    private GachaPickupSelectType mSelectType;
    /// <summary>
    /// False once a choice that can't be changed is complete; icons, slots and the decide button
    /// are then all locked.
    /// </summary>
    private bool mIsInteractable = true;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_INIT: Init(); break;
            case PIN_IN_REFRESH: Refresh(); break;
            case PIN_IN_DECIDE: OnDecide(); break;
        }
    }

    public void OnClickNode(ContentNode node) => SetSelectPickupData(node.GetParam<GachaPickupIconParam>()?.drop_data);

    public void OnClickNodeSelectedList(GachaDropIconNode node) => SetSelectPickupData(node.DropData);

    /// <summary>
    /// Needs at least one choice, or the index throws. Refresh shows LookButton only when there is
    /// one.
    /// </summary>
    public void LookCloser() => CloserLook.At(GiftRecieveItemData.Of(mSelectedDatas[^1].Iname, 1), this);

    protected override void Awake()
    {
        foreach (var part in new[] { SelectedListItem, mPickupUnitList, mPickupCardList }) GameUtility.SetGameObjectActive(part, false);
        GameUtility.SetButtonIntaractable(DecideButton, false);
    }

    private void Init()
    {
        if (GachaWindow.Instance is not { } screen || screen.GetCurrentGacha() is not [var gacha, ..]) return;
        // An empty list of choices ends here, before anything is shown.
        if (screen.GetCurrentGachaPickupSelectParam() is not { pickup_select_list: [var first, ..] choices } param) return;
        (mSelectType, mSelectMax) = (gacha.PickupSelectType, param.select_pickup_num);
        // Earlier picks are looked up among the present choices by Iname. One that is no longer
        // offered gives null, which OfType drops.
        mSelectedDatas.AddRange(gacha.SelectedPickupList.Select(old => choices.Find(choice => choice.Iname == old.Iname)).OfType<GachaDropData>());
        // Locks only a full selection: with a maximum of 3 and 2 earlier picks still found, the
        // player may go on choosing.
        mIsInteractable = mSelectType != GachaPickupSelectType.UnChangeble || mSelectedDatas.Count != mSelectMax;
        if (!mIsInteractable) DecideButton.OrNull()?.Get<WhyNot>()?.Reason = "sys.KILN_CHOICE_MADE";
        // The first choice decides for the whole list whether the card or the unit panel is used.
        bool cards = first.type == GachaDropData.Type.ConceptCard;
        GameUtility.SetGameObjectActive(cards ? mPickupCardList : mPickupUnitList, true);
        Initalize(cards ? mContentControllerCard : mContentControllerUnit, choices);
        InitalizeSelectedList();
        Refresh();
    }

    private void Initalize(ContentController? list, List<GachaDropData> choices)
    {
        if (!list) return;
        foreach (var choice in choices) choice.isNew = choice.IsNewcomer;
        // Counted once into an array, so that Min and Max below don't go through the party again
        // for every choice.
        int[] suited = [.. choices.Select(SuitedMembers)];
        // The badge goes to the best suited, but only if some choice suits fewer: counts 2, 0, 2
        // mark the first and third, while 1, 1, 1 mark none.
        mIconParams = [.. choices.Select((choice, i) => new GachaPickupIconParam(choice, mIsInteractable) { suits = suited[i] > suited.Min() && suited[i] == suited.Max() })];
        var source = new ContentSource();
        source.SetTable([.. mIconParams]);
        list!.Initialize(source, Vector2.Zero);
    }

    /// <summary>How many of the player's party a card is made for.</summary>
    private static int SuitedMembers(GachaDropData choice)
    {
        // A choice without a card counts 0, so a list without cards gets no badges.
        if (choice.conceptcard is null) return 0;
        var card = ConceptCardData.CreateConceptCardDataForDisplay(choice.Iname);
        return GameManager.Instance.Player.FindPartyOfType(PlayerPartyTypes.Normal).ToUnits()
            .Count(member => GameManager.Instance.MasterParam.FindUnitConceptCardConditions(member, card, true) > 0);
    }

    private void InitalizeSelectedList()
    {
        // Makes one slot per allowed choice, or none if the parent or the template is missing.
        for (int i = 0; i < mSelectMax && SelectedListParent && SelectedListItem; i++)
        {
            var slot = Objects.Copy(SelectedListItem!, SelectedListParent);
            if (slot.Get<GachaDropIconNode>() is not { } node) continue;
            GameUtility.SetButtonIntaractable(slot, mIsInteractable);
            node.Reset();
            slot.SetActive(true);
            mSelectedLists.Add(node);
        }
    }

    private void SetSelectPickupData(GachaDropData? drop)
    {
        if (drop is null) return;
        // A click on a chosen entry takes it out, and on another adds it. With a maximum of 2, A
        // and B chosen, a click on C gives B and C; a click on B then leaves C.
        if (mSelectedDatas.RemoveAll(chosen => chosen.Iname == drop.Iname) == 0) mSelectedDatas.Add(drop);
        if (mSelectedDatas.Count > mSelectMax) mSelectedDatas.RemoveAt(0);
        Refresh();
    }

    private void Refresh()
    {
        foreach (var choice in mIconParams)
        {
            choice.select = mSelectedDatas.Exists(chosen => chosen.Iname == choice.drop_data.Iname);
            choice.Refresh();
        }
        // Slots fill from the left in the order of choosing, and those beyond the selection are
        // set up with null.
        foreach (var (i, slot) in mSelectedLists.Index())
        {
            slot.Reset();
            slot.Setup(mSelectedDatas.ElementAtOrDefault(i), true);
        }
        GameUtility.SetGameObjectActive(LookButton, mSelectedDatas.Count > 0);
        // The check against 0 matters when the maximum is 0, as an empty selection would otherwise
        // count as complete.
        GameUtility.SetButtonIntaractable(DecideButton, mSelectedDatas.Count > 0 && mSelectedDatas.Count == mSelectMax && mIsInteractable);
    }

    private void OnDecide()
    {
        if (GachaWindow.Instance is not { } screen) return;
        // Stored before the pin fires, since the flow behind it may send the choice.
        screen.SetRequestPickupSelectData(mSelectedDatas);
        if (mSelectType == GachaPickupSelectType.None) return;
        // Changeble goes straight on; a choice that can't be changed later goes through
        // PIN_OUT_CONFIRM.
        Fire(mSelectType == GachaPickupSelectType.Changeble ? PIN_OUT_DECIDE : PIN_OUT_CONFIRM);
    }
}

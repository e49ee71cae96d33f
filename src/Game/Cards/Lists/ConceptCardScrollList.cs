using static VIDA.Showing;

namespace VIDA;

/// <summary>All of the player's cards in one grid. It has a choice of its own, which the manager gets on request.</summary>
[Pin(PIN_CLEAR, "選択クリア", PinTypes.Input)]
[Pin(PIN_REFRESH, "アイコン更新", PinTypes.Input)]
[Pin(PIN_REGISTER, "複数選択の登録", PinTypes.Input)]
[Pin(PIN_REVERT, "複数選択を戻す", PinTypes.Input)]
[Pin(PIN_BACKUP, "バックアップ作成", PinTypes.Input)]
[Pin(PIN_SELECT, "アイコン選択", PinTypes.Input)]
[Pin(PIN_APPLY, "複数選択を反映", PinTypes.Input)]
[Pin(PIN_FILTER, "フィルタ適用", PinTypes.Input)]
[Pin(PIN_SELECT_ALL, "一括選択", PinTypes.Input)]
[Pin(PIN_SELECTED, "選択した", PinTypes.Output)]
[Pin(PIN_APPLIED, "複数選択を反映した", PinTypes.Output)]
public class ConceptCardScrollList : ConceptCardListBase
{
    public const int PIN_SELECT = 6, PIN_APPLY = 7, PIN_SELECT_ALL = 11, PIN_SELECTED = 51, PIN_APPLIED = 61;
    private const string FavouritesKey = "TOGGLE_FAVARITE_CARD";

    public ContentController mContentController;
    public Button? SelectMaxButton;
    public CardForMember? ForMember;

    /// <summary>Hides the favourites.</summary>
    public Toggle? mIgnoreFavariteConceptCardToggle;
    public bool FavoriteCardSelectable = true, HasOwnerCardSelectable = true;

    /// <summary>What a tap does: select the card, or tick it.</summary>
    public int TapPin = PIN_SELECT;

    private readonly MultiConceptCard mSelectedConceptCards = new();
    private List<ConceptCardIconParam> mParams = [];
    private ConceptCardIconParam? mSelectedConceptCardIconParam;

    private bool IsFull => mSelectedConceptCards.Count >= MAX_MULTI_SELECT;
    private bool IsSelling => mCCManager.IsSellList(GameObject);

    /// <summary>How much more gold the player could carry after this sale.</summary>
    private long GoldRoom => (long)int.MaxValue - PlayerNow.Gold - ConceptCardManager.GalcTotalSellZeny(mSelectedConceptCards);

    private IEnumerable<ConceptCardData> Sellable => IsSelling
        ? mParams.Select(static row => row.ConceptCard!).OrderBy(static card => (card.Rarity, card.Lv)).Where(card => !IsFull && !mSelectedConceptCards.IsSelected(card) && !IsKept(card) && !card.Param.not_sale && card.Param.sell <= GoldRoom)
        : [];

    public static bool GetToggleFavarite() => LoadSwitch(FavouritesKey);

    public override void Activated(int pinID)
    {
        var tapped = mSelectedConceptCardIconParam?.ConceptCard;
        switch (pinID)
        {
            case PIN_CLEAR: mSelectedConceptCards.Clear(); RefreshSelectList(); break;
            case PIN_REFRESH or PIN_FILTER: Refresh(reset_position: pinID == PIN_FILTER); break;
            case PIN_REGISTER when tapped != null: Tick(tapped); break;
            case PIN_REVERT: mSelectedConceptCards.Clone(mBackupSelectedMaterials); break;
            case PIN_BACKUP: mBackupSelectedMaterials.Clone(mCCManager.SelectedMaterials); break;
            case PIN_SELECT_ALL: SetAllSelect(); break;
            case PIN_SELECT when tapped != null:
                mCCManager.SelectedConceptCardData = tapped;
                Fire(PIN_SELECTED);
                break;
            case PIN_APPLY when mSelectedConceptCards.Count > 0:
                mCCManager.SelectedMaterials.Clone(mSelectedConceptCards);
                Fire(PIN_APPLIED);
                break;
        }
    }

    public void Init()
    {
        InitSameCardToggle();
        GameUtility.SetToggle(mIgnoreFavariteConceptCardToggle, GetToggleFavarite());
        mIgnoreFavariteConceptCardToggle.OrNull()?.Changed.Add(_ => OnChangeIgnoreFavariteCardToggle());
        mSelectedConceptCards.Clear();
        if (GameObject.ActiveInHierarchy) Refresh(reset_position: true);
    }

    public void ButtonEventOnClickNode(ContentNode node)
    {
        mSelectedConceptCardIconParam = node.GetParam<ConceptCardIconParam>();
        Activated(TapPin);
    }

    public override void OnChangeIgnoreSameCardToggle(bool isOn)
    {
        mCCManager.ToggleSameSelectCard = isOn;
        SaveSameConceptCardToggle();
        Refresh(reset_position: false);
    }

    public void OnChangeIgnoreFavariteCardToggle()
    {
        SaveFavariteConceptCardToggle();
        Refresh(reset_position: false);
    }

    public void SaveFavariteConceptCardToggle() => SaveSwitch(FavouritesKey, mIgnoreFavariteConceptCardToggle);

    private bool IsListed(ConceptCardData card)
    {
        if (mIgnoreSelectSameConceptCardToggle != null && mCCManager.IsEqualsSelectedConceptCardData(card)) return false;
        if (ShowsOnlyCopies && !card.FilterEnhance(Selected!.Param.iname)) return false;
        return mIgnoreFavariteConceptCardToggle == null || !mIgnoreFavariteConceptCardToggle.IsOn || !card.Favorite;
    }

    private void Refresh(bool reset_position)
    {
        var listed = PlayerNow.ConceptCards.Where(IsListed).ToList();
        var cards = Sorted(listed.Where(card => card.Filter(mCCManager.FilterPrefs)));
        mSelectedConceptCards.KeepOnly(cards);
        mParams = cards.ConvertAll(card => new ConceptCardIconParam { ConceptCard = card, Clicked = ButtonEventOnClickNode, WhyNot = () => WhyNot(card, IsFull) });
        MarkRows();
        ConceptCardIconParam.Fill(mContentController, mParams, reset_position ? default : mContentController.anchoredPosition);
        Reveal(EmptyMessage, cards.Count == 0);
        Filtered.OrNull()?.Tell(cards.Count, listed.Count);
        RefreshSortFilterObjects();
        RefreshTotals();
        ForMember.OrNull()?.Refresh();
    }

    private void RefreshSelectList()
    {
        MarkRows();
        foreach (var row in mParams) row.Refresh();
        RefreshTotals();
    }

    private void MarkRows()
    {
        bool takesMore = !IsFull && (!mCCManager.IsEnhanceList(GameObject) || RoomAfter(mSelectedConceptCards) != (false, false, false));
        foreach (var row in mParams)
        {
            var card = row.ConceptCard!;
            row.Select = mSelectedConceptCards.IsSelected(card);
            row.Enable = row.Select || (takesMore && (FavoriteCardSelectable || !card.Favorite) && (HasOwnerCardSelectable || !card.IsWorn()));
        }
    }

    private void RefreshTotals()
    {
        RefreshParameter(mSelectedConceptCards);
        Allow(SelectMaxButton, Sellable.Any());
    }

    private void Tick(ConceptCardData card)
    {
        if (!mSelectedConceptCards.IsSelected(card))
        {
            if (IsFull) return;
            if (IsSelling && card.Param.sell > GoldRoom)
            {
                UIUtility.SystemMessage(Words("sys.SELECT_ERROR_ZENNY_LIMIT_OVER"), null);
                return;
            }
        }
        mSelectedConceptCards.Flip(card);
        RefreshSelectList();
        mSelectedConceptCardIconParam = null;
        Fire(PIN_SELECTED);
    }

    private void SetAllSelect()
    {
        // Each card is judged when its turn comes, with those before it ticked.
        foreach (var card in Sellable) mSelectedConceptCards.Add(card);
        RefreshSelectList();
    }
}

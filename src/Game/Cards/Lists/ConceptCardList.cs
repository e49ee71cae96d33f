using static VIDA.Showing;

namespace VIDA;

/// <summary>The player's cards, a page at a time. What is ticked here is the manager's own choice.</summary>
[Pin(PIN_CLEAR, "選択クリア", PinTypes.Input)]
[Pin(PIN_REFRESH, "アイコン更新", PinTypes.Input)]
[Pin(PIN_REGISTER, "複数選択の登録", PinTypes.Input)]
[Pin(PIN_REVERT, "複数選択を戻す", PinTypes.Input)]
[Pin(PIN_BACKUP, "バックアップ作成", PinTypes.Input)]
[Pin(PIN_FILTER, "フィルタ適用", PinTypes.Input)]
public class ConceptCardList : ConceptCardListBase
{
    public ListType mListType;
    public ListIconCalc mListIconCalc;
    public ConceptCardIcon mCardObjectTemplate;
    public RectTransform mCardObjectParent;
    public Label? PageIndex, PageIndexMax;
    public Button? ForwardButton, PrevButton;
    public GameObject? TextWarningObject;

    private readonly List<ConceptCardIcon> mCardIcons = [];
    private int mPage, mMaxPages;

    public enum ListType { NORMAL, ENHANCE, SELL, MANAGER }

    public enum ListIconCalc { AUTO, SEPCIFY }

    private MultiConceptCard mSelectedMaterials => mCCManager.SelectedMaterials;

    /// <summary>How many cells of its grid fit into an area.</summary>
    public static int CellCount(RectTransform area)
    {
        const int Most = 64;
        if (area.Get<GridLayout>() is not { } grid)
        {
            DebugUtility.LogError("Not found GridLayoutGroup.");
            return 0;
        }
        var padding = new Vector2(grid.Padding.Left + grid.Padding.Right, grid.Padding.Top + grid.Padding.Bottom);
        var cells = (grid.Spacing + new Vector2(area.Rect.Width, area.Rect.Height) - padding) / (grid.CellSize + grid.Spacing);
        return Math.Clamp((int)cells.X * (int)cells.Y, 0, Most);
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_CLEAR: mSelectedMaterials.Clear(); RefreshIconList(); break;
            case PIN_REFRESH: RefreshIconList(); break;
            case PIN_REVERT: mSelectedMaterials.Clone(mBackupSelectedMaterials); break;
            case PIN_BACKUP: mBackupSelectedMaterials.Clone(mSelectedMaterials); break;
            case PIN_FILTER: mPage = 0; RefreshIconList(filter: true); break;
        }
    }

    public void Init()
    {
        InitSameCardToggle();
        Reveal(mCardObjectTemplate, false);
        if (GameObject.ActiveInHierarchy) RefreshIconList();
    }

    public void GotoPreviousPage() => Turn(-1);

    public void GotoNextPage() => Turn(1);

    public void OnItemSelect(GameObject item)
    {
        if (item.Get<ConceptCardIcon>()?.ConceptCard is not { } card) return;
        if (!mSelectedMaterials.IsSelected(card) && mSelectedMaterials.Count >= MAX_MULTI_SELECT) return;
        mSelectedMaterials.Flip(card);
        RefreshIconList();
    }

    public void OnItemDetail(GameObject item)
    {
        if (item.Get<ConceptCardIcon>()?.ConceptCard is { } card) mCCManager.SelectedConceptCardData = card;
    }

    public override void OnChangeIgnoreSameCardToggle(bool isOn)
    {
        mCCManager.ToggleSameSelectCard = isOn;
        Activated(PIN_FILTER);
    }

    /// <summary>Copies are shown whatever the filter says.</summary>
    public List<ConceptCardData> GetIconList() => mListType == ListType.MANAGER ? mSelectedMaterials.GetList()
        : Sorted(PlayerNow.ConceptCards.Where(card => ShowsOnlyCopies ? card.FilterEnhance(Selected!.Param.iname) : card.Filter(mCCManager.FilterPrefs)));

    private void Turn(int by)
    {
        mPage += by;
        RefreshIconList();
    }

    /// <param name="filter">Ticks of cards that are no longer listed are dropped.</param>
    private void RefreshIconList(bool filter = false)
    {
        int pageSize = mListIconCalc == ListIconCalc.SEPCIFY ? MAX_MULTI_SELECT : CellCount(mCardObjectParent);
        InstantiateIcons(pageSize);
        if (pageSize == 0) return;
        GameUtility.SetToggle(mIgnoreSelectSameConceptCardToggle, mCCManager.ToggleSameSelectCard);
        SaveSameConceptCardToggle();

        var drawn = GetIconList();
        if (mListType == ListType.ENHANCE) drawn.RemoveAll(mCCManager.IsEqualsSelectedConceptCardData);
        if (filter) mSelectedMaterials.KeepOnly(drawn);
        mMaxPages = (drawn.Count + pageSize - 1) / pageSize;
        mPage = Math.Max(0, Math.Min(mPage, mMaxPages - 1));
        foreach (var (i, icon) in mCardIcons.Index()) RefreshIcon(icon, drawn.ElementAtOrDefault(mPage * pageSize + i));
        RefreshPage();
        RefreshSortFilterObjects();
        RefreshParameter(mSelectedMaterials);

        string warning = ConceptCardManager.GetWarningTextByMaterials(mSelectedMaterials);
        Put(TextWarningObject.OrNull()?.InChildren<Label>(inactive: true), warning);
        Reveal(TextWarningObject, warning != "");
        Reveal(EmptyMessage, drawn.Count == 0);
        Filtered.OrNull()?.Tell(drawn.Count, ShowsOnlyCopies ? drawn.Count : PlayerNow.ConceptCards.Count(card => !mCCManager.IsEqualsSelectedConceptCardData(card)));
    }

    private void InstantiateIcons(int count)
    {
        while (mCardIcons.Count < count)
        {
            var icon = Objects.Copy(mCardObjectTemplate, mCardObjectParent);
            if (icon.Get<ListItemEvents>() is { } events) (events.OnSelect, events.OnOpenDetail) = (OnItemSelect, OnItemDetail);
            Reveal(icon, true);
            mCardIcons.Add(icon);
        }
    }

    private void RefreshIcon(ConceptCardIcon icon, ConceptCardData? card)
    {
        icon.Setup(card);
        if (card == null || icon is not ConceptCardIconMultiSelect) return;
        bool isUnsellable = mListType == ListType.SELL && card.Param.not_sale, isTicked = mSelectedMaterials.IsSelected(card);
        icon.RefreshSelectParam(isTicked);
        icon.SetNotSellFlag(isUnsellable);
        bool isFull = mSelectedMaterials.Count >= MAX_MULTI_SELECT;
        bool isOpen = !isUnsellable && (isTicked || (!isFull && !IsKept(card) && IsOfUse(card)));
        icon.RefreshEnableParam(isOpen, isOpen ? "" : WhyNot(card, isFull));
    }

    private bool IsOfUse(ConceptCardData card)
    {
        if (mListType != ListType.ENHANCE || Selected is not { } selected) return true;
        var (room, alone) = (RoomAfter(mSelectedMaterials), new MultiConceptCard());
        alone.Add(card);
        ConceptCardManager.CalcTotalExpTrust(selected, alone, out int exp, out int trust, out _);
        return (room.Awakening && card.FilterEnhance(selected.Param.iname)) || (room.Exp && exp > 0) || (room.Trust && trust > 0);
    }

    private void RefreshPage()
    {
        Put(PageIndex, Math.Min(mPage + 1, mMaxPages));
        Put(PageIndexMax, mMaxPages);
        Allow(ForwardButton, mPage < mMaxPages - 1);
        Allow(PrevButton, mPage > 0);
    }
}

/*
 * Draws one page of the current tab. GetCellCount works out how many cells fit the grid, TurnTo
 * moves within the tab's pages, and RefreshPage fills the cells from the matching slice of
 * AllItems. Cells are kept in mItemObjects and reused from page to page and tab to tab.
 * mCurrentTabInfo must be set before TurnTo or RefreshPage runs.
 */
namespace VIDA;

// The page that shows.
public partial class GalleryListWindow
{
    public GridLayout? ItemGrid;
    public Label? CurrentPage, TotalPage;
    public GalleryItem? ItemTemplate;

    /// <summary>Shows while the filter leaves nothing, or while all things of a tab are still to be found.</summary>
    public GameObject? FilteredOut, NothingFound;
    public Button? NextButton, PrevButton;

    /// <summary>Shows by its picture whether anything is left out.</summary>
    public Image? FilterButton;
    public Sprite? FilterButtonAllOnImage, FilterButtonNotAllImage;
    public Label? SortButtonTitle;

    private readonly List<GalleryItem> mItemObjects = [];
    private int mCellCount;

    private int GetCellCount()
    {
        const float wideScreen = 2.07f, margins = 176;
        var padding = ItemGrid!.Padding;
        // One spacing is added because n cells have only n - 1 gaps. With cells of 100, a spacing
        // of 10 and 320 of room, (320 + 10) / 110 gives 3.
        var room = ((RectTransform)ItemGrid.Transform).Rect.Size - new Vector2(padding.Horizontal, padding.Vertical) + ItemGrid.Spacing;
        // Screens wider than 2.07 to 1 lose 176 of the width before cells are counted.
        if (Viewport.Size.X / Viewport.Size.Y > wideScreen) room.X -= margins;
        var cells = room / (ItemGrid.CellSize + ItemGrid.Spacing);
        // Each side is cut to whole cells before multiplying: 3.9 by 2.5 gives 6, not 9.
        return (int)cells.X * (int)cells.Y;
    }

    private void TurnTo(int page)
    {
        // Pages count from 0, so a step before the first or past the last is ignored.
        if (page < 0 || page >= mCurrentTabInfo!.TotalPage) return;
        mCurrentTabInfo.CurrentPage = page;
        RefreshPage();
    }

    private void RefreshPage()
    {
        var tab = mCurrentTabInfo!;
        GameUtility.SetText(TotalPage, tab.TotalPage);
        // Shown from 1, but a tab without pages reads 0 of 0.
        GameUtility.SetText(CurrentPage, Math.Min(tab.CurrentPage + 1, tab.TotalPage));
        GameUtility.SetButtonIntaractable(NextButton, tab.CurrentPage < tab.TotalPage - 1);
        GameUtility.SetButtonIntaractable(PrevButton, tab.CurrentPage > 0);
        GameUtility.SetGameObjectActive(FilteredOut, tab.TotalPage == 0 && mSettings.LeavesOut);
        GameUtility.SetGameObjectActive(NothingFound, tab.TotalPage == 0 && !mSettings.LeavesOut);
        // With 12 cells, page 1 skips 12 entries and takes the 13th to the 24th; the last page may
        // hold fewer.
        GalleryEntry[] shown = [.. tab.AllItems.Skip(tab.CurrentPage * mCellCount).Take(mCellCount)];
        while (mItemObjects.Count < shown.Length) mItemObjects.Add(Objects.Copy(ItemTemplate!, ItemGrid!.Transform));
        // Runs over all cells made so far, so those left from a fuller page are cleared and
        // hidden.
        foreach (var (i, cell) in mItemObjects.Index())
        {
            DataSource.Clear(cell.GameObject);
            cell.GameObject.SetActive(i < shown.Length);
            if (i >= shown.Length) continue;
            DataSource.Bind(cell.GameObject, shown[i]);
            // Bound a second time under the record's own type, so that displays made for that type
            // find it too. Both bindings must come before UpdateAll.
            DataSource.Bind(cell.GameObject, shown[i].Record.GetType(), shown[i].Record);
            cell.SetAvailable(obtained.Contains(shown[i].Iname));
            GameParameter.UpdateAll(cell.GameObject);
        }
    }

    private void ShowSettings()
    {
        FilterButton.OrNull()?.Sprite = mSettings.LeavesOut ? FilterButtonNotAllImage : FilterButtonAllOnImage;
        GameUtility.SetText(SortButtonTitle, LocalizedText.Get(mSettings.sortType == GallerySettings.SortType.Name ? "sys.SORT_NAME" : "sys.SORT_RARITY"));
    }
}

using System.Collections;

namespace VIDA;

// The tabs: special summons first, then those that are always there. One with a free summon waiting stands in front when the player comes in.
public partial class GachaWindow
{
    public const string TAB_SPRITES_PATH = "Gachas/GachaTabSprites";

    private const float ChosenScale = 1, OtherScale = 0.9f;

    public Button RareTab, TicketTab, NormalTab, TabTemplate;
    public Button? ArtifactTab;

    private readonly Dictionary<string, Sprite> mCacheTabImages = [];
    private readonly List<(GachaTabCategory, string?)> mPlaces = [];
    private List<Tab> mTabList = [];
    private GachaTabCategory mSelectTab;
    private int mCurrentTabIndex = -1, mCurrentTabSPIndex = -1;
    private bool mLoadGachaTabSprites, IsTabChanging;

    private IEnumerator LoadGachaTabSprites()
    {
        var request = AssetManager.LoadAsync<GachaTabSprites>(TAB_SPRITES_PATH);
        while (request is { isDone: false }) yield return null;
        if (request?.asset is GachaTabSprites table)
            foreach (var (name, sprite) in table.SpriteNames.Zip(table.Sprites)) mCacheTabImages[name] = sprite;
        mLoadGachaTabSprites = true;
    }

    private void SetupTabList()
    {
        foreach (var old in mTabList.Where(static tab => tab.Category == GachaTabCategory.SPECIAL))
        {
            old.Button.GameObject.SetActive(false);
            Objects.Destroy(old.Button.GameObject);
        }
        mTabList.Clear();
        foreach (var (i, special) in mGachaListSpecials.Index()) SetTabValue(NewTab(special, i), special.Front, GachaTabCategory.SPECIAL, i);
        SetTabValue(RareTab, mGachaListRare.FirstOrDefault(), GachaTabCategory.RARE);
        SetTabValue(TicketTab, mGachaListTicket.FirstOrDefault(), GachaTabCategory.TICKET);
        SetTabValue(NormalTab, mGachaListNormal.FirstOrDefault(), GachaTabCategory.NORMAL);
        if (IsFreePause(mGachaListRare) && RareTab.InChildren<BadgeValidator>(inactive: true) is { } badge)
        {
            badge.Enabled = false;
            Show(badge, false);
        }
    }

    private Button NewTab(GachaTopParamNewGroups special, int index)
    {
        var button = Objects.Copy(TabTemplate, TabTemplate.Transform.Parent);
        var first = special.Front;
        button.GameObject.Name = $"sp{index}";
        button.Interactable = !first.disabled;
        if (button.Get<Image>() is { } image) image.Sprite = special.tab_image == "" ? null : mCacheTabImages.GetValueOrDefault(special.tab_image, image.Sprite!);
        if (button.Get<GachaTabListItem>() is { } timer)
        {
            (timer.EndAt, timer.Disabled, timer.ListIndex) = (first.GetTimerAt(), first.disabled, index);
            (timer.GachaStartAt, timer.GachaEndtAt, timer.ShowTimer) = (first.startat, first.endat, first.GetTimerAt() > 0 && !first.is_daily_free); // its mark has the place
        }
        return button;
    }

    private void SetTabValue(Button button, GachaTopParamNew? first, GachaTabCategory category, int special = -1)
    {
        var tab = new Tab(button, first, category, special);
        mTabList.Add(tab);
        DataSource.Bind(button.GameObject, first);
        Show(button, false);
        button.Clicked.RemoveAll();
        button.Clicked.Add(() => OnTabChange(tab));
    }

    /// <summary>Until the player leaves, all tabs keep their places: what was free and the next that is stay in sight.</summary>
    private void RefreshTabList()
    {
        var sorted = mTabList.OrderBy(static tab => tab.Button.Get<GachaButtonSort>()?.Place ?? GachaButtonSort.Behind);
        mPlaces.AddRange(sorted.Select(static tab => tab.Key).Except(mPlaces).ToArray());
        mTabList = [.. mTabList.OrderBy(tab => mPlaces.IndexOf(tab.Key))];
        foreach (var (i, tab) in mTabList.Index()) tab.Button.Transform.SiblingIndex = i;
    }

    private void OnTabChange(Tab tab)
    {
        if (TabChange(tab)) mState!.GotoState<State_CheckInitState>();
    }

    private bool TabChange(Tab tab)
    {
        if (!tab.Button.Interactable || tab.Category == mSelectTab && tab.Special == mCurrentTabSPIndex) return false;
        RefreshTabEnable(false);
        Choose(tab);
        ResetChangeEffect();
        RefreshPanels(true);
        IsTabChanging = true;
        return true;
    }

    /// <summary>Summons come and go, so the open tab is looked for by what it offers, and only then by its place.</summary>
    private void RefreshTabState(string? group)
    {
        var tab = mTabList.Find(tab => tab.Category == mSelectTab && (tab.Special < 0 || tab.First!.group == group))
            ?? mTabList.ElementAtOrDefault(mCurrentTabIndex) ?? mTabList[0];
        if (tab.First is null) tab = mTabList[Math.Max(mTabList.IndexOf(tab) - 1, 0)];
        if (tab.First is { disabled: true }) tab = mTabList.Find(static other => other.First is { disabled: false }) ?? tab;
        Choose(tab);
    }

    private void Choose(Tab chosen)
    {
        (mSelectTab, mCurrentTabSPIndex, mCurrentTabIndex) = (chosen.Category, chosen.Special, mTabList.IndexOf(chosen));
        foreach (var tab in mTabList)
        {
            Show(tab.Button.Transform.Find("cursor"), tab == chosen);
            tab.Button.Transform.LocalScale = new(tab == chosen ? ChosenScale : OtherScale);
        }
        RefreshGachaDetailSelectID(mSelectTab);
    }

    /// <summary>Scrolls the list so far that this tab shows whole.</summary>
    private static void BringIntoSight(Component tab)
    {
        if (tab.InParents<ScrollView>(inactive: true) is not { Content: { } tabs, ViewArea: { } view }) return;
        UiLayout.RebuildNow(tabs);
        var place = RectTransform.BoundsIn(view, tab.Transform);
        float above = Math.Max(place.YMax - view.Rect.YMax, 0), below = Math.Max(view.Rect.YMin - place.YMin, 0);
        tabs.AnchoredPosition += new Vector2(0, below - above);
    }

    private void RefreshTabActive(bool on)
    {
        foreach (var tab in mTabList) Show(tab.Button, on);
    }

    private void RefreshTabEnable(bool on)
    {
        foreach (var tab in mTabList.Where(static tab => tab.Button.Get<GachaTabListItem>() is not { Disabled: true })) tab.Button.Enabled = on;
    }

    /// <summary>News and banners name a summon, or its tab.</summary>
    private bool IsAdvertised(Tab tab) => GlobalVars.SelectedGachaTableId is { Length: > 0 } named
        && tab.First?.group == (mGachaListAll.Find(gacha => gacha.iname == named)?.group ?? named);

    /// <param name="Special">Its place among the special tabs, or -1.</param>
    private sealed record Tab(Button Button, GachaTopParamNew? First, GachaTabCategory Category, int Special)
    {
        public (GachaTabCategory, string?) Key => (Category, Special < 0 ? null : First?.group);
    }
}

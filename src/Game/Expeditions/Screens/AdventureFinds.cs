/*
 * Presents what an expedition brought back and the book of finds for each area. Drops and new book
 * entries appear one by one in coroutines that count down frame time and can be skipped. The
 * filling window needs its init pin first, since Refresh pairs the cells with the items that the
 * animation later uncovers. The book window shows one area at a time, with its entries and its
 * ladder of buffs by level. All of them read their data from AdventureManager.Instance.
 */
using System.Collections;

namespace VIDA;

/// <summary>Says which area the party is back from.</summary>
public class AdventureEffectWindow : Component
{
    public const string TextOrder = "sys.ADVENTURE_QUEST_COMPLETE_INFO";

    public Label? TextOfStatus;

    /// <summary>
    /// Puts the area's name and its current level into the text, or leaves the label alone when no
    /// current area is known.
    /// </summary>
    protected override void Start()
    {
        if (AdventureManager.Instance?.CurrentAdvData is { AreaParam: { } param } area)
            GameUtility.SetText(TextOfStatus, LocalizedText.Get(TextOrder, param.AreaName, area.Level));
    }
}

/// <summary>What the party brought, one thing after the other.</summary>
public class AdventureAcquiredItems : Component
{
    /// <summary>Its animator, if it has one, plays when it appears.</summary>
    public RewardIcon Template;
    public Button? mSkipButton;
    public float mAnmTriggerInterval = 0.2f;

    /// <summary>
    /// Once set it stays set, so every drop still to come appears without a wait.
    /// </summary>
    private bool IsSkipped;

    public void OnSkip() => IsSkipped = true;

    /// <summary>
    /// The trophy progress is applied as the screen opens, not after the animation, so skipping has
    /// no effect on it.
    /// </summary>
    protected override void Start()
    {
        if (AdventureManager.Instance is not { } manager) return;
        manager.ReflectAdvEndTrophyProgress();
        mSkipButton.OrNull()?.Clicked.Add(OnSkip);
        StartTask(RewardAnimation(manager.AdvDropList));
    }

    private IEnumerator RewardAnimation(List<AdventureDrop> drops)
    {
        foreach (var drop in drops)
        {
            // At 0.1 seconds a frame, an interval of 0.2 gives two frames of waiting before each
            // drop. A skip ends this loop at once, and the rest are added within the same frame.
            for (float left = mAnmTriggerInterval; left > 0 && !IsSkipped; left -= Clock.Delta) yield return null;
            Template.AddCopy(icon => icon.Initialize(drop.ItemType, drop.ItemIname, drop.ItemNum));
        }
        // Reached after the last drop, or straight away when there are none, as nothing is left to
        // skip.
        GameUtility.SetGameObjectActive(mSkipButton, false);
    }
}

/// <summary>An entry of a book: covered until it is found.</summary>
public class AdventureBookItemRewardNode : Component
{
    public RewardIcon Icon;
    public GameObject? GoNotOpen;

    /// <summary>
    /// The caller decides whether the entry looks open, which lets an entry that is already open
    /// start out covered. A covered cell has its icon reset, so it gives nothing away.
    /// </summary>
    public void Setup(AdventureBook.Item item, bool isOpen)
    {
        if (isOpen) Icon.Initialize(item.ItemType, item.ItemIname, 0, showCount: false);
        else Icon.RewardReset();
        GameUtility.SetGameObjectActive(GoNotOpen, !isOpen);
    }
}

/// <summary>The book after an expedition: what is new is uncovered one by one.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_IN_ADV_START_OPEN_ANIMETION, "図鑑オープン演出の開始", PinTypes.Input)]
[Pin(PIN_IN_ADV_SKIP_OPEN_ANIMETION, "図鑑オープン演出をスキップ", PinTypes.Input)]
[Pin(PIN_IN_ADV_END_EFFECT, "コンプリート演出の終了", PinTypes.Input)]
[Pin(PIN_OUT_INIT, "初期化完了", PinTypes.Output)]
[Pin(PIN_OUT_ADV_END_OPEN_ANIMETION, "図鑑オープン演出の終了", PinTypes.Output)]
[Pin(PIN_OUT_COMPLETE, "画面を閉じる", PinTypes.Output)]
public class AdventureBookFillingWindow : Screen
{
    public const int PIN_IN_INIT = 1, PIN_IN_ADV_START_OPEN_ANIMETION = 101, PIN_IN_ADV_SKIP_OPEN_ANIMETION = 105, PIN_IN_ADV_END_EFFECT = 201;
    public const int PIN_OUT_INIT = 9, PIN_OUT_ADV_END_OPEN_ANIMETION = 109, PIN_OUT_COMPLETE = 209;

    public GameObject? SkipButton;
    public Label? TextBookHead;
    public AdventureBookItemRewardNode TemplateReward;

    /// <summary>Seconds before each new entry, and after the last.</summary>
    public float WaitTime;

    /// <summary>
    /// Keeps each cell next to its item, so the animation can find the cells to uncover. Empty
    /// until Refresh has run.
    /// </summary>
    private (AdventureBookItemRewardNode Cell, AdventureBook.Item Item)[] entries = [];
    private bool mIsComplete, mResultSkipElement;

    /// <summary>
    /// The start pin only makes sense after the init pin. The skip pin merely sets a flag that the
    /// running animation notices on its next frame.
    /// </summary>
    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_INIT:
                Refresh();
                Fire(PIN_OUT_INIT);
                break;
            case PIN_IN_ADV_START_OPEN_ANIMETION: StartTask(BookOpenAnimation()); break;
            case PIN_IN_ADV_SKIP_OPEN_ANIMETION: mResultSkipElement = true; break;
            case PIN_IN_ADV_END_EFFECT: Fire(PIN_OUT_COMPLETE); break;
        }
    }

    private void Refresh()
    {
        if (AdventureManager.Instance is not { CurrentAdvData: { AreaParam: { } param } area, AdvUpdateBook.ItemList: var items }) return;
        // An entry that is open but new starts covered, because uncovering it is the animation's
        // work.
        entries = [.. TemplateReward.Repeat(items, static (cell, item) => cell.Setup(item, item is { IsOpen: true, IsNew: false })).Zip(items)];
        // New entries count as found although they are still covered, so this tells how the book
        // will stand after the animation.
        mIsComplete = items.TrueForAll(static item => item.IsOpen || item.IsNew);
        // An unfinished book is headed with the level after the area's own, a finished one with
        // the area's level, and neither goes past LevelMax. At level 2 of 5 that gives 3 when
        // unfinished and 2 when finished.
        int level = Math.Min(area.Level + (mIsComplete ? 0 : 1), param.LevelMax);
        GameUtility.SetText(TextBookHead, LocalizedText.Get("sys.ADVENTURE_QUEST_BOOK_FILLING_HEAD", param.AreaName, level));
    }

    /// <summary>
    /// Waits before each new entry and once more after the last, so that one can be seen too. A
    /// skip cuts all these waits short but still uncovers every entry.
    /// </summary>
    private IEnumerator BookOpenAnimation()
    {
        foreach (var (cell, item) in entries.Where(static entry => entry.Item.IsNew))
        {
            for (float left = WaitTime; left > 0 && !mResultSkipElement; left -= Clock.Delta) yield return null;
            cell.Setup(item, isOpen: true);
        }
        for (float left = WaitTime; left > 0 && !mResultSkipElement; left -= Clock.Delta) yield return null;
        GameUtility.SetGameObjectActive(SkipButton, false);
        // Only a complete book goes on to the next step through this pin; otherwise the coroutine
        // ends without firing.
        if (mIsComplete) Fire(PIN_OUT_ADV_END_OPEN_ANIMETION);
    }
}

/// <summary>The books of the open areas, and what each area's levels give to the crew.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_OUT_AREA_SELECTED, "エリアを選択した", PinTypes.Output)]
public class AdventureBookWindow : Screen
{
    public const int PIN_IN_INIT = 1, PIN_OUT_AREA_SELECTED = 11;

    public AdventureBookItemArea TemplateItem;
    public AdventureBookItemBuff TemplateBuff;
    public AdventureBookItemRewardNode TemplateReward;
    public ScrollView? ScrollAreaInfo;

    private List<AdventureBookItemArea> mBookAreaList = [];
    /// <summary>
    /// The tab on show, kept so that tapping it again does nothing.
    /// </summary>
    private AdventureBookItemArea? current;

    /// <summary>
    /// Opens on the current area's book, or on the first if that area has none, and stops if there
    /// are no books. It calls Show directly, so the selection pin fires only for the player's own
    /// choice.
    /// </summary>
    public override void Activated(int pinID)
    {
        if (AdventureManager.Instance is not { } manager) return;
        mBookAreaList = TemplateItem.Repeat(manager.CreateBookDataList(true).OfType<AdventureBook>(), (tab, book) => tab.Setup(book, () => OnAreaSelectItem(tab)));
        if ((mBookAreaList.Find(tab => tab.BookData.AreaIname == manager.CurrentAdvData?.AreaIname) ?? mBookAreaList.FirstOrDefault()) is not { } first) return;
        Show(first);
        StartTask(SetAreaTabAnchor(mBookAreaList.IndexOf(first)));
    }

    /// <summary>Brings an area's tab into view, once the list has its length.</summary>
    private IEnumerator SetAreaTabAnchor(int index)
    {
        yield return null;
        // The first tab gives 1 and the last 0: of five tabs, the third has index 2 and gives 1 -
        // 2 / 4 = 0.5. A single tab is left out because it would divide by zero.
        if (mBookAreaList.Count > 1) ScrollAreaInfo.OrNull()?.VerticalPosition = 1 - index / (mBookAreaList.Count - 1f);
    }

    private void OnAreaSelectItem(AdventureBookItemArea tab)
    {
        if (tab == current) return;
        Show(tab);
        Fire(PIN_OUT_AREA_SELECTED);
    }

    /// <summary>
    /// Marks the one tab, then rebuilds the entries and the buffs. If the area cannot be found, the
    /// entries still change but the buff rows are not rebuilt.
    /// </summary>
    private void Show(AdventureBookItemArea tab)
    {
        current = tab;
        mBookAreaList.ForEach(other => other.SetCurrent(other == tab));
        TemplateReward.Repeat(tab.BookData.ItemList, static (cell, item) => cell.Setup(item, item.IsOpen));
        if (AdventureManager.FindAdventureData(tab.BookData.AreaIname) is not { AreaParam: { } param } area) return;
        // Runs from the area's level up to the highest. Level 3 of 5 gives rows for 3, 4 and 5,
        // with quest infos 2, 3 and 4, as that list counts from zero. Level 0 has no info and
        // passes null. The Max keeps the count from going negative, which Enumerable.Range would
        // reject.
        TemplateBuff.Repeat(Enumerable.Range(area.Level, Math.Max(param.LevelMax - area.Level + 1, 0)),
            (row, level) => row.Setup(level - area.Level, level, param.QuestInfoList.ElementAtOrDefault(level - 1)));
    }
}

public class AdventureBookItemArea : Component
{
    public Label? TextAreaName, TextAreaLevelNum;
    public GameObject? GoCurrent;
    public Button ButtonSelect;

    public AdventureBook BookData { get; private set; }

    /// <summary>
    /// An area that is not found gives an empty name and level 0, yet the tab can still be chosen,
    /// as its book is kept in BookData.
    /// </summary>
    public void Setup(AdventureBook book, Action chosen)
    {
        BookData = book;
        var area = AdventureManager.FindAdventureData(book.AreaIname);
        DataSource.Bind(GameObject, area);
        GameUtility.SetText(TextAreaName, area?.AreaParam?.AreaName ?? "");
        GameUtility.SetText(TextAreaLevelNum, area?.GetDisplayAreaLevel() ?? 0);
        ButtonSelect.Clicked.Add(chosen);
    }

    public void SetCurrent(bool isCurrent) => GameUtility.SetGameObjectActive(GoCurrent, isCurrent);
}

/// <summary>A rung of an area's ladder of buffs. The first is the one that holds now.</summary>
public class AdventureBookItemBuff : Component
{
    public Label? TextBuffInformName, TextBuffLevelNum, TextBuffInformExp;
    public GameObject? TextBuffLevelObject, BuffNowBadge, BuffNextBadge;

    /// <summary>
    /// The index counts rows from the area's present level, so 0 is the buff now and 1 the next.
    /// Without info the row explains the condition instead, hides its level and cannot carry the
    /// badge for now.
    /// </summary>
    public void Setup(int index, int level, AdventureAreaParam.QuestInfo? info)
    {
        GameUtility.SetText(TextBuffInformName, info?.BuffName ?? "");
        GameUtility.SetText(TextBuffLevelNum, level);
        GameUtility.SetText(TextBuffInformExp, info?.BuffDesc ?? LocalizedText.Get("sys.ADVENTURE_QUEST_BUFF_TRIGGER_CONDITION"));
        GameUtility.SetGameObjectActive(TextBuffLevelObject, info is not null);
        GameUtility.SetGameObjectActive(BuffNowBadge, index == 0 && info is not null);
        GameUtility.SetGameObjectActive(BuffNextBadge, index == 1);
    }
}

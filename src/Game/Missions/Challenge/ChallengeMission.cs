using System.Globalization;

namespace VIDA;

/// <summary>The board of challenges: a tab for each category, and its pages to turn.</summary>
[Pin(PIN_REFRESH, "更新", PinTypes.Input, 0)]
[Pin(PIN_REFRESH_KEEP_CATEGORY, "現在表示中のカテゴリを維持しつつ更新", PinTypes.Input, 0)]
[Pin(PIN_NEXT_PAGE, "次のページ", PinTypes.Input, 10)]
[Pin(PIN_BACK_PAGE, "前のページ", PinTypes.Input, 11)]
[Pin(PIN_INPUT_GETALL_REWARD, "報酬一括受取", PinTypes.Input, 20)]
[Pin(PIN_MESSAGE_CLOSE, "メッセージ非表示", PinTypes.Input, 99)]
[Pin(PIN_DETAIL, "詳細", PinTypes.Output, 100)]
[Pin(PIN_REWARD, "報酬受け取り", PinTypes.Output, 101)]
[Pin(PIN_COMPLETE, "コンプリート報酬受け取り", PinTypes.Output, 102)]
[Pin(PIN_END, "終了", PinTypes.Output, 103)]
[Pin(PIN_COMPLETE_REVIEW, "コンプリート報酬受け取りとレビュー表示", PinTypes.Output, 104)]
[Pin(PIN_REWARD_WITH_UPDATE, "報酬受け取り、かつトロフィー更新", PinTypes.Output, 105)]
[Pin(PIN_OUTPUT_GETALL_REWARD, "報酬一括受取", PinTypes.Output, 110)]
public partial class ChallengeMission : Screen
{
    public const int PIN_REFRESH = 0, PIN_REFRESH_KEEP_CATEGORY = 1, PIN_NEXT_PAGE = 10, PIN_BACK_PAGE = 11, PIN_INPUT_GETALL_REWARD = 20, PIN_MESSAGE_CLOSE = 99;
    public const int PIN_DETAIL = 100, PIN_REWARD = 101, PIN_COMPLETE = 102, PIN_END = 103, PIN_COMPLETE_REVIEW = 104, PIN_REWARD_WITH_UPDATE = 105;
    public const int PIN_OUTPUT_GETALL_REWARD = 110;

    /// <summary>The root of the page is bound here.</summary>
    public Image? ImageReward;

    /// <summary>As many as every page has children.</summary>
    public List<ChallengeMissionItem> Items = [];
    public GameObject? PageDotsHolder, PageDotTemplate;
    public ChallengeMissionDetail? DetailWindow;

    /// <summary>Covers a page that the player has not come to.</summary>
    public Image? Shadow;
    public Label? ShadowText, PageNumText, PageMaxNumText;
    public Button? NextPageButton, BackPageButton, BtnCollectiveReceipt;
    public Image? CompleteBadge, ChallengingBadge;
    public GameObject? CategoryButtonContainer, CategoryButtonTemplate;

    private readonly List<ChallengeMissionCategoryButton> mCategoryButtons = [];
    private ChallengeCategoryParam[] mCategories = [];
    private int mCurrentCategoryIndex;
    private int mCurrentPage;
    private int mRootCount;

    private string CurrentCategory => mCategories.ElementAtOrDefault(mCurrentCategoryIndex)?.iname ?? "";

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_REFRESH or PIN_REFRESH_KEEP_CATEGORY: Refresh(true, pinID == PIN_REFRESH, false); break;
            case PIN_NEXT_PAGE: TurnTo(mCurrentPage + 1); break;
            case PIN_BACK_PAGE: TurnTo(mCurrentPage - 1); break;
            case PIN_INPUT_GETALL_REWARD:
                SetupRewardAllChallengeMission();
                Fire(PIN_OUTPUT_GETALL_REWARD);
                break;
            case PIN_MESSAGE_CLOSE: HideMessage(); break;
        }
    }

    public void OnClickCategoryButton(int index)
    {
        if (index == mCurrentCategoryIndex) return;
        mCurrentCategoryIndex = index;
        Refresh(false, false, true);
    }

    public void Refresh(bool doInitialize, bool autoCategorySelection, bool changeCategory)
    {
        HideMessage(); // it was about the page as it stood
        if (autoCategorySelection)
        {
            string? wanted = GetTopMostPriorityCategory(mCategories);
            mCurrentCategoryIndex = Math.Max(Array.FindIndex(mCategories, category => category.iname == wanted), 0);
        }
        foreach (var (i, tab) in mCategoryButtons.Index())
        {
            GameUtility.SetGameObjectActive(tab.SelectionFrame, i == mCurrentCategoryIndex);
            OtherLook.Wear(tab, i == mCurrentCategoryIndex);
            tab.Refresh();
            GameUtility.SetGameObjectActive(tab.Badge, i != mCurrentCategoryIndex && HasReward(mCategories[i]));
        }
        var roots = GetRootTropies(CurrentCategory);
        int active = GetCurrentActiveTrophyIndex(roots);
        if (doInitialize || changeCategory) mCurrentPage = active;
        var root = roots.ElementAtOrDefault(mCurrentPage);
        mRootCount = roots.Length;
        ShowPageNumber();
        ChangeRewardImage(root);
        if (active < mCurrentPage) OpenNonAchievedPage(mCurrentPage);
        else OpenNewPage(root, doInitialize);
    }

    public void ChangeRewardImage(TrophyParam? root)
    {
        if (!ImageReward || root == null) return;
        DataSource.Bind(ImageReward!.GameObject, root);
        DataSource.Bind(ImageReward.GameObject, new RewardData(root));
        ImageReward.InChildren<RewardWindow>()?.Refresh();
        GameParameter.UpdateAll(ImageReward.GameObject);
    }

    protected override void Awake()
    {
        foreach (var hidden in new Component?[] { DetailWindow, CompleteBadge, ChallengingBadge }) GameUtility.SetGameObjectActive(hidden, false);
        HideMessage();
        mCategories = GetOpeningCategory();
        if (!CategoryButtonTemplate) return;
        CategoryButtonTemplate!.SetActive(false);
        foreach (var (i, category) in mCategories.Index())
        {
            var tab = Objects.Copy(CategoryButtonTemplate, CategoryButtonContainer!.Transform).Get<ChallengeMissionCategoryButton>()!;
            tab.Button.OrNull()?.Clicked.Add(() => OnClickCategoryButton(i));
            tab.SetChallengeCategory(category);
            DataSource.Bind(tab.GameObject, category);
            tab.GameObject.SetActive(true);
            mCategoryButtons.Add(tab);
        }
    }

    private void TurnTo(int page)
    {
        if (page < 0 || page >= mRootCount) return;
        mCurrentPage = page;
        Refresh(false, false, false);
    }

    private void ShowPageNumber()
    {
        GameUtility.SetText(PageNumText, mCurrentPage + 1);
        GameUtility.SetText(PageMaxNumText, mRootCount);
        GameUtility.SetButtonIntaractable(BackPageButton, mCurrentPage >= 1);
        GameUtility.SetButtonIntaractable(NextPageButton, mCurrentPage < mRootCount - 1);
        PageDotTemplate.Repeat(Enumerable.Range(0, mRootCount), (dot, page) => dot.Get<Toggle>()?.IsOn = page == mCurrentPage, PageDotsHolder.OrNull()?.Transform);
    }
}

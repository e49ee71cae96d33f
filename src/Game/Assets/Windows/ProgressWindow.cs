/*
 * Opens, feeds and closes the loading window. The static methods reach it through mInstance, which
 * OnEnable sets and which Close or OnDisable clears, so callers hold no reference. An opener
 * copies a template, and Start then fills in hint, pictures and ground. From then on Update asks
 * MasterParam or AssetDownloader how far things are, unless mAutoUpdateProgressText is off; then
 * the caller reports through the SetLoadProgress that takes sizes.
 */
using System.Collections;

namespace VIDA;

/// <summary>
/// The one window that shows loading: downloads, and the pictures before a quest or a match. Whoever loads tells it how far things
/// are; without a window on the screen nothing happens.
/// </summary>
public partial class ProgressWindow : Component
{
    private const float FadeSeconds = 0.1f;

    /// <summary>
    /// The window that the static methods speak to. While it exists, another one that is enabled
    /// doesn't take its place.
    /// </summary>
    private static ProgressWindow? mInstance;

    public Animator? WindowAnimator;
    public Slider? ProgressBar;
    public ProgressRatio Ratios = new();
    public string CloseTrigger = "done";

    /// <summary>Seconds from closing to the end; less than 0 leaves the window to others.</summary>
    public float DestroyDelay = 1;

    public Label? Title, Lore, Percentage, Complete, downloadTxt, introduction;
    public string PercentageFormat = "{0:0}%";
    [Words] public string CompleteFormat = "{0:0}/{1:0}";

    /// <summary>A picture, or else an object, for each phase of a download.</summary>
    public ImageArray? Phase;
    public GameObject[] PhaseObjects = [];

    public GameObject? notice0, notice1, noticeTxt, ImageGroup, ProgressBarRoot, buttonL, buttonR;

    /// <summary>The text that names pairs of pictures, one pair a line.</summary>
    public string ImageTable = "";
    public RawImage[] Images = [];

    /// <summary>Shows the ground of the chosen quest.</summary>
    public RawImage? Ground;

    /// <summary>Holds title and lore, and goes when there are none.</summary>
    public GameObject? TextRoot;

    /// <summary>Seconds that the player should have to read.</summary>
    public float MinVisibleTime;

    /// <summary>
    /// mLoadTime counts unscaled seconds in Update, for ShouldKeepVisible; mLoadProgress waits here
    /// until Update shows it.
    /// </summary>
    [NonSerialized] private float mLoadTime, mLoadProgress;

    /// <summary>The one that was named; otherwise it is the chosen one.</summary>
    [NonSerialized] private QuestParam? mQuest;
    /// <summary>
    /// Starts at -1, which no real size equals, so that even a first report of 0 of 0 is written.
    /// </summary>
    [NonSerialized] private long mKeepTotalDownloadSize = -1, mKeepCurrentDownloadSize = -1;
    [NonSerialized] private int mShownPercent = -1;
    [NonSerialized] private bool mAutoUpdateProgressText = true;

    public static bool IsInstance => mInstance.Exists();

    /// <summary>
    /// The order decides: a versus match is asked for first, and a GvG replay falls through to the
    /// ordinary screen.
    /// </summary>
    private static string QuestTemplate => true switch
    {
        _ when GameManager.Instance.IsVersusMode() => GlobalVars.IsVersusDraftMode ? "UI/QuestLoadScreen_Draft" : "UI/QuestLoadScreen_VS",
        _ when GlobalVars.GvGBattleMode.Get() && !GlobalVars.GvGBattleReplay.Get() => "UI/QuestLoadScreen_GvG",
        _ => "UI/QuestLoadScreen",
    };

    public static void OpenGenericDownloadWindow(bool forceShow, bool autoUpdateProgressText)
    {
        // Set on the copy itself, because mInstance may still be another window.
        if (Make(AssetManager.Load<ProgressWindow>("UI/AssetsDownloading"), keep: false) is { } window) window.mAutoUpdateProgressText = autoUpdateProgressText;
    }

    public static void OpenBackgroundDownloaderBar() => Make(AssetManager.Load<ProgressWindow>("UlmyDevelopment/Tutorial/BackgroundDownloaderBar"), keep: true);

    public static void OpenRankMatchLoadScreen() => OpenLoadScreen("UI/HomeRankMatch_Matching");
    public static IEnumerator OpenRankMatchLoadScreenAsync() => OpenLoadScreenAsync("UI/HomeRankMatch_Matching");
    public static IEnumerator OpenVersusLoadScreenAsync() => OpenLoadScreenAsync("UI/HomeMultiPlay_VersusMatching");
    public static IEnumerator OpenVersusDraftLoadScreenAsync() => OpenLoadScreenAsync("UI/HomeVersus_DraftMatching");

    /// <summary>
    /// With a window already open no second one is made, but its texts are still replaced.
    /// </summary>
    public static void OpenQuestLoadScreen(string? title, string? lore)
    {
        OpenLoadScreen(QuestTemplate);
        SetTexts(title, lore);
    }

    public static void OpenQuestLoadScreen(QuestParam? quest)
    {
        string name = quest is { IsTower: true } ? $"{quest.name}: {quest.title}" : quest?.name ?? "";
        // A quest with a story text doesn't go through TextsOf, so the guild raid and GvG wordings
        // don't apply to it. No quest gives two empty texts, which hides TextRoot.
        var (title, lore) = quest switch
        {
            null => ("", ""),
            { storyTextID.Length: > 0 } => (name, LocalizedText.Get(quest.storyTextID)), // a story is told as it stands
            _ => TextsOf(quest, name, ""),
        };
        OpenQuestLoadScreen(title, lore);
        // Start chooses the ground from mQuest, so this has to be set before Start runs.
        mInstance.OrNull()?.mQuest = quest;
    }

    /// <param name="quest">Whose ground it shows.</param>
    public static IEnumerator LoadAsyncPrefab(QuestParam? quest = null)
    {
        yield return OpenLoadScreenAsync(QuestTemplate, quest);
        yield return null;
    }

    /// <summary>Shows what quest is being loaded; texts that are given go before its own.</summary>
    public static void SetQuestText(QuestParam? quest, string? title, string? lore)
    {
        if (quest is null) return;
        var texts = TextsOf(quest, string.IsNullOrEmpty(title) ? quest.name : title, lore);
        SetTexts(texts.Title, texts.Lore);
    }

    public static void SetTexts(string? title, string? lore)
    {
        if (mInstance.OrNull() is not { } window) return;
        GameUtility.SetText(window.Title, title ?? "");
        GameUtility.SetText(window.Lore, lore ?? "");
        // Adding two nulls gives an empty string, so the root goes only when title and lore are
        // both null or empty.
        GameUtility.SetGameObjectActive(window.TextRoot, !string.IsNullOrEmpty(title + lore));
    }

    /// <summary>How far loading is, beside the download; from 0 to 1.</summary>
    public static void SetLoadProgress(float progress)
    {
        if (mInstance.OrNull() is { } window) window.mLoadProgress = progress;
    }

    /// <summary>The same for a window that doesn't ask the downloader itself, with both sizes in megabytes.</summary>
    public static void SetLoadProgress(float progress, int current, int target)
    {
        // A window that updates itself is turned away too, since its next Update would write over
        // these numbers.
        if (mInstance.OrNull() is not { mAutoUpdateProgressText: false } window) return;
        window.mLoadProgress = progress;
        // The same value for both shares makes Ratios drop out: 1 of 4 files shows as 25%, however
        // the bar is divided.
        window.Show(progress, progress);
        window.ShowSizes(current, target);
    }

    /// <summary>
    /// Hides or shows just the bar's root; the window itself stays.
    /// </summary>
    public static void SetActiveWindow(bool active) => GameUtility.SetGameObjectActive(mInstance.OrNull()?.ProgressBarRoot, active);
    public static void SetActiveCompleteCount(bool active) => GameUtility.SetGameObjectActive(mInstance.OrNull()?.Complete, active);

    public static void SetAutoUpdateProgressText(bool auto)
    {
        if (mInstance.OrNull() is { } window) window.mAutoUpdateProgressText = auto;
    }

    /// <summary>
    /// Call it before Close, which reads the delay and then lets go of the window.
    /// </summary>
    public static void SetDestroyDelay(float seconds)
    {
        if (mInstance.OrNull() is { } window) window.DestroyDelay = seconds;
    }

    public static void Close()
    {
        if (mInstance.OrNull() is not { } window) return;
        (window.WindowAnimator.OrNull() ?? window.Get<Animator>())?.SetTrigger(window.CloseTrigger);
        if (window.DestroyDelay >= 0) Objects.Destroy(window.GameObject, window.DestroyDelay);
        // Let go at once, though the object lives on for DestroyDelay seconds: the next load
        // screen can open meanwhile, and a second Close does nothing.
        mInstance = null;
    }

    /// <summary>Closes it once the player has read it and the screen is dark.</summary>
    public static IEnumerator CloseInTheDark()
    {
        while (ShouldKeepVisible()) yield return WaitFor.EndOfFrame;
        FadeController.Instance.LayTiles(1);
        while (GameUtility.IsScreenFading) yield return WaitFor.EndOfFrame;
        // In the dark nobody sees the window leave, so it needn't linger. This also replaces a
        // delay below 0, with which Close would leave the object standing.
        SetDestroyDelay(0);
        Close();
    }

    /// <summary>The player hasn't had the time yet to read what it says.</summary>
    public static bool ShouldKeepVisible() => mInstance.OrNull() is { } window && window.mLoadTime < window.MinVisibleTime;

    protected override void OnEnable()
    {
        if (!IsInstance) mInstance = this;
    }

    protected override void OnDisable()
    {
        // A window that was closed earlier may go only after a newer one has opened; it must not
        // clear the newer one's reference.
        if (ReferenceEquals(mInstance, this)) mInstance = null;
    }

    protected override void Start()
    {
        // Comes first, as the text and the pictures below both depend on the index it chooses.
        ChooseHint();
        ShowIntroduction();
        if (Ground)
        {
            Ground!.Texture = ChapterCard.PictureOf(mQuest ?? GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID));
            // Without a picture the ground is switched off rather than drawn empty.
            Ground.Enabled = Ground.Texture;
        }
        if (ImageTable.Length > 0) ShowImages();
        // LoadImages shows the group again when its pictures are there; without a table it stays
        // hidden.
        GameUtility.SetGameObjectActive(ImageGroup, false);
        GameUtility.SetText(downloadTxt, LocalizedText.Get("download.FILE_CHECK"));
    }

    protected override void Update()
    {
        mLoadTime += Clock.UnscaledDelta;
        ShowPhase(AssetDownloader.Phase);
        // Reading time and phase go on for every window; what follows is only for those that ask
        // for their progress themselves.
        if (!mAutoUpdateProgressText) return;
        // The language can change while the window is open, and the hint has to follow.
        if (mShownLanguage != GameUtility.Config_Language) ShowIntroduction();
        // While the tables load, their progress counts for both shares and so fills the whole bar,
        // and the sizes are left alone.
        if (MasterParam.IsLoading) Show(MasterParam.LoadingProgress, MasterParam.LoadingProgress);
        else Show(AssetDownloader.Progress, mLoadProgress);
        if (!MasterParam.IsLoading) ShowSizes(AssetDownloader.CurrentDownloadSize, AssetDownloader.TotalDownloadSize);
    }

    private static (string Title, string Lore) TextsOf(QuestParam quest, string title, string? lore)
    {
        // Lore is taken from the caller first, then from the quest's story text, and last from
        // quest.expr.
        if (string.IsNullOrEmpty(lore)) lore = string.IsNullOrEmpty(quest.storyTextID) ? quest.expr : LocalizedText.Get(quest.storyTextID);
        // A mock guild raid battle changes only the title, while GvG below changes only the lore.
        if (quest.IsGuildRaid && GlobalVars.CurrentBattleType == GuildRaidBattleType.Mock)
            return (LocalizedText.Get("sys.GUILDRAID_SWITCH_BATTALETEST", quest.name), lore);
        return (title, quest.IsGvG ? LocalizedText.Get("sys.GVG_TEXT_LOADING") : lore);
    }

    private static void OpenLoadScreen(string path)
    {
        // Fades in only for a window made here; if one is open already, nothing happens.
        if (!IsInstance && Make(AssetManager.Load<ProgressWindow>(path), keep: true) is not null) GameUtility.FadeIn(FadeSeconds);
    }

    private static IEnumerator OpenLoadScreenAsync(string path, QuestParam? quest = null)
    {
        if (IsInstance) yield break;
        var request = AssetManager.LoadAsync<ProgressWindow>(path);
        yield return request;
        if (Make(request?.asset as ProgressWindow, keep: true) is not { } window) yield break;
        window.mQuest = quest;
        // Clears what the template says and hides the text root until the loader sets texts of its
        // own.
        SetTexts("", "");
        GameUtility.FadeIn(FadeSeconds);
    }

    /// <summary>
    /// Copies a template; without one it returns null, and the openers then stop without an error.
    /// </summary>
    private static ProgressWindow? Make(ProgressWindow? template, bool keep)
    {
        if (!template) return null;
        var window = Objects.Copy(template!);
        if (keep) Objects.Keep(window.GameObject);
        return window;
    }

    private void ShowPhase(AssetDownloader.DownloadPhases phase)
    {
        int index = (int)phase;
        if (Phase) Phase!.ImageIndex = index;
        // One object at most is active; a phase beyond the end of the array hides them all.
        for (int i = 0; i < PhaseObjects.Length; i++) GameUtility.SetGameObjectActive(PhaseObjects[i], i == index);
        GameUtility.SetGameObjectActive(noticeTxt, phase == AssetDownloader.DownloadPhases.Download);
        if (!downloadTxt) return;
        string text = LocalizedText.Get(MasterParam.IsLoading ? "download.VERIFY_DATA" : index == 0 ? "download.FILE_CHECK" : "download.DATA_DOWNLOAD");
        // Update comes here each frame, so the label is touched only when its words change.
        if (downloadTxt!.Text != text) downloadTxt.Text = text;
    }

    private void Show(float downloaded, float loaded)
    {
        float done = Ratios.Of(downloaded, loaded);
        if (ProgressBar) ProgressBar!.Value = done;
        // Cut off, not rounded: 0.996 shows as 99, so 100 appears only with a full bar. The bar
        // moves on each call, the text only when the whole number changes.
        int percent = (int)(done * 100);
        if (percent == mShownPercent) return;
        mShownPercent = percent;
        GameUtility.SetText(Percentage, string.Format(GameUtility.CultureSetting, PercentageFormat, percent).Replace("%", Written.PercentSign, StringComparison.Ordinal));
    }

    // Sizes only grow, whatever order the reports come in.
    private void ShowSizes(long current, long total)
    {
        // A lower size is dropped only while the total is the same: after 30 of 100, a report of
        // 20 of 100 is ignored, but 20 of 120 is shown.
        if (total == mKeepTotalDownloadSize && current <= mKeepCurrentDownloadSize) return;
        (mKeepTotalDownloadSize, mKeepCurrentDownloadSize) = (total, current);
        GameUtility.SetText(Complete, string.Format(GameUtility.CultureSetting, CompleteFormat, current, total));
    }

    /// <summary>How much of the bar belongs to the download, and how much to what comes after it.</summary>
    public class ProgressRatio
    {
        /// <summary>
        /// Weights, which needn't add up to 1. As they stand here, the download has the whole bar.
        /// </summary>
        public float Download = 1, Deserilize;

        public float Of(float downloaded, float loaded)
        {
            // With weights 3 and 1, a finished download and half the loading give (3 + 0.5) / 4 =
            // 0.875. If the weights add up to 0 the result is 0, which avoids a division by zero.
            float done = (Download > 0 ? downloaded * Download : 0) + (Deserilize > 0 ? loaded * Deserilize : 0);
            return Download + Deserilize > 0 ? done / (Download + Deserilize) : 0;
        }
    }
}

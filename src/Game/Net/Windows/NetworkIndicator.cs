namespace VIDA;

/// <summary>Shows that something is under way. It stays a moment after the last busy frame and then fades.</summary>
public class NetworkIndicator : Component
{
    private const string LanguageKey = "Selected_Language";

    public GameObject Body;
    public float FadeTime = 1;
    public float KeepUp = 0.5f;

    /// <summary>How long something takes before the player needs to hear of it. Most answers come sooner.</summary>
    public float Patience;
    public Image header;
    public Image fotter;

    /// <summary>Pictures by language: English, French, German, Spanish.</summary>
    public Sprite[] locHeaderSprites;
    public Sprite[] locFotterSprites;

    public GameObject loadingScreen;

    private CanvasGroup? mCanvasGroup;
    private float mRemainingTime, mBusyTime;
    private string? lang;

    /// <summary>Other parts of the game that are busy in a way the player should see.</summary>
    public static List<Func<bool>> BusySigns { get; } =
        [static () => Network.IsBusy, static () => !AssetDownloader.isDone, FlowNode_NetworkIndicator.NeedDisplay, static () => EventAction.IsPreloading];

    public void ShowLoadingScreen(string nextScene)
    {
        if (loadingScreen && nextScene != "Shop") loadingScreen.SetActive(true);
    }

    public void HideLoadingScreen()
    {
        if (loadingScreen) loadingScreen.SetActive(false);
    }

    protected override void OnEnable() => SceneManager.Loaded += OnSceneLoaded;

    protected override void OnDisable() => SceneManager.Loaded -= OnSceneLoaded;

    protected override void Start()
    {
        if (Body)
        {
            mCanvasGroup = Body.Get<CanvasGroup>();
            Body.SetActive(false);
        }
        HideLoadingScreen();
    }

    protected override void Update()
    {
        if (!Network.IsIndicator && !Network.IsPollingMeanwhile)
        {
            mRemainingTime = 0; // or it would come back when nothing is under way any more
            if (Body) Body.SetActive(false);
            return;
        }
        bool isBusy = BusySigns.Exists(static sign => sign());
        mBusyTime = isBusy ? mBusyTime + Clock.UnscaledDelta : 0;
        if (isBusy && mBusyTime >= Patience) mRemainingTime = KeepUp + FadeTime;
        if (mRemainingTime > 0)
        {
            mRemainingTime -= Clock.UnscaledDelta;
            if (mCanvasGroup.Exists() && FadeTime > 0) mCanvasGroup.Alpha = Math.Clamp(mRemainingTime / FadeTime, 0, 1);
            if (Body) Body.SetActive(mRemainingTime > 0);
        }
        ApplyLanguage();
    }

    private void OnSceneLoaded(string scene) => HideLoadingScreen();

    private void ApplyLanguage()
    {
        if (!PlayerPrefsUtility.HasKey(LanguageKey) || GameUtility.Config_Language == lang) return;
        lang = GameUtility.Config_Language;
        int index = lang switch
        {
            "french" => 1,
            "german" => 2,
            "spanish" => 3,
            _ => 0,
        };
        if (header && index < locHeaderSprites?.Length) header.Sprite = locHeaderSprites[index];
        if (fotter && index < locFotterSprites?.Length) fotter.Sprite = locFotterSprites[index];
    }
}

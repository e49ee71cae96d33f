namespace VIDA;

/// <summary>The map of the areas that are open, and how many parties are out.</summary>
[Pin(PIN_INPUT_INIT, "Init", PinTypes.Input)]
[Pin(PIN_INPUT_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_OUTPUT_INIT_END, "Ready", PinTypes.Output)]
[Pin(PIN_OUTPUT_REFRESH_END, "Refreshed", PinTypes.Output)]
public class AdventureTop : Screen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_REFRESH = 2, PIN_OUTPUT_INIT_END = 101, PIN_OUTPUT_REFRESH_END = 102;

    public AdventureAreaIcon BaseAreaIcon;
    public GameObject[] AdventureAreaPoints = [];
    public Label? NowAdventureTeamCount, MaxAdventureTeamCount, NowAdventureEndCount, TargetAdventureEndCount;
    public Slider? AdventureEndCountGauge;

    /// <summary>Seconds from one area's appearing to the next.</summary>
    public float IconAnimStartDelay;

    private readonly Dictionary<string, AdventureAreaIcon> mAreaIcons = [];
    private (int Out, int Most, int Back) mShown;

    public override void Activated(int pinID)
    {
        if (AdventureManager.Instance is { } manager)
        {
            RefreshAreaIcon();
            RefreshUI(manager);
            if (pinID == PIN_INPUT_INIT) CheckAdvNotification(manager);
        }
        Fire(pinID == PIN_INPUT_INIT ? PIN_OUTPUT_INIT_END : PIN_OUTPUT_REFRESH_END);
    }

    protected override void Awake() => PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_ADVENTURE_NEW_FLAG, 1, false);

    /// <summary>Parties set out and come back in a window, below which the numbers can be seen.</summary>
    protected override void Update()
    {
        if (AdventureManager.Instance is { } manager && mShown != (manager.AdvCount, manager.AdvMaxCount, manager.AdvEndCount)) RefreshUI(manager);
    }

    /// <summary>What has no party out needs no reminder.</summary>
    private static void CheckAdvNotification(AdventureManager manager) =>
        manager.AdvNotification.RemoveListRenge([.. AdventureAreaManager.GetActiveArea().Where(static area => !area.IsAdv).Select(static area => area.AreaIname)]);

    /// <summary>Areas that have just opened appear one after another.</summary>
    private void RefreshAreaIcon()
    {
        int known = mAreaIcons.Count;
        foreach (var area in AdventureAreaManager.GetActiveArea())
        {
            if (mAreaIcons.TryGetValue(area.AreaIname, out var icon)) icon.Refresh(area);
            else if (AdventureAreaPoints.ElementAtOrDefault(area.AreaParam!.UiIndex) is { } point)
            {
                icon = Objects.Copy(BaseAreaIcon, point.Transform);
                icon.GameObject.SetActive(true);
                icon.SetData(area, (mAreaIcons.Count - known) * IconAnimStartDelay);
                mAreaIcons[area.AreaIname] = icon;
            }
        }
    }

    private void RefreshUI(AdventureManager manager)
    {
        mShown = (manager.AdvCount, manager.AdvMaxCount, manager.AdvEndCount);
        int target = manager.GetTargetAdvExtendClearCount();
        int done = manager.AdvExtendCount < AdventureManager.CalcAdvExtendMaxCount() ? manager.AdvEndCount : target;
        GameUtility.SetText(NowAdventureTeamCount, manager.AdvCount);
        GameUtility.SetText(MaxAdventureTeamCount, manager.AdvMaxCount);
        GameUtility.SetText(NowAdventureEndCount, done);
        GameUtility.SetText(TargetAdventureEndCount, target);
        AdventureEndCountGauge.OrNull()?.Value = target > 0 ? (float)done / target : 1;
    }
}

[Pin(PIN_INPUT_SELECT_AREA, "Select", PinTypes.Input)]
[Pin(PIN_OUTPUT_SELECT_AREA, "Selected", PinTypes.Output)]
public class AdventureAreaIcon : Screen
{
    public const int PIN_INPUT_SELECT_AREA = 1, PIN_OUTPUT_SELECT_AREA = 2;

    public Image? IconImage;
    public Label? AreaName, LevelText, RemainTime;
    public GameObject? RemainTimeObj, AdventureNowObj, AdventureEndObj, CampaignObj, DisableButtonObj;
    public Animator? IconAnim;
    public Button? IconButton;

    private AdventureData? mData;
    private float mRemainStartTime;

    public override void Activated(int pinID)
    {
        AdventureManager.Instance?.SetCurrentAdvData(mData);
        Fire(PIN_OUTPUT_SELECT_AREA);
    }

    public void SetData(AdventureData data, float delay)
    {
        (mData, mRemainStartTime) = (data, delay);
        DataSource.Bind(GameObject, data);
        bool usable = data.IsAdv || AdventureManager.Instance?.IsAdventureReady() == true;
        IconImage.OrNull()?.Sprite = AdventureManager.GetAdvAreaIcon(data.AreaParam!.UiIndex);
        IconButton.OrNull()?.Interactable = usable;
        GameUtility.SetGameObjectActive(DisableButtonObj, !usable);
        GameUtility.SetGameObjectActive(CampaignObj, AdventureCampaignParam.IsApplyCampaign(data.AreaIname, AdventureCampaignParam.eCampaignType.MAX));
        GameUtility.SetText(AreaName, data.AreaParam!.AreaName);
        GameUtility.SetText(LevelText, data.GetDisplayAreaLevel());
        Update();
    }

    /// <summary>An icon that is still to appear keeps its turn.</summary>
    public void Refresh(AdventureData data) => SetData(data, mRemainStartTime);

    protected override void Update()
    {
        if (mData is null) return;
        GameUtility.SetGameObjectActive(IconAnim, mRemainStartTime <= 0);
        mRemainStartTime -= Clock.Delta;
        GameUtility.SetGameObjectActive(RemainTimeObj, mData.IsAdv);
        GameUtility.SetGameObjectActive(AdventureNowObj, mData.CalcAdventureStatus() == eAdventureStatus.During);
        GameUtility.SetGameObjectActive(AdventureEndObj, mData.CalcAdventureStatus() == eAdventureStatus.Done);
        if (mData.IsAdv) AdventureManager.DisplayRemainTime(RemainTime, mData);
    }
}

/// <summary>The way to the expeditions: marked until the player has been there, and while nobody is out.</summary>
public class AdventureHomeButton : Component
{
    public GameObject? Badge, Button;

    private bool isOpen;

    protected override void OnEnable()
    {
        var hub = GameManager.Instance;
        bool hasBegun = hub.MasterParam.FixParam.AdvBeginAt <= TimeManager.ServerTime;
        isOpen = hasBegun && hub.Player.CheckUnlock(UnlockTargets.Adventure);
        GameUtility.SetGameObjectActive(Button, hasBegun); // a padlock tells of the unlock
        Update();
    }

    protected override void Update() => GameUtility.SetGameObjectActive(Badge, isOpen &&
        (PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_ADVENTURE_NEW_FLAG, 0) < 1 || HomeWindow.Current is { AdventureStatus: eAdventureStatus.Not }));
}

/// <summary>Shows when the area that is bound has reached its last level.</summary>
public class AdventureCompleteBadge : Component
{
    public GameObject? BadgeOfComlete, AdvDataObject;

    protected override void Update() => GameUtility.SetGameObjectActive(BadgeOfComlete,
        DataSource.FindDataOfClass<AdventureData>(AdvDataObject.OrNull() ?? GameObject, null) is { } area && area.Level >= area.AreaParam?.LevelMax);
}

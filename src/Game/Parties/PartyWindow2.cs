using System.Collections;

namespace VIDA;

/// <summary>
/// The screen on which a party is formed, and the base of those of the modes that need something else. Slots follow the quest's
/// layout; leaving forwards or backwards saves the party first.
/// </summary>
public partial class PartyWindow2 : Screen
{
    private static PartyWindow2? mInstance;

    protected EditPartyTypes mCurrentPartyType;
    protected QuestParam? mCurrentQuest;

    /// <summary>Main places, then those of the reserve. A place here is a slot's number everywhere.</summary>
    protected List<PartySlotData> mSlotData = [];
    protected PartySlotData? mSupportSlotData;
    protected GenericSlot?[] UnitSlots = [];
    protected GenericSlot?[] CardSlots = [];
    protected GenericSlot? FriendSlot;
    protected GenericSlot? FriendCardSlot;

    protected List<PartyEditData> mTeams = [];
    protected int mCurrentTeamIndex;
    protected int mMaxTeamCount;
    protected int mSelectedRenameTeamIndex = -1;
    protected List<SupportData?> mSupports = [];
    protected SupportData? mCurrentSupport;
    protected SupportData? mSelectedSupport;

    /// <summary>Heroes who come by themselves.</summary>
    protected List<UnitData> mGuestUnit = [];
    protected List<UnitData> mOwnUnits = [];
    protected int mSelectedSlotIndex;
    protected bool mInitialized;

    /// <summary>Only the hero and places that nobody can fill.</summary>
    protected bool mIsHeloOnly;
    protected bool mIsLockCurrentParty;

    private LoadRequest? mReqQuestDetail;
    private GameObject?[] mSankaFukaIcons = [];
    private readonly Promise mPrice;

    public PartyWindow2() => mPrice = new(() => mCurrentQuest?.RequiredApWithPlayerLv(Player.Lv));

    public static PartyWindow2? Instance => mInstance.OrNull();

    public EditPartyTypes CurrentPartyType => mCurrentPartyType;
    public SupportData? CurrentSupport => mCurrentSupport;

    /// <summary>For which the party is formed, if it is for one.</summary>
    public QuestParam? Quest => mCurrentQuest;
    public List<PartyEditData> Teams => mTeams;
    public bool TeamsAvailable => mCurrentPartyType is EditPartyTypes.Normal or EditPartyTypes.Event;
    public virtual int AvailableMainMemberSlots => CurrentParty!.PartyData.MAX_MAINMEMBER;

    public PartyEditData? CurrentParty
    {
        get
        {
            if (mTeams.Count == 0) return null;
            if (mCurrentTeamIndex < mTeams.Count) return mTeams[mCurrentTeamIndex];
            DebugUtility.LogError("out of range => mTeams index is " + mCurrentTeamIndex);
            return mTeams[0];
        }
    }

    public static string EditPartyType2String(EditPartyTypes type) => type switch
    {
        EditPartyTypes.Arena => "col",
        EditPartyTypes.ArenaDef => "col_def",
        _ => "",
    };

    public void SetCurrentParty(PartyEditData team) => SetCurrentParty(mTeams.IndexOf(team));

    public void SetCurrentParty(int index)
    {
        if (index < 0) DebugUtility.LogError("out of range => mTeams index");
        mCurrentTeamIndex = Math.Max(index, 0);
    }

    public bool IsEventTypeQuest() => mCurrentQuest?.type is QuestTypes.Event or QuestTypes.AdvanceStory or QuestTypes.AdvanceBoss or QuestTypes.UnitRental;

    public void OpenQuestDetail()
    {
        if (mCurrentQuest is not { } quest || mReqQuestDetail is not { isDone: true, asset: GameObject template }) return;
        var window = UIUtility.Instantiate(template);
        DataSource.Bind(window, quest);
        if (mCurrentPartyType == EditPartyTypes.Character && mGuestUnit.Count > 0) DataSource.Bind(window, mGuestUnit[0]);
        DataSource.Bind(window, Hub.FindQuestCampaigns(quest) is { Length: > 0 } campaigns ? campaigns : null);
        window.SetActive(true);
    }

    public void OpenMapEffectQuest()
    {
        if (mCurrentQuest is { } quest) MapEffectQuest.Open(AssetManager.Load<GameObject>(PrefabMapEffectQuest), null, quest);
    }

    /// <summary>For screens that need to prepare themselves before everything else.</summary>
    protected virtual void Init()
    {
    }

    protected override void Awake() => mInstance = this;

    protected override void Start() => StartTask(StartUp());

    protected override void OnEnable() => UnitJobDropdown.OnJobChange += OnUnitJobChange;

    protected override void OnDisable() => UnitJobDropdown.OnJobChange -= OnUnitJobChange;

    protected override void OnDestroy()
    {
        if (GameManager.GetInstanceIfInitialized() is { } hub)
        {
            hub.OnStaminaChange -= OnStaminaChange;
            hub.OnRecount -= OnStaminaChange;
            hub.OnSceneChange -= OnHomeMenuChange;
        }
        UnitList_Remove();
        DestroyItemList();
        DestroySlots();
        if (ReferenceEquals(mInstance, this)) mInstance = null; // the next one may be open already
    }

    private IEnumerator StartUp()
    {
        RefreshQuest();
        Init();
        Hub.OnStaminaChange += OnStaminaChange;
        Hub.OnRecount += OnStaminaChange; // tickets too
        foreach (var template in new Component?[] { UnitSlotTemplate, NpcSlotTemplate, CardSlotTemplate }) GameUtility.SetGameObjectActive(template, false);
        GameUtility.SetGameObjectActive(SankaFukaTemplate, false);
        if (mCurrentQuest is { IsMulti: true } && !PhotonManager.IsInRoom)
        {
            Fire(PIN_OUTPUT_GO);
            yield break;
        }
        if (mCurrentQuest is { } quest && (quest.IsMulti ? QuestDetailMulti : QuestDetail) is { Length: > 0 } path) mReqQuestDetail = AssetManager.LoadAsync<GameObject>(path);
        Listen(QuestInfoButton, _ => OpenQuestDetail());
        Listen(ButtonMapEffectQuest, _ => OpenMapEffectQuest());
        foreach (var button in new[] { ForwardButton, ChallangeCountResetButton, LimitForwardButton, BackButton, DoneButton }) Listen(button, OnForwardOrBackButtonClick);
        foreach (var mask in new[] { AutoRepeatQuestBtnMask, AutoRepeatQuestBestTimeBtnMask }) Listen(mask, OnAutoRepeatQuestMask);
        foreach (var button in new[] { Raid, RaidN }) Listen(button, OnRaidClick);
        Popup.Bind(BreakupButton, BreakupTeam);
        Popup.Bind(MissionsTeach, () => SaveAndActivatePin(PIN_OUTPUT_MISSIONS));
        Listen(PrevButton, _ => PrevTeam());
        Listen(NextButton, _ => NextTeam());
        for (int i = 0; i < TeamTabs.Length; i++)
        {
            int index = i;
            TeamTabs[i].Changed.Add(on =>
            {
                if (on) OnTeamChange(index);
            });
        }
        GameUtility.SetGameObjectActive(AddMainUnitOverlay, false);
        GameUtility.SetGameObjectActive(AddSubUnitOverlay, false);
        StartItems();
        ListenToItems();
        UpdateCurrentForwardButton();
        ToggleDirectineCut = ToggleDirectineCut.OrNull() ?? GetComponents<Toggle>(GameObject, "dir_cut", true);
        ToggleZoomEffect = ToggleZoomEffect.OrNull() ?? GetComponents<Toggle>(GameObject, "zoom", true);
        if (ToggleDirectineCut) ToggleDirectineCut!.IsOn = GameUtility.Config_DirectionCut.Value;
        if (ToggleZoomEffect) ToggleZoomEffect!.IsOn = GameUtility.Config_ZoomEffect.Value;
        Hub.OnSceneChange += OnHomeMenuChange;
        mSankaFukaIcons = new GameObject?[Player.FindPartyOfType((PlayerPartyTypes)GlobalVars.SelectedPartyIndex.Get()).MAX_UNIT];
        var picture = this.RequireComponent<CanvasGroup>();
        picture.Alpha = 0; // the room behind stays in sight until this one is filled
        yield return null; // what follows is large enough for frames of its own
        CreateSlots();
        yield return null;
        picture.Alpha = 1;
        Refresh(false);
        mInitialized = true; // the ways out need no list
        yield return null;
        yield return UnitList_Create();
        GoToUnitList();
    }

    private static void Listen(VIDA_Button? button, Action<VIDA_Button> listener)
    {
        if (button) button!.AddListener(listener);
    }

    /// <summary>The first component of a kind on an object of a name, from the root down.</summary>
    private static T? GetComponents<T>(GameObject root, string name, bool includeInactive) where T : Component =>
        Array.Find(root.AllInChildren<T>(includeInactive), found => found.GameObject.Name == name);
}

/*
 * Runs the artifact screen around one private copy, mCurrentArtifact. A choice in either list
 * arrives in OnArtifactSelect, which flushes the requests of the earlier choice, makes a new copy
 * and redraws through RefreshWindow. Input pins arrive in Activated, which hands each to the
 * method for it. Changes may be made to the copy before the server answers, so SyncArtifactData
 * takes the player's artifact again only when no request is waiting or unanswered. Awake
 * subscribes to the lists, Start sets up the experience panel before the first redraw, and
 * OnDestroy lets go of the scene event.
 */
namespace VIDA;

/// <summary>
/// Lists of artifacts, the chosen one, and all that can be done with it; for the whole box, or for one slot of a unit. It works on a copy
/// of the chosen artifact, which may be ahead of the server.
/// </summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_IN_SHOW_SELECTION, "Show Selection", PinTypes.Input, 7)]
[Pin(PIN_IN_FILTER, "Set Filter None", PinTypes.Input)]
[Pin(PIN_IN_FILTER + 1, "Set Filter Arms", PinTypes.Input)]
[Pin(PIN_IN_FILTER + 2, "Set Filter Armor", PinTypes.Input)]
[Pin(PIN_IN_FILTER + 3, "Set Filter Accessory", PinTypes.Input)]
[Pin(PIN_IN_SORT_UPDATE, "Sort Update", PinTypes.Input)]
[Pin(PIN_IN_CHECK_EMPTY, "Check Select Empty", PinTypes.Input)]
[Pin(PIN_OUT_SELECT_INPUT, "Select Input", PinTypes.Output)]
[Pin(PIN_OUT_SELECT_EMPTY, "Select Empty", PinTypes.Output)]
public partial class ArtifactWindow : Screen
{
    /// <summary>
    /// PIN_IN_FILTER is the base of a range that ends just before PIN_IN_SORT_UPDATE. The pins 800
    /// to 803 fill it, so another filter needs other numbers.
    /// </summary>
    public const int PIN_IN_REFRESH = 5, PIN_IN_SHOW_SELECTION = 11, PIN_IN_FILTER = 800, PIN_IN_SORT_UPDATE = 804;
    public const int PIN_IN_CHECK_EMPTY = 900, PIN_OUT_SELECT_INPUT = 910, PIN_OUT_SELECT_EMPTY = 911;

    public ArtifactList? ArtifactList;
    public ArtifactScrollList? ArtifactScrollList;

    /// <summary>Shows the chosen artifact, with its wearer. The other one shows instead while there is none.</summary>
    public GameObject WindowBody, NothingSelected;

    public StatusList Status;
    public Label? SelectionNum, BoxCount;
    public ArtifactIcon? SelectionListItem;
    public Toggle ProcessToggle_Enhance, ProcessToggle_Evolution;
    public string DetailWindow = "";

    private ArtifactData? mCurrentArtifact;
    /// <summary>
    /// Holds what the list gave: owned artifacts, mere params, or null for an empty place.
    /// </summary>
    private IReadOnlyList<object?> mSelectedArtifacts = [];
    private ArtifactDetailWindow? mDetailWindow;

    public static ArtifactWindow? Instance { get; private set; }

    /// <summary>Only artifacts of this kind are listed for a unit.</summary>
    public ArtifactTypes SelectSlotArtifactType { get; private set; }

    /// <summary>
    /// OrNull and OfType drop a list that isn't set, so callers can loop without a check. The
    /// scroll list comes first, which matters where only the first list is used.
    /// </summary>
    private IEnumerable<IArtifactList> Lists => new IArtifactList?[] { ArtifactScrollList.OrNull(), ArtifactList.OrNull() }.OfType<IArtifactList>();
    /// <summary>
    /// Finds the player's own object by the id of the copy; null for a preview or an artifact the
    /// player no longer has.
    /// </summary>
    private ArtifactData? OwnedArtifact => mCurrentArtifact is null ? null : Player.FindArtifactByUniqueID(mCurrentArtifact.UniqueID);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_REFRESH or PIN_IN_SORT_UPDATE: RefreshSortFilter(); break;
            // The distance from the base is the type itself: pin 802 gives (ArtifactTypes)2. The
            // upper bound keeps 804 out, which the case above has taken.
            case >= PIN_IN_FILTER and < PIN_IN_SORT_UPDATE: SetArtifactType((ArtifactTypes)(pinID - PIN_IN_FILTER)); break;
            case PIN_IN_SHOW_SELECTION: ShowSelection(); break;
            case PIN_IN_CHECK_EMPTY: Fire(mCurrentArtifact is null ? PIN_OUT_SELECT_EMPTY : PIN_OUT_SELECT_INPUT); break;
            case PIN_IN_REFRESH_EXP_ITEMS: RefreshKyokaList(); break;
            case PIN_IN_FLUSH: FlushRequests(immediate: false); break;
            case PIN_IN_FINALIZE: BeginFinalize(); break;
            case PIN_IN_RESET_SENDING: mSendingRequests = false; break;
            case PIN_IN_RARITY_UP: AddRarity(); break;
            case PIN_IN_TRANSMUTE: TransmuteArtifact(); break;
            case PIN_IN_DECOMPOSE: DecomposeArtifact(); break;
            case PIN_IN_SELL: SellArtifacts(); break;
            default: OnInspSkillPin(pinID); break;
        }
    }

    public void SetArtifactType(ArtifactTypes type)
    {
        SelectSlotArtifactType = type;
        RefreshSortFilter();
    }

    public void ShowDetail()
    {
        // Opens nothing while a detail window is still there or no artifact is chosen. The new
        // window is stored within the condition, so the next call finds it and doesn't open a
        // second one.
        if (mDetailWindow || mCurrentArtifact is null || (mDetailWindow = Popup.Open<ArtifactDetailWindow>(DetailWindow, this)) is not { } window) return;
        DataSource.Bind(window.GameObject, mCurrentArtifact);
        DataSource.Bind(window.GameObject, OwnerUnitData);
        DataSource.Bind(window.GameObject, OwnerJob);
        DataSource.Bind(window.GameObject, SelectArtifactSlot);
    }

    public void OnKakeraCreateOnlyValueChanged(bool isOn)
    {
        foreach (var list in Lists) list.Rules.KakeraCreateOnly = isOn;
        RefreshArtifactList();
    }

    /// <summary>
    /// Params and empty places are left out, and an artifact that was chosen twice comes once.
    /// </summary>
    public ArtifactData[] GetSelectedArtifacts() => [.. mSelectedArtifacts.OfType<ArtifactData>().Distinct()];

    protected override void Awake()
    {
        Instance = this;
        foreach (var list in Lists) list.SelectionChanged += OnArtifactSelect;
    }

    protected override void Start()
    {
        Hub.OnSceneChange += OnSceneCHange;
        // The panel gets its conversions between level and experience before RefreshWindow, below,
        // writes its cap and experience.
        ExpPanel.SetDelegate(ArtifactData.StaticCalcExpFromLevel, ArtifactData.StaticCalcLevelFromExp);
        ExpPanel.OnFinish += OnKyokaEnd;
        Popup.Bind(ExpMaxLvupBtn, OnExpMaxOpen);
        StartExcludeEquiped();
        RefreshWindow();
    }

    protected override void OnDestroy()
    {
        // Asks for the manager only if it exists, since it may already be gone when the window is
        // destroyed.
        if (GameManager.GetInstanceIfInitialized() is { } hub) hub.OnSceneChange -= OnSceneCHange;
        OnDestroyCallBack?.Invoke();
        // If a newer window has put itself into Instance, it must stay there when this one goes.
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    private static void Refuse(string key, params object[] values) => UIUtility.NegativeSystemMessage("", LocalizedText.Get(key, values), null);

    private static void Confirm(Action onAccept, string key, params object[] values) => UIUtility.ConfirmBox(LocalizedText.Get(key, values), _ => onAccept(), null);

    private static void Play(string cue)
    {
        if (cue != "") MySound.Instance.PlaySEOneShot(cue);
    }

    private void OnArtifactSelect(IArtifactList list)
    {
        // Must come before the choice changes, so that requests queued for the previous artifact
        // start to leave now and don't wait for the countdown.
        FlushRequests(immediate: false);
        mSelectedArtifacts = list.Chosen;
        // Only the first element is worked on, however many are chosen. An owned artifact is
        // copied so that changes made here don't touch the player's object; a param gets a
        // preview; an empty choice gives null.
        mCurrentArtifact = mSelectedArtifacts.ElementAtOrDefault(0) switch
        {
            ArtifactData owned => owned.Copy(),
            ArtifactParam param => ArtifactData.Preview(param),
            _ => null,
        };
        // An id of 0 marks an artifact that isn't owned, and it must not replace the remembered
        // id.
        if (mCurrentArtifact is { UniqueID: not 0 }) GlobalVars.SelectedArtifactUniqueID.Set(mCurrentArtifact.UniqueID);
        (m_CurrentInspSkill, m_InspSkillIsResetMode) = (null, false);
        RefreshWindow();
        // Turns to a tab only when the list did not choose by itself: evolution if the rarity can
        // go up now, else enhancement. The question stands first in the condition because asking
        // also resets the mark, which has to happen even without an artifact.
        if (!list.GetAutoSelected(autoReset: true) && mCurrentArtifact != null)
            (mCurrentArtifact.CheckEnableRarityUp() == ArtifactData.RarityUpResults.Success ? ProcessToggle_Evolution : ProcessToggle_Enhance).IsOn = true;
    }

    /// <summary>Copies the player's artifact anew, unless the copy is ahead of it.</summary>
    private void SyncArtifactData()
    {
        // Copying while requests are under way would undo levels or rarities already shown.
        // Without an owned artifact the copy stays as it is.
        if (!IsAhead && OwnedArtifact is { } owned) mCurrentArtifact = owned.Copy();
    }

    private void RefreshSortFilter()
    {
        // Only the first list gets the filters of the unit's job, and only if the unit has a
        // current job; otherwise its earlier filters stay.
        if (OwnerUnitData?.CurrentJob is { } job) Lists.FirstOrDefault()?.Rules.FiltersPriority = SetEquipArtifactFiltersOnly(job, SelectSlotArtifactType);
        SyncArtifactData();
        RefreshWindow();
        RefreshArtifactList();
    }

    private void RefreshArtifactList()
    {
        foreach (var list in Lists) list.Refresh();
    }

    private void RefreshWindow()
    {
        GameUtility.SetText(BoxCount, Written.Of(Player.ArtifactNum, Player.ArtifactCap));
        WindowBody.SetActive(mCurrentArtifact != null);
        NothingSelected.SetActive(mCurrentArtifact == null);
        SelectButton.OrNull()?.Interactable = mCurrentArtifact is { IsUsedInGvG: false };
        ShowSelection();
        RefreshDecomposeInfo();
        ShowDifference(mCurrentArtifact);
        // What stands above also has to run without an artifact, to clear the screen; what follows
        // needs one.
        if (mCurrentArtifact is not { } artifact) return;

        Player.FindOwner(artifact, out var wearer, out var job);
        DataSource.Bind(WindowBody, artifact);
        DataSource.Bind(WindowBody, wearer);
        DataSource.Bind(WindowBody, job);
        Status.SetValues(artifact, OwnerUnitData, OwnerUnitJobIndex);
        ExpPanel.LevelCap = artifact.GetLevelCap();
        ExpPanel.Exp = artifact.Exp;
        RefreshKyokaList();
        RefreshTransmuteInfo(artifact);
        RefreshRarityUpInfo(artifact);
        RefreshAbilities(artifact);
        RefreshInspSkillList();
        // Comes last, when the artifact, its wearer and the job are bound and the sections are
        // filled.
        GameParameter.UpdateAll(WindowBody);
    }

    private void ShowSelection()
    {
        // Empty places are dropped before counting: an artifact, a null and a param show as 2.
        var selection = mSelectedArtifacts.OfType<object>().ToArray();
        GameUtility.SetText(SelectionNum, selection.Length);
        // Binds under the runtime type, because the elements are known only as object here and can
        // be artifacts or params.
        SelectionListItem.OrNull()?.Repeat(selection, static (icon, element) => DataSource.Bind(icon.GameObject, element.GetType(), element));
    }
}

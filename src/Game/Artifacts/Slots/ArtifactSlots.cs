namespace VIDA;

/// <summary>The three artifacts of the bound unit's job, to look at or to change.</summary>
[Pin(PIN_IN_EDIT, "Job Change(True)", PinTypes.Input)]
[Pin(PIN_IN_VIEW, "Job Change(False)", PinTypes.Input)]
[Pin(PIN_IN_FORCE_UPDATE, "Force Update", PinTypes.Input)]
public partial class ArtifactSlots : Screen
{
    public const string ArtiSelectPath = "UI/ArtiSelect";
    public const int PIN_IN_EDIT = 0, PIN_IN_VIEW = 1, PIN_IN_FORCE_UPDATE = 2;

    public GenericSlot[] Slots = [];

    /// <summary>Shows values that follow from what the unit wears.</summary>
    public GameObject? RootObject;

    private UnitData? mCurrentUnit;
    private ArtifactWindow? mArtiSelector;
    private LoadRequest[]? mOpensNext;

    public Action? OnChanged { get; set; }

    public static bool IsLockedArtifactSlot(int slot, JobData? job, UnitData? unit) => job != null && unit != null
        && GameManager.Instance.MasterParam.FixParam.EquipArtifactSlotUnlock is { } levels && slot < levels.Length && unit.AwakeLv < levels[slot];

    /// <summary>Opens the window that chooses for one of the slots as they show: weapon, armour, accessories, free places.</summary>
    /// <param name="save">Gets the job's new slots.</param>
    public static ArtifactWindow? OpenSelector(UnitData unit, int slot, Action<long[]> save)
    {
        if (AssetManager.Load<GameObject>(ArtiSelectPath)?.Get<ArtifactWindow>() is not { } template) return null;
        var view = UnitData.GetSortedArtifactDatas(unit.CurrentJob?.ArtifactDatas);
        var window = Objects.Copy(template);
        window.OnEquip = (artifact, _) => save(IdsOf(Replace(view, slot, artifact)));
        window.SetOwnerUnit(unit, unit.JobIndex);
        window.PrepareSlot(slot, view);
        return window;
    }

    /// <summary>The slots after a choice.</summary>
    public static ArtifactData?[] Replace(ArtifactData?[] view, int slot, ArtifactData? artifact)
    {
        ArtifactData?[] changed = [.. view];
        changed[PlaceFor(artifact, view, slot)] = artifact;
        return Pack(changed);
    }

    /// <summary>Where an artifact would go. A weapon or an armour takes the place of the one that is worn, wherever that shows.</summary>
    public static int PlaceFor(ArtifactData? artifact, ArtifactData?[] view, int slot)
    {
        var type = artifact?.ArtifactParam?.type;
        int rival = type is ArtifactTypes.Arms or ArtifactTypes.Armor ? Array.FindLastIndex(view, worn => worn?.ArtifactParam?.type == type) : -1;
        return rival < 0 ? slot : rival;
    }

    /// <summary>Weapon and armour have a slot each; accessories take the first that are free.</summary>
    public static ArtifactData?[] Pack(IEnumerable<ArtifactData?> artifacts)
    {
        var slots = new ArtifactData?[JobData.ARTIFACT_SLOT_TYPES.Length];
        foreach (var artifact in artifacts.OfType<ArtifactData>().OrderBy(static artifact => artifact.ArtifactParam!.type))
        {
            var type = artifact.ArtifactParam!.type;
            slots[type == ArtifactTypes.Accessory ? Array.IndexOf(slots, null) : JobData.GetArtifactSlotIndex(type)] = artifact;
        }
        return slots;
    }

    public static long[] IdsOf(IEnumerable<ArtifactData?> artifacts) => [.. artifacts.Select(static artifact => artifact?.UniqueID ?? 0)];

    public override void Activated(int pinID)
    {
        if (pinID is PIN_IN_EDIT or PIN_IN_VIEW or PIN_IN_FORCE_UPDATE) Refresh(pinID != PIN_IN_VIEW);
        if (pinID == PIN_IN_FORCE_UPDATE) UpdateRootObject();
    }

    /// <param name="enable">The player's own unit shows, as it stands in the party that is edited, and its slots can be tapped.</param>
    public void Refresh(bool enable)
    {
        var bound = mCurrentUnit = DataSource.FindDataOfClass<UnitData>(GameObject, null);
        if (bound != null && enable)
        {
            if ((mCurrentUnit = UnitOverWriteUtility.Apply(Player.FindUnitDataByUniqueID(bound.UniqueID), GlobalVars.OverWritePartyType.Get())) is null) return;
        }
        if (enable) mOpensNext ??= Popup.Expect(ArtiSelectPath);
        var job = mCurrentUnit?.GetJobData(bound!.JobIndex);
        var view = UnitData.GetSortedArtifactDatas(job is { Rank: > 0 } ? job.ArtifactDatas : null);
        foreach (var (i, slot) in Slots.Index())
        {
            slot.SetLocked(job is null || IsLockedArtifactSlot(i, job, bound));
            slot.SetSlotData(view[i]);
            if (!enable) slot.SelectButton.OrNull()?.Interactable = false;
        }
    }

    public void UpdateRootObject()
    {
        if (RootObject == null) return;
        if (mCurrentUnit != null && DataSource.FindDataOfClass<UnitData>(RootObject, null) != null) DataSource.Bind(RootObject, mCurrentUnit);
        GameParameter.UpdateAll(RootObject);
    }

    protected override void Start()
    {
        foreach (var slot in Slots) slot.OnSelect = OnClick;
    }

    protected override void OnDestroy() => GameUtility.DestroyGameObject(mArtiSelector);

    private void OnClick(GenericSlot slot, bool interactable)
    {
        if (!interactable || mCurrentUnit is not { CurrentJob: { } job } unit) return;
        mArtiSelector = OpenSelector(unit, Array.IndexOf(Slots, slot), ids => OutfitRequest.SetArtifacts(unit.UniqueID, job.UniqueID, ids, Changed));
        mArtiSelector.OrNull()?.OnDestroyCallBack = Changed;

        void Changed()
        {
            if (!this || IsLeaving) return;
            Activated(PIN_IN_FORCE_UPDATE);
            OnChanged?.Invoke();
        }
    }
}

/// <summary>Keys under which screens hand each other a unit, its job and artifacts for it.</summary>
public static class ArtifactSVB_Key
{
    public const string UNIT = "Unit", JOB_INDEX = "JobIndex", ARTIFACTS = "Artifacts";
}

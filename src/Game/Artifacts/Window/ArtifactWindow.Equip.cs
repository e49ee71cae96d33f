namespace VIDA;

// Choosing for a slot of a unit.
[Pin(PIN_OUT_EQUIP, "Equip", PinTypes.Output)]
[Pin(PIN_OUT_FILTER, "Select Filter None", PinTypes.Output)]
[Pin(PIN_OUT_FILTER + 1, "Select Filter Arms", PinTypes.Output)]
[Pin(PIN_OUT_FILTER + 2, "Select Filter Armor", PinTypes.Output)]
[Pin(PIN_OUT_FILTER + 3, "Select Filter Accessory", PinTypes.Output)]
public partial class ArtifactWindow
{
    public const int PIN_OUT_EQUIP = 500, PIN_OUT_FILTER = 810;

    public VIDA_Button? SelectButton, ReleaseButton, mButtonAutoEquip;
    public Toggle? ToggleExcludeEquiped;

    /// <summary>What the chosen artifact would change, if it took the place of another.</summary>
    public GameObject? DifferenceObject;
    public StatusList? Difference;

    /// <summary>Holds the pages on which an artifact grows.</summary>
    public GameObject mProcessWindow;

    private ArtifactData?[] mWorn = [];
    private int mSlot;

    /// <summary>Told of the artifact for the slot; none empties it.</summary>
    public Action<ArtifactData?, ArtifactTypes>? OnEquip { get; set; }

    public Action? OnDestroyCallBack { get; set; }
    public UnitData? OwnerUnitData { get; private set; }
    public int OwnerUnitJobIndex { get; private set; }

    /// <summary>The slot that the window was opened for.</summary>
    public ArtifactTypes SelectArtifactSlot { get; set; }

    public bool IsEnbBtnArtiStrengthen { get; set; } = true;

    private JobData? OwnerJob => OwnerUnitData?.GetJobData(OwnerUnitJobIndex);

    /// <summary>The tags that let all rarities of a kind through; or of all kinds, without one.</summary>
    public static string[] SetEquipArtifactFiltersOnly(JobData job, ArtifactTypes type) =>
    [
        .. Enumerable.Range(0, RarityParam.MAX_RARITY).Select(static rarity => $"RARE:{rarity}"),
        .. type == ArtifactTypes.None ? job.Artifacts.Select(static (_, slot) => $"TYPE:{slot + 1}") : [$"TYPE:{type}"],
    ];

    public string[] SetEquipArtifactFilters(JobData job, ArtifactTypes type)
    {
        SelectSlotArtifactType = type;
        Fire(PIN_OUT_FILTER + (int)type);
        return SetEquipArtifactFiltersOnly(job, type);
    }

    public void SetOwnerUnit(UnitData unit, int jobIndex)
    {
        (OwnerUnitData, OwnerUnitJobIndex) = (unit, jobIndex);
        DataSource.Bind(GameObject, unit);
        foreach (var list in Lists) list.Rules.CurrentOwner = unit;
        mButtonAutoEquip.OrNull()?.Interactable = AutoEquipArtifacts.CreateAutoEquipArtifacts(unit, jobIndex) is [not null, ..];
        if (this.Get<SerializeValueBehaviour>()?.m_List is not { } values) return;
        values.SetObject(ArtifactSVB_Key.UNIT, unit);
        values.SetObject(ArtifactSVB_Key.JOB_INDEX, jobIndex);
    }

    /// <summary>Begins with what is in the slot, and rules out what the others forbid.</summary>
    /// <param name="view">What the unit's slots show.</param>
    public void PrepareSlot(int slot, ArtifactData?[] view)
    {
        (mWorn, mSlot, SelectArtifactSlot) = (view, slot, JobData.ARTIFACT_SLOT_TYPES[slot]);
        ReleaseButton.OrNull()?.Interactable = view[slot] != null;
        if (Lists.FirstOrDefault() is not { } list || OwnerJob is not { } job) return;
        list.Rules.FiltersPriority = SetEquipArtifactFilters(job, view[slot]?.ArtifactParam?.type ?? ArtifactTypes.None);
        list.Rules.ExcludeBeside(view.Where((_, other) => other != slot).Select(static artifact => artifact?.ArtifactParam).OfType<ArtifactParam>());
        list.SetSelection([Player.FindArtifactByUniqueID(view[slot]?.UniqueID ?? 0)], invoke: true, focus: true);
    }

    public void EquipArtifact()
    {
        if (IsBusy) return;
        if (GetSelectedArtifacts() is not [var artifact, ..])
        {
            EndEquip();
            return;
        }
        Player.FindOwner(artifact, out var wearer, out var job);
        if (OwnerUnitData != null && wearer?.UniqueID == OwnerUnitData.UniqueID && job?.UniqueID == OwnerJob?.UniqueID) EndEquip();
        else if (OwnerUnitData != null && !artifact.CheckEnableEquip(OwnerUnitData, OwnerUnitJobIndex)) Refuse("sys.ARTI_CANT_EQUIP");
        else if (wearer != null) Confirm(() => OnEquipArtifactAccept(artifact), "sys.ARTI_EQUIP_CONFIRM", wearer.UnitParam.name, job!.Name!);
        else OnEquipArtifactAccept(artifact);
    }

    public void UnequipArtifact()
    {
        if (IsBusy) return;
        if (OwnerJob?.Artifacts.Any(static id => id != 0) == true) OnEquip?.Invoke(null, SelectArtifactSlot);
        EndEquip();
    }

    public void EndEquip() => Fire(PIN_OUT_EQUIP);

    private void ShowDifference(ArtifactData? artifact)
    {
        var replaced = artifact is null ? null : mWorn.ElementAtOrDefault(ArtifactSlots.PlaceFor(artifact, mWorn, mSlot));
        bool changes = OwnerUnitData != null && replaced != null && Array.TrueForAll(mWorn, worn => worn?.UniqueID != artifact!.UniqueID);
        GameUtility.SetGameObjectActive(DifferenceObject, changes);
        if (changes) Difference.OrNull()?.SetValues(OwnerUnitData!.TryArtifacts(ArtifactSlots.Replace(mWorn, mSlot, artifact)), new BaseStatus());
    }

    private void OnEquipArtifactAccept(ArtifactData artifact)
    {
        OnEquip?.Invoke(artifact, SelectArtifactSlot);
        EndEquip();
    }

    private void StartExcludeEquiped()
    {
        if (ToggleExcludeEquiped == null) return;
        ToggleExcludeEquiped.Changed.Add(OnExcludeEquipedValueChanged);
        ToggleExcludeEquiped.IsOn = PlayerPrefsUtility.GetInt(PlayerPrefsUtility.ARTIFACT_EXCLUDE_EQUIPED, 0) != 0;
    }

    private void OnExcludeEquipedValueChanged(bool isOn)
    {
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.ARTIFACT_EXCLUDE_EQUIPED, isOn ? 1 : 0);
        foreach (var list in Lists) list.Rules.ExcludeEquiped = isOn;
        RefreshArtifactList();
    }
}

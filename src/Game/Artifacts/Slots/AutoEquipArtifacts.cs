namespace VIDA;

/// <summary>Proposes artifacts for the unit and job in the values of its object, and leaves the proposal there.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_OUT_INITIALIZED, "初期化完了", PinTypes.Output)]
[Pin(PIN_OUT_DETAIL, "詳細表示", PinTypes.Output)]
public class AutoEquipArtifacts : Screen
{
    public const int PIN_IN_INIT = 0, PIN_OUT_INITIALIZED = 101, PIN_OUT_DETAIL = 111;

    public ArtifactIconNode ArtifactIconTemplate;

    /// <summary>First what is recommended, then what has an ability for this very unit, then the strongest that is free.</summary>
    /// <returns>An entry for each slot, or none at all while the first is locked.</returns>
    public static List<ArtifactData?> CreateAutoEquipArtifacts(UnitData? unit, int job_index)
    {
        if (unit?.GetJobData(job_index) is not { } job) return [];
        int slot_max = Hub.MasterParam.FixParam.EquipArtifactSlotUnlock?.Length ?? 0;
        int slot_count = Enumerable.Range(0, slot_max).TakeWhile(slot => !ArtifactSlots.IsLockedArtifactSlot(slot, job, unit)).Count();
        if (slot_count == 0) return [];

        List<ArtifactData> pool =
        [
            .. Hub.Player.Artifacts.Where(artifact => artifact.CheckEnableEquip(unit, job_index) && !artifact.IsUsedInGvG && IsFree(artifact))
                .OrderByDescending(static artifact => (artifact.Lv, artifact.ArtifactParam!.rareini)),
        ];
        var recommended = Hub.MasterParam.GetRecommendedArtifactParams(unit);
        var types = JobData.ARTIFACT_SLOT_TYPES;
        var wishes = types.SelectMany(type => recommended.GetRecommendArtifacts(pool, type, slot_count))
            .Concat(types.SelectMany(type => recommended.GetMasterAbilityArtifacts(pool, type, slot_count)))
            .Concat(types.SelectMany(type => pool.Where(artifact => artifact.ArtifactParam!.type == type)));

        // One weapon, one armour, and no accessory twice.
        var chosen = wishes.DistinctBy(static artifact => artifact.ArtifactParam is { type: ArtifactTypes.Accessory } param ? param.iname : $"{artifact.ArtifactParam!.type}")
            .Take(slot_count).OrderBy(static artifact => artifact.ArtifactParam!.type).ToList();
        return [.. Enumerable.Range(0, slot_max).Select(slot => chosen.ElementAtOrDefault(slot))];

        bool IsFree(ArtifactData artifact) =>
            !Hub.Player.FindOwner(artifact, out var wearer, out var wornIn) || (wearer!.UniqueID == unit.UniqueID && wornIn?.UniqueID == job.UniqueID);
    }

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_INIT) return;
        Init();
        Fire(PIN_OUT_INITIALIZED);
    }

    private void Init()
    {
        if (this.Get<SerializeValueBehaviour>()?.m_List is not { } values) return;
        var proposal = CreateAutoEquipArtifacts(values.GetObject<UnitData>(ArtifactSVB_Key.UNIT), values.GetObject<int>(ArtifactSVB_Key.JOB_INDEX));
        values.SetObject(ArtifactSVB_Key.ARTIFACTS, proposal);
        ArtifactIconTemplate.Repeat(proposal.OfType<ArtifactData>(), (node, artifact) =>
        {
            node.Setup(artifact);
            Popup.Bind(node.Get<VIDA_Button>(), () => OnClickItem(artifact));
        });
    }

    private void OnClickItem(ArtifactData artifact)
    {
        GlobalVars.SelectedArtifactUniqueID.Set(artifact.UniqueID);
        Popup.Open<ArtifactDetailWindow>(ArtifactDetailWindow.PATH, this);
        Fire(PIN_OUT_DETAIL);
    }
}

namespace VIDA;

// The teams that the player keeps ready, and the one that sets out next.
public partial class GvGManager
{
    public List<GvGPresetPartyUnits> GvGPresetList { get; } = [];

    /// <summary>Places in the list: of the team that is shown, of the one that is to be stored next, and of the one that got a new name.</summary>
    public int GvGPresetIndex { get; set; }
    public int GvGPresetOldIndex { get; set; }
    public int GvGPresetRenameIndex { get; set; }

    /// <summary>While teams are only prepared, what has fought today can be put on all the same.</summary>
    public bool IsGvGPresetEditor { get; set; }
    public bool IsGvGUsedNotSelect => !IsGvGPresetEditor;

    /// <summary>The party that is out, as the server last told of it.</summary>
    public GvGParty? SelfParty { get; set; }

    /// <summary>Who has won goes on as they are, until they are beaten.</summary>
    private bool IsConsecutiveWins => SelfParty is { WinNum: > 0, Units.Count: > 0 };

    /// <summary>They attack the chosen place. For a guard, others are needed.</summary>
    public bool GoesOnAsItIs => IsConsecutiveWins && NodeDataList.Exists(node => node.NodeId == SelectNodeId && !node.IsOwn);

    /// <summary>The units that the party's window has handed over for the next attack or guard, with what they wear.</summary>
    public List<JSON_GvGUnitOverWriteData> EditParty { get; private set; } = [];

    /// <summary>Units are always taken over. The name of a team that is known here stays.</summary>
    public void SetupPresetParty(JSON_GvGPresetPartyUnits[]? parties)
    {
        foreach (var json in parties ?? [])
        {
            if (GvGPresetList.Find(known => known.PartyNo == json.party_no) is { } preset) preset.OverWriteUnits(json.units);
            else if (new GvGPresetPartyUnits() is var added && added.Deserialize(json)) GvGPresetList.Add(added);
        }
    }

    /// <summary>The number of the first team that has the unit, or 0.</summary>
    public int GetPresetPartyNum(long uniqueId) => GvGPresetList.Find(preset => preset.Units.Contains(uniqueId))?.PartyNo ?? 0;

    public void SetPresetEntryParty(long[] ids, int number)
    {
        GvGPresetList.RemoveAll(preset => preset.PartyNo == number);
        SetupPresetParty([new() { party_no = number, units = ids, name = "" }]);
    }

    public void SetOverWriteParty(PartyOverWrite? party) => EditParty = ConvertOverWriteUnits(party?.Units);

    public static List<JSON_GvGUnitOverWriteData> ConvertOverWriteUnits(UnitOverWriteData?[]? units) => [.. (units ?? []).OfType<UnitOverWriteData>()
        .Where(static unit => unit.UniqueID != 0).Select(static unit => new JSON_GvGUnitOverWriteData
        {
            unit_iid = unit.UniqueID, job_iid = unit.JobUniqueID, abils = unit.Abilities ?? [], artifacts = unit.Artifacts ?? [], runes = unit.Runes ?? [],
            concept_cards = unit.CreateConceptCardIds(), is_leaderskill = unit.LeaderSkillIsConceptCard ? 1 : 0,
            invalid_skills = unit.InvalidSkill?.ConvertJsonInvaldSkillData(EInvalidSkillApplyType.GvG)!,
        })];
}

namespace VIDA;

/// <summary>A team that the player keeps ready for the war. Number 0 is the one that was formed last for an attack or a guard.</summary>
public class GvGPresetPartyUnits
{
    public int PartyNo { get; private set; }

    /// <summary>One for each place, 0 for an empty one.</summary>
    public long[] Units { get; private set; } = [];
    public string Name { get; set; } = "";

    /// <summary>As the player reads it.</summary>
    public string Title => string.IsNullOrEmpty(Name) ? PartyUtility.CreateDefaultPartyNameFromIndex(PartyNo - 1) : Name;

    public bool Deserialize(JSON_GvGPresetPartyUnits? json)
    {
        if (json is null) return false;
        (PartyNo, Units, Name) = (json.party_no, json.units ?? [], json.name ?? "");
        return true;
    }

    public bool Deserialize(PartyEditData? team, int number)
    {
        if (team is null) return false;
        (PartyNo, Units, Name) = (number, [.. team.Units.Select(static unit => unit?.UniqueID ?? 0)], team.Name);
        return true;
    }

    public bool OverWriteUnits(long[]? ids)
    {
        if (ids is null) return false;
        Units = [.. ids];
        return true;
    }
}

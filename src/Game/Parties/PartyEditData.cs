namespace VIDA;

/// <summary>A team that a party screen edits, in the slots of a stored party.</summary>
public partial class PartyEditData
{
    public UnitData?[] Units;

    /// <summary>Shared by all teams of a kind.</summary>
    public PartyData PartyData;
    public string Name;

    public PartyEditData(string name, PartyData party)
    {
        Units = party.ToUnits();
        PartyData = party;
        Name = name;
    }

    public PartyEditData(UnitData?[] src, string name, PartyData party)
    {
        Units = new UnitData?[party.MAX_UNIT];
        PartyData = party;
        Name = name;
        SetUnits(src);
    }

    /// <summary>Takes the units and closes gaps, among main and sub members apart.</summary>
    public void SetUnits(UnitData?[] src)
    {
        SetUnitsForce(src);
        Pack(PartyData.MAINMEMBER_START, PartyData.MAX_MAINMEMBER);
        Pack(PartyData.SUBMEMBER_START, PartyData.MAX_SUBMEMBER);
    }

    /// <summary>Takes the units as they stand.</summary>
    public void SetUnitsForce(UnitData?[] src) => Array.Copy(src, Units, Math.Min(src.Length, Units.Length));

    public int IndexOf(UnitData unit) => Array.FindIndex(Units, held => held?.UniqueID == unit.UniqueID);

    public int GetMainMemberCount() => MainSlots.Count(unit => unit != null);

    public int GetSubMemberCount() => SubSlots.Count(unit => unit != null);

    /// <summary>The place among the main members, or -1.</summary>
    public int GetMainSlotNum(long uniqueID) => MainSlots.FindLastIndex(unit => unit?.UniqueID == uniqueID);

    /// <summary>The place among the sub members, or -1.</summary>
    public int GetSubSlotNum(long uniqueID) => SubSlots.FindLastIndex(unit => unit?.UniqueID == uniqueID);

    public bool IsSubSlot(int slot) => slot >= PartyData.SUBMEMBER_START && slot <= PartyData.SUBMEMBER_END;

    public void Reset() => Array.Clear(Units);

    private List<UnitData?> MainSlots => [.. Units.Skip(PartyData.MAINMEMBER_START).Take(PartyData.MAX_MAINMEMBER)];
    private List<UnitData?> SubSlots => [.. Units.Skip(PartyData.SUBMEMBER_START).Take(PartyData.MAX_SUBMEMBER)];

    private void Pack(int start, int count)
    {
        var range = Units.AsSpan(start, count);
        var units = range.ToArray().OfType<UnitData>().ToArray();
        range.Clear();
        units.CopyTo(range!);
    }
}

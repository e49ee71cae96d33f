namespace VIDA;

/// <summary>
/// The party that the server stores for one kind of battle: unique ids only, in slots whose layout is fixed by the kind. Main
/// members come first, then sub members; some of the main members may wait instead of fighting.
/// </summary>
public partial class PartyData
{
    public const int SYS_MAINMEMBER_MAX = 5;

    private readonly long[] UniqueIDs;

    public PartyData(PlayerPartyTypes type, VS_MODE vsMode = VS_MODE.THREE_ON_THREE)
    {
        (MAX_MAINMEMBER, MAX_SUBMEMBER) = type switch
        {
            PlayerPartyTypes.Arena or PlayerPartyTypes.GvG => (3, 0),
            PlayerPartyTypes.Tower or PlayerPartyTypes.Raid or PlayerPartyTypes.GuildRaid or PlayerPartyTypes.WorldRaid => (5, 2),
            PlayerPartyTypes.Versus => (5, 0),
            PlayerPartyTypes.MultiTower => (2, 1),
            PlayerPartyTypes.Ordeal or PlayerPartyTypes.Adventure => (4, 0),
            PlayerPartyTypes.RankMatch => (vsMode == VS_MODE.FIVE_ON_FIVE ? 5 : 3, 0),
            PlayerPartyTypes.GuildTraining => (30, 0),
            _ => (4, 2),
        };
        if (type is PlayerPartyTypes.Versus or PlayerPartyTypes.RankMatch) (VSWAITMEMBER_START, VSWAITMEMBER_END) = (3, MAX_MAINMEMBER);
        if (type == PlayerPartyTypes.Arena) ARENAWAITMEMBER = 3;
        UniqueIDs = new long[MAX_UNIT];
    }

    public int MAX_MAINMEMBER { get; }
    public int MAX_SUBMEMBER { get; }
    public int MAX_UNIT => MAX_MAINMEMBER + MAX_SUBMEMBER;
    public int MAINMEMBER_START => 0;
    public int MAINMEMBER_END => MAX_MAINMEMBER - 1;
    public int SUBMEMBER_START => MAX_MAINMEMBER;

    /// <summary>Lies below the start when there are no sub members.</summary>
    public int SUBMEMBER_END => MAX_UNIT - 1;

    /// <summary>Against other players: how many fight. The slots from here on wait.</summary>
    public int VSWAITMEMBER_START { get; }
    public int VSWAITMEMBER_END { get; }

    public int ARENAWAITMEMBER { get; }
    public string Name { get; set; }
    public int LeaderIndex { get; private set; }
    public PlayerPartyTypes PartyType { get; set; }

    /// <summary>The player's current party.</summary>
    public bool Selected { get; set; }

    /// <summary>The party that defends in the arena.</summary>
    public bool IsDefense { get; set; }

    public int Num => UniqueIDs.Count(id => id != 0);

    public virtual long CombatPower => PartyUtility.CalcTotalCombatPower(ToUnits());

    public void Deserialize(Json_Party? json)
    {
        Reset();
        if (json == null) throw new InvalidCastException();
        LeaderIndex = 0;
        var units = json.units ?? [];
        Array.Copy(units, UniqueIDs, Math.Min(units.Length, MAX_UNIT));
        Selected = json.flg_sel != 0;
        IsDefense = json.flg_seldef != 0;
    }

    public void Reset() => Array.Clear(UniqueIDs);

    public void SetParty(PartyData? src)
    {
        if (src == null) return;
        var ids = Enumerable.Range(0, MAX_UNIT).Select(src.GetUnitUniqueID).ToArray();
        ids.CopyTo(UniqueIDs, 0);
    }

    public long GetUnitUniqueID(int index) => (uint)index < (uint)MAX_UNIT ? UniqueIDs[index] : 0;

    public void SetUnitUniqueID(int index, long uniqueID)
    {
        if ((uint)index < (uint)MAX_UNIT) UniqueIDs[index] = uniqueID;
    }

    /// <summary>0 finds the first empty slot.</summary>
    public int FindPartyUnit(long uniqueID) => Array.IndexOf(UniqueIDs, uniqueID);

    public bool IsPartyUnit(long uniqueID) => FindPartyUnit(uniqueID) != -1;

    public bool IsSub(long uniqueID) => FindPartyUnit(uniqueID) >= MAX_MAINMEMBER;

    public bool IsSub(UnitData unit) => IsSub(unit.UniqueID);

    public UnitData?[] ToUnits()
    {
        var player = GameManager.Instance.Player;
        return [.. UniqueIDs.Select(id => id < 1 ? null : player.FindUnitDataByUniqueID(id))];
    }
}

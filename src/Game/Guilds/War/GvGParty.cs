namespace VIDA;

/// <summary>A party that fights for its guild; its units keep their wounds from battle to battle.</summary>
public class GvGParty
{
    public long Id { get; set; }

    /// <summary>Battles won in a row. Each tires it.</summary>
    public int WinNum { get; set; }
    public int BeatNum { get; set; }
    public GuildMemberData.eRole RoleId { get; set; }
    public string PlayerName { get; set; } = "";
    public List<GvGPartyUnit> Units { get; } = [];

    public static GvGParty From(JSON_GvGParty json)
    {
        var party = new GvGParty { Id = json.id, WinNum = json.win_num, BeatNum = json.beat_num, RoleId = (GuildMemberData.eRole)json.role, PlayerName = json.name ?? "" };
        if (json.is_npc != 0)
        {
            (party.RoleId, party.PlayerName) = (GuildMemberData.eRole.MEMBER, LocalizedText.Get("sys.GVG_WARDENS"));
            foreach (var warden in json.npc_units ?? [])
            {
                if (GvGNPCUnitParam.CreateNPCUnitData(warden.iid) is not { } unit) continue;
                unit.HP = warden.hp;
                party.Units.Add(unit);
            }
            return party;
        }
        foreach (var told in (json.units ?? []).Where(static unit => unit is { iid: not 0 }))
        {
            var unit = new GvGPartyUnit { HP = told.hp, IsNotFindUniqueID = true };
            unit.Deserialize(told);
            party.Units.Add(unit);
        }
        return party;
    }
}

public class GvGPartyUnit : UnitData
{
    /// <summary>-1 when it is unhurt.</summary>
    public int HP { get; set; } = -1;
}

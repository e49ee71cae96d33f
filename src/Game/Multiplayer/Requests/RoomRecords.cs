namespace VIDA;

/// <summary>A room that looks for players, as the game server lists it.</summary>
public class MultiPlayAPIRoom
{
    public const string LOCKED = "1";

    public int roomid;
    public string comment = "";
    public Quest quest = new();
    public string pwd_hash = "";

    /// <summary>With a limit, every unit has to have that level.</summary>
    public int limit, unitlv;

    /// <summary>Only those may join who have won the quest.</summary>
    public int clear;
    public int is_clear, floor, btl_speed, enable_auto, num;
    public Owner? owner;

    public static bool IsLocked(string? pwd) => pwd == LOCKED;

    public class Quest
    {
        public string iname = "";
    }

    public class Owner
    {
        public string name = "", level = "";
        public Json_Unit[]? units;
    }
}

/// <summary>A battle as a player finds it again: with the number and the seat that they had.</summary>
public class Json_BtlInfo_Multi : Json_BtlInfo
{
    public string plid = "", seat = "";
    public int floor;
}

/// <summary>Another player's units, which the machine leads on a free seat.</summary>
public class MultiSupportData
{
    public string UID { get; private set; } = "";
    public string FUID { get; private set; } = "";
    public string Name { get; private set; } = "";
    public int Lv { get; private set; }
    public List<UnitData> Units { get; private set; } = [];
    public ViewGuildData? Guild { get; private set; }
    public bool IsFriend { get; private set; }
    public int Cost { get; private set; }

    /// <summary>The units show what they are worth to their owner, not to the player.</summary>
    public bool Deserialize(JSON_MultiSupport? json)
    {
        if (json?.units is null) return false;
        UID = json.uid;
        FUID = json.fuid;
        Name = json.name;
        Lv = json.lv;
        Cost = json.cost;
        IsFriend = json.isFriend != 0;
        Guild = ViewGuildData.From(json.guild);
        foreach (var unit in json.units.OfType<Json_Unit>()) (unit.adv_dbs, unit.bonds) = (json.adventure_areas, json.bonds);
        Units = [.. json.units.Select(static unit => new PhotonPlayerData.UnitDataElem { unitJson = unit }.unit).OfType<UnitData>()];
        return Units.Count > 0;
    }
}

/*
 * Describes a floor of the versus ladder: the keys won and lost on it, where a player falls to,
 * and the items it gives. Items are held as parallel arrays, in which a name and its count share
 * an index. Deserialize copies each pair through Items and turns the type names of season and
 * arrival items into enum values through Kind. The small classes at the end only carry data about
 * a finished match and about friends.
 */
namespace VIDA;

/// <summary>
/// Kind matches these names with the text in the rows, whatever its case, so renaming a member
/// breaks the rows that use the old name.
/// </summary>
public enum VERSUS_ITEM_TYPE { item, gold, coin, unit, artifact, award }

/// <summary>A floor of the ladder that is climbed by beating other players.</summary>
public class VersusTowerParam
{
    public string VersusTowerID;
    public string FloorName;
    public int Floor;

    /// <summary>Keys that lead upwards; 0 on the top floor.</summary>
    public int RankupNum;
    public int WinNum;
    public int LoseNum;
    public int BonusNum;
    public int DownFloor;
    public int ResetFloor;
    public string[]? WinIteminame;
    public int[]? WinItemNum;

    /// <summary>For a match that is not won.</summary>
    public string[]? JoinIteminame;
    public int[]? JoinItemNum;

    /// <summary>For every match.</summary>
    public string[]? SpIteminame;
    public int[]? SpItemnum;
    public string[]? SeasonIteminame;
    public VERSUS_ITEM_TYPE[]? SeasonItemType;
    public int[]? SeasonItemnum;
    public string? ArrivalIteminame;
    public VERSUS_ITEM_TYPE ArrivalItemType;
    public int ArrivalItemNum;

    public void Deserialize(JSON_VersusTowerParam? json)
    {
        if (json == null) return;
        VersusTowerID = json.vstower_id;
        FloorName = json.iname;
        Floor = json.floor;
        RankupNum = json.rankup_num;
        WinNum = json.win_num;
        LoseNum = json.lose_num;
        BonusNum = json.bonus_num;
        DownFloor = json.downfloor;
        ResetFloor = json.resetfloor;
        (WinIteminame, WinItemNum) = Items("WinItem", json.winitem, json.win_itemnum);
        (JoinIteminame, JoinItemNum) = Items("LoseItem", json.joinitem, json.join_itemnum);
        (SpIteminame, SpItemnum) = Items("SpecialItem", json.spbtl_item, json.spbtl_itemnum);
        // Season items without types are passed over, which leaves all three season arrays null on
        // a new object.
        if (json.season_itype != null) (SeasonIteminame, SeasonItemnum) = Items("SeasonItem", json.season_item, json.season_itemnum);
        // A type that Kind doesn't know throws here, and the arrival item below is then not read.
        if (SeasonIteminame != null) SeasonItemType = Array.ConvertAll(json.season_itype!, Kind);
        // Without an arrival item the type stays at item, the enum's zero, so ArrivalIteminame is
        // what tells whether there is one.
        if (!string.IsNullOrEmpty(json.arrival_item)) (ArrivalIteminame, ArrivalItemType, ArrivalItemNum) = (json.arrival_item, Kind(json.arrival_type), json.arrival_num);
    }

    private static VERSUS_ITEM_TYPE Kind(string name) => Enum.Parse<VERSUS_ITEM_TYPE>(name, ignoreCase: true);

    private static (string[]?, int[]?) Items(string kind, string[]? names, int[]? counts)
    {
        // It takes both arrays or neither: if one is missing, both results are null.
        if (names == null || counts == null) return default;
        // Unequal lengths are only logged. Three names with two counts come back as they are, so a
        // reader can't take one length for both.
        if (names.Length != counts.Length) DebugUtility.Log($"VersusTower Param [ {kind} ] is Invalid");
        return ([.. names], [.. counts]);
    }
}

/// <summary>Where the last match on the ladder left the player.</summary>
public class VsTowerMatchEndParam
{
    public bool rankup;
    public bool winbonus;
    public int key;
    public int floor;
    public int arravied;
}

/// <summary>A friend on the ladder.</summary>
public class VersusFriendScore
{
    public string name;
    public string floor;
    public UnitData unit;
}

public class Json_VersusFriendScore
{
    public string uid;
    public string floor;
    public string name;
    public Json_Unit unit;
}

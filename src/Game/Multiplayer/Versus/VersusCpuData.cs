/*
 * Turns the server's rows of machine-played opponents into objects for battle and display.
 * Json_VersusCpu holds the rows, and Deserialize fills one VersusCpuData from one of them.
 */
namespace VIDA;

/// <summary>An opponent played by the machine.</summary>
public class VersusCpuData : ICombatPowerContent
{
    public string Name;
    public int Lv;

    /// <summary>The leader first.</summary>
    public UnitData[] Units = [];
    public int[]? Place;
    public int Score;

    /// <summary>The number by which the server knows it.</summary>
    public int Deck;
    public int RankMatchNpcId;
    public string? AwardId;

    public long CombatPower => PartyUtility.CalcTotalCombatPower(Units);

    /// <summary>
    /// The caller's idx becomes the Deck. RankMatchNpcId and AwardId have no column in the row and
    /// stay untouched.
    /// </summary>
    public bool Deserialize(Json_VersusCpuData? json, int idx)
    {
        if (json == null) return false;
        Name = json.name;
        Lv = json.lv;
        Deck = idx;
        Place = json.place?.ToArray();
        Score = json.score;
        // Dummy adventure and bond data replace the row's own, and must do so before the unit
        // reads the row.
        Units = MasterRows.Each(json.units, static (UnitData unit, Json_Unit row) =>
        {
            (row.adv_dbs, row.bonds) = ([AdventureDataBase.CreateDummyData().Serialize()], [BondData.CreateDummyData().Serialize()]);
            unit.Deserialize(row);
        });
        return true;
    }
}

public class Json_VersusCpu
{
    public Json_VersusCpuData[] comenemies;
}

public class Json_VersusCpuData
{
    public string name;
    public int lv;
    public Json_Unit[] units;
    public int[] place;
    public int score;
}

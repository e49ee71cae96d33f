/*
 * Holds an arena opponent, filled from a server row by Deserialize and written back as compact
 * JSON by Serialize. Deserialize copies the plain fields first, then builds up to three units and
 * adds up their attack. CombatPower is worked out from the units at each read, whereas TotalAtk is
 * stored.
 */
using System.Globalization;
using System.Text;

namespace VIDA;

/// <summary>Another player whose party can be fought in the arena.</summary>
public partial class ArenaPlayer : ICombatPowerContent
{
    public UnitData?[] Unit = new UnitData?[3];
    public string result;
    public string FUID;
    public string PlayerName;
    public int PlayerLevel;
    public int ArenaRank;
    public int TotalAtk;
    public DateTime battle_at;
    public string SelectAward;
    public ViewGuildData? ViewGuild;

    public long CombatPower => PartyUtility.CalcTotalCombatPower(Unit);

    /// <summary>
    /// Empty slots are skipped, so positions are lost: with slots 0 and 2 filled, the array holds
    /// two units. Name, award, guild and battle time aren't written.
    /// </summary>
    public void Serialize(StringBuilder text) => text.Append(CultureInfo.InvariantCulture, $"{{\"result\":\"{result}\",\"fuid\":\"{FUID}\",\"lv\":{PlayerLevel},")
        .Append(CultureInfo.InvariantCulture, $"\"rank\":{ArenaRank},\"units\":[").AppendJoin(',', Unit.OfType<UnitData>().Select(static unit => unit.Serialize())).Append("]}");

    public void Deserialize(Json_ArenaPlayer? json)
    {
        if (json == null) throw new InvalidJSONException();
        FUID = json.fuid;
        PlayerName = json.name;
        PlayerLevel = json.lv;
        ArenaRank = json.rank;
        TotalAtk = 0;
        (result, battle_at, SelectAward) = (json.result, GameUtility.UnixtimeToLocalTime(json.btl_at), json.award);
        // When no guild comes out of the row, the one already held stays.
        ViewGuild = ViewGuildData.From(json.guild) ?? ViewGuild;
        foreach (var (slot, row) in (json.units ?? []).Take(Unit.Length).Index())
        {
            // A null row still uses up its position, so later units keep their slots.
            if (row == null)
            {
                DebugUtility.LogWarning("Unit is NULL");
                continue;
            }
            var unit = Unit[slot] = new UnitData();
            unit.Deserialize(row);
            unit.SetJob(PlayerPartyTypes.ArenaDef);
            // Status is read after SetJob, with the defence job in place. Units with atk 300, mag
            // 200 and atk 100, mag 50 give 650.
            TotalAtk += unit.Status.param.atk + unit.Status.param.mag;
        }
    }
}

public class Json_ArenaPlayer
{
    public string result;
    public string fuid;
    public string name;
    public int lv;
    public int rank;
    public Json_Unit[] units;
    public long btl_at;
    public string award;
    public JSON_ViewGuild guild;
}

public class JSON_ArenaRanking
{
    public Json_ArenaPlayer[] coloenemies;
}

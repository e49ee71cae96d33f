/*
 * Describes one placed unit as the map file stores it, with the records for abilities, lock
 * conditions, scripted actions and patrol nested inside. Some names have a meaning of their own:
 * the prefix enemy_ marks a place to be filled by a draw, and EMPTY a draw that yields nothing.
 * InPlaceOf builds the record that takes a symbol's place, and ToCondition turns a lock record
 * into the object that is tested in play.
 */
using System.Globalization;

namespace VIDA;

/// <summary>A unit that a map places: an enemy, an ally, a gimmick or the symbol of one that is drawn.</summary>
public sealed class JSON_MapEnemyUnit : JSON_MapPartyUnit
{
    public string iname = "";
    public int side;
    public int lv;
    public int rare;
    public int awake;
    public int elem;
    public int exp;
    public int gems;
    public int gold;
    public int search;
    public int ctrl;
    public int no_st_drop;
    public int no_disp_drop;
    public string drop = "";
    public int notice_damage;
    public string[]? notice_members;
    public JSON_EquipAbility[]? abils;
    public JSON_AIActionTable? acttbl;
    public JSON_AIPatrolTable? patrol;
    public string fskl = "";
    /// <summary>
    /// Share in a weighted draw; units at zero or below are left out of the candidates.
    /// </summary>
    public short weight;
    /// <summary>
    /// For a unit in inf_deck, the number by which a spawn group's deck selects it.
    /// </summary>
    public byte tag;
    public int spawn_max;
    public MapBreakObj? break_obj;
    public int need_dead;
    public int is_raid_boss;
    public int withdraw_drop;

    /// <summary>Stands for an enemy that the server draws.</summary>
    public bool IsRandSymbol => iname.StartsWith("enemy_", StringComparison.Ordinal);

    /// <summary>
    /// Reads the number after the last underscore: enemy_a_3 gives 3, while enemy_a and names
    /// without the prefix give -1.
    /// </summary>
    public int RandTagIndex => IsRandSymbol &&
        int.TryParse(iname.AsSpan(iname.LastIndexOf('_') + 1), CultureInfo.InvariantCulture, out int index) ? index : -1;

    public bool IsEmptySymbol => iname == "EMPTY";

    /// <summary>Copies the whole record but stands where another stood, under its name and entry conditions.</summary>
    public JSON_MapEnemyUnit InPlaceOf(JSON_MapEnemyUnit symbol)
    {
        // Works on a new object because one deck entry may be drawn for several places, and
        // writing a position into the entry itself would affect them all.
        var copy = RecordJson.Read<JSON_MapEnemyUnit>(RecordJson.Write(this));
        copy.x = symbol.x;
        copy.y = symbol.y;
        copy.dir = symbol.dir;
        copy.name = symbol.name;
        (copy.entries, copy.entries_and) = (symbol.entries, symbol.entries_and);
        // The entries array is still the symbol's own, so a change to its elements shows in both
        // records.
        return copy;
    }
}

public sealed class JSON_EquipAbility
{
    public string iname = "";
    public int rank;
    public JSON_EquipSkill[]? skills;
}

public sealed class JSON_EquipSkill
{
    public string iname = "";
    public int rate;
    public JSON_SkillLockCondition? cond;
    public int check_cnt;
}

public sealed class JSON_SkillLockCondition
{
    public int type;
    public int value;
    public int[] x = [-1];
    public int[] y = [-1];

    /// <summary>The condition of the game, or none when this one never locks.</summary>
    public SkillLockCondition? ToCondition()
    {
        if (type == 0) return null;
        var condition = new SkillLockCondition();
        CopyTo(condition);
        return condition;
    }

    /// <summary>
    /// Fills new lists, so later changes to the condition's cells do not reach this record. The
    /// unlock flag of the target stays as it is.
    /// </summary>
    public void CopyTo(SkillLockCondition dsc) => (dsc.type, dsc.value, dsc.x, dsc.y) = (type, value, [.. x], [.. y]);
}

public sealed class JSON_AIActionTable
{
    public JSON_AIAction[]? actions;
    public int looped;
}

public sealed class JSON_AIAction
{
    public string skill = "";
    public int type;
    public int turn;
    public int notBlock;
    public int noExecAct;
    public int nextActIdx;
    public int nextTurnAct;
    public int turnActIdx;
    public JSON_SkillLockCondition? cond;
}

public sealed class JSON_AIPatrolTable
{
    public AIPatrolPoint[]? routes;
    public int looped;
    public int keeped;
}

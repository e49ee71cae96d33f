/*
 * Gives the MessagePack package classes to decode the same bytes that RecordBench writes from
 * Json_Unit. With true in the attribute, members are matched by name, so a renamed field would no
 * longer be filled.
 */
using MessagePack;

namespace Bench;

/// <summary>A unit as the MessagePack package's own generator reads it.</summary>
[MessagePackObject(true)]
public class PackagedUnit
{
    public long iid;
    public string? iname;
    public int rare, plus, lv, exp, fav;
    public PackagedItem? abil, c_abil;
    public PackagedJob[]? jobs;
    public PackagedItem? select;
    public string[]? quest_clear_unlocks;
    public int elem;
    public PackagedItem[]? concept_cards, doors, door_abils;
    public int rental, favpoint;
    public string? rental_iname;
    public PackagedItem[]? runes, invalid_skills, adv_dbs, bonds;
    public int truth_equip_lv;
}

[MessagePackObject(true)]
public class PackagedJob
{
    public long iid;
    public string? iname;
    public int rank;
    public string? cur_skin;
    public PackagedItem[]? equips, abils, artis;
    public PackagedItem? select;
    public string? unit_image;
}

/// <summary>
/// One class stands in for several kinds of small record, such as the equips and abils of a job.
/// </summary>
[MessagePackObject(true)]
public class PackagedItem
{
    public long iid;
    public string? iname;
    public int exp;
}

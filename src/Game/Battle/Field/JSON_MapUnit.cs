/*
 * Holds what a map's placement file lists and answers which units can appear. ReplacedRandEnemy
 * swaps the symbols in enemy for deck entries named by a draw and changes this object in doing so,
 * while the GetMapEnemyUnits and GetRandFixedUnit queries build new arrays and leave the record
 * alone. The inf_ tables are read by InfinitySpawnManager.Init.
 */
namespace VIDA;

/// <summary>The placement file of a map.</summary>
public sealed class JSON_MapUnit
{
    public JSON_MapPartyUnit[]? party;
    public JSON_MapEnemyUnit[]? enemy;
    public JSON_MapPartyUnit[]? arena;
    public JSON_QuestMonitorCondition? w_cond;
    public JSON_QuestMonitorCondition? l_cond;
    public JSON_GimmickEvent[]? gs;
    /// <summary>
    /// Candidates for the symbols in enemy; the id of a draw result is an index into this array.
    /// </summary>
    public JSON_MapEnemyUnit[]? deck;
    /// <summary>
    /// Indexed by the number at the end of a deck unit's name; a spawn below 1 takes such units out
    /// of the candidates.
    /// </summary>
    public JSON_RandTag[]? rand_tag;
    public JSON_MapPartySubCT[]? party_subs;
    public JSON_MapTrick[]? tricks;
    public JSON_InfinitySpawnGroup[]? inf_spawn_group;
    public JSON_InfinitySpawn[]? inf_spawn;
    public JSON_MapEnemyUnit[]? inf_deck;

    public bool HasRandomEnemies => deck is { Length: > 0 } && rand_tag is { Length: > 0 };

    /// <summary>Puts the drawn enemies where their symbols stand. Null when the draw does not fit the placements.</summary>
    public JSON_MapEnemyUnit[]? ReplacedRandEnemy(RandDeckResult[]? rand_lot_result, bool delete_rand_symbol)
    {
        // Without results the placements stay as they are, and only the removal of symbols below
        // can still change them.
        foreach (var result in rand_lot_result ?? [])
        {
            // The set_id must point at a symbol in enemy and the id at a deck entry. The uint
            // casts reject negative numbers along with those past the end.
            if (enemy is null || deck is null || (uint)result.set_id >= (uint)enemy.Length || (uint)result.id >= (uint)deck.Length ||
                !enemy[result.set_id].IsRandSymbol)
            {
                DebugUtility.LogError("ランダム抽選結果と敵配置データに不整合が発生");
                // Results handled before this one have already been written into enemy.
                return null;
            }
            enemy[result.set_id] = deck[result.id].InPlaceOf(enemy[result.set_id]);
        }
        // Comes after the loop because set_id counts positions in the full array, which removal
        // would shift.
        if (delete_rand_symbol) enemy = enemy?.Where(static e => !e.IsRandSymbol).ToArray();
        return enemy;
    }

    /// <summary>All units that a draw may yield.</summary>
    public JSON_MapEnemyUnit[] GetMapEnemyUnits_AvailableRandom() =>
        [.. (deck ?? []).Where(unit => unit.weight > 0 && !IsSwitchedOff(unit.RandTagIndex))];

    /// <summary>
    /// Leaves out null and EMPTY entries. The weight is not looked at here.
    /// </summary>
    public JSON_MapEnemyUnit[] GetMapEnemyUnits_AvailableInfinitySpawn() =>
        [.. (inf_deck ?? []).Where(static unit => unit is { IsEmptySymbol: false })];

    /// <summary>Treasures, gems and things that break, which no draw changes.</summary>
    public JSON_MapEnemyUnit[] GetRandFixedUnit() =>
        [.. (enemy ?? []).Where(static unit => GameManager.Instance.MasterParam.FindUnitParam(unit.iname)?.type is
            EUnitType.Treasure or EUnitType.Gem or EUnitType.BreakObj)];

    /// <summary>
    /// A tag of -1 becomes a huge uint and so counts as switched on, like any index past the table.
    /// With spawn values 1 and 0, tag 0 stays and tag 1 is switched off; a null entry switches its
    /// tag off too.
    /// </summary>
    private bool IsSwitchedOff(int tag) => rand_tag is not null && (uint)tag < (uint)rand_tag.Length && rand_tag[tag] is not { spawn: >= 1 };
}

public sealed class JSON_RandTag
{
    public int spawn;
}

public sealed class JSON_MapTrick
{
    public string id = "";
    public int gx;
    public int gy;
    public string tag = "";

    public void CopyTo(JSON_MapTrick dst)
    {
        (dst.id, dst.tag) = (id, tag);
        (dst.gx, dst.gy) = (gx, gy);
    }
}

public sealed class JSON_InfinitySpawnGroup
{
    /// <summary>
    /// Matched against the group number of the points and the InfinitySpawnTag of units already on
    /// the field.
    /// </summary>
    public int tag;
    public int deck;
    public int interval;
    public int spawn_max;
    public int spawn_unit_num;
    public int is_spawn_at_start;
    public int is_skip_empty_at_start;
}

public sealed class JSON_InfinitySpawn
{
    public int x;
    public int y;
    public int group;
    public int dir;
}

public sealed class JSON_GimmickEvent
{
    public int ev_type;
    public string skill = "";
    public string su_iname = "";
    public string su_tag = "";
    public string st_iname = "";
    public string st_tag = "";
    public int type;
    public string cu_iname = "";
    public string cu_tag = "";
    public string ct_iname = "";
    public string ct_tag = "";
    public int count;
    public int[] x = [0];
    public int[] y = [0];
}

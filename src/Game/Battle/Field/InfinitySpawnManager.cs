/*
 * Plans reinforcements from a map's groups, points and weighted deck. Init must run first: it ties
 * points to groups and sorts the drawable deck units by tag. A refresh walks the groups in order,
 * clears their points, asks GetSpawnableCount for a number and draws that many deck indices, which
 * end up in the ReserveUnitIndexList of a point. The total reserved so far passes from group to
 * group, so earlier groups use up the shared enemy limit first. GetDeckUnit turns a reserved index
 * back into its unit.
 */
namespace VIDA;

/// <summary>
/// Keeps sending enemies. Each refresh decides how many units each group may add and reserves them at its points; the battle
/// then makes them. Every draw comes from the battle's generator, in an order that all clients share.
/// </summary>
public sealed class InfinitySpawnManager(BattleCore battle)
{
    /// <summary>No more enemies than this stand on the field while spawning.</summary>
    internal const int MostEnemies = 13;

    private JSON_MapUnit mMapSet;
    private InfinitySpawnGroupData[] mInfinitySpawnGroups = [];
    /// <summary>
    /// Deck units under their tag, which a group's deck number selects.
    /// </summary>
    private readonly Dictionary<int, List<JSON_MapEnemyUnit>> mInfinitySpawnDeck = [];

    public JSON_MapEnemyUnit[] Deck => mMapSet.inf_deck ?? [];
    public InfinitySpawnGroupData[] InfinitySpawnGroups => mInfinitySpawnGroups;

    public void Init(JSON_MapUnit mapset)
    {
        mMapSet = mapset;
        var points = (mapset.inf_spawn ?? []).Select(static json => new InfinitySpawnData(json)).ToArray();
        mInfinitySpawnGroups = [.. (mapset.inf_spawn_group ?? []).Select(json => new InfinitySpawnGroupData(json, points))];
        foreach (var unit in Deck)
        {
            // Rejects null entries as well as weights of zero or less, so Lot can cast each weight
            // to uint and sum it.
            if (unit is not { weight: > 0 }) continue;
            if (!mInfinitySpawnDeck.TryGetValue(unit.tag, out var list)) mInfinitySpawnDeck[unit.tag] = list = [];
            list.Add(unit);
        }
    }

    public void RefreshSpawnEnemyUnits(List<Unit> units)
    {
        // The actions of all units together are the clock that each group's interval is tested
        // against.
        int actions = units.Sum(static unit => unit.ActionCount), reserved = 0;
        foreach (var group in mInfinitySpawnGroups)
        {
            group.Reset();
            reserved += Reserve(group, group.GetSpawnableCount(units, reserved, actions, easy_check: false), skipEmpty: false);
        }
    }

    public void RefreshSpawnEnemyUnitsForBattleStart(List<Unit> units)
    {
        int reserved = 0;
        foreach (var group in mInfinitySpawnGroups)
        {
            group.Reset();
            if (group.is_spawn_at_start == 0) continue;
            // With easy_check the interval is not tested, so the action count of 0 has no effect.
            int count = group.GetSpawnableCount(units, reserved, 0, easy_check: true);
            reserved += Reserve(group, count, skipEmpty: group.is_skip_empty_at_start != 0);
        }
    }

    /// <summary>
    /// Compares by reference: the argument must be the very object held in Deck, and an equal copy
    /// gives -1.
    /// </summary>
    public int GetDeckIndex(JSON_MapEnemyUnit unit) => Array.FindIndex(Deck, other => ReferenceEquals(other, unit));

    public JSON_MapEnemyUnit? GetDeckUnit(int deck_index) => deck_index < 0 ? null : Deck[deck_index];

    private int Reserve(InfinitySpawnGroupData group, int count, bool skipEmpty)
    {
        // A group without drawable units leaves here before any number is taken from the
        // generator.
        if (!mInfinitySpawnDeck.TryGetValue(group.deck, out var deck)) return 0;
        // The unit is drawn before its point, because the argument is evaluated before the call.
        // Swapping the two would change the results for the same seed.
        for (int i = 0; i < count; i++) group.AddReserve(Lot(deck, skipEmpty), battle);
        // Empty draws count too, so they lower the room left for later groups in this refresh.
        return count;
    }

    /// <summary>
    /// Picks by weight and returns a deck index, or -1 for an empty symbol. With weights 3, 1 and 6
    /// the sum is 10; a draw of 23 becomes 3, the running total 3 does not exceed it but 4 does, so
    /// the second unit wins.
    /// </summary>
    private int Lot(List<JSON_MapEnemyUnit> deck, bool is_ignore_empty)
    {
        uint sum = 0, passed = 0;
        foreach (var unit in deck)
            if (!(is_ignore_empty && unit.IsEmptySymbol)) sum += (uint)unit.weight;
        uint draw = battle.GetRandom();
        // The sum is 0 when only empty symbols are listed and they are skipped. The number has
        // been drawn even so, and the method ends with -1.
        if (sum > 0) draw %= sum;
        foreach (var unit in deck)
        {
            if (is_ignore_empty && unit.IsEmptySymbol) continue;
            passed += (uint)unit.weight;
            if (passed > draw) return unit.IsEmptySymbol ? -1 : GetDeckIndex(unit);
        }
        return -1;
    }
}

public sealed class InfinitySpawnGroupData
{
    public readonly int tag;
    public readonly int deck;
    public readonly int interval;
    public readonly int spawn_max;
    public readonly int spawn_unit_num;
    public readonly int is_spawn_at_start;
    public readonly int is_skip_empty_at_start;
    private readonly List<InfinitySpawnData> mInfinitySpawns;

    public InfinitySpawnGroupData(JSON_InfinitySpawnGroup json, IEnumerable<InfinitySpawnData> points)
    {
        (tag, deck, interval) = (json.tag, json.deck, json.interval);
        (spawn_max, spawn_unit_num) = (json.spawn_max, json.spawn_unit_num);
        (is_spawn_at_start, is_skip_empty_at_start) = (json.is_spawn_at_start, json.is_skip_empty_at_start);
        mInfinitySpawns = [.. points.Where(point => point.group == tag)];
    }

    public List<InfinitySpawnData> InfinitySpawns => mInfinitySpawns;

    /// <summary>How many units the group may add now.</summary>
    public int GetSpawnableCount(List<Unit> units, int reserved_count, int act_count, bool easy_check)
    {
        // Interval 0 lets the group add units only before the first action, -1 at each refresh,
        // and any other value at its multiples: 5 passes at 0, 5 and 10 but not at 7.
        if (!easy_check && (interval switch { 0 => act_count, -1 => 0, _ => act_count % interval }) != 0) return 0;
        int alive = 0, enemies = 0;
        foreach (var unit in units)
        {
            if (unit.UnitType != EUnitType.Unit || !unit.IsEntry || unit.IsDead) continue;
            if (unit.InfinitySpawnTag == tag) alive++;
            if (unit.Side == EUnitSide.Enemy) enemies++;
        }
        // With spawn_max 4, 2 alive, 11 enemies and 1 reserved, the room is min(2, 1) = 1, so a
        // spawn_unit_num of 3 yields 1. The lower bound of 0 matters because Clamp throws when its
        // maximum is below its minimum.
        int room = Math.Max(0, Math.Min(spawn_max - alive, InfinitySpawnManager.MostEnemies - reserved_count - enemies));
        return Math.Clamp(spawn_unit_num, 0, room);
    }

    /// <summary>Gives a drawn unit one of the group's points. The point is drawn for an empty draw too.</summary>
    public void AddReserve(int deck_index, BattleCore battle)
    {
        // A group without points stops before the draw, where the remainder by zero would throw.
        if (mInfinitySpawns.Count == 0) return;
        mInfinitySpawns[(int)(battle.GetRandom() % (uint)mInfinitySpawns.Count)].AddReserveUnit(deck_index);
    }

    public void Reset()
    {
        foreach (var point in mInfinitySpawns) point.Reset();
    }
}

public sealed class InfinitySpawnData(JSON_InfinitySpawn json)
{
    public readonly int x = json.x;
    public readonly int y = json.y;
    public readonly int group = json.group;
    public readonly int dir = json.dir;
    private readonly List<int> mReserveUnitIndexList = [];

    public List<int> ReserveUnitIndexList => mReserveUnitIndexList;

    public void AddReserveUnit(int deck_index)
    {
        if (deck_index >= 0) mReserveUnitIndexList.Add(deck_index);
    }

    public void Reset() => mReserveUnitIndexList.Clear();
}

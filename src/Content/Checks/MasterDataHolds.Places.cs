/*
 * Builds a BattleMap for the places of all quests and reports starts that are beside the map,
 * blocked or taken twice, then open cells that a walk from the first party member's start doesn't
 * reach. CheckPlaces takes the starts from Starts and the walk from Reach. The quests come from
 * GameManager, so master data must have been loaded before.
 */
namespace Content.Checks;

internal sealed partial class MasterDataHolds
{
    /// <summary>Every battle begins with everybody on firm ground of their own, and wherever somebody is put later, there is a way back.</summary>
    private static void CheckPlaces(Report report)
    {
        HashSet<string> walked = [];
        foreach (var place in GameManager.Instance.Quests.SelectMany(static quest => quest.map))
        {
            var map = new BattleMap();
            if (!map.Initialize(new BattleCore(), place)) continue; // it has said why
            HashSet<Grid?> taken = [];
            foreach (var cell in Starts(map))
            {
                if (cell is null or { IsDisableStopped: true } || !taken.Add(cell))
                    report.Error(AssetPath.LocalMap(place.mapSetName), cell is null ? "somebody begins beside the map" : $"somebody begins at {cell.x},{cell.y}, where {(cell.IsDisableStopped ? "nobody can stand" : "another one is")}");
            }
            // Starts belong to the set and are checked for each place, but the ground belongs to
            // the scene and is walked once. A place without party settings is turned away first,
            // so it doesn't mark its scene as walked.
            if (map.PartyUnitSettings is not [var first, ..] || !walked.Add(place.mapSceneName)) continue;
            var reached = Reach(map, map[first.pos.x, first.pos.y]!);
            for (int i = 0; i < map.GridCount; i++)
                if (map[i] is { IsDisableStopped: false } cell && !reached.Contains(cell)) report.Error(AssetPath.LocalMap(place.mapSceneName), $"nobody gets away from {cell.x},{cell.y}");
        }
    }

    /// <summary>Where somebody gets who climbs as little as anybody.</summary>
    private static HashSet<Grid> Reach(BattleMap map, Grid start)
    {
        var (walker, reached, next) = (new Unit(), new HashSet<Grid> { start }, new Queue<Grid>([start]));
        while (next.TryDequeue(out var from))
        {
            // Adding to reached comes last: a cell that is too high from one side stays open for a
            // try from another, and none is queued twice.
            foreach (var (dx, dy) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
                if (map[from.x + dx, from.y + dy] is { IsDisableStopped: false } to && map.CheckEnableMoveHeight(walker, from, to) && reached.Add(to)) next.Enqueue(to);
        }
        return reached;
    }

    private static IEnumerable<Grid?> Starts(BattleMap map)
    {
        foreach (var setting in (map.PartyUnitSettings ?? []).Concat(map.ArenaUnitSettings ?? [])) yield return map[setting.pos.x, setting.pos.y];
        foreach (var setting in map.NPCUnitSettings ?? [])
        {
            var unit = new Unit();
            unit.Setup(null, setting);
            // An NPC may cover several cells, and each of them must be free; party and arena units
            // count with one.
            foreach (var (dx, dy) in unit.Footprint()) yield return map[unit.x + dx, unit.y + dy];
        }
    }
}

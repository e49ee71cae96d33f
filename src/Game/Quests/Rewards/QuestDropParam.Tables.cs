/*
 * Resolves a quest or map set name to its finds at a given time. GetQuestDropList and
 * GetQuestDropItemParamList join two sources: the tables under the quest's own name, and those
 * that FoesOf reaches through the quest's first map. For each list of tables, Choose picks the
 * variant and the common table that count at that time. Both Find methods complete loading first
 * and keep their answers in dictionaries that DeserializeAsync empties.
 */
using static VIDA.BattleCore;

namespace VIDA;

// From a quest or a map to what is found there at a time.
public partial class QuestDropParam
{
    public SimpleDropTableList? FindSimpleDropTables(string? key)
    {
        CompleteLoading();
        if (string.IsNullOrEmpty(key)) return null;
        // Built at the first lookup. Rows are taken in reverse, so Choose meets later rows first:
        // of two common tables with one name the earlier row wins, as it is met last.
        if (mSimpleDropTableDict.Count == 0)
            foreach (var tables in Enumerable.Reverse(mSimpleDropTables).GroupBy(static table => table.GetCommonName))
                mSimpleDropTableDict[tables.Key] = new SimpleDropTableList { smp_drp_tbls = [.. tables] };
        // An unknown key is remembered with an empty list, so null is returned only for an empty
        // key.
        return mSimpleDropTableDict.TryGetValue(key, out var known) ? known : mSimpleDropTableDict[key] = new SimpleDropTableList();
    }

    public EnemyDropList? FindSimpleLocalMaps(string? name)
    {
        CompleteLoading();
        if (string.IsNullOrEmpty(name)) return null;
        if (mSimpleLocalMapsDict.TryGetValue(name, out var known)) return known;
        var found = new EnemyDropList();
        // Rows of the same name are joined, later rows first. Empty table names drop out, as
        // FindSimpleDropTables gives null for them.
        found.drp_tbls.AddRange(mSimpleLocalMaps.Where(map => map.iname == name).Reverse()
            .SelectMany(static map => map.droplist ?? []).Select(FindSimpleDropTables).OfType<SimpleDropTableList>());
        return mSimpleLocalMapsDict[name] = found;
    }

    public static List<ItemParam?>? GetCurrTimeDropItems(List<SimpleDropTableList> tables, DateTime time)
    {
        List<string> items = [];
        foreach (var list in tables)
        {
            var (variant, common) = Choose(list, time, static table => table.dropList != null);
            items.AddRange((variant?.dropList ?? common?.dropList) ?? []);
        }
        // Null, not an empty list, stands for no finds; GetQuestDropList turns it back into
        // nothing to add.
        return items.Count == 0 ? null : items.ConvertAll(static item => GameManager.Instance.MasterParam.GetItemParam(item));
    }

    public static List<DropItemParam>? GetCurrTimeDropItemParams(List<SimpleDropTableList> tables, DateTime time)
    {
        List<string> items = [], cards = [];
        foreach (var list in tables)
        {
            // A variant replaces the common table for items and cards together. If it has only
            // card c and the common one has item a, the result is c alone, while
            // GetCurrTimeDropItems, which looks at dropList only, gives a.
            var (variant, common) = Choose(list, time, static table => table.dropList != null || table.dropcards != null);
            items.AddRange((variant ?? common)?.dropList ?? []);
            cards.AddRange((variant ?? common)?.dropcards ?? []);
        }
        if (items.Count + cards.Count == 0) return null;
        var master = GameManager.Instance.MasterParam;
        return
        [
            .. items.Select(item => new DropItemParam(master.GetItemParam(item)!)),
            .. cards.Select(card => new DropItemParam(master.GetConceptCardParam(card)!)),
        ];
    }

    public List<ItemParam?>? GetEnemyDropItems(string questID, DateTime time) =>
        FoesOf(questID) is { } foes ? GetCurrTimeDropItems(foes, time) : null;

    public List<DropItemParam>? GetEnemyDropItemParams(string questID, DateTime time) =>
        FoesOf(questID) is { } foes ? GetCurrTimeDropItemParams(foes, time) : null;

    /// <summary>The quest's own finds, then what its foes add to them.</summary>
    public List<ItemParam?> GetQuestDropList(string questID, DateTime time)
    {
        List<ItemParam?> drops = [];
        if (FindSimpleDropTables(questID) is { } own) drops.AddRange(GetCurrTimeDropItems([own], time) ?? []);
        foreach (var item in GetEnemyDropItems(questID, time) ?? [])
            if (!drops.Contains(item)) drops.Add(item);
        return drops;
    }

    public List<DropItemParam> GetQuestDropItemParamList(string questID, DateTime time)
    {
        List<DropItemParam> drops = [];
        if (FindSimpleDropTables(questID) is { } own) drops.AddRange(GetCurrTimeDropItemParams([own], time) ?? []);
        // Each call makes new DropItemParam objects, so the name decides what is already there.
        foreach (var item in GetEnemyDropItemParams(questID, time) ?? [])
            if (!drops.Exists(drop => drop.Iname == item.Iname)) drops.Add(item);
        return drops;
    }

    /// <summary>
    /// Looks only at the foes' finds, not at the quest's own tables.
    /// </summary>
    public ItemParam? GetHardDropPiece(string questID, DateTime time) =>
        GetEnemyDropItems(questID, time)?.Find(static item => item?.type == EItemType.UnitPiece);

    private List<SimpleDropTableList>? FoesOf(string questID) => GameManager.Instance.FindQuest(questID) is { map: [var first, ..] }
        ? FindSimpleLocalMaps(first.mapSetName)?.drp_tbls
        : null;

    /// <summary>Of the variants that count now, the one that began first; a variant with nothing in it yields to the next.</summary>
    private static (SimpleDropTableParam? Variant, SimpleDropTableParam? Common) Choose(
        SimpleDropTableList list, DateTime time, Predicate<SimpleDropTableParam> holds)
    {
        // With filled variants from 1 May and 3 May both running, the one from 1 May is returned;
        // on equal starts the first met stays. When no variant is running, callers fall back to
        // the common table.
        SimpleDropTableParam? variant = null, common = null;
        foreach (var table in list.smp_drp_tbls)
        {
            if (!table.IsSuffix) common = table;
            else if (table.IsAvailablePeriod(time) && (variant is null || !holds(variant) || table.beginAt < variant.beginAt)) variant = table;
        }
        return (variant is not null && holds(variant) ? variant : null, common);
    }
}

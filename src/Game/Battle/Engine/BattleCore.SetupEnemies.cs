/*
 * Fills mEnemys and the rest of mAllUnits once the party is placed. PlaceEnemies chooses by quest
 * type: a rival party for arena and guild battles, units already made by the room setup for
 * versus, and the map's NPC settings for the other types up to 28. Breakable objects follow the
 * rivals on the first map, while endless-spawn reserves follow the NPCs. The order of adding
 * matters, because drops, steals and boss records find their NPC by its running number.
 */
namespace VIDA;

/// <summary>The other side as a battle begins, and what stands on the map.</summary>
public sealed partial class BattleCore
{
    private const string EnemySetupFailed = "enemy unit setup failed";
    private const string EmptyDeck = "EMPTY";

    private bool PlaceEnemies(QuestParam quest, Json_BtlInfo info, PlayerPartyTypes type)
    {
        switch (quest.type)
        {
            case QuestTypes.Arena:
                var rival = Supplies.Rivals;
                if (!PlaceRivals(rival, type)) return false;
                // No rivals is not a failure: the enemy list is then empty and the leader index is
                // left alone.
                if (rival is not null) mEnemyLeaderIndex = 0;
                AddBreakObjects("Arena: enemy unit setup failed");
                return true;
            case QuestTypes.VersusFree or QuestTypes.VersusRank or QuestTypes.RankMatch:
                mEnemyLeaderIndex = 0;
                // SetupVersusUnits has already put both sides into mAllUnits, so the opponents are
                // picked out by side instead of being built again.
                mEnemys[0] = [.. mAllUnits.Where(static unit => unit.Side == EUnitSide.Enemy)];
                if (quest.type != QuestTypes.RankMatch && GameManager.Instance.IsVSCpuBattle)
                    foreach (var unit in mEnemys[0]) unit.SetUnitFlag(EUnitFlag.ForceAuto, true);
                AddBreakObjects("Versus: enemy unit setup failed");
                return true;
            case QuestTypes.GvG:
                if (!PlaceRivals(GlobalVars.GvGDefenseParty.Get()?.Units, type)) return false;
                mEnemyLeaderIndex = 0;
                AddBreakObjects(EnemySetupFailed);
                return true;
            default:
                // Types numbered above 28 succeed without placing anyone, and their mEnemys
                // entries stay null, which UpdateUnitName allows for.
                return (int)quest.type > 28 || PlaceNpcs(quest, info);
        }
    }

    /// <summary>
    /// Builds one unit from the spawn deck at the given cell. Null comes back when there is no
    /// current map, spawn manager or deck entry, when the entry is named EMPTY, or when setup
    /// fails. With dont_add the unit is returned without joining any battle list or getting the
    /// spawn flags.
    /// </summary>
    public Unit? CreateInfinitySpawnUnit(string unit_name, int x, int y, int dir, int group, int deck_index, bool dont_add)
    {
        if (CurrentMap?.InfinitySpawnMgr?.GetDeckUnit(deck_index) is not { } record || record.iname == EmptyDeck) return null;
        var unit = new Unit();
        if (!unit.Setup(null, new NPCSetting(record) { pos = new IntVector2(x, y), dir = dir })) return null;
        unit.InitializeSkillUseCount(); // the others get theirs as the map starts
        if (!dont_add)
        {
            unit.SetUnitFlag(EUnitFlag.InfinitySpawn | EUnitFlag.Reinforcement | EUnitFlag.Entried, true);
            Enemys!.Add(unit);
            mAllUnits.Add(unit);
            mUnits.Add(unit);
        }
        // Moves the unit when a cell is offered in place of its own; otherwise it keeps the
        // requested position.
        if (GetCorrectDuplicatePosition(unit) is { } cell) (unit.x, unit.y) = (cell.x, cell.y);
        (unit.InfinitySpawnTag, unit.InfinitySpawnDeck) = (group, deck_index);
        if (!string.IsNullOrEmpty(unit_name)) unit.UnitName = unit_name;
        return unit;
    }

    // Another player's party, fought by the machine on both sides.
    private bool PlaceRivals(IEnumerable<UnitData?>? rivals, PlayerPartyTypes type)
    {
        mEnemys[0] = [];
        int k = 0;
        foreach (var rival in rivals ?? [])
        {
            // Counted before the null check, so an empty slot still uses up its map setting. For
            // rivals A, null, C the last one takes setting 2 but stands at index 1 in mEnemys[0].
            int place = k++;
            if (rival is null) continue;
            var data = new UnitData();
            data.Setup(rival);
            // The job is set on the new UnitData, not on the rival's object that was passed in.
            data.SetJob(type);
            var unit = new Unit();
            if (!unit.Setup(data, mMap[0].ArenaUnitSettings?.ElementAtOrDefault(place))) return Fail(SetupFailed);
            unit.SetUnitFlag(EUnitFlag.Searched, true);
            mEnemys[0].Add(unit);
            mAllUnits.Add(unit);
        }
        // This covers the player's party too. It runs before AddBreakObjects, so breakable objects
        // do not get the flag.
        foreach (var unit in mAllUnits) unit.SetUnitFlag(EUnitFlag.ForceAuto, true);
        return true;
    }

    /// <summary>
    /// Needs mEnemys[0] to be a list already; the callers fill it first. A map without NPC settings
    /// adds nothing.
    /// </summary>
    private void AddBreakObjects(string message)
    {
        var things = CreateBreakObjectUnit(mMap[0].NPCUnitSettings, message) ?? [];
        mEnemys[0].AddRange(things);
        mAllUnits.AddRange(things);
    }

    /// <summary>
    /// Keeps just the neutral breakable units among the settings. One that fails setup is logged
    /// and dropped without stopping the rest. Null settings give null, not an empty list.
    /// </summary>
    public List<Unit>? CreateBreakObjectUnit(List<NPCSetting>? npcs, string message = EnemySetupFailed)
    {
        if (npcs is null) return null;
        List<Unit> things = [];
        foreach (var npc in npcs)
        {
            var unit = new Unit();
            if (!unit.Setup(null, npc)) DebugErr(message);
            else if (unit is { IsBreakObj: true, Side: EUnitSide.Neutral })
            {
                unit.SetUnitFlag(EUnitFlag.DisableUnitChange, true);
                things.Add(unit);
            }
        }
        return things;
    }

    private bool PlaceNpcs(QuestParam quest, Json_BtlInfo info)
    {
        string? leader = quest.questParty?.GetNpcLeaderUnitIname();
        // number runs on across maps: if the first map has 5 NPCs, the first one on the second map
        // reads drops[5] and steals[5]. members is the index in mPlayer that the next allied NPC
        // will get.
        int members = mPlayer.Count, number = 0;
        for (int k = 0; k < mMap.Count; k++)
        {
            mEnemys[k] = [];
            foreach (var npc in mMap[k].NPCUnitSettings ?? [])
            {
                int g = number++;
                bool leads = !string.IsNullOrEmpty(leader) && npc.iname == leader;
                // Done before Setup so that the unit is built with the leader's rarity. Clearing
                // the name lets just the first match lead.
                if (leads) (npc.rare, leader) = (quest.questParty!.l_npc_rare, null);
                var unit = new Unit();
                if (!unit.Setup(null, npc, FindDrop(info.drops?.ElementAtOrDefault(g)), FindSteal(info.steals?.ElementAtOrDefault(g)))) return Fail(EnemySetupFailed);
                unit.SetUnitFlag(EUnitFlag.DisableUnitChange, true);
                mAllUnits.Add(unit);
                // Allied NPCs join the party and the starting members; enemies and neutral units
                // go into the map's enemy list.
                if (unit.Side != EUnitSide.Player)
                {
                    mEnemys[k].Add(unit);
                    continue;
                }
                // Replaces a leader chosen while the party was placed. With 3 units in mPlayer,
                // the first allied NPC would lead as index 3.
                if (leads) mLeaderIndex = members;
                members++;
                mPlayer.Add(unit);
                mStartingMembers.Add(unit);
            }
        }
        // Comes after all NPCs, so spawned units cannot shift the positions that RestoreBoss
        // counts from mNpcStartIndex.
        SpawnReserves();
        return true;
    }

    // On a map that keeps sending enemies, some are there from the start.
    private void SpawnReserves()
    {
        if (CurrentMap?.InfinitySpawnMgr is not { } manager) return;
        manager.RefreshSpawnEnemyUnitsForBattleStart(mUnits);
        // Both lists are copied before the loop, so spawning may change them without breaking the
        // enumeration.
        foreach (var spawn in manager.InfinitySpawnGroups.SelectMany(static group => group.InfinitySpawns).ToArray())
            foreach (int index in spawn.ReserveUnitIndexList.ToArray())
                CreateInfinitySpawnUnit("", spawn.x, spawn.y, spawn.dir, spawn.group, index, false);
    }

    /// <summary>
    /// A missing entry, an empty name or a count below 1 means no drop. An unknown kind is logged
    /// and the battle is still built.
    /// </summary>
    private static Unit.DropItem? FindDrop(Json_BtlDrop? drop)
    {
        if (drop is null || string.IsNullOrEmpty(drop.iname) || drop.num < 1) return null;
        var found = new Unit.DropItem { num = drop.num, is_secret = drop.secret != 0 };
        switch (drop.dropItemType)
        {
            case EBattleRewardType.Item: found.itemParam = GameManager.Instance.MasterParam.GetItemParam(drop.iname); break;
            case EBattleRewardType.ConceptCard: found.conceptCardParam = GameManager.Instance.MasterParam.GetConceptCardParam(drop.iname); break;
            default: DebugUtility.LogError($"不明なドロップ品が登録されています。iname:{drop.iname} (itype:{drop.itype})"); break;
        }
        return found.isItem || found.isConceptCard ? found : null;
    }

    /// <summary>
    /// The same limits as for drops, but an item the master data does not know gives null without a
    /// log entry.
    /// </summary>
    private static Unit.DropItem? FindSteal(Json_BtlSteal? steal) =>
        steal is { num: >= 1, iname.Length: > 0 } && GameManager.Instance.MasterParam.GetItemParam(steal.iname) is { } item
            ? new Unit.DropItem { itemParam = item, num = steal.num }
            : null;
}

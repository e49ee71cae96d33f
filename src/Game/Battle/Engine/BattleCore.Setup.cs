/*
 * Turns a server start record into a playable battle, or leaves no units and maps behind.
 * Deserialize enters the call, runs Build, and on a false result empties the unit lists and gives
 * Current its earlier value back. Build works in a fixed order: counters, quest and seed, maps,
 * forced units, party, enemies, then passes over the finished lists. Those steps share mPlayer,
 * mAllUnits, mStartingMembers and mEnemys, and later ones rely on positions in them, above all
 * mNpcStartIndex, which marks where the party ends in mAllUnits.
 */
namespace VIDA;

/// <summary>A battle built from the server's start record.</summary>
public sealed partial class BattleCore
{
    private const int InventorySlots = 5;

    /// <summary>The party as other players sent it: who owns each unit, where it stands, and whether it waits as a reserve.</summary>
    private sealed record RoomParty(UnitData?[] Units, int[] Owners, int[]? Places, bool[]? Subs);

    /// <summary>What the start record only names. Set it before <see cref="Deserialize"/>.</summary>
    public BattleSupplies Supplies { get; init; } = new PlayerSupplies();

    /// <returns>False when the battle cannot be built; nothing of it is left then.</returns>
    public bool Deserialize(string questID, Json_Battle? jsonBtl, int myPlayerIndex, UnitData?[]? units, int[]? ownerPlayerIndex, bool is_restart = false,
        int[]? placementIndex = null, bool[]? sub = null)
    {
        if (string.IsNullOrEmpty(questID) || jsonBtl?.btlinfo is null) return false;
        var before = Current;
        using var call = Enter(null);
        // Owners must come along whenever units are given. Without units there is no room, and
        // PlaceParty then refuses a battle of several players if the first map has party cells.
        if (Build(questID, jsonBtl, myPlayerIndex, units is null ? null : new RoomParty(units, ownerPlayerIndex!, placementIndex, sub), is_restart)) return true;
        Empty();
        Current = before;
        return false;
    }

    /// <summary>
    /// Units without UnitData compare null with the id and are passed over, so allied NPCs in
    /// mPlayer do no harm.
    /// </summary>
    public Unit? FindPlayerUnitByUniqueID(long uiid) => mPlayer.Find(unit => unit.UnitData?.UniqueID == uiid);

    /// <summary>
    /// Undoes what a half-finished Build put into the lists. Counters and indexes stay as they are,
    /// since Build sets them again at its start.
    /// </summary>
    private void Empty()
    {
        mMap.Clear();
        mEnemys = [];
        foreach (var list in (List<Unit>[])[mPlayer, mAllUnits, mUnits, mStartingMembers]) list.Clear();
    }

    private bool Build(string questID, Json_Battle jsonBtl, int myPlayerIndex, RoomParty? room, bool is_restart)
    {
        var info = jsonBtl.btlinfo!;
        mMyPlayerIndex = myPlayerIndex;
        if (myPlayerIndex > 0) IsMultiPlay = true;
        DebugLog(IsMultiPlay ? "A battle of several players" : "A battle of one player");
        mBtlID = jsonBtl.btlid;
        mMapIndex = 0;
        // -1 means nobody leads yet: PlaceMembers gives the lead to the first member it adds only
        // while it sees this value.
        mLeaderIndex = -1;
        mFriendIndex = -1;
        (mFriendStates, mWinTriggerCount, mLoseTriggerCount) = (FriendStates.None, 0, 0);
        (mClockTime, mClockTimeTotal) = (0, 0);
        Array.Clear(mActionCounts);
        mArenaActionCount = mArenaActionCountMax; // a contest may also be fought without having been worked out
        if (info.quest_ranking is { } ranking)
            mRankingQuestParam = RankingQuestParam.FindRankingQuestParam(questID, ranking.schedule_id, (RankingQuestType)ranking.type);
        mQuestParam = Supplies.FindQuest(questID);
        if (mQuestParam is not { } quest)
        {
            DebugUtility.LogError("mQuestParam == null");
            return false;
        }
        quest.GetPartyTypes(out var own, out var opposing);
        // The cast wraps a negative seed, so -1 becomes 4294967295.
        mSeed = (uint)info.seed;
        mRand.Seed(mSeed);
        CurrentRand = mRand;
        mUniqueKey = info.key;

        // Stays NoLimit unless a guild raid map sets a losing turn; GatherForcedUnits tests for
        // that value.
        int loseTurn = NoLimit;
        if (!LoadMaps(quest, info, ref loseTurn)) return false;
        if (!GatherForcedUnits(jsonBtl, loseTurn, out var forced)) return false;
        if (!PlaceParty(info, forced, own, room)) return false;
        // Forced heroes do not claim the lead, so a party made of them alone is led by its first
        // unit.
        if (mLeaderIndex == -1 && mPlayer.Count > 0) mLeaderIndex = 0;
        mEnemys = new List<Unit>[mMap.Count];
        if (!PlaceEnemies(quest, info, opposing)) return false;
        // With a single map all units must stand on it by now, so one without a cell fails the
        // build.
        if (mMap.Count == 1 && mAllUnits.Find(unit => GetUnitGridPosition(unit) is null) is { } astray)
            return Fail(astray.IsNPC ? EnemySetupFailed : SetupFailed);

        // Endlessly spawned units are left out because the reward arrays below are sized from this
        // count. With 4 party units, 6 NPCs and 2 spawned ones it is 10, and 10 - 4 gives arrays
        // of 6.
        mEntryUnitMax = mAllUnits.Count(static unit => !unit.IsUnitFlag(EUnitFlag.InfinitySpawn));
        if (info.atkmags is not null) quest.AtkTypeMags = info.atkmags;
        if (info.campaigns is not null) mQuestCampaignIds = info.campaigns;
        foreach (var owner in info.sins ?? [])
            foreach (var slot in owner.artifact ?? [])
                FindPlayerUnitByUniqueID(owner.uiid)?.EntryInspIns(slot.iid, slot.slot, false, -1);
        int others = mEntryUnitMax - mNpcStartIndex;
        if (!is_restart && others != 0)
            (mRecord!.drops, mRecord.item_steals, mRecord.gold_steals) = (new int[others], new int[others], new int[others]);
        UpdateUnitName();
        if (CurrentMap is not null && quest.IsNoStartVoice)
            foreach (var unit in mAllUnits) unit.SetUnitFlag(EUnitFlag.DisableFirstVoice, true);
        BeginBattlePassiveSkill();
        // Cleared before RestoreHp, because RestoreBoss only ever ORs into it.
        mIsBossContinue = false;
        RestoreHp(quest, info);
        CopyInventory();
        // Seeded a second time so that the battle starts at the first number of its seed, however
        // many were drawn during setup.
        mRand.Seed(mSeed);
        SetBattleFlag(EBattleFlag.Initialized, true);
        return true;
    }

    /// <summary>
    /// Adds the quest's maps in order and stops at the first that fails. In a guild raid loseTurn
    /// ends as the smallest positive turn among the losing conditions: 0, 12 and 8 give 8.
    /// </summary>
    private bool LoadMaps(QuestParam quest, Json_BtlInfo info, ref int loseTurn)
    {
        foreach (var param in quest.map)
        {
            var map = new BattleMap { mRandDeckResult = info.GetDeck() ?? info.lot_enemies };
            if (!map.Initialize(this, param)) return false;
            if (IsGuildRaidQuest)
                foreach (var action in map.LoseMonitorCondition.actions)
                    if (action.turn > 0) loseTurn = Math.Min(loseTurn, action.turn);
            mMap.Add(map);
        }
        return true;
    }

    // Guilds fight with a party that is set beforehand.
    private bool GatherForcedUnits(Json_Battle json, int loseTurn, out List<UnitData?> forced)
    {
        forced = [];
        (AddBtlTrun, IsForcedParty) = (0, false);
        if (IsGvGQuest)
        {
            if (GlobalVars.GvGOffenseParty.Get() is not { } party)
            {
                DebugErr("GlobalVars.GvGOffenseParty == null");
                return false;
            }
            forced.AddRange(party.Units);
        }
        if (!IsGuildRaidQuest) return true;
        foreach (var deck in json.forced_deck?.units ?? [])
        {
            UnitData? unit = null;
            // A deck entry without a name still adds a null, which keeps the list in step with
            // info.units; PlaceMembers reads both by the same index.
            if (!string.IsNullOrEmpty(deck?.iname))
            {
                if (!GameManager.Instance.MasterParam.ContainsUnitID(deck.iname)) return Fail(SetupFailed);
                (unit = new UnitData()).Deserialize(deck);
            }
            forced.Add(unit);
        }
        IsForcedParty = forced.Count > 0;
        // Turns still missing up to the losing turn: a limit of 10 with 6 in the record gives 4. A
        // record already at or past the limit adds none.
        if (loseTurn != NoLimit && json.btlinfo!.turn < loseTurn) AddBtlTrun = loseTurn - json.btlinfo.turn;
        return true;
    }

    /// <summary>
    /// Carries over damage from earlier fights. The first matching kind of quest decides, and other
    /// quests keep the hp from setup.
    /// </summary>
    private void RestoreHp(QuestParam quest, Json_BtlInfo info)
    {
        if (IsTower)
        {
            GameManager.Instance.TowerResuponse.CalcDamage(mPlayer);
            GameManager.Instance.TowerResuponse.CalcEnemyDamage(Enemys!, false);
        }
        else if (IsRaidQuest || IsGuildRaidQuest)
        {
            foreach (var unit in Enemys!)
                if (unit.IsRaidBoss) unit.CurrentStatus.param.hp = GlobalVars.CurrentRaidBossHP;
        }
        else if (quest.IsGenAdvBoss) RestoreBoss(info);
        else if (IsGvGQuest) RestoreGuildParties();
        else if (IsWorldRaid && Enemys!.Find(static unit => unit.IsRaidBoss) is { } boss)
        {
            boss.SetBossCurrentHP(GlobalVars.CurrentWorldRaidBossHP);
            boss.ReflectBossCurrentHP(false);
        }
    }

    private void RestoreBoss(Json_BtlInfo info)
    {
        foreach (var enemy in info.enemies ?? [])
        {
            // eid counts from the first unit after the party: with mNpcStartIndex 4, eid 2 is
            // mAllUnits[6]. An index out of range, or a record that disagrees about being a boss,
            // is skipped.
            if (mAllUnits.ElementAtOrDefault(mNpcStartIndex + enemy.eid) is not { } unit || unit.IsRaidBoss != (enemy.boss_flg != 0)) continue;
            unit.CurrentStatus.param.hp = Math.Clamp(enemy.hp, 0, unit.MaximumStatus.param.hp);
            mIsBossContinue |= unit.IsRaidBoss;
        }
    }

    private void RestoreGuildParties()
    {
        var units = (GlobalVars.GvGOffenseParty.Get()?.Units ?? []).Concat(GlobalVars.GvGDefenseParty.Get()?.Units ?? []).ToArray();
        // Pairing goes by position alone, offense before defense, so unequal counts leave all hp
        // untouched rather than give it to the wrong units.
        if (units.Length != mAllUnits.Count) return;
        // A kept HP of -1 also leaves the unit as set up.
        foreach (var (kept, unit) in units.Zip(mAllUnits))
            if (kept is { HP: not -1 }) unit.CurrentStatus.param.hp = Math.Clamp(kept.HP, 0, unit.MaximumStatus.param.hp);
    }

    /// <summary>
    /// Gives the battle ItemData objects of its own, with amounts capped at invcap: 12 held with a
    /// cap of 10 gives 10. Slots without an item become null.
    /// </summary>
    private void CopyInventory()
    {
        var inventory = Supplies.Inventory;
        for (int i = 0; i < InventorySlots; i++)
        {
            mInventory[i] = null;
            if (inventory.ElementAtOrDefault(i) is not { } item) continue;
            mInventory[i] = new ItemData();
            mInventory[i]!.Setup(item.UniqueID, item.Param!, Math.Min(item.Num, item.Param!.invcap));
        }
    }
}

/*
 * Builds the player's side from the start record and the player's own units. PlaceParty sends
 * battles of several players to the room setup; otherwise forced heroes, chosen members, a support
 * unit and further ordeal teams follow in that order. The placed counter passes through the first
 * three as the next free cell, while reserves and waiting teams do not advance it. Units get new
 * UnitData, and AddToParty keeps mPlayer and mAllUnits in step. A false result from any step ends
 * the whole build.
 */
namespace VIDA;

/// <summary>The player's side as a battle begins.</summary>
public sealed partial class BattleCore
{
    private const string NotOwned = "player uniqueid not equal";
    private const string SetupFailed = "failed unit Setup";

    private bool PlaceParty(Json_BtlInfo info, List<UnitData?> forced, PlayerPartyTypes type, RoomParty? room)
    {
        // A first map without party cells is no failure; nobody is placed.
        if (mMap.FirstOrDefault()?.PartyUnitSettings is not { Count: > 0 } places) return true;
        var game = GameManager.Instance;
        if (IsMultiPlay || game.AudienceMode || game.IsVSCpuBattle)
        {
            if (room is null || !SetupMultiPlayUnit(room.Units, room.Owners, room.Places, room.Subs)) return false;
        }
        else if (!PlaceHeroes(places, type, out int placed) || !PlaceMembers(info, forced, places, type, ref placed) || !PlaceSupport(info, places, placed) ||
                 !PlaceOtherTeams(info, places)) return false;
        // So far mAllUnits holds just what this method placed, so its count is the index of the
        // first unit PlaceEnemies will add. In versus battles the opponents' units lie before it
        // too.
        mNpcStartIndex = mAllUnits.Count;
        return true;
    }

    /// <summary>
    /// Heroes take the first cells, and placed tells the next step where to go on. An empty name
    /// uses no cell, but a hero the player does not own fails the build.
    /// </summary>
    private bool PlaceHeroes(List<UnitSetting> places, PlayerPartyTypes type, out int placed)
    {
        placed = 0;
        var quest = mQuestParam!;
        // A quest party names its heroes by slot type; without one the quest's own unit list is
        // used.
        IEnumerable<string?> heroes = quest.questParty is { } party
            ? party.GetMainSubSlots().Where(static slot => slot.Type == PartySlotType.ForcedHero).Select(static slot => slot.Unit)
            : quest.units.GetList() ?? [];
        foreach (string? iname in heroes)
        {
            if (string.IsNullOrEmpty(iname)) continue;
            if (Supplies.FindUnit(iname, type) is not { } owned) return Fail(NotOwned);
            var data = new UnitData();
            data.Setup(owned);
            data.SetJob(type);
            var unit = new Unit();
            if (!unit.Setup(data, places[placed])) return Fail(SetupFailed);
            unit.IsPartyMember = true;
            unit.SetUnitFlag(EUnitFlag.Searched | EUnitFlag.ForceEntried | EUnitFlag.DisableUnitChange, true);
            AddToParty(unit);
            placed++;
        }
        return true;
    }

    /// <summary>
    /// Walks the slots of info.units. h is the slot and decides between main member and reserve,
    /// while placed is the next cell; they drift apart when heroes stand first or a slot is
    /// skipped.
    /// </summary>
    private bool PlaceMembers(Json_BtlInfo info, List<UnitData?> forced, List<UnitSetting> places, PlayerPartyTypes type, ref int placed)
    {
        var (quest, party) = (mQuestParam!, Supplies.Party);
        var subPlaces = new Queue<UnitSubSetting>(mMap[0].PartyUnitSubSettings ?? []);
        for (int h = 0; h < (info.units?.Length ?? 0); h++)
        {
            UnitData? owned;
            // A forced party replaces the ids of the record, but the length of info.units still
            // sets how many slots are read.
            if (forced.Count > 0)
            {
                if (h >= forced.Count)
                {
                    DebugErr("ForcedDeck Out of Range");
                    continue;
                }
                if ((owned = forced[h]) is null) continue;
            }
            else
            {
                if (info.units![h].iid < 1) continue;
                owned = Supplies.FindUnit(info.units[h].iid, type);
                if (owned is null) return Fail(NotOwned);
            }
            var data = new UnitData();
            data.Setup(owned);
            // Units the quest refuses are skipped without an error and leave their cell to the
            // next member.
            if (IsFull(party, places.Count, placed) || !quest.IsUnitAllowed(data)) continue;

            bool main = h < party.Main;
            if (main && h >= quest.GetSelectMainMemberNum(party.Main)) continue;
            if (main && placed >= places.Count) DebugUtility.LogError($"配置情報のパーティ数が不正！ quest_iname={quest.iname}");
            // IsFull may let in one member more than there are cells. With 4 cells and placed at
            // 4, that member is logged and shares the last cell, index 3.
            var place = main ? places[Math.Min(placed, places.Count - 1)] : new UnitSetting { side = 0 };
            // A reserve takes over no more than the starting CT values, in queue order; once the
            // queue is empty it keeps the defaults.
            if (!main && subPlaces.TryDequeue(out var sub)) (place.startCtCalc, place.startCtVal) = (sub.startCtCalc, sub.startCtVal);
            var unit = new Unit();
            if (!unit.Setup(data, place)) return Fail(SetupFailed);
            // No reserve has been added before the first member, so placed still equals the unit's
            // coming index in mPlayer. After 1 hero the leader is index 1.
            if (mLeaderIndex == -1) mLeaderIndex = placed;
            (unit.IsPartyMember, unit.IsSub) = (true, !main);
            unit.SetUnitFlag(EUnitFlag.Searched, true);
            AddToParty(unit, main);
            if (main) placed++;
        }
        return true;
    }

    /// <summary>
    /// In a tower with 4 cells the party is full at 4 when help is allowed and at 5 when it is not.
    /// Elsewhere 5 main slots with reserves raise the limit from 4 to 5.
    /// </summary>
    private bool IsFull(BattleSupplies.PartyShape party, int places, int placed)
    {
        if (IsTower) return placed + (GameManager.Instance.FindTowerFloor(mQuestParam!.iname)!.can_help ? 0 : -1) >= places;
        return placed >= (party.Main == 5 && party.Reserves != 0 ? places + 1 : places);
    }

    private bool PlaceSupport(Json_BtlInfo info, List<UnitSetting> places, int placed)
    {
        (mCurrentTeamId, mMaxTeamId) = (0, 1);
        // No support unit, or no cell left for one, is a normal case and not a failure.
        if (info.help is not { } help || placed >= places.Count) return true;
        var unit = new Unit();
        if (!unit.Setup(ReadSupport(help, ""), places[placed])) return Fail(SetupFailed);
        (unit.IsPartyMember, unit.IsSub) = (true, false);
        unit.SetUnitFlag(EUnitFlag.Searched | EUnitFlag.DisableUnitChange | EUnitFlag.IsHelp, true);
        (mFriendIndex, mFriendStates) = (mPlayer.Count, (FriendStates)help.isFriend);
        // mFriendIndex was just read from mPlayer.Count, so nothing may join the party between
        // that and this call. Reserves count there: 3 placed units and 1 reserve give index 4,
        // though the cell is 3.
        AddToParty(unit);
        return true;
    }

    // The first team of an ordeal is the party itself.
    private bool PlaceOtherTeams(Json_BtlInfo info, List<UnitSetting> places)
    {
        // With fewer than two teams mMaxTeamId stays at 1, as PlaceSupport set it.
        if (info.ordeals is not { Length: >= 2 } teams) return true;
        for (int k = 1; k < teams.Length; k++)
        {
            if (teams[k].units is not { } members) continue;
            for (int l = 0; l < members.Length; l++)
            {
                if (members[l].iid < 1) continue;
                if (Supplies.FindUnit(members[l].iid, PlayerPartyTypes.Ordeal) is not { } owned) return Fail("ordeals/" + NotOwned);
                var data = new UnitData();
                data.Setup(owned);
                if (mQuestParam!.IsUnitAllowed(data) && !Wait(data, l, EUnitFlag.Searched, FriendStates.None)) return false;
            }
            // The support unit takes the place after the team's last slot: with 4 slots that is
            // places[4], even if some slots are empty.
            if (teams[k].help is { } help && !Wait(ReadSupport(help, "ordeals/friend "), members.Length,
                    EUnitFlag.Searched | EUnitFlag.DisableUnitChange | EUnitFlag.IsHelp, (FriendStates)help.isFriend)) return false;
            mMaxTeamId++;

            // Adds a unit of team k that is not yet on the field: Entried is taken away and it
            // stays out of mStartingMembers.
            bool Wait(UnitData data, int place, EUnitFlag flags, FriendStates friend)
            {
                var unit = new Unit();
                if (!unit.Setup(data, places[place])) return Fail("ordeals/" + SetupFailed);
                unit.SetUnitFlag(flags | EUnitFlag.OtherTeam, true);
                unit.SetUnitFlag(EUnitFlag.Entried, false);
                unit.TeamId = k;
                unit.IsPartyMember = true;
                unit.IsSub = false;
                unit.FriendStates = friend;
                AddToParty(unit, false);
                return true;
            }
        }
        return true;
    }

    /// <summary>
    /// An exception while reading is logged and the data returned as far as it got, so the caller's
    /// Setup decides whether the unit can be used. The prefix in where tells the two callers apart
    /// in the log.
    /// </summary>
    private UnitData ReadSupport(Json_Support help, string where)
    {
        var data = new UnitData();
        try
        {
            data.Deserialize(help.unit);
            AdvDataBaseAttach(data, help);
            BondDataAttach(data, help);
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            DebugErr($"{where}<EXCEPTION> {e.Message}\n-----------------------\n{e.StackTrace}");
        }
        return data;
    }

    /// <summary>
    /// Replaces the list and then recalculates the status, which must come second to see the new
    /// rows. Null on either side changes nothing.
    /// </summary>
    public static void AdvDataBaseAttach(UnitData? unitData, Json_Support? support)
    {
        if (unitData is null || support is null) return;
        unitData.AdvDataBaseList = [.. MasterRows.Each(support.adventure_areas, static (AdventureDataBase area, JSON_AdventureDataBase row) => area.Deserialize(row))];
        unitData.CalcStatus();
    }

    public static void BondDataAttach(UnitData? unitData, Json_Support? support)
    {
        if (unitData is null || support is null) return;
        unitData.BondDataList = [.. MasterRows.Each(support.bonds, static (BondData bond, Json_BondData row) => bond.Deserialize(row))];
        unitData.CalcStatus();
    }

    /// <summary>
    /// Logs and returns false, so a caller can report and leave in one statement.
    /// </summary>
    private bool Fail(string text)
    {
        DebugErr(text);
        return false;
    }

    /// <summary>
    /// starts is false for reserves and waiting ordeal teams, which belong to the party but not to
    /// the starting members.
    /// </summary>
    private void AddToParty(Unit unit, bool starts = true)
    {
        mPlayer.Add(unit);
        mAllUnits.Add(unit);
        if (starts) mStartingMembers.Add(unit);
    }
}

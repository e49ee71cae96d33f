/*
 * Places units that come from several players and gives units their display names.
 * SetupMultiPlayUnit splits versus and watched battles from cooperative ones; both paths first
 * make the requested places fit the map's cells, then set the units up. Versus puts both sides
 * into mAllUnits, and PlaceEnemies later picks the opponents out by side. UpdateUnitName runs once
 * both sides are complete, because a name depends on the units before it.
 */
namespace VIDA;

/// <summary>Parties of several players, and the names that tell units apart.</summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// Versus battles and the multiplayer tower need placementIndex; other cooperative battles
    /// ignore it.
    /// </summary>
    public bool SetupMultiPlayUnit(UnitData?[] units, int[] ownerPlayerIndex, int[]? placementIndex, bool[]? sub)
    {
        var game = GameManager.Instance;
        bool watched = game.AudienceMode || game.IsVSCpuBattle;
        return watched || game.IsMultiVersus
            ? SetupVersusUnits(units, ownerPlayerIndex, placementIndex!, watched)
            : SetupCoopUnits(units, ownerPlayerIndex, placementIndex, sub);
    }

    /// <summary>
    /// Names are rebuilt from UnitParam, so a repeated call does not pile up letters. The letter
    /// counts earlier units of the same iname: the first gets A, the third C.
    /// </summary>
    public void UpdateUnitName()
    {
        for (int i = 0; i < mPlayer.Count; i++)
        {
            var unit = mPlayer[i];
            unit.UnitName = unit.UnitParam.name + Letter(mPlayer.Take(i), unit);
        }
        foreach (var enemies in mEnemys)
        {
            if (enemies is null) continue;
            // Kinds that share a name are numbered.
            var kinds = enemies.Select(static unit => unit.UnitParam).DistinctBy(static param => param.iname).ToList();
            // Two kinds that are both called Wolf become Wolf and Wolf(1), so their first units
            // are WolfA and Wolf(1)A. Counting starts again for each map's list.
            var names = kinds.Select((kind, i) => (kind.iname, name: kind.name +
                (kinds.Take(i).Count(other => other.name == kind.name) is > 0 and var n ? $"({n})" : ""))).ToDictionary();
            for (int i = 0; i < enemies.Count; i++) enemies[i].UnitName = names[enemies[i].UnitParam.iname] + Letter(enemies.Take(i), enemies[i]);
        }

        static char Letter(IEnumerable<Unit> before, Unit unit) => (char)('A' + before.Count(other => other.UnitParam.iname == unit.UnitParam.iname));
    }

    private bool SetupVersusUnits(UnitData?[] units, int[] owners, int[] places, bool watched)
    {
        IsMultiVersus = true;
        if (watched) IsMultiPlay = true;
        IsRankMatch = GameManager.Instance.IsRankMatch;
        (mLeaderIndex, mEnemyLeaderIndex) = (0, 0);
        (VersusTurnCount, VersusTurnMax) = (0, (uint)mQuestParam!.VersusMoveCount);
        // The owner who stands on the party cells; the others use the arena cells. This is the
        // same for all players, unlike the side, which depends on who is playing.
        int first = Network.GetEnvironment.IsEnvironmentFlag(Vrn.App.Environment.EnvironmentFlagBit.ENV_FLG_RANKMATCH) ? 1 : owners.Min();
        int self = watched ? 1 : mMyPlayerIndex;
        places = FittingPlaces(units, owners, places, first);
        for (int i = 0; i < units.Length; i++)
        {
            if (units[i] is not { } data) continue;
            var unit = new Unit();
            if (!unit.Setup(data, CellsOf(owners[i] == first).ElementAtOrDefault(places[i]))) return Fail(SetupFailed);
            unit.IsPartyMember = true;
            unit.SetUnitFlag(EUnitFlag.Searched, true);
            unit.OwnerPlayerIndex = owners[i];
            // For player 2, the units of player 1 are enemies although they stand on the party
            // cells.
            unit.Side = owners[i] == self ? EUnitSide.Player : EUnitSide.Enemy;
            // Opponents stay out of mPlayer but do join the other two lists, which is why
            // AddToParty is not used here.
            if (unit.Side == EUnitSide.Player) mPlayer.Add(unit);
            mAllUnits.Add(unit);
            mStartingMembers.Add(unit);
        }
        return true;
    }

    private List<UnitSetting> CellsOf(bool first) => (first ? mMap[0].PartyUnitSettings : mMap[0].ArenaUnitSettings) ?? [];

    // Places come from the players' games, which may know another ground.
    private int[] FittingPlaces(UnitData?[] units, int[] owners, int[] places, int first)
    {
        // Works on a copy, so the caller's array stays as it was. Owners are fitted separately,
        // against the number of cells on their own side, and empty slots are left out.
        int[] fitting = [.. places];
        foreach (var crew in Enumerable.Range(0, units.Length).Where(i => units[i] is not null).GroupBy(i => owners[i])) Fit(fitting, [.. crew], CellsOf(crew.Key == first).Count);
        return fitting;
    }

    /// <summary>
    /// crew holds indexes into places. For places 3, 9, 1 and crew 0, 2 the values 3 and 1 are
    /// fitted together and written back to entries 0 and 2; entry 1 is not touched.
    /// </summary>
    private static void Fit(int[] places, int[] crew, int count)
    {
        foreach (var (i, place) in crew.Zip(StartPlaces.Fit([.. crew.Select(i => places[i])], count))) places[i] = place;
    }

    private bool SetupCoopUnits(UnitData?[] units, int[] owners, int[]? places, bool[]? subs)
    {
        if (GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.Tower) IsMultiTower = true;
        var cells = mMap[0].PartyUnitSettings!;
        int[] all = [.. Enumerable.Range(0, units.Length)];
        // Outside the tower a unit stands on the cell of its own index, so an empty slot leaves
        // its cell free. Tower places are copied because Fit rewrites them, taking main members
        // before reserves.
        places = IsMultiTower ? [.. places!] : all;

        // In the tower players choose their places: perhaps two the same, or for another floor.
        if (IsMultiTower) Fit(places, [.. all.Where(i => units[i] is not null).OrderBy(i => subs?[i] == true)], cells.Count);
        for (int i = 0; i < units.Length; i++)
        {
            if (units[i] is not { } data || !mQuestParam!.IsUnitAllowed(data)) continue;
            var unit = new Unit();
            // A negative place falls back to the first cell.
            if (!unit.Setup(data, cells[Math.Max(places[i], 0)])) return Fail(SetupFailed);
            (unit.IsPartyMember, unit.OwnerPlayerIndex, unit.IsSub) = (true, owners[i], subs?[i] == true);
            unit.SetUnitFlag(EUnitFlag.Searched, true);
            AddToParty(unit, !unit.IsSub);
        }
        return true;
    }
}

/*
 * Keeps the shared ground of a tower room in step with its players. A change of player properties
 * sets isUpdate, and Update calls SyncRoomPlayer once the scene is ready and no reload is running.
 * If the crew is the same, the others' figures are moved; otherwise LoadUnit exchanges figures
 * while m_SyncLoad blocks input. In the other direction, SendPlacementInfo stores and publishes
 * the player's own places after a move.
 */
using System.Collections;

namespace VIDA;

// Several players on one ground: each sees where the others stand, and places only their own.
public partial class MultiPlayVersusReady
{
    private List<PhotonPlayerParameter> m_Players = [];
    private bool m_SyncLoad, isUpdate;

    private static List<PhotonPlayerParameter> InRoom => PhotonManager.Instance.GetCurrentRoomPlayerList();

    /// <summary>
    /// The event leaves a mark and no more, so several changes between two updates cost one
    /// synchronisation.
    /// </summary>
    private void UpdatePlayer(PhotonPlayerParameter player) => isUpdate = true;

    private List<Unit> LoadMultiTower()
    {
        if (m_Players.Count == 0) m_Players = [.. InRoom];
        var units = new List<Unit>();
        foreach (var player in InRoom)
        {
            foreach (var (i, entry) in (player.data.units ?? []).Index())
            {
                // A negative place means none was chosen, and the entry's index is used: the entry
                // at index 2 with place -1 gets start cell 2. Substitutes and numbers beyond the
                // cells are skipped.
                if (entry is not { isSub: false } || StartCells.ElementAtOrDefault(entry.place < 0 ? i : entry.place) is not { } cell) continue;
                if (SetUp(entry.unit, cell, player.data.seat) is { } unit) units.Add(unit);
            }
        }
        foreach (var foe in CurrentMap?.NPCUnitSettings ?? [])
            if (SetUp(null, foe, 0) is { } unit) units.Add(unit);
        return units;
    }

    private void SyncRoomPlayer()
    {
        var before = m_Players;
        // Cloned, so that later changes to the room's data leave this state for the next
        // comparison untouched.
        m_Players = InRoom.ConvertAll(static player => player.Clone());
        if (!before.Select(Crew).SequenceEqual(m_Players.Select(Crew)))
        {
            CloseUnitStatus();
            m_SyncLoad = true;
            StartTask(LoadUnit());
            return;
        }
        // Own figures are skipped, since their places are decided on this screen.
        foreach (var player in m_Players.Where(static player => player.data.seat != OwnSeat))
        {
            foreach (var entry in player.data.units ?? [])
            {
                if (FigureOf(player, entry) is not { Unit: { } unit } figure || StartCells.ElementAtOrDefault(entry.place) is not { } cell) continue;
                (unit.x, unit.y) = (cell.pos.x, cell.pos.y);
                CalcPosition(figure);
            }
        }
        UpdateGridColor();

        // Player 3 with units A and B gives (3, "A B"). Places are not part of it, so a mere move
        // does not cause a reload.
        static (int, string) Crew(PhotonPlayerParameter player) => (player.photonPlayerID, string.Join(' ', (player.data.units ?? []).Select(static entry => entry.unit?.UnitID)));
    }

    private IEnumerator LoadUnit()
    {
        var units = LoadMultiTower();
        bool Stays(TacticsUnitController figure, Unit unit) => figure.Unit!.OwnerPlayerIndex == unit.OwnerPlayerIndex && figure.Unit.UnitName == unit.UnitName;
        // The marker hangs on the chosen figure and would be destroyed along with it, so it is
        // taken off first.
        UpdateMarker(null);
        m_SelectParty = -1;
        // Foes have owner 0 and stay as they are, both here and when figures are added below.
        foreach (var gone in m_Units.FindAll(figure => figure.Unit!.OwnerPlayerIndex > 0 && !units.Exists(unit => Stays(figure, unit))))
        {
            m_Units.Remove(gone);
            Objects.Destroy(gone.GameObject);
        }
        yield return AddFigures(units.FindAll(unit => unit.OwnerPlayerIndex > 0 && !m_Units.Exists(figure => Stays(figure, unit))));
        UpdateGridColor();
        m_SyncLoad = false;
    }

    private void SendPlacementInfo()
    {
        if (PhotonManager.Instance.GetSelfPlayerParameter() is not { data: { units: not null } data } self) return;
        foreach (var (i, entry) in data.units.Index())
        {
            // Entries without a figure, such as substitutes, keep the place they had.
            if (FigureOf(self, entry) is not { Unit: { } unit }) continue;
            entry.place = GetPlacementID(unit.x, unit.y);
            Player.SetVersusPlacement(PlayerPrefsUtility.MULTITW_ID_KEY + i, entry.place);
        }
        Player.SavePlayerPrefs();
        PhotonManager.Instance.SetPlayerData(data);
    }

    private TacticsUnitController? FigureOf(PhotonPlayerParameter player, PhotonPlayerData.UnitDataElem entry) =>
        m_Units.Find(figure => figure.Unit!.OwnerPlayerIndex == player.data.seat && figure.Unit.UnitData.UnitID == entry.unit?.UnitID);
}

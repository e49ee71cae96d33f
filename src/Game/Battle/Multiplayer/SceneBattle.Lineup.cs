using System.Collections;

namespace VIDA;

// A battle of several players begins: whose units stand where, and what shows that.
public partial class SceneBattle
{
    private GameObject? mUnitOwnerIndex, mVersusPlayerTarget, mVersusEnemyTarget, mChiefMark;

    private static bool HasSeveralSides => Hub.IsMultiPlay || Hub.AudienceMode || Hub.IsVSCpuBattle;

    /// <summary>The room may be lost by now. Then the battle is set up all the same, and the player reads of it there.</summary>
    private static int OwnSeat => (Room.GetSelfPlayerParameter() ?? Room.StartedPlayers.Find(static player => player.data.UID == PhotonPlayerData.OwnUID))?.data.seat ?? 0;

    private bool SetUpSeveral(string questID, Json_Battle? record)
    {
        var entries = Hub.IsVSCpuBattle ? AgainstMachine() : Hub.AudienceMode || Hub.IsMultiVersus ? Opposed() : SideBySide(Hub.FindQuest(questID)!);
        int seat = Hub.AudienceMode ? -1 : Hub.IsVSCpuBattle ? 1 : OwnSeat;
        mExecDisconnected = Hub.IsVSCpuBattle || Hub.AudienceMode; // neither the machine nor a watcher needs a room
        if (!Core.Deserialize(questID, record, seat, [.. entries.Select(static one => one.Unit)], [.. entries.Select(static one => one.Seat)], false,
            [.. entries.Select(static one => one.Place)], [.. entries.Select(static one => one.IsSub)])) return false;
        if (!Core.IsMultiPlay) return true;
        if (Hub.IsVSCpuBattle) CreateCpuBattlePlayer();
        else if (Hub.AudienceMode) CreateAudiencePlayer();
        else CreateMultiPlayer();
        return true;
    }

    /// <summary>Each player has as many places as the quest gives, whether they fill them or not.</summary>
    private static List<Entrant> SideBySide(QuestParam quest) => [.. Room.StartedPlayers.SelectMany(player => Enumerable.Range(0, quest.unitNum)
        .Select(slot => Entrant.Of(player, player.data.units?.LastOrDefault(entry => entry.slot == slot))))];

    private static List<Entrant> Opposed()
    {
        var players = Hub.AudienceMode ? Hub.AudienceManager.GetStartedParam()?.players ?? [] : Room.StartedPlayers.AsEnumerable();
        var room = Hub.AudienceMode ? Hub.AudienceManager.RoomData : Room.GetCurrentRoom()?.data;
        return [.. GameManager.TeamsOf(players, room).Select(static one => Entrant.Of(one.Player, one.Entry))];
    }

    private static List<Entrant> AgainstMachine()
    {
        var machine = GlobalVars.VersusCpu.Get();
        IEnumerable<Entrant> own = GlobalVars.IsVersusDraftMode
            ? VersusDraftList.VersusDraftPartyUnits.Select(static (unit, i) => new Entrant(unit, 1, VersusDraftList.VersusDraftPartyPlaces.ElementAtOrDefault(i)))
            : OwnParty();
        return [.. own, .. (machine?.Units ?? []).Select((unit, i) => new Entrant(unit, CPUBATTLE_PLAYER_NUM, machine!.Place?.ElementAtOrDefault(i) ?? i))];
    }

    private static IEnumerable<Entrant> OwnParty()
    {
        var party = Hub.Player.GetPartyCurrent();
        return Enumerable.Range(0, Hub.GetVSTeamSize(party)).Select(i => new Entrant(Hub.Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(i)), 1, PhotonPlayerData.PlaceOf(i, Hub.IsRankMatch)));
    }

    private IEnumerator LoadMultiPlayUI()
    {
        if (!HasSeveralSides) yield break;
        var marker = AssetManager.LoadAsync<GameObject>("UI/UnitOwnerIndex");
        var notices = AssetManager.LoadAsync<GameObject>("UI/BattleUI_MultiPlay");
        if (Hub.IsMultiVersus || Hub.AudienceMode || Hub.IsVSCpuBattle)
        {
            var (own, foe) = (AssetManager.LoadAsync<GameObject>("UI/Versus_PlayerTarget"), AssetManager.LoadAsync<GameObject>("UI/Versus_EnemyTarget"));
            while (own is { isDone: false } || foe is { isDone: false }) yield return null;
            (mVersusPlayerTarget, mVersusEnemyTarget) = (own?.asset as GameObject, foe?.asset as GameObject);
        }
        while (marker is { isDone: false } || notices is { isDone: false }) yield return null;
        mUnitOwnerIndex = marker?.asset as GameObject;
        mBattleUI_MultiPlay = Copy(notices?.asset as GameObject).OrNull()?.Get<FlowNode_BattleUI_MultiPlay>();
    }

    private void MarkOwner(TacticsUnitController figure, Unit unit)
    {
        if (unit.Side != EUnitSide.Neutral) figure.CreateVersusCursor(unit.Side == EUnitSide.Player ? mVersusPlayerTarget : mVersusEnemyTarget);
        if (!Core.IsMultiPlay) return;
        var owner = Hub.IsVSCpuBattle ? null : StartedPlayer(unit.OwnerPlayerIndex);
        figure.CreateOwnerIndexUI(OverlayCanvas, mUnitOwnerIndex, owner);
        figure.ShowOwnerIndexUI(false);
        if (!Core.IsMultiVersus && unit.OwnerPlayerIndex != Core.MyPlayerIndex) UIUtility.SetText(figure.HPGaugeTransform.OrNull()?.Get<UnitGauge>()?.Leader, owner?.data.playerName ?? "");
    }

    private sealed record Entrant(UnitData? Unit, int Seat, int Place, bool IsSub = false)
    {
        // A fresh unit each time: a battle changes what it is given.
        public static Entrant Of(PhotonPlayerParameter player, PhotonPlayerData.UnitDataElem? entry) =>
            new(entry?.Clone().unit, player.data.seat, entry?.place ?? 0, entry?.isSub == true);
    }
}

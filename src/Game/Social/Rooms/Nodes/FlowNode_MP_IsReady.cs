/*
 * Maps an input pin to a test over the room's players, the chosen quest or the chosen tower floor,
 * and leaves by pin 1 if it holds and by pin 2 if not. Nothing is kept between activations: room
 * and globals are read afresh. Two tests also act on the screen, as too little stamina starts a
 * purchase and a doubled unit brings up a message.
 */
using static VIDA.PhotonPlayerData;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Answers one question about whether the room's battle may begin.</summary>
[Pin(100, "Is Ready Self", Input), Pin(101, "Is Ready All", Input), Pin(102, "Is Ready except Host", Input), Pin(200, "Room is Full", Input)]
[Pin(300, "Is Enough AP", Input), Pin(301, "Is Enough AP Tower", Input), Pin(400, "Is not Duplicate place", Input), Pin(401, "Can Conditions others", Input)]
[Pin(402, "Can Conditions self", Input), Pin(403, "Can challenge Floor", Input), Pin(404, "Not set Same Unit", Input), Pin(405, "Can Solo", Input)]
[Pin(1, "Yes", Output), Pin(2, "No", Output)]
public class FlowNode_MP_IsReady : RoomNode
{
    private static IEnumerable<PhotonPlayerData> All => Room.GetCurrentRoomPlayerList().Select(static one => one.data);
    /// <summary>
    /// The floor number comes from the room's data, the tower from a global. Null outside a room or
    /// when no floor is found, so the questions that need a floor answer No.
    /// </summary>
    private static QuestParam? Floor => RoomData is { } room ? Hub.GetMTFloorParam(GlobalVars.SelectedMultiTowerID, room.floor)?.GetQuestParam() : null;
    private static QuestParam? Quest => Hub.FindQuest(GlobalVars.SelectedQuestID);

    public override void OnActivate(int pinID) => ActivateOutputLinks(Holds(pinID) ? 1 : 2);

    /// <summary>
    /// An empty player list passes an "all" test. Question 400 counts main units by place across
    /// all players: places 0, 1, 1 give place 1 twice, hence No. Question 405 says Yes to a missing
    /// quest.
    /// </summary>
    private static bool Holds(int question) => question switch
    {
        100 => Self is { state: not (PlayerState.None or PlayerState.Edit) },
        101 => All.All(static one => one.IsStateReady),
        102 => Others.All(static one => !one.start && one.data.IsStateReady),
        200 => Room.GetCurrentRoom() is { } room && room.playerCount >= room.playerCountMax,
        300 => HasEnergy(Quest),
        301 => HasEnergy(Floor),
        400 => Floor is not null && All.SelectMany(static one => one.units).Where(static unit => !unit.isSub).CountBy(static unit => unit.place).All(static place => place.Value == 1),
        401 => Floor is not null && All.All(MayEnter),
        402 => Floor is not null && Self is not null && MayEnter(Self),
        403 => Floor is not null && All.All(static one => one.isSupportAI || one.towerChallengeFloor >= RoomData!.floor),
        404 => RoomData is not null && Self is not null && HasNobodyTwice(Self),
        405 => Quest?.EntryCondition is not { is_not_solo: true } || All.Count() > 1,
        _ => false,
    };

    /// <summary>
    /// Needs Floor to be there, which 401 and 402 check first. A slot without a unit passes.
    /// </summary>
    private static bool MayEnter(PhotonPlayerData player) => player.units.All(static entry => entry.unit is null || Floor!.IsEntryQuestCondition(entry.unit));

    /// <summary>
    /// Stamina is not read again after the purchase starts, so the question has to be asked anew.
    /// </summary>
    private static bool HasEnergy(QuestParam? quest)
    {
        if (quest is null) return false;
        if (Hub.Player.Stamina >= quest.RequiredApWithPlayerLv(Hub.Player.Lv)) return true;
        Hub.StartBuyStaminaSequence(true);
        return false;
    }

    private static bool HasNobodyTwice(PhotonPlayerData player)
    {
        // A null or empty result means no clash; of several clashing groups the message names the
        // first.
        if (UnitSameGroupParam.IsSameUnitInParty([.. player.units.Select(static entry => entry.unit)]) is not [var group, ..]) return true;
        UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.PARTY_SAMEUNIT_INPARTY", group.GetGroupUnitAllNameText()), null);
        return false;
    }
}

/*
 * Each input pin is a question that Holds answers with true or false, and OnActivate turns the
 * answer into the yes or no pin. The facts come from the room's player list, the own player's data
 * and the quest or tower floor, looked up anew on each use. Two questions do more than answer: too
 * little stamina opens the purchase sequence, and a unit set twice shows a message.
 */
using static VIDA.PhotonPlayerData;
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Answers one question about whether the room's battle may begin.</summary>
[Pin(PIN_IN_IS_READY_SELF, "Is Ready Self", Input), Pin(PIN_IN_IS_READY_ALL, "Is Ready All", Input), Pin(PIN_IN_IS_READY_OTHER, "Is Ready except Host", Input)]
[Pin(PIN_IN_IS_FULL, "Room is Full", Input), Pin(PIN_IN_ENOUGH_AP, "Is Enough AP", Input), Pin(PIN_IN_ENOUGH_AP_MT, "Is Enough AP Tower", Input)]
[Pin(PIN_IN_NOT_DUPLICATE, "Is not Duplicate place", Input), Pin(PIN_IN_CAN_CONDITIONS_OTHER, "Can Conditions others", Input)]
[Pin(PIN_IN_CAN_CONDITIONS_SELF, "Can Conditions self", Input), Pin(PIN_IN_CAN_CHALLENGE, "Can challenge Floor", Input), Pin(PIN_IN_SAME_UNIT, "Not set Same Unit", Input)]
[Pin(PIN_IN_CAN_SOLO, "Can Solo", Input), Pin(PIN_OUT_YES, "Yes", Output), Pin(PIN_OUT_NO, "No", Output)]
public class FlowNode_MP_IsReady : RoomNode
{
    public const int PIN_IN_IS_READY_SELF = 100, PIN_IN_IS_READY_ALL = 101, PIN_IN_IS_READY_OTHER = 102, PIN_IN_IS_FULL = 200, PIN_IN_ENOUGH_AP = 300, PIN_IN_ENOUGH_AP_MT = 301;
    public const int PIN_IN_NOT_DUPLICATE = 400, PIN_IN_CAN_CONDITIONS_OTHER = 401, PIN_IN_CAN_CONDITIONS_SELF = 402, PIN_IN_CAN_CHALLENGE = 403, PIN_IN_SAME_UNIT = 404;
    public const int PIN_IN_CAN_SOLO = 405, PIN_OUT_YES = 1, PIN_OUT_NO = 2;

    private static IEnumerable<PhotonPlayerData> All => Room.GetCurrentRoomPlayerList().Select(static one => one.data);
    /// <summary>
    /// Null without a room, or when the tower has no such floor. The tower questions then answer
    /// no, before MayEnter relies on it.
    /// </summary>
    private static QuestParam? Floor => RoomData is { } room ? Hub.GetMTFloorParam(GlobalVars.SelectedMultiTowerID, room.floor)?.GetQuestParam() : null;
    private static QuestParam? Quest => Hub.FindQuest(GlobalVars.SelectedQuestID);

    public override void OnActivate(int pinID) => ActivateOutputLinks(Holds(pinID) ? PIN_OUT_YES : PIN_OUT_NO);

    /// <summary>
    /// A missing Self gives no, as does an unknown pin. For duplicate places, units on places 1, 2
    /// and 2 count once and twice, so the answer is no; units with isSub aren't counted. The solo
    /// question is yes for an unknown quest, since only is_not_solo set to true asks for a second
    /// player.
    /// </summary>
    private static bool Holds(int question) => question switch
    {
        PIN_IN_IS_READY_SELF => Self is { state: not (PlayerState.None or PlayerState.Edit) },
        PIN_IN_IS_READY_ALL => All.All(static one => one.IsStateReady),
        PIN_IN_IS_READY_OTHER => Others.All(static one => !one.start && one.data.IsStateReady),
        PIN_IN_IS_FULL => Room.GetCurrentRoom() is { } room && room.playerCount >= room.playerCountMax,
        PIN_IN_ENOUGH_AP => HasEnergy(Quest),
        PIN_IN_ENOUGH_AP_MT => HasEnergy(Floor),
        PIN_IN_NOT_DUPLICATE => Floor is not null && All.SelectMany(static one => one.units).Where(static unit => !unit.isSub).CountBy(static unit => unit.place).All(static place => place.Value == 1),
        PIN_IN_CAN_CONDITIONS_OTHER => Floor is not null && All.All(MayEnter),
        PIN_IN_CAN_CONDITIONS_SELF => Floor is not null && Self is not null && MayEnter(Self),
        PIN_IN_CAN_CHALLENGE => Floor is not null && All.All(static one => one.isSupportAI || one.towerChallengeFloor >= RoomData!.floor),
        PIN_IN_SAME_UNIT => RoomData is not null && Self is not null && HasNobodyTwice(Self),
        PIN_IN_CAN_SOLO => Quest?.EntryCondition is not { is_not_solo: true } || All.Count() > 1,
        _ => false,
    };

    /// <summary>
    /// An empty slot passes. The caller must have checked Floor for null first.
    /// </summary>
    private static bool MayEnter(PhotonPlayerData player) => player.units.All(static entry => entry.unit is null || Floor!.IsEntryQuestCondition(entry.unit));

    /// <summary>
    /// Stamina equal to the cost is enough: 10 for a cost of 10 passes, while 9 starts the purchase
    /// and still answers no, without waiting for its outcome.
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
        // Null and an empty result both mean no clash; of several clashing groups, just the first
        // is named in the message.
        if (UnitSameGroupParam.IsSameUnitInParty([.. player.units.Select(static entry => entry.unit)]) is not [var group, ..]) return true;
        UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.PARTY_SAMEUNIT_INPARTY", group.GetGroupUnitAllNameText()), null);
        return false;
    }
}

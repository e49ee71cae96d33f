/*
 * Takes both sides from placing their units to the start of the battle. Update first counts down
 * until the pin for a finished placement arrives, then waits for the other side. Activated writes
 * the player's party into the room's player data and sends COMPLETE. The battle begins once the
 * other's COMPLETE has come and every player's data has a draft ID; if the player is alone, the
 * machine takes over instead. isWaiting divides the two phases, and both endings disable the
 * screen.
 */
using static VIDA.PinTypes;
using static VIDA.VersusDraftList;

namespace VIDA;

/// <summary>
/// Beside the ground of a draft: presses for an end when time is up, shows the player's three to the other side and waits for theirs.
/// Whoever has left is replaced by the machine.
/// </summary>
[Pin(INPUT_PIN_FINISH_PLACE, "Finish Place", Input), Pin(OUTPUT_PIN_FINISH_PLACE, "Place Told", Output), Pin(OUTPUT_PIN_FINISH_SCENE, "Finish Scene", Output)]
[Pin(OUTPUT_PIN_AGAINST_MACHINE, "Against the machine", Output)]
public class VersusDraftReady : Screen
{
    public const int INPUT_PIN_FINISH_PLACE = 1, OUTPUT_PIN_FINISH_PLACE = 2, OUTPUT_PIN_FINISH_SCENE = 3, OUTPUT_PIN_AGAINST_MACHINE = 4, COMPLETE_MESS_OFFSET = 100;

    public Label? TimerText;

    private float mTimer;
    private bool isOtherReady, isWaiting;

    private static PhotonManager Room => PhotonManager.Instance;

    public override void Activated(int pinID)
    {
        // A second press, by hand or by the clock, is ignored once the party is on its way.
        if (pinID != INPUT_PIN_FINISH_PLACE || isWaiting) return;
        isWaiting = true;
        // Alone in the room there is nobody to tell. The pin still fires, and the next Update
        // turns to the machine.
        if (Room.GetSelfPlayerParameter() is { data: { } data } && !IsAlone)
        {
            Equip(data, VersusDraftPartyUnits, VersusDraftPartyPlaces, DraftID);
            // The data is set before COMPLETE goes out, so that the message follows the party it
            // announces.
            Room.SetPlayerData(data);
            // The seat travels raised by the offset: seat 2 is sent as 102.
            SendRoomMessage(Message(VersusDraftMessageDataHeader.COMPLETE, data.seat + COMPLETE_MESS_OFFSET));
        }
        Fire(OUTPUT_PIN_FINISH_PLACE);
    }

    protected override void Update()
    {
        // The messages are taken in every frame, also during the countdown, as the other side may
        // finish first. The flag then stays set.
        isOtherReady |= TakeMessages().Exists(static message => message.h == (int)VersusDraftMessageDataHeader.COMPLETE);
        if (!isWaiting) CountDown();
        else if (IsAlone) FightMachine();
        else if (isOtherReady && Room.GetCurrentRoomPlayerList().TrueForAll(static player => player.data.draftId > 0)) Begin();
    }

    private static void Equip(PhotonPlayerData data, List<UnitData> units, List<int> places, int draft)
    {
        // A unit without a place of its own stands at its index in the party.
        data.units = [.. units.Select((unit, i) => new PhotonPlayerData.UnitDataElem { slot = i, place = i < places.Count ? places[i] : i, unit = unit })];
        data.totalAtk = units.Sum(static unit => unit.Status.param.atk + unit.Status.param.mag);
        (data.totalStatus, data.draftId) = (PartyUtility.CalcTotalCombatPower(units), draft);
    }

    private void CountDown()
    {
        // Time does not run until the ground is ready.
        if (MultiPlayVersusReady.Instance is not { IsReady: true } ground) return;
        float limit = Master.FixParam.DraftPlaceSeconds;
        mTimer += Clock.UnscaledDelta;
        GameUtility.SetText(TimerText, Written.Number((int)Math.Max(limit - mTimer, 0)));
        // Goes the same way as the player's own press.
        if (mTimer >= limit) ground.OnClickGo();
    }

    private void Begin()
    {
        // Stops Update, which would otherwise begin again in the next frame.
        Enabled = false;
        if (Room.IsHost()) Room.SaveStartingPlayers();
        else
        {
            // Everyone but the host makes a list of their own from clones, so later changes to the
            // room's players do not reach it.
            Room.StartedPlayers.Clear();
            Room.StartedPlayers.AddRange(Room.GetCurrentRoomPlayerList().Select(static player => player.Clone()));
        }
        Fire(OUTPUT_PIN_FINISH_SCENE);
    }

    private void FightMachine()
    {
        Enabled = false;
        // Looked up among the players who started, as the other may already have left the room. If
        // none is found, the machine gets a stock name and the player's own level.
        var other = Room.StartedPlayers.Find(static player => player.data.UID != PhotonPlayerData.OwnUID)?.data;
        // The machine fights with the first units that the other side picked, in the order of the
        // picks, since no party of theirs is read here.
        GlobalVars.VersusCpu.Set(new VersusCpuData
        {
            Name = other?.playerName ?? LocalizedText.Get("sys.DRAFT_MACHINE"), Lv = other?.playerLv ?? Player.Lv, Units = [.. VersusDraftUnitDataListEnemy.Take(VersusDraftPartyEdit.PARTY_ENABLE_COUNT)], Place = [0, 1, 2],
        });
        Room.Disconnect();
        Fire(OUTPUT_PIN_AGAINST_MACHINE);
    }
}

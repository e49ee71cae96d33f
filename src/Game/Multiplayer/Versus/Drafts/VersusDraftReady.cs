/*
 * Runs the last step of a draft, from placing the units to the start of the fight. Update first
 * counts down and presses the ground's button when time is up; the finish pin then sets isPlaced
 * and sends the party to the room. From there Update waits for one of two endings: the other side
 * is gone and the machine takes over, or both sides are ready and the scene ends. Either ending
 * disables the component, so its output pin fires once.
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
    private bool isOtherReady, isPlaced;

    private static PhotonManager Room => PhotonManager.Instance;

    public override void Activated(int pinID)
    {
        // The flag lets a press by hand and one by the clock send the party just once.
        if (pinID != INPUT_PIN_FINISH_PLACE || isPlaced) return;
        isPlaced = true;
        State_UpdatePlayer();
    }

    protected override void Update()
    {
        // Runs before the branches because the other side may finish while this player is still
        // placing. The flag remembers the message for later frames, and |= takes the messages even
        // when it is set already.
        isOtherReady |= TakeMessages().Exists(static message => message.h == (int)VersusDraftMessageDataHeader.COMPLETE);
        // Being alone is checked first, so a player who left after reporting ready is still
        // replaced. The message by itself isn't enough: everyone's player data must also carry the
        // draftId that Equip writes.
        if (!isPlaced) State_UnitPlacing();
        else if (IsAlone) FightMachine();
        else if (isOtherReady && Room.GetCurrentRoomPlayerList().TrueForAll(static player => player.data.draftId > 0)) State_RoomUpdate();
    }

    /// <summary>The clock runs once the ground is there.</summary>
    private void State_UnitPlacing()
    {
        if (MultiPlayVersusReady.Instance is not { IsReady: true } ground) return;
        float limit = Master.FixParam.DraftPlaceSeconds;
        mTimer += Clock.UnscaledDelta;
        GameUtility.SetText(TimerText, (int)Math.Max(limit - mTimer, 0));
        // Pressed again each frame while the ground is ready, until the finish pin sets isPlaced.
        if (mTimer >= limit) ground.OnClickGo();
    }

    /// <summary>Shows the party to the other side.</summary>
    private void State_UpdatePlayer()
    {
        if (Room.GetSelfPlayerParameter() is { data: { } data } && !IsAlone)
        {
            Equip(data, VersusDraftPartyUnits, VersusDraftPartyPlaces, DraftID);
            // The data is handed over before the message that announces it.
            Room.SetPlayerData(data);
            SendRoomMessage(Message(VersusDraftMessageDataHeader.COMPLETE, data.seat + COMPLETE_MESS_OFFSET));
        }
        Fire(OUTPUT_PIN_FINISH_PLACE);
    }

    private void State_RoomUpdate()
    {
        Enabled = false;
        if (Room.IsHost()) Room.SaveStartingPlayers();
        else
        {
            Room.StartedPlayers.Clear();
            Room.StartedPlayers.AddRange(Room.GetCurrentRoomPlayerList().Select(static player => player.Clone()));
        }
        Fire(OUTPUT_PIN_FINISH_SCENE);
    }

    private static void Equip(PhotonPlayerData data, List<UnitData> units, List<int> places, int draft)
    {
        // Units beyond the list of places stand at their own index: places 1 and 0 for three units
        // give 1, 0, 2.
        data.units = [.. units.Select((unit, i) => new PhotonPlayerData.UnitDataElem { slot = i, place = i < places.Count ? places[i] : i, unit = unit })];
        data.totalAtk = PartyUtility.CalcTotalAttack(units);
        (data.totalStatus, data.draftId) = (PartyUtility.CalcTotalCombatPower(units), draft);
    }

    private void FightMachine()
    {
        Enabled = false;
        // Looked up before disconnecting. If no other player was recorded, the machine gets a
        // stock name and the player's own level.
        var other = Room.StartedPlayers.Find(static player => player.data.UID != PhotonPlayerData.OwnUID)?.data;
        GlobalVars.VersusCpu.Set(new VersusCpuData
        {
            Name = other?.playerName ?? LocalizedText.Get("sys.DRAFT_MACHINE"), Lv = other?.playerLv ?? Player.Lv,
            Units = [.. VersusDraftUnitDataListEnemy.Take(VersusDraftPartyEdit.PARTY_ENABLE_COUNT)], Place = [0, 1, 2],
        });
        Room.Disconnect();
        Fire(OUTPUT_PIN_AGAINST_MACHINE);
    }
}

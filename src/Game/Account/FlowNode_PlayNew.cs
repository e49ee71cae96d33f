/*
 * Starts a new game by sending ReqPlayNew and loading the player that comes back. OnActivate sends
 * the request, OnSuccess sorts out errors and empty answers, and Apply loads the data in steps
 * through TakeInParts, which is given End to finish with. End stores the customer id and leaves
 * through Success, or through Reset to Title if the data was not sound.
 */
using System.Collections;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Begins a new game: the server makes the player, whose first belongings come back.</summary>
[NodeType("System/Login/PlayNew", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_RESET_TO_TITLE, "Reset to Title", PinTypes.Output, 11)]
public partial class FlowNode_PlayNew : FlowNode_Network
{
    public const int PIN_IN_START = 10, PIN_OUT_SUCCESS = 1, PIN_OUT_RESET_TO_TITLE = 2;

    public bool IsDebug;
    public int debugItemHave;
    public int debugQuestClear;

    public enum DebugModeItemHaveType
    {
        NORMAL = 0,
        DEBUG_ALL = 1,
        DEBUG_HALF = 2,
    }

    public enum DebugModeQuestClearType
    {
        NORMAL = 0,
        ALL_CLEAR = 1,
    }

    public void SetDebug(bool debug)
    {
    }

    public void Success() => Finish(PIN_OUT_SUCCESS);

    public void Failure() => Finish(PIN_OUT_RESET_TO_TITLE);

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        // Without a server there is no player to make, so the node succeeds at once.
        if (Network.Mode != Network.EConnectMode.Online)
        {
            Success();
            return;
        }
        SerializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        // Any value but 0 counts as true, so DEBUG_ALL and DEBUG_HALF ask for the same.
        ExecRequest(new ReqPlayNew(debugItemHave != 0, debugQuestClear != 0, ResponseCallback, SerializeCompressMethod));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        var made = ReadBody<Json_PlayerDataAll, MP_PlayNew>(www, static answer => answer.body);
        if (Network.IsError)
        {
            // A stopped creation is retried only if the exchange was in JSON; every other error
            // goes to OnFailed.
            bool closed = SerializeCompressMethod == ESerializeCompressMethod.JSON && Network.ErrCode == Network.EErrCode.CreateStopped;
            if (closed) OnRetry();
            else OnFailed();
            return;
        }
        if (made is null)
        {
            Network.RemoveAPI();
            Failure();
        }
        else TakeInParts(Apply(made), End);
    }

    /// <summary>
    /// Each yield ends one step, so that a large answer is not loaded in one go. The player comes
    /// first because the units are handed to hub.Player.
    /// </summary>
    private static IEnumerator Apply(Json_PlayerDataAll made)
    {
        var hub = GameManager.Instance;
        hub.Deserialize(made.player);
        yield return null;
        foreach (var units in FlowNode_Login.InParts(made.units))
        {
            hub.Player.TakeUnits(units);
            yield return null;
        }
        // Waits for the loop to end, so that the total covers all the units.
        hub.Player.UpdateTotalCombatPower();
        hub.Deserialize(made.items);
        // The throw breaks off the remaining steps. Of the results of Deserialize, this is the one
        // that is checked here.
        if (!hub.Deserialize(made.mails)) throw new InvalidDataException("The first mails are not sound.");
        yield return null;
        hub.Deserialize(made.parties);
        yield return null;
        hub.Deserialize(made.friends);
        hub.Deserialize(made.notify);
        hub.Deserialize(made.skins);
        hub.Player.SetRuneStorageNum(hub.MasterParam.FixParam.RuneStorageInit);
    }

    private void End(bool isSound)
    {
        if (!isSound)
        {
            Failure();
            return;
        }
        var hub = GameManager.Instance;
        GameManager.ForgetTutorial();
        // The CUID is there only after Apply has loaded the player, which is why it is copied
        // here.
        GameUtility.Config_OkyakusamaCode = GlobalVars.CustomerID = hub.Player.CUID;
        hub.PostLogin();
        Success();
    }
}

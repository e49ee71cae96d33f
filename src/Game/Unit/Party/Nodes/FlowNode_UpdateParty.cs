/*
 * Checks the player's parties, sends them, and takes over what the server answers. OnActivate
 * prepares the leader and the current party, then leaves through 1800, finishes at once when
 * offline, or sends the request. OnSuccess turns known party and maintenance errors into pins and
 * otherwise loads the player data.
 */
namespace VIDA;

/// <summary>Sends the parties to the server.</summary>
[NodeType("System/Party/UpdateParty", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(1800, "NoUnit", PinTypes.Output, 1800)]
[Pin(1801, "Illegal", PinTypes.Output, 1801)]
[Pin(1802, "NoMatchVersion", PinTypes.Output, 1802)]
[Pin(1803, "MultiMaintenance", PinTypes.Output, 1803)]
public class FlowNode_UpdateParty : FlowNode_Network
{
    /// <summary>The chosen party becomes the current one.</summary>
    public bool SetCurrent = true;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        var player = GameManager.Instance.Player;
        player.AutoSetLeaderUnit();
        if (SetCurrent) player.SetPartyCurrentIndex(GlobalVars.SelectedPartyIndex);
        // Read after the current party is set, because its size is used to check the parties of
        // all types.
        int size = player.GetPartyCurrent().MAX_UNIT;
        // One party type without a unit in its first slots is enough to stop the sending.
        if (Enumerable.Range(0, (int)PlayerPartyTypes.Max).Any(i => IsEmpty(player.FindPartyOfType((PlayerPartyTypes)i), size)))
        {
            ActivateOutputLinks(1800);
            return;
        }
        if (Network.Mode == Network.EConnectMode.Offline)
        {
            Finish(1);
            return;
        }
        bool isHost = PhotonManager.IsInRoom && PhotonManager.Instance.IsHost();
        var scene = GameUtility.GetCurrentScene();
        Enabled = true;
        // The scene has one value, so at most one of the two host flags is true.
        ExecRequest(new ReqParty(ResponseCallback, isHost && scene == GameUtility.EScene.HOME_MULTI, true, isHost && scene == GameUtility.EScene.MULTI_TOWER));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Network.IsError)
        {
            // Pin 0 means that no pin fits the error. The code then goes on to read the body, and
            // a null body ends in OnRetry.
            int pin = Network.ErrCode switch
            {
                Network.EErrCode.NoUnitParty => 1800,
                Network.EErrCode.IllegalParty => 1801,
                Network.EErrCode.MultiVersionMismatch => 1802,
                Network.EErrCode.MultiMaintenance or Network.EErrCode.VsMaintenance or Network.EErrCode.MultiTowerMaintenance or Network.EErrCode.MultiVersionMaintenance => 1803,
                _ => 0,
            };
            if (pin != 0)
            {
                Network.RemoveAPI();
                // For maintenance the error stays set when the node finishes; for the other pins
                // it is cleared.
                if (pin != 1803) Network.ResetError();
                Finish(pin);
                return;
            }
        }
        try
        {
            var body = ReadBody<Json_PlayerDataAll>(www) ?? throw new InvalidJSONException();
            if (body.player != null) GameManager.Instance.Deserialize(body.player);
            // The player part is optional, but the parties are always handed over.
            GameManager.Instance.Deserialize(body.parties);
        }
        catch (Exception e)
        {
            OnRetry(e);
            return;
        }
        // The request is removed only after the data was taken over, so OnRetry above runs while
        // it is still there.
        Network.RemoveAPI();
        Finish(1);
    }

    /// <summary>
    /// Only the first size slots count, and a unit id of 0 means an empty slot.
    /// </summary>
    private static bool IsEmpty(PartyData party, int size) => Enumerable.Range(0, size).All(slot => party.GetUnitUniqueID(slot) == 0);
}

/*
 * Checks the parties, sends them to the server and takes over its answer. OnActivate sets the
 * leader and the current party before it looks for empty ones, and only then lets Ask build the
 * request. Take reads the reply, while On leads known error codes to pins of their own and leaves
 * the rest to Refuse.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Sends the parties to the server.</summary>
[NodeType("System/Party/UpdateParty", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_NO_UNIT, "NoUnit", PinTypes.Output, 1800)]
[Pin(PIN_OUT_ILLEGAL, "Illegal", PinTypes.Output, 1801)]
[Pin(PIN_OUT_NO_MATCH_VERSION, "NoMatchVersion", PinTypes.Output, 1802)]
[Pin(PIN_OUT_MAINTENANCE, "MultiMaintenance", PinTypes.Output, 1803)]
public class FlowNode_UpdateParty : RequestNode<Json_PlayerDataAll>
{
    public const int PIN_IN_REQUEST = 0;
    public const int PIN_OUT_SUCCESS = 1, PIN_OUT_NO_UNIT = 1800, PIN_OUT_ILLEGAL = 1801, PIN_OUT_NO_MATCH_VERSION = 1802;
    public const int PIN_OUT_MAINTENANCE = 1803;

    /// <summary>The chosen party becomes the current one.</summary>
    public bool SetCurrent = true;

    public override void OnActivate(int pinID)
    {
        // A request is ignored while the node is enabled, so a second press doesn't send twice.
        if (pinID != PIN_IN_REQUEST || Enabled) return;
        Player.AutoSetLeaderUnit();
        if (SetCurrent) Player.SetPartyCurrentIndex(GlobalVars.SelectedPartyIndex);
        int size = Player.GetPartyCurrent().MAX_UNIT;
        // One empty party of any type is enough to stop the sending. The size comes from the
        // current party, so it has to be read after SetPartyCurrentIndex.
        if (Enumerable.Range(0, (int)PlayerPartyTypes.Max).Any(i => IsEmpty(Player.FindPartyOfType((PlayerPartyTypes)i), size))) ActivateOutputLinks(PIN_OUT_NO_UNIT);
        else Send(Ask, PIN_OUT_SUCCESS);
    }

    protected override WebAPI Ask()
    {
        // The room is checked first, so the host question is asked only inside one.
        bool isHost = PhotonManager.IsInRoom && PhotonManager.Instance.IsHost();
        var scene = GameUtility.GetCurrentScene();
        // The host counts as coop in the HOME_MULTI scene or with a resumeID above 0; a missing
        // player parameter counts as no. The MULTI_TOWER flag is then set only if coop is not.
        bool isCoop = isHost && (scene == GameUtility.EScene.HOME_MULTI || PhotonManager.Instance.GetSelfPlayerParameter()?.resumeID > 0);
        return new ReqParty(ResponseCallback, isCoop, true, isHost && !isCoop && scene == GameUtility.EScene.MULTI_TOWER);
    }

    protected override void Take(Json_PlayerDataAll body)
    {
        // The player part may be missing from the reply, and the parties are read either way.
        if (body.player != null) Hub.Deserialize(body.player);
        Hub.Deserialize(body.parties);
    }

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.NoUnitParty => Leave(PIN_OUT_NO_UNIT),
        EErrCode.IllegalParty => Leave(PIN_OUT_ILLEGAL),
        EErrCode.MultiVersionMismatch => Leave(PIN_OUT_NO_MATCH_VERSION),
        EErrCode.MultiMaintenance or EErrCode.VsMaintenance or EErrCode.MultiTowerMaintenance or EErrCode.MultiVersionMaintenance => CloseForMenders,
        _ => Refuse,
    };

    private void CloseForMenders()
    {
        RemoveAPI();
        Finish(PIN_OUT_MAINTENANCE); // what follows shows the error
    }

    /// <summary>
    /// A unit id of 0 marks a free slot, so a single other id within the size makes the party count
    /// as filled.
    /// </summary>
    private static bool IsEmpty(PartyData party, int size) => Enumerable.Range(0, size).All(slot => party.GetUnitUniqueID(slot) == 0);
}

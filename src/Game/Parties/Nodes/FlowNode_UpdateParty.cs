using static VIDA.Network;

namespace VIDA;

/// <summary>Sends the parties to the server.</summary>
[NodeType("System/Party/UpdateParty", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(1800, "NoUnit", PinTypes.Output, 1800)]
[Pin(1801, "Illegal", PinTypes.Output, 1801)]
[Pin(1802, "NoMatchVersion", PinTypes.Output, 1802)]
[Pin(1803, "MultiMaintenance", PinTypes.Output, 1803)]
public class FlowNode_UpdateParty : RequestNode<Json_PlayerDataAll>
{
    /// <summary>The chosen party becomes the current one.</summary>
    public bool SetCurrent = true;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0 || Enabled) return;
        Player.AutoSetLeaderUnit();
        if (SetCurrent) Player.SetPartyCurrentIndex(GlobalVars.SelectedPartyIndex);
        int size = Player.GetPartyCurrent().MAX_UNIT;
        if (Enumerable.Range(0, (int)PlayerPartyTypes.Max).Any(i => IsEmpty(Player.FindPartyOfType((PlayerPartyTypes)i), size))) ActivateOutputLinks(1800);
        else Send(Ask, 1);
    }

    protected override WebAPI Ask()
    {
        bool isHost = PhotonManager.IsInRoom && PhotonManager.Instance.IsHost();
        var scene = GameUtility.GetCurrentScene();
        bool isCoop = isHost && (scene == GameUtility.EScene.HOME_MULTI || PhotonManager.Instance.GetSelfPlayerParameter()?.resumeID > 0);
        return new ReqParty(ResponseCallback, isCoop, true, isHost && !isCoop && scene == GameUtility.EScene.MULTI_TOWER);
    }

    protected override void Take(Json_PlayerDataAll body)
    {
        if (body.player != null) Hub.Deserialize(body.player);
        Hub.Deserialize(body.parties);
    }

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.NoUnitParty => Leave(1800),
        EErrCode.IllegalParty => Leave(1801),
        EErrCode.MultiVersionMismatch => Leave(1802),
        EErrCode.MultiMaintenance or EErrCode.VsMaintenance or EErrCode.MultiTowerMaintenance or EErrCode.MultiVersionMaintenance => () =>
        {
            RemoveAPI();
            Finish(1803); // what follows shows the error
        },
        _ => Refuse,
    };

    private static bool IsEmpty(PartyData party, int size) => Enumerable.Range(0, size).All(slot => party.GetUnitUniqueID(slot) == 0);
}

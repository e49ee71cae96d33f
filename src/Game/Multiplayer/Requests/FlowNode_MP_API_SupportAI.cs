using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Fetches who would help on a seat, and tells the server whom the host took.</summary>
[Pin(PIN_IN_GET_LIST, "Get List", Input), Pin(PIN_IN_SET_SUPPORT, "Set Support", Input)]
public partial class FlowNode_MP_API_SupportAI : RoomRequestNode
{
    public const int PIN_IN_GET_LIST = 1, PIN_IN_SET_SUPPORT = 2;

    /// <summary>Asks for other helpers than the last time. Without it, those who were offered are enough until some have been hired.</summary>
    public bool GetSupportIsUpdate;

    private API SelectedAPI;

    private enum API { NONE, GET_LIST, SET_SUPPORT }

    public override void OnActivate(int pinID)
    {
        if (Enabled) return;
        var seats = RoomPlayerList.Instance.OrNull();
        SelectedAPI = pinID == PIN_IN_GET_LIST ? API.GET_LIST : API.SET_SUPPORT;
        if (SelectedAPI == API.GET_LIST)
        {
            if (!GetSupportIsUpdate && seats is { SupportRefresIsSkip: true }) Finish(Granted);
            else Ask(new ReqMultiSupportList(GlobalVars.SelectedMultiPlayRoomID, GetSupportIsUpdate, seats?.Target?.FUID));
            return;
        }
        seats?.SupportRefresIsSkip = false;
        if (!PhotonManager.Instance.IsHost()) Finish(Granted);
        else Ask(new ReqMultiSupportSet(GlobalVars.SelectedMultiPlayRoomID, (seats?.MultiSupportList ?? []).Select(static one => one.UID)));
    }

    protected override bool Take(WWWResult www)
    {
        if (SelectedAPI == API.SET_SUPPORT) return true;
        if (ReadBody<ReqMultiSupportList.Response>(www) is not { } answer || HomeMultiPlay_FriendUnitSelect.Instance.OrNull() is not { } list) return false;
        list.SetupSupportList(answer.supports);
        RoomPlayerList.Instance.OrNull()?.SupportRefresIsSkip = true;
        return true;
    }
}

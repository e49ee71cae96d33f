namespace VIDA;

/// <summary>A message from another game in the room.</summary>
/// <param name="photonPlayerID">The sender's number, as the service vouches for it.</param>
/// <param name="PlayerId">Who that was at the start of the battle, should they have come back since.</param>
public sealed record PhotonEventData(PhotonManager.SendEventCode code, int photonPlayerID, int PlayerId, byte[] binary, int sequenceID);

public partial class PhotonManager
{
    private int sendRoomMessageId;

    public enum SendEventCode : byte { Normal, Resume, Sync }

    /// <summary>What has arrived, by the senders' own counts. Whoever reads a message removes it.</summary>
    public List<PhotonEventData> Events { get; } = [];

    public static void SendTracewell(string status, string message)
    {
        if (string.IsNullOrEmpty(Hub.DeviceId) || status + message == "") return;
        var generator = new FlowNode_SendLogMessage.SendLogGenerator();
        if (status != "") generator.Add("Status", status);
        if (message != "") generator.Add("msg", message);
        generator.AddCommon(true, false, false, true);
        FlowNode_SendLogMessage.SendLogMessage(generator, "PhotonSendLog", Tracewell.Logger.Destination.ActionLog);
    }

    public static string CreateSendTracewellMessage(string text, ErrorCause cause, int? returnCode = null, string? roomName = null) =>
        text + cause + (returnCode is null ? "" : $" ReturnCode:{returnCode}") + (roomName is null ? "" : $" RoomName[{roomName}]");

    /// <summary>Sends to everybody else in the room, at once.</summary>
    public bool SendRoomMessage(byte[]? bytes, SendEventCode code = SendEventCode.Normal)
    {
        if (!IsInRoom) return Fail(ErrorCause.IllegalState);
        if (Send(Pack(bytes, code, sendRoomMessageId++))) return true;
        Disconnect();
        Log(nameof(PhotonManager), "SendRoomMessage failed: " + code, includeRelease: true);
        return Fail(ErrorCause.FailedRaiseEvent);
    }

    /// <param name="count">The sender's own, by which the messages are put in order.</param>
    public static RoomFrame Pack(byte[]? bytes, SendEventCode code, int count) => new(RoomVerb.Raise)
    {
        Code = (int)code, Properties = new() { [ECK_MESSAGE_BINARY] = MyEncrypt.Encrypt(bytes) ?? [], [ECK_SEQUENCE_ID] = count },
    };

    private void OnEvent(RoomFrame frame)
    {
        if (frame.Properties is not { } content) return;
        int sender = currentRoomPlayers.Find(player => player.photonPlayerID == frame.Number)?.PlayerId ?? frame.Number;
        var message = new PhotonEventData(
            (SendEventCode)frame.Code, frame.Number, sender, MyEncrypt.Decrypt(content.Get<byte[]>(ECK_MESSAGE_BINARY)) ?? [], content.Get<int>(ECK_SEQUENCE_ID));
        Events.Insert(Events.FindLastIndex(waiting => waiting.sequenceID <= message.sequenceID) + 1, message);
    }
}

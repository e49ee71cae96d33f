namespace Server.Calls;

/// <summary>Ends a call with an error that the client knows. Nothing that the call changed stays.</summary>
internal sealed class GameError(Network.EErrCode code) : Exception
{
    public Network.EErrCode Code { get; } = code;
}

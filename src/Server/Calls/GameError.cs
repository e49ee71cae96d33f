namespace Server.Calls;

/// <summary>Ends a call with an error that the client knows. Nothing that the call changed stays.</summary>
internal sealed class GameError(Network.EErrCode code) : Exception
{
    public Network.EErrCode Code { get; } = code;
}

/// <summary>Ends a call with an HTTP status and no body, for what the client reads there.</summary>
internal sealed class Refusal(int status) : Exception
{
    public int Status { get; } = status;
}

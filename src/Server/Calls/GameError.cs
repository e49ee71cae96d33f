namespace Server.Calls;

/// <summary>Ends a call with an error that the client knows. Nothing that the call changed stays.</summary>
internal sealed class GameError(Network.EErrCode code) : Exception
{
    public Network.EErrCode Code { get; } = code;
}

/// <summary>Ends a call with an HTTP status, for what the client reads there.</summary>
internal sealed class Refusal(int status, object? told = null) : Exception
{
    public int Status { get; } = status;

    /// <summary>The whole body, without the usual envelope.</summary>
    public object? Told { get; } = told;
}

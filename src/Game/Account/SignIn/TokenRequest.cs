namespace VIDA;

/// <summary>A request in the form of the account service, which expects a token beside the parameters. It stays empty: the real one travels in a header.</summary>
public abstract class TokenRequest : WebAPI
{
    protected TokenRequest(string path, Network.ResponseCallback? response, params ReadOnlySpan<(string Name, object? Value)> parameters) : base(path, response) =>
        body = $"{{{Members(("ticket", Network.TicketID), ("access_token", ""), Ready($"\"param\":{{{Members(parameters)}}}"))}}}";

    /// <summary>The advertising identifier, where there is one.</summary>
    protected static (string Name, object? Value) Idfa => ("idfa", IfAny(GameManager.deviceID));
}

using static VIDA.Network;

namespace VIDA;

/// <summary>A request whose parameters are members that are written already. Empty ones are left out.</summary>
public abstract class SocialRequest : WebAPI
{
    protected SocialRequest(string path, ResponseCallback response, params IEnumerable<string?> members) =>
        (name, body, callback) = (path, GetRequestString(string.Join(',', members.Where(static member => !string.IsNullOrEmpty(member)))), response);

    protected static string Text(string key, string? value) => KeyValueToString(key, EscapeString(value ?? ""));

    protected static string Texts(string key, IEnumerable<string>? values) =>
        $"\"{key}\":[{string.Join(',', (values ?? []).Select(static value => $"\"{EscapeString(value)}\""))}]";
}

/// <summary>What the requests about other players have in common. Such a node is busy while it is enabled.</summary>
public abstract class FlowNode_SocialRequest : FlowNode_Network
{
    protected static GameManager Hub => GameManager.Instance;
    protected static PlayerData Player => Hub.Player;
    protected static bool IsOffline => Mode == EConnectMode.Offline;

    protected void Send(WebAPI request)
    {
        ExecRequest(request);
        Enabled = true;
    }

    /// <summary>The body of an answer. Without one the player is led back after the named errors, and asked to try again after all else.</summary>
    protected T? BodyOrRetry<T>(WWWResult www, params EErrCode[] leadBack) where T : class
    {
        if (ReadBody<T>(www) is { } body) return body;
        if (IsError && leadBack.Contains(ErrCode)) OnBack();
        else OnRetry();
        return null;
    }

    /// <summary>Takes an answer in and ends its request; if that goes wrong, the player may try again.</summary>
    protected bool Takes(Action apply)
    {
        try
        {
            apply();
        }
        catch (Exception e)
        {
            OnRetry(e);
            return false;
        }
        RemoveAPI();
        return true;
    }

    /// <summary>The same where trying again would not help.</summary>
    protected void TakeOrFail(Action apply, int done)
    {
        try
        {
            apply();
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            OnFailed();
            return;
        }
        RemoveAPI();
        Finish(done);
    }

    /// <summary>Ends the request and forgets its error.</summary>
    protected void Drop()
    {
        RemoveAPI();
        ResetError();
        Enabled = false;
    }
}

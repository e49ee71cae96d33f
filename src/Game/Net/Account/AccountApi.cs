using System.Globalization;
using Jx;

namespace VIDA;

/// <summary>
/// Base of the requests about accounts. The texts in them are typed by players or come from other services, so all are escaped.
/// </summary>
public abstract class AccountApi : WebAPI
{
    protected AccountApi(string name, Network.ResponseCallback? response) => (this.name, callback) = (name, response);

    /// <summary>Parameters under "param", with an empty token beside them.</summary>
    protected static string WithToken(params (string Name, string? Value)[] parameters) => Flat("", parameters, "\"param\":{", "}");

    /// <summary>Parameters beside ticket and token.</summary>
    protected static string Flat(string more, params (string Name, string? Value)[] parameters) => Flat(more, parameters, "", "");

    /// <summary>The usual envelope.</summary>
    protected static string Plain(params (string Name, string? Value)[] parameters) => GetRequestString(Members(parameters));

    protected static string Members((string Name, string? Value)[] parameters) =>
        string.Join(',', parameters.Select(static p => KeyValueToString(p.Name, JsonEscape.Escape(p.Value))));

    /// <summary>The advertising identifier, where there is one.</summary>
    protected static (string, string?)[] AndIdfa(params (string, string?)[] parameters) =>
        string.IsNullOrEmpty(GameManager.deviceID) ? parameters : [.. parameters, ("idfa", GameManager.deviceID)];

    private static string Flat(string more, (string, string?)[] parameters, string open, string close) =>
        string.Create(CultureInfo.InvariantCulture, $"{{\"ticket\":{Network.TicketID},\"access_token\":\"\",{open}{Members(parameters)}{more}{close}}}");
}

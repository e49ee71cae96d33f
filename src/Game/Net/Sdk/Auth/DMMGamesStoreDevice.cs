using System.Globalization;

namespace Vrn.Auth.Orvauth.DMMGamesStore;

/// <summary>Who plays, as a store's launcher tells the program that it starts.</summary>
public sealed class Device : IDevice
{
    private const string Viewer = "/viewer_id=", Token = "/onetime_token=";

    public Device(IEnumerable<string> arguments)
    {
        foreach (string argument in arguments)
        {
            string value = argument.Split('=').ElementAtOrDefault(1) ?? "";
            if (argument.StartsWith(Viewer, StringComparison.Ordinal)) ViewerId = int.TryParse(value, CultureInfo.InvariantCulture, out int id) ? id : 0;
            if (argument.StartsWith(Token, StringComparison.Ordinal)) OnetimeToken = value;
        }
        Instance = this;
    }

    /// <summary>The one that was made last.</summary>
    public static Device? Instance { get; private set; }

    public int ViewerId { get; }
    public string? OnetimeToken { get; }
    public string Platform => "dmmgamesstore";
    public bool initialized => true;
    public bool hasError => ViewerId == 0 || string.IsNullOrEmpty(OnetimeToken);

    /// <summary>The program's other arguments are its commands.</summary>
    public static bool Reads(string argument) => argument.StartsWith(Viewer, StringComparison.Ordinal) || argument.StartsWith(Token, StringComparison.Ordinal);
}

using System.Net;
using System.Net.Http.Json;
using Server;
using Server.Hosting;
using VIDA;

namespace Tessaril;

/// <summary>
/// The game proves who plays by a small file beside the save, of which there is a second copy. If both are lost or damaged, the server inside the game
/// still knows whose crew this is, and gives out a new one. Somebody else's server can't.
/// </summary>
internal static class WayHome
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    /// <exception cref="NoWayException">The file can't be written, so the game would begin a new crew at each start.</exception>
    public static void Find(GameServer own)
    {
        var known = Known();
        if (own.Knows(known.device_id, known.secret_key)) return;
        string secret = Guid.NewGuid().ToString();
        if (own.WelcomeHome(secret, PlayerPrefsUtility.GetString("PlayerName")) is { } device)
        {
            known.SaveAuth(0, secret, device, known.udid);
            if (!known.IsStored) throw new NoWayException("PLAYER_UNSAVED", null, Paths.Persistent);
        }
        else if (known.device_id is not null) known.ResetCache(); // the save was begun anew, and its server would turn the old player away
    }

    /// <summary>The same at a friend's, who has to be asked. Their save may be a new one, or an old one that they have taken up again.</summary>
    public static void FindAt(string address)
    {
        var known = Known();
        bool? isWelcome = known.device_id is null ? false : IsWelcome(address, known);
        if (isWelcome == true) known.KeepBoth();
        foreach (string other in known.Others)
        {
            if (isWelcome != false) return;
            known.Take(other);
            isWelcome = IsWelcome(address, known);
            if (isWelcome == true) known.SaveAuth(0, known.secret_key, known.device_id, known.udid);
        }
    }

    private static MyGUID Known()
    {
        var known = new MyGUID();
        known.Init(0, null);
        return known;
    }

    /// <summary>Null if nobody answers, which the game will notice by itself.</summary>
    private static bool? IsWelcome(string address, MyGUID known)
    {
        using var client = new System.Net.Http.HttpClient { Timeout = Patience };
        try
        {
            using var question = new HttpRequestMessage(HttpMethod.Post, address + "orvauth/accesstoken") { Content = JsonContent.Create(new { known.device_id, known.secret_key }) };
            using var answer = client.Send(question);
            if (answer.StatusCode == HttpStatusCode.Unauthorized) return false;
            using var words = new StreamReader(answer.Content.ReadAsStream());
            return words.ReadToEnd().Contains("\"access_token\"", StringComparison.Ordinal) ? true : null;
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException or IOException)
        {
            return null;
        }
    }
}

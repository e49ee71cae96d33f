using Server;
using VIDA;

namespace Tessaril;

/// <summary>
/// The game proves who plays by a small file beside the save. If that is lost or damaged, the server inside the game still knows whose crew this is,
/// and gives out a new one.
/// </summary>
internal static class WayHome
{
    public static void Find(GameServer own)
    {
        var known = new MyGUID();
        known.Init(0, null);
        if (own.Knows(known.device_id, known.secret_key)) return;
        string secret = Guid.NewGuid().ToString();
        if (own.WelcomeHome(secret, PlayerPrefsUtility.GetString("PlayerName")) is { } device) known.SaveAuth(0, secret, device, known.udid);
        else if (known.device_id is not null)
        {
            // The save was begun anew. Its server would turn the old player away.
            known.ResetCache();
            PlayerPrefsUtility.DeleteKey("PlayerName");
        }
    }
}

using System.Net.Sockets;
using Tmds.DBus.Protocol;

namespace Engine.Window;

/// <summary>Shows a line among the notices of the player's desktop, where that has a service for them.</summary>
public static class DesktopNotice
{
    private const string Service = "org.freedesktop.Notifications", Place = "/org/freedesktop/Notifications";

    /// <summary>Whether the desktop took it.</summary>
    /// <param name="bus">The address of the session's bus, if it isn't the usual one.</param>
    public static async Task<bool> Show(string program, string words, string? bus = null)
    {
        if ((bus ?? DBusAddress.Session) is not { Length: > 0 } address) return false;
        try
        {
            using var connection = new DBusConnection(address);
            await connection.ConnectAsync().ConfigureAwait(false);
            await connection.CallMethodAsync(Notify(connection, program, words)).ConfigureAwait(false);
            return true;
        }
        catch (Exception e) when (e is DBusExceptionBase or SocketException or IOException)
        {
            EngineLog.Info($"The desktop shows no notices: {e.Message}");
            return false;
        }
    }

    // The words are its heading, since some desktops read marks into what stands below.
    private static MessageBuffer Notify(DBusConnection connection, string program, string words)
    {
        using var message = connection.GetMessageWriter();
        message.WriteMethodCallHeader(Service, Place, Service, "Notify", "susssasa{sv}i", MessageFlags.None);
        message.WriteString(program);
        message.WriteUInt32(0); // replaces none
        message.WriteString(""); // icon
        message.WriteString(words);
        message.WriteString("");
        message.WriteArray(Array.Empty<string>());
        message.WriteDictionary(new Dictionary<string, VariantValue>());
        message.WriteInt32(-1); // stays as long as others do
        return message.CreateMessage();
    }
}

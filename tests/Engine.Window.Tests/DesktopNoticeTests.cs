using System.Diagnostics;
using Engine.Window;
using Tmds.DBus.Protocol;

namespace Engine.Window.Tests;

public class DesktopNoticeTests
{
    /// <summary>On a bus of its own, so that nothing shows on the developer's desktop.</summary>
    [Fact]
    public async Task The_desktop_gets_a_reminder_word_for_word()
    {
        if (!File.Exists("/usr/bin/dbus-daemon")) return;
        using var daemon = Process.Start(new ProcessStartInfo("/usr/bin/dbus-daemon", ["--session", "--nofork", "--print-address"]) { RedirectStandardOutput = true })!;
        try
        {
            string bus = (await daemon.StandardOutput.ReadLineAsync())!;
            Assert.False(await DesktopNotice.Show("Game", "Nobody listens yet.", bus));

            using var desktop = new DBusConnection(bus);
            await desktop.ConnectAsync();
            var listener = new Listener();
            desktop.AddMethodHandler(listener);
            await desktop.RequestNameAsync("org.freedesktop.Notifications", RequestNameOptions.None);
            Assert.True(await DesktopNotice.Show("Game", "The crew is rested & <ready>.", bus));
            Assert.Equal(("Game", "The crew is rested & <ready>."), listener.Heard);
        }
        finally
        {
            daemon.Kill();
        }
    }

    private sealed class Listener : IPathMethodHandler
    {
        public string Path => "/org/freedesktop/Notifications";
        public bool HandlesChildPaths => false;
        public (string Program, string Words) Heard { get; private set; }

        public ValueTask HandleMethodAsync(MethodContext context)
        {
            var reader = context.Request.GetBodyReader();
            string program = reader.ReadString();
            reader.ReadUInt32();
            reader.ReadString();
            Heard = (program, reader.ReadString());
            using var answer = context.CreateReplyWriter("u");
            answer.WriteUInt32(1);
            context.Reply(answer.CreateMessage());
            return default;
        }
    }
}

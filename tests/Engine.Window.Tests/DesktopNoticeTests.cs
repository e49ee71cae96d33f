/*
 * Starts a private dbus-daemon and checks that DesktopNotice.Show returns false while nobody owns
 * the notifications name, and true once Listener answers for it. The address read from the
 * daemon's output ties the parts together: both calls to Show and the test's own connection use
 * it. BusFactAttribute skips the test where the daemon isn't installed.
 */
using System.Diagnostics;
using Engine.Window;
using Tmds.DBus.Protocol;

namespace Engine.Window.Tests;

public class DesktopNoticeTests
{
    private const string Daemon = "/usr/bin/dbus-daemon";

    /// <summary>On a bus of its own, so that nothing shows on the developer's desktop.</summary>
    [BusFact]
    public async Task The_desktop_gets_a_reminder_word_for_word()
    {
        using var daemon = Process.Start(new ProcessStartInfo(Daemon, ["--session", "--nofork", "--print-address"]) { RedirectStandardOutput = true })!;
        try
        {
            // The daemon prints its address as one line, so this read also waits until there is a
            // bus to connect to.
            string bus = (await daemon.StandardOutput.ReadLineAsync())!;
            Assert.False(await DesktopNotice.Show("Game", "Nobody listens yet.", bus));

            using var desktop = new DBusConnection(bus);
            await desktop.ConnectAsync();
            var listener = new Listener();
            // The handler is in place before the name is requested, so a call that arrives as soon
            // as the name is owned finds an answer.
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

    private sealed class BusFactAttribute : FactAttribute
    {
        public BusFactAttribute()
        {
            if (!File.Exists(Daemon)) Skip = "There is no bus.";
        }
    }

    private sealed class Listener : IPathMethodHandler
    {
        public string Path => "/org/freedesktop/Notifications";
        public bool HandlesChildPaths => false;
        public (string Program, string Words) Heard { get; private set; }

        public ValueTask HandleMethodAsync(MethodContext context)
        {
            // A message body is read strictly in order, so the number and the string in between
            // must be read to reach the fourth value, which is kept as the words.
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

using Engine.Window;
using zq5;

namespace Tessaril;

/// <summary>Tells the game's reminders while its window is put aside: among the desktop's notices, and by its name in the task bar until the player is back.</summary>
internal static class Reminders
{
    private const string Name = "Tessaril";

    public static void ShowOn(GameWindow window)
    {
        bool told = false;
        LocalNotification.Resume();
        LocalNotification.Shown += reminder =>
        {
            (window.Title, told) = ($"{reminder.message} – {Name}", true);
            if (OperatingSystem.IsLinux()) _ = DesktopNotice.Show(Name, reminder.message);
        };
        GameLoop.On(Phase.Input, () =>
        {
            bool away = window.IsAway;
            if (LocalNotification.TakeDue() is { } reminder && away) LocalNotification.Show(reminder);
            else if (told && !away) (window.Title, told) = (Name, false);
        });
    }
}

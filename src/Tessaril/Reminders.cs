using Engine.Window;
using zq5;

namespace Tessaril;

/// <summary>Tells the game's reminders while its window is put aside: by its name in the task bar, until the player is back.</summary>
internal static class Reminders
{
    private const string Name = "Tessaril";

    public static void ShowOn(GameWindow window)
    {
        bool told = false;
        GameLoop.On(Phase.Input, () =>
        {
            bool away = window.IsAway;
            if (LocalNotification.TakeDue() is { } reminder && away) (window.Title, told) = ($"{reminder.message} – {Name}", true);
            else if (told && !away) (window.Title, told) = (Name, false);
        });
    }
}

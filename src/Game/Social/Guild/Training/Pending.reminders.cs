using zq5;

namespace VIDA;

// Stands in for the platform's own reminders, which take over by themselves; then this file goes.
internal static class PendingTrainingReminders
{
    extension(MyLocalNotification)
    {
        public static void SetGuildTraining(string message, DateTime date, int slot) =>
            MyLocalNotification.After((int)(date - TimeManager.ServerTime).TotalSeconds, $"guild_training_{slot}", message);

        public static void ResetGuildTraining(int slot) => LocalNotification.CancelNotificationsWithCategory($"guild_training_{slot}");
    }
}

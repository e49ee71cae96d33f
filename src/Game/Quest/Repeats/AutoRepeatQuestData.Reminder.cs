/*
 * Schedules one local notification for the moment when a repeating run is due to end, and
 * withdraws it. Setting a new one first cancels the category, so reminders don't pile up.
 */
namespace VIDA;

// The reminder at the end of a run.
public partial class AutoRepeatQuestData
{
    private const string ReminderCategory = "auto_repeat_quest";

    public static void SetLocalNotification(AutoRepeatQuestData progress)
    {
        CancelLocalNotification();
        // The delay is what remains of the run, and StopReason picks the text; reasons without
        // their own text get the default.
        MyLocalNotification.After(progress.Duration - progress.ElapsedTime, ReminderCategory, LocalizedText.Get(progress.StopReason switch
        {
            EndType.COMPLETE => "sys.AUTO_REPEAT_QUEST_NOTIFICATION_COMPLETE",
            EndType.AP_LACK => "sys.AUTO_REPEAT_QUEST_NOTIFICATION_AP",
            EndType.BOX_FULL => "sys.AUTO_REPEAT_QUEST_NOTIFICATION_BOX",
            _ => "sys.AUTO_REPEAT_QUEST_NOTIFICATION_DEFAULT",
        }));
    }

    public static void CancelLocalNotification() => zq5.LocalNotification.CancelNotificationsWithCategory(ReminderCategory);
}

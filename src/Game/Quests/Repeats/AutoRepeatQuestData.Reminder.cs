/*
 * Replaces the reminder for the end of a run: the old one is removed first, then one is set with a
 * text chosen by the stop reason.
 */
namespace VIDA;

// The reminder at the end of a run.
public partial class AutoRepeatQuestData
{
    public static void SetLocalNotification(AutoRepeatQuestData progress)
    {
        MyLocalNotification.ResetAutoRepeatQuest();
        // The delay is the time left in seconds: a run of 630 that began 30 ago gives 600.
        MyLocalNotification.SetAutoRepeatQuestUlmy(LocalizedText.Get(progress.StopReason switch
        {
            EndType.COMPLETE => "sys.AUTO_REPEAT_QUEST_NOTIFICATION_COMPLETE",
            EndType.AP_LACK => "sys.AUTO_REPEAT_QUEST_NOTIFICATION_AP",
            EndType.BOX_FULL => "sys.AUTO_REPEAT_QUEST_NOTIFICATION_BOX",
            _ => "sys.AUTO_REPEAT_QUEST_NOTIFICATION_DEFAULT",
        }), progress.Duration - progress.ElapsedTime);
    }
}

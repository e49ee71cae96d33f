using zq5;
using static VIDA.RegularLocalNotificationParam;

namespace VIDA;

// What the player is reminded of while he is away.
public partial class GameManager
{
    private const int ComeBackSeconds = 14 * 24 * 3600;
    private const int HourBeforeSummon = 100, AtSummon = 101;

    /// <summary>Has the device remind of a free summon after so many seconds.</summary>
    public void RegisterCustomNotificationsForRareSummon(long seconds)
    {
        if (seconds < 1) return;
        foreach (var reminder in MyLocalNotification.LocaloNotifications.Where(static one => one.custom_type is HourBeforeSummon or AtSummon))
        {
            LocalNotification.CancelNotificationsWithCategory(reminder.trophy_iname);
            MyLocalNotification.After((int)seconds - (reminder.custom_type == HourBeforeSummon ? 3600 : 0), reminder.trophy_iname, reminder.push_word);
        }
    }

    protected override void OnAppFocus(bool focused)
    {
        MyLocalNotification.CancelStamina();
        if (FlowNode_GetCurrentScene.IsAfterLogin()) MyLocalNotification.SetStamina(mMasterParam.LocalNotificationParam, mPlayer);
        var reminders = MyLocalNotification.LocaloNotifications;
        if (focused)
        {
            foreach (string category in reminders.Select(static one => one.trophy_iname).Concat([CATEGORY_MORNING, CATEGORY_NOON, CATEGORY_AFTERNOON]))
                LocalNotification.CancelNotificationsWithCategory(category);
            MyLocalNotification.ResetComeBack();
            return;
        }
        foreach (var reminder in reminders.Where(static one => one.push_flg != 0)) RemindDaily(reminder);
        if (mHasLoggedIn) mPlayer.UpdateFreeRareGacha();
        AnalyticsManager.OnApplicationFocus(false);
        MyLocalNotification.SetComeBack(LocalizedText.Get("embed.LOCAL_NOTIFICATION_COMEBACK"), ComeBackSeconds);
    }

    /// <summary>
    /// The conditions of the reminder's mission begin with the hour from which they can be met. That is the server's; at a friend's, another one may be
    /// due here.
    /// </summary>
    private void RemindDaily(LocalNotificationInfo reminder)
    {
        var mission = mMasterParam.Trophies?.FirstOrDefault(trophy => trophy.iname == reminder.trophy_iname);
        foreach (var objective in Enumerable.Reverse(mission?.Objectives ?? []))
        {
            if (objective.sval_base.Length < 2 || !int.TryParse(objective.sval_base.AsSpan(0, 2), out int hour) || hour is < 0 or > 23) continue;
            var now = TimeManager.ServerTime;
            var here = TimeManager.DeviceTime.AddSeconds(30) + (now.Date.AddHours(hour) - now); // half a minute, so that no second is missing to the hour
            MyLocalNotification.SetRegular(new RegularLocalNotificationParam(reminder.push_word, reminder.trophy_iname, here.Hour, here.Minute, 0), mPlayer);
        }
    }
}

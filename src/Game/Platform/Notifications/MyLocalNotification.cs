/*
 * Loads the table of reminders and turns game state into calls on LocalNotification.
 * FlowNode_LocalNotification runs Setup, which fills LocaloNotifications; GameManager reads that
 * list when the focus changes and sets or cancels reminders through the methods here. One-time
 * reminders go through After, daily ones through SetRegular.
 */
using Jx;
using zq5;

namespace VIDA;

/// <summary>A row of the table of reminders.</summary>
public class LocalNotificationInfo
{
    public int id;
    public string trophy_iname;
    public int push_flg;
    public string push_word;
    public int custom_type;

    public bool Deserialize(string language, JSON_LocalNotificationInfo? json)
    {
        if (json?.fields is not { } row) return false;
        id = row.id;
        trophy_iname = row.trophy_iname;
        push_flg = row.push_flg;
        custom_type = row.custom_type;
        // The text comes from the language's table and not from the row's own push_word. The key
        // is built from trophy_iname, which must be set by now.
        push_word = LocalizedText.UlmyGet(language, GameUtility.LocalizedNotificationFileName, $"{nameof(LocalNotificationInfo)}_{trophy_iname}_PUSH");
        return true;
    }
}

/// <summary>Decides which reminders the device shows while the game is not in front. Each has a category, by which it is taken back.</summary>
public static partial class MyLocalNotification
{
    public const string LocalNoficationParamPath = "Data/Localnotification";
    public const string CATEGORY_COMEBACK = "comeback";
    public const string LOCAL_NOTIFICATION_CATEGORY_STAMINA = "stamina";

    public static List<LocalNotificationInfo> LocaloNotifications { get; private set; } = [];

    /// <summary>
    /// False means that the text was missing or empty, or that it couldn't be parsed; the list from
    /// an earlier Setup then stays in place.
    /// </summary>
    public static bool Setup(string? path)
    {
        if (AssetManager.LoadTextData(string.IsNullOrEmpty(path) ? LocalNoficationParamPath : path) is not { Length: > 0 } text) return false;
        try
        {
            LocaloNotifications = QuestRows.Kept(JSONParser.parseJSONArray<JSON_LocalNotificationInfo>(text),
                static (LocalNotificationInfo info, JSON_LocalNotificationInfo? row) => info.Deserialize(GameUtility.Config_Language ?? "", row));
            return true;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return false;
        }
    }

    public static void CancelStamina() => LocalNotification.CancelNotificationsWithCategory(LOCAL_NOTIFICATION_CATEGORY_STAMINA);

    /// <summary>
    /// Cancels first, so repeated calls leave at most one stamina reminder.
    /// </summary>
    public static void SetStamina(LocalNotificationParam? param, PlayerData? player)
    {
        if (param == null || player == null) return;
        CancelStamina();
        // Time until stamina is full: 12 missing points at 300 seconds each give 3600. Full
        // stamina gives 0, for which After sets nothing even if the limit is 0.
        long seconds = player.StaminaRecverySec * (player.StaminaMax - player.Stamina);
        if (GameUtility.Config_UsePushStamina.Value && seconds >= param.limitSec_stamina)
            After((int)seconds, LOCAL_NOTIFICATION_CATEGORY_STAMINA, LocalizedText.Get("sys.LOCAL_NOTIFICATION_STAMINA"));
    }

    /// <summary>
    /// Adds without cancelling. GameManager.OnAppFocus clears these categories when the game comes
    /// back, which keeps daily reminders from piling up.
    /// </summary>
    public static void SetRegular(RegularLocalNotificationParam? param, PlayerData? player)
    {
        if (param == null || player == null) return;
        // The scheduler counts in universal time, so the local hour is converted with today's
        // offset: 08:00 on a device nine hours ahead of UTC becomes 23:00.
        var time = (TimeManager.DeviceTime.Date + new TimeSpan(param.mHour, param.mMinute, param.mSecond)).ToUniversalTime();
        LocalNotification.ScheduleWithRepeat(
            new() { message = param.mMessage, category = param.mCategory }, time.Hour, time.Minute, time.Second, LocalNotification.Weekday.Everyday);
    }

    public static void SetComeBack(string message, long interval_sec)
    {
        ResetComeBack(); // of an earlier game
        After((int)interval_sec, CATEGORY_COMEBACK, message);
    }

    public static void ResetComeBack() => LocalNotification.CancelNotificationsWithCategory(CATEGORY_COMEBACK);

    /// <summary>
    /// Counts from now by the device's clock; zero or fewer seconds set nothing. An earlier
    /// reminder of the same category stays unless the caller cancels it.
    /// </summary>
    internal static void After(int seconds, string category, string message) =>
        LocalNotification.ScheduleWithTimeInterval(new() { message = message, category = category }, seconds);
}

[NodeType("System/Notify/LocalNotification")]
[Pin(0, "SetUp", PinTypes.Input, 0)]
[Pin(1, "SetUpEnd", PinTypes.Output, 1)]
public class FlowNode_LocalNotification : FlowNode
{
    public string path = MyLocalNotification.LocalNoficationParamPath;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        MyLocalNotification.Setup(path);
        // Fires whatever Setup returned, so a missing table doesn't stop the flow.
        ActivateOutputLinks(1);
    }
}

/*
 * Sets and takes back the reminders for auto-repeat quests, adventure quests and guild training.
 * An auto-repeat reminder gets its delay in seconds; the other two get a server date, which At
 * turns into the seconds left. After then drops whatever isn't in the future.
 */
using zq5;

namespace VIDA;

// Reminders of what goes on while the player is away.
public static partial class MyLocalNotification
{
    public const string CATEGORY_AUTOREPEAT_QUEST = "auto_repeat_quest", CATEGORY_ADVENTURE_QUEST = "adventure_quest_", CATEGORY_GUILD_TRAINING = "guild_training_";

    public static void SetAutoRepeatQuestUlmy(string message, int interval) => After(interval, CATEGORY_AUTOREPEAT_QUEST, message);

    public static void ResetAutoRepeatQuest() => LocalNotification.CancelNotificationsWithCategory(CATEGORY_AUTOREPEAT_QUEST);

    /// <summary>
    /// The area name is part of the category, so each area is cancelled alone. Setting doesn't
    /// cancel: without ResetAdventureQuest first, an earlier reminder stays beside the new one.
    /// </summary>
    public static void SetAdventureQuest(string _message, DateTime _date, string _area_name) => At(_date, CATEGORY_ADVENTURE_QUEST + _area_name, _message);

    public static void ResetAdventureQuest(string _area_name) => LocalNotification.CancelNotificationsWithCategory(CATEGORY_ADVENTURE_QUEST + _area_name);

    public static void SetGuildTraining(string _message, DateTime _date, int slot_no) => At(_date, CATEGORY_GUILD_TRAINING + slot_no, _message);

    public static void ResetGuildTraining(int slot_no) => LocalNotification.CancelNotificationsWithCategory(CATEGORY_GUILD_TRAINING + slot_no);

    /// <param name="date">By the server's clock, which needn't be the device's.</param>
    private static void At(DateTime date, string category, string message) => After((int)(date - TimeManager.ServerTime).TotalSeconds, category, message);
}

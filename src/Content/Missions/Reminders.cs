using System.Text.Json;

namespace Content.Missions;

/// <summary>What the player is reminded of while the game is out of sight: meals that are a mission of the hour, and the free summon.</summary>
internal static class Reminders
{
    private const int HourBeforeSummon = 100, AtSummon = 101;

    /// <summary>Their words are in the texts.</summary>
    [File(MyLocalNotification.LocalNoficationParamPath + ".json")]
    private static string List()
    {
        (string Name, int Custom)[] reminders = [("MS_MEAL_NOON", 0), ("MS_MEAL_EVENING", 0), ("KILN_SOON", HourBeforeSummon), ("KILN_WARM", AtSummon)];
        return JsonSerializer.Serialize(reminders.Select(static (reminder, i) =>
            new { pk = i + 1, fields = new { id = i + 1, trophy_iname = reminder.Name, push_flg = reminder.Custom == 0 ? 1 : 0, push_word = "", custom_type = reminder.Custom } }));
    }
}

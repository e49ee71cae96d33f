namespace VIDA;

/// <summary>One row of the reminder table.</summary>
public class JSON_LocalNotificationInfo
{
    public int pk;
    public Fields fields;

    public class Fields
    {
        public int id;

        /// <summary>The category, and the mission whose conditions give the hours.</summary>
        public string trophy_iname;
        public int push_flg;
        public string push_word;

        /// <summary>100: an hour before the free rare summon is back; 101: when it is.</summary>
        public int custom_type;
    }
}

public class Json_LocalNotificationInfoList
{
    public JSON_LocalNotificationInfo[] localnotifications;
}

/// <summary>A daily reminder at a local time of day.</summary>
public class RegularLocalNotificationParam(string message, string category, int hour, int min, int sec)
{
    public const string CATEGORY_MORNING = "local_ordinary_morning";
    public const string CATEGORY_NOON = "local_ordinary_noon";
    public const string CATEGORY_AFTERNOON = "local_ordinary_afternoon";

    public string mMessage = message;
    public string mCategory = category;
    public int mHour = hour;
    public int mMinute = min;
    public int mSecond = sec;
}

/// <summary>Where a platform asks the player first. This one doesn't.</summary>
public static class EnableLocalNotification
{
    public static void Exec()
    {
    }
}

using Jx;

namespace VIDA;

/// <summary>Meals that a watch on the player's wrist reports. No watch can be connected, so it never becomes available.</summary>
public class WatchManager : MonoSingleton<WatchManager>
{
    public static bool IS_DEBUG;

    private readonly List<DateTime> mealTimes = [];

    public bool IsAvailable { get; set; }

    public static bool connectToWatch() => false;

    public void Init()
    {
        MyDebug.PushMessage("WatchManager.Init");
        IsAvailable = false;
    }

    public void Clear() => mealTimes.Clear();

    /// <summary>One meal an hour counts.</summary>
    public void OnEatMeal(string message)
    {
        MyDebug.PushMessage("### WatchManager.OnEatMeal " + message, log: true);
        var time = MasterDate.Parse(message);
        if (!mealTimes.Exists(meal => meal.Hour == time.Hour)) mealTimes.Add(time);
    }

    /// <summary>The hour of each meal; -1 for one that was not earlier today.</summary>
    public List<int>? GetMealHours()
    {
        var now = TimeManager.ServerTime;
        return IsAvailable ? mealTimes.ConvertAll(meal => meal != DateTime.MinValue && meal.Day == now.Day && meal.Hour <= now.Hour ? meal.Hour : -1) : null;
    }

    protected override void Initialize()
    {
        MyDebug.PushMessage("WatchManager.Initialize");
        Objects.Keep(GameObject);
        Init();
    }

    protected override void Release() => MyDebug.PushMessage("WatchManager.Release");

    public static class MyDebug
    {
        private static readonly List<string> contents = [];

        public static void PushMessage(string text, bool log = false)
        {
            if (!IS_DEBUG) return;
            contents.Add(text);
            if (log) DebugUtility.Log(text);
        }

        public static IEnumerable<string> EachMessage() => contents;

        public static void Clear() => contents.Clear();
    }
}

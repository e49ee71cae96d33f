namespace VIDA;

/// <summary>The raid's top screen. It exists only while that screen is open.</summary>
public partial class RaidManager : Component
{
    private static RaidManager? mInstance;

    public enum RaidScheduleType
    {
        Open = 0,
        Close = 1,
        OpenSchedule = 2, // within a daily slot
        CloseSchedule = 3, // between daily slots
    }

    /// <summary>Whose boss was fought last.</summary>
    public static RaidOwnerType SelectedLastRaidOwnerType { get; set; }

    /// <summary>What its owner is to the player.</summary>
    public static RaidRescueMemberType SelectedLastRaidRescueMemberType { get; set; }

    public static RaidManager? Instance => mInstance.OrNull();
    public int RaidPeriodId { get; private set; }

    /// <summary>Those who came to help against the last boss. Nobody can be called yet.</summary>
    public List<SupportData> GetSOSMembers() => [];

    protected override void Awake() => mInstance = this;

    protected override void OnDestroy()
    {
        if (mInstance == this) mInstance = null;
    }

    /// <summary>Hours, or hours and minutes, or hours, minutes and seconds. Hours may pass 23.</summary>
    public static TimeSpan GetTimeSpan(string? time)
    {
        string[] parts = (time ?? "").Split(':', 3);
        return new TimeSpan(Part(0), Part(1), Part(2));

        int Part(int i) => i < parts.Length && int.TryParse(parts[i], out int number) ? number : 0;
    }
}

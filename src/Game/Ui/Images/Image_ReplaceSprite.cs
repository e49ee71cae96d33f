using System.Globalization;

namespace VIDA;

/// <summary>Shows the picture of the season, as the master data plan it.</summary>
public class Image_ReplaceSprite : Image
{
    public string mMasterIname = "";
    public SpriteSheet? mSpriteSheet;

    private int mCheckTime = -1;

    public void ReplaceSprite()
    {
        foreach (var record in GameManager.GetInstanceIfInitialized()?.MasterParam.mRepraseSprite ?? [])
            if (record.Iname == mMasterIname) ReplaceSprite(record);
    }

    public void ReplaceSprite(ReplaceSprite record)
    {
        if (mSpriteSheet.OrNull() is not { } sheet) return;
        string? current = null, always = null;
        foreach (var period in record.Period)
        {
            if (string.IsNullOrEmpty(period.BeginAt) && string.IsNullOrEmpty(period.EndAt)) always = period.SpriteName;
            else if (IsPeriod(period.BeginAt, period.EndAt)) current = period.SpriteName;
        }
        if ((sheet.GetSprite(current ?? "") ?? sheet.GetSprite(always ?? "")) is { } found) Sprite = found;
    }

    /// <summary>Whether it is that time now; an empty end is open.</summary>
    public static bool IsPeriod(string? startTime, string? endTime)
    {
        return Bound(startTime, long.MinValue, "mStartTime") is { } start && Bound(endTime, long.MaxValue, "mEndTime") is { } end &&
               TimeManager.FromDateTime(TimeManager.ServerTime) is var now && start <= now && now <= end;

        static long? Bound(string? text, long open, string name)
        {
            if (text?.Length == 0) return open;
            if (DateTime.TryParse(text, GameUtility.dateTimeCultureSetting, DateTimeStyles.None, out var time)) return TimeManager.FromDateTime(time);
            DebugUtility.LogError(name + " is parse failed.");
            return null;
        }
    }

    protected override void Update()
    {
        int minute = TimeManager.ServerTime.Minute;
        if (minute == mCheckTime) return;
        mCheckTime = minute;
        ReplaceSprite();
    }
}

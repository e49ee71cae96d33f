namespace VIDA;

/// <summary>A unit that has fought or stands guard, and can't be sent out again for now.</summary>
/// <param name="remainDay">How many days that lasts at most, today included.</param>
public sealed record GvGUsedUnitData(long uiid, DateTime usedDay, int remainDay)
{
    public static GvGUsedUnitData From(JSON_GvGUsedUnitData json) =>
        new(json.uiid, MasterDate.Parse(json.used).Date, (MasterDate.Parse(json.limit).Date.AddDays(1) - TimeManager.ServerTime.Date).Days);
}

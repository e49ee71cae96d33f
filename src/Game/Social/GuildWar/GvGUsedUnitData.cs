namespace VIDA;

/// <summary>A unit that has fought or stands guard, and can't be sent out again for now.</summary>
public sealed record GvGUsedUnitData(long uiid, DateTime usedDay);

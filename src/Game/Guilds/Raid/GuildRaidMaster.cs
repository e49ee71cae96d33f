namespace VIDA;

public abstract class GuildRaidMasterParam<T> where T : JSON_GuildRaidMasterParam
{
    /// <returns>Whether the record is worth keeping.</returns>
    public abstract bool Deserialize(T? json);
}

public static class GuildRaidMaster
{
    /// <summary>Replaces a table; without rows it stays as it was.</summary>
    public static void Deserialize<T, TRow>(ref List<T>? list, TRow[]? json) where T : GuildRaidMasterParam<TRow>, new() where TRow : JSON_GuildRaidMasterParam
    {
        if (json != null) list = QuestRows.Kept(json, static (T record, TRow row) => record.Deserialize(row));
    }
}

public partial class GuildRaidManager
{
    public enum GuildRaidScheduleType { Open, Close, OpenSchedule, CloseSchedule }

    public enum GuildRaidApDrawType { Slider, Loop }
}

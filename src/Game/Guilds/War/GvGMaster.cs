namespace VIDA;

public abstract class GvGMasterParam<T> where T : JSON_GvGMasterParam
{
    /// <returns>Whether the record is worth keeping.</returns>
    public abstract bool Deserialize(T? json);
}

public static class GvGMaster
{
    /// <summary>Replaces a table; without rows it stays as it was.</summary>
    public static void Deserialize<T, TRow>(ref List<T>? list, TRow[]? json) where T : GvGMasterParam<TRow>, new() where TRow : JSON_GvGMasterParam
    {
        if (json != null) list = QuestRows.Kept(json, static (T record, TRow row) => record.Deserialize(row));
    }

    /// <summary>One of the hub's tables; one that was never loaded is noted.</summary>
    internal static List<T>? Table<T>(Func<GameManager, List<T>?> table) =>
        QuestRows.Hub is { } hub ? table(hub) ?? QuestRows.NoData<List<T>>("m" + typeof(T).Name) : null;
}

/// <summary>The server's figures for rating guilds.</summary>
public class GvGCalcRateSettingParam : GvGMasterParam<JSON_GvGCalcRateSettingParam>
{
    public int Enum1, Enum2, Enum3, Enum4;

    public override bool Deserialize(JSON_GvGCalcRateSettingParam? json)
    {
        if (json == null) return false;
        Enum1 = json.enum1;
        Enum2 = json.enum2;
        Enum3 = json.enum3;
        Enum4 = json.enum4;
        return true;
    }
}

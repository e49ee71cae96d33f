using Jx;

namespace VIDA;

/// <summary>A row of the small tables that say what decorates a door, and from when to when.</summary>
public abstract class AppealMaster<TRow, TJson> where TRow : AppealMaster<TRow, TJson>, new() where TJson : class
{
    public string appeal_id = "";
    public long start_at, end_at;

    public virtual bool IsActive => start_at <= Network.GetServerTime() && !IsOver;

    private bool IsOver => end_at <= Network.GetServerTime();

    /// <summary>The rows that count now, in the table's order.</summary>
    public static TRow[] Active(string path) => Array.FindAll(Valid(path), static row => row.IsActive);

    /// <summary>The rows that count now or later. None if the table can't be read.</summary>
    public static TRow[] Valid(string path)
    {
        if (AssetManager.LoadTextData(path) is not { Length: > 0 } text) return [];
        try
        {
            return [.. (JSONParser.parseJSONArray<TJson>(text) ?? throw new InvalidJSONException()).Select(Read).Where(static row => !row.IsOver)];
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return [];
        }

        static TRow Read(TJson? json)
        {
            var row = new TRow();
            row.Deserialize(json ?? throw new InvalidJSONException());
            return row;
        }
    }

    public abstract void Deserialize(TJson json);

    protected void Deserialize(AppealPeriod json) => (appeal_id, start_at, end_at) = (json.appeal_id, Date(json.start_at), Date(json.end_at));

    protected static long Date(string text) => MasterDate.TryParse(text, out var date) ? TimeManager.FromDateTime(date) : throw new FormatException($"{text} is no date.");
}

public class AppealPeriod
{
    public string appeal_id, start_at, end_at;
}

namespace VIDA;

/// <summary>A rule of matches that holds for a time, both ends included.</summary>
public abstract class VersusPeriodParam
{
    public DateTime begin_at;
    public DateTime end_at;

    public bool Holds(DateTime time) => begin_at <= time && time <= end_at;

    protected bool ReadPeriod(string? begin, string? end) => QuestRows.TryDate(begin, out begin_at) && QuestRows.TryDate(end, out end_at);
}

/// <summary>How many units fight, and for how many coins.</summary>
public class VersusRuleParam : VersusPeriodParam
{
    public const int THREE_ON_THREE = 3;
    public const int FIVE_ON_FIVE = 5;

    public int id;
    public VS_MODE mode;
    public int coin;
    public int coinrate;

    public bool Deserialize(JSON_VersusRule? json)
    {
        if (json == null) return false;
        id = json.id;
        mode = (VS_MODE)json.vsmode;
        coin = json.getcoin;
        coinrate = Math.Max(json.rate, 1);
        return ReadPeriod(json.begin_at, json.end_at);
    }
}

namespace VIDA;

/// <summary>Asks how far the player is in missions: in all, or only in some.</summary>
public class ReqNewTrophyProgress : WebAPI
{
    private readonly string members;

    public ReqNewTrophyProgress(Network.ResponseCallback response, List<string>? trophies = null, List<int>? trophyTypes = null)
    {
        members = PrepareReqString(trophies, trophyTypes);
        (name, callback, body) = ("trophy2/progress", response, GetRequestString(members));
    }

    public string GetTrophyReqString() => members;

    private static string PrepareReqString(List<string>? trophies, List<int>? trophyTypes)
    {
        var members = new List<string>(2);
        if (trophies is { Count: > 0 }) members.Add($"\"trophies\":[{string.Join(',', trophies.Select(static iname => $"\"{iname}\""))}]");
        if (trophyTypes is { Count: > 0 }) members.Add($"\"trophyTypes\":[{string.Join(',', trophyTypes)}]");
        return string.Join(',', members);
    }
}

public class JSON_NewTrophyResponse
{
    public JSON_NewTrophyProgress trophies;
}

public class JSON_NewTrophyProgress
{
    public JSON_TrophyProgress[] claimed;
    public Json_Trophy[] progress;
}

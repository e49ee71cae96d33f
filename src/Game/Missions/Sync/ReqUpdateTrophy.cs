using System.Globalization;
using System.Text;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>
/// Writes progress in missions as a member of a request, its own or another's. The text lies in the builder that all requests
/// share, so it has to be read before the next one is begun.
/// </summary>
public abstract class ProgressRequest : WebAPI
{
    private StringBuilder sb = null!;
    private bool is_begin;

    protected string Text => sb.ToString();

    protected void Begin(string key)
    {
        sb = GetStringBuilder().Append('"').Append(key).Append("\":[");
        is_begin = true;
    }

    /// <param name="finish">The rewards are claimed as well.</param>
    protected void Add(List<TrophyState> states, bool finish, bool withParent)
    {
        var plain = CultureInfo.InvariantCulture;
        int today = TimeManager.ServerTime.ToYMD();
        foreach (var state in states)
        {
            if (!is_begin) sb.Append(',');
            is_begin = false;
            sb.Append(plain, $"{{\"iname\":\"{state.iname}\"");
            if (withParent) sb.Append(plain, $",\"parent\":\"{state.Param?.ParentTrophy}\"");
            sb.Append(",\"pts\":[").AppendJoin(',', state.Count).Append(plain, $"],\"ymd\":{state.StartYMD}");
            if (finish) sb.Append(plain, $",\"rewarded_at\":{today}");
            sb.Append('}');
        }
    }

    protected void End() => sb.Append(']');
}

/// <summary>Reports missions, or claims their rewards.</summary>
public class ReqUpdateTrophy : ProgressRequest
{
    /// <summary>Only to write the text that another request takes along.</summary>
    public ReqUpdateTrophy()
    {
    }

    public ReqUpdateTrophy(
        List<TrophyState> trophyprogs, Network.ResponseCallback response, bool finish, ESerializeCompressMethod method = ESerializeCompressMethod.JSON)
    {
        BeginTrophyReqString();
        AddTrophyReqString(trophyprogs, finish);
        EndTrophyReqString();
        string stars = TrophyStarMissionParam.PlayersDaily is { } daily ? "," + KeyValueToString("trophy_star_ymd", daily.YyMmDd) : "";
        name = "trophy/exec";
        body = GetRequestString(Text + stars);
        callback = response;
        serializeCompressMethod = method;
    }

    public void BeginTrophyReqString() => Begin("trophyprogs");

    public void AddTrophyReqString(List<TrophyState> trophyprogs, bool finish) => Add(trophyprogs, finish, withParent: false);

    public void EndTrophyReqString() => End();

    public string GetTrophyReqString() => Text;
}

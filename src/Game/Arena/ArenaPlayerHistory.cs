/*
 * Turns the server's rows about past arena battles into objects that the game can question.
 * Deserialize copies the result, time and rank change, then builds both players. The yes-or-no
 * methods compare the stored texts and time at each call, so IsNew can change while the object
 * lives.
 */
namespace VIDA;

/// <summary>A past battle in the arena, begun by the player or against him.</summary>
public class ArenaPlayerHistory
{
    private static readonly TimeSpan NewFor = TimeSpan.FromHours(2);

    public string type;
    public string result;
    public JSON_ArenaRankInfo ranking = new();
    public DateTime battle_at;
    public ArenaPlayer? my;
    public ArenaPlayer? enemy;

    public bool IsWin() => result == "win";

    public bool IsAttack() => type == "challenge";

    /// <summary>
    /// The limit itself still counts: a battle at 10:00 is new up to and including 12:00 server
    /// time.
    /// </summary>
    public bool IsNew() => TimeManager.ServerTime - battle_at <= NewFor;

    public void Deserialize(Json_ArenaPlayerHistory? json)
    {
        if (json == null) throw new InvalidJSONException();
        (type, result, battle_at) = (json.type, json.result, GameUtility.UnixtimeToLocalTime(json.at));
        // Built anew, with 0 for whatever is missing, so ranking isn't null after a read.
        ranking = new JSON_ArenaRankInfo { rank = json.ranking?.rank ?? 0, up = json.ranking?.up ?? 0, is_best = json.ranking?.is_best ?? 0 };
        (my, enemy) = (AsFarAsReadable(json.my), AsFarAsReadable(json.enemy));
    }

    /// <summary>
    /// A player who fails to read halfway is logged and still returned with the fields set before
    /// the failure, so one bad unit doesn't cost the whole history. Null comes back only for null.
    /// </summary>
    private static ArenaPlayer? AsFarAsReadable(Json_ArenaPlayer? json)
    {
        if (json == null) return null;
        var player = new ArenaPlayer();
        try
        {
            player.Deserialize(json);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
        }
        return player;
    }
}

public class JSON_ArenaHistory
{
    public Json_ArenaPlayerHistory[] colohistories;
}

public class Json_ArenaPlayerHistory
{
    public string type;
    public string result;
    public JSON_ArenaRankInfo ranking;
    public long at;
    public Json_ArenaPlayer my;
    public Json_ArenaPlayer enemy;
}

public class JSON_ArenaRankInfo
{
    public int rank;

    /// <summary>Places gained; below 0 for places lost.</summary>
    public int up;
    public int is_best;
}

using System.Collections.Concurrent;
using System.Reflection;

namespace VIDA;

/// <summary>
/// Takes over what an answer says of the player's things: the mirror of the server, which fills each member of such a name and type with
/// what the request has changed. Lists that always come whole, such as parties, are not among them.
/// </summary>
public static class Answer
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Known = new();

    private static readonly Dictionary<(string Name, Type Type), Action<object>> Takers = new();

    static Answer()
    {
        Add<Json_PlayerData>("player", static player => Hub.Deserialize(player));
        Add<Json_Item[]>("items", static items => Hub.Deserialize(items));
        Add<Json_Unit[]>("units", static units => Hub.Deserialize(units));
        Add<Json_Artifact[]>("artifacts", static artifacts => Hub.Deserialize(artifacts, differenceUpdate: true));
        Add<JSON_PartyOverWrite[]>("party_decks", static decks => Hub.Player.Deserialize(decks));
        Add<JSON_QuestProgress[]>("quests", static quests => Hub.Deserialize(quests));
        Add<JSON_TrophyProgress[]>("trophyprogs", static missions => Hub.Player.TrophyData.OverwriteTrophyProgress(missions));
        Add<JSON_TrophyProgress[]>("bingoprogs", static missions => Hub.Player.TrophyData.OverwriteTrophyProgress(missions));
        Add<JSON_TrophyProgress[]>("guild_trophies", static missions => Hub.Player.GuildTrophyData.OverwriteGuildTrophyProgress(missions, true));
        Add<Json_HotDealInfo[]>("hot_deals", static deals => Hub.Deserialize(deals, is_refresh: false));

        // Cards and runes are fetched anew by the next screen that shows them.
        foreach (string name in new[] { "concept_cards", "cards" }) Add<JSON_ConceptCard[]>(name, static cards => MarkOld(cards, Hub.Player.OnDirtyConceptCardData));
        foreach (string name in new[] { "runes_detail", "runes" }) Add<Json_RuneData[]>(name, static runes => MarkOld(runes, Hub.Player.OnDirtyRuneData));
        Add<int>("rune_storage_used", static count => Hub.Player.SetRuneStorageUsedNum(count));
    }

    /// <summary>The members that it takes over.</summary>
    public static IEnumerable<(string Name, Type Type)> Taken => Takers.Keys;

    private static GameManager Hub => GameManager.Instance;

    /// <summary>Members that the answer doesn't bring change nothing.</summary>
    public static void Merge(object body)
    {
        foreach (var member in Known.GetOrAdd(body.GetType(), static type => [.. type.GetFields().Where(static field => Takers.ContainsKey((field.Name, field.FieldType)))]))
            if (member.GetValue(body) is { } value) Takers[(member.Name, member.FieldType)](value);
    }

    /// <summary>
    /// For screens that ask without a node: takes an answer over and ends its request, by the rules of <see cref="RequestNode{TAnswer}"/>. Returns
    /// the body if all went well.
    /// </summary>
    /// <param name="take">An exception counts as a failure.</param>
    /// <param name="refused">What the screen does once the player has been told why the server said no; without it, it stays as it is.</param>
    public static T? Take<T>(WWWResult www, Action<T> take, Action<Network.EErrCode>? refused = null) where T : class, new() =>
        Take(() => FlowNode_Network.Body<T>(www), take, refused);

    /// <summary>The same for an answer that is read in another way.</summary>
    public static T? Take<T>(Func<T?> read, Action<T> take, Action<Network.EErrCode>? refused = null) where T : class
    {
        if (!Network.IsError)
        {
            try
            {
                var body = read();
                if (body is null && !Network.IsError) throw new MissingBodyException(typeof(T));
                if (body is not null)
                {
                    take(body);
                    Network.RemoveAPI();
                    return body;
                }
            }
            catch (Exception e)
            {
                DebugUtility.LogException(e);
                if (e is MissingBodyException) FlowNode_Network.Retry();
                else FlowNode_Network.Failed();
                return null;
            }
        }
        var code = Network.ErrCode;
        bool isRefused = Network.IsRefused && !Network.IsImmediateMode; // or it is asked again, the normal way
        FlowNode_Network.BackOrRetry();
        if (isRefused) refused?.Invoke(code);
        return null;
    }

    private static void Add<T>(string name, Action<T> take) where T : notnull => Takers.Add((name, typeof(T)), value => take((T)value));

    private static void MarkOld<T>(T[] changed, Action mark)
    {
        if (changed.Length > 0) mark();
    }
}

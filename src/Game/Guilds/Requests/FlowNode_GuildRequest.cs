namespace VIDA;

/// <summary>What the requests of guilds, raids and wars share.</summary>
public abstract class FlowNode_GuildRequest<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    public const int PIN_REQUEST = 1, PIN_DONE = 101;

    protected override (int Input, int Output) Way => (PIN_REQUEST, PIN_DONE);

    /// <summary>Whoever has been sent away is told so once, and not again by all that looks in on the guild by itself.</summary>
    public override void OnSuccess(WWWResult www)
    {
        if (Network.IsError && Network.ErrCode == Network.EErrCode.Guild_NotJoined)
        {
            Hub.Deserialize(new JSON_PlayerGuild());
            GuildLobby.Instance?.ForceAutoUpdate();
        }
        base.OnSuccess(www);
    }

    /// <summary>Takes over the things that came with a reward.</summary>
    protected static void TakeGoods(Json_PlayerData? player, Json_Item[]? items, JSON_ConceptCard[]? cards = null, Json_RuneData[]? runes = null, int runesKept = 0)
    {
        if (player is not null) Hub.Deserialize(player);
        if (items is not null) Hub.Deserialize(items);
        if (cards is { Length: > 0 }) Player.OnDirtyConceptCardData();
        if (runes is { Length: > 0 }) Player.NoteRunes(runesKept);
    }

    /// <summary>Shows the server's words, and raises an event that leads elsewhere.</summary>
    protected Action Tell(string globalEvent) => Tell(() => GlobalEvent.Invoke(globalEvent));
}

namespace VIDA;

/// <summary>Asks what has changed for the player while he was elsewhere. Parts that cost the server work come only on request.</summary>
public class HomeApi : WebAPI
{
    public HomeApi(bool isMultiPush, bool isGuildApplied, bool isCoinBonus, bool isAutoRepeat, bool isPartyDecks, bool isGuildRoleReward,
        bool isFirst, bool isWorldRaid, Network.ResponseCallback response)
    {
        (bool Wanted, string Text)[] wishes =
        [
            (isMultiPush, "\"is_multi_push\":1"),
            (isGuildApplied, "\"is_chk_guild_applied\":1"),
            (isCoinBonus, "\"is_chk_coin_bonus\":1"),
            (isAutoRepeat, "\"is_auto_repeat\":1"),
            (isPartyDecks, "\"is_party_decks\":1"),
            (isGuildRoleReward, "\"is_guild_role_reward\":1"),
            (isFirst, "\"is_gvg_rate\":1,\"check_master_delegated\":1"),
            (isWorldRaid, "\"is_worldraid\":true"),
        ];
        // The later wishes only ride along with one of the first three.
        string? parameters = isMultiPush || isGuildApplied || isCoinBonus
            ? string.Join(',', wishes.Where(static wish => wish.Wanted).Select(static wish => wish.Text))
            : null;
        (name, body, callback) = ("home", GetRequestString(parameters), response);
    }
}

/// <summary>The same without any wishes.</summary>
public class ReqHome(Network.ResponseCallback response) : WebAPI("home", response);

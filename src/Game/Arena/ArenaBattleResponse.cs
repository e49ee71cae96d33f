namespace VIDA;

/// <summary>What a battle in the arena has changed. It is kept for the screen after the battle.</summary>
public class ArenaBattleResponse : Json_ArenaBattleResponse
{
    public void Deserialize(Json_ArenaBattleResponse? json)
    {
        if (json == null) throw new InvalidJSONException();
        (new_rank, def_rank, added_season_points) = (json.new_rank, json.def_rank, json.added_season_points);
        (got_pexp, got_uexp, got_gold) = (json.got_pexp, json.got_uexp, json.got_gold);
        reward_info = json.reward_info is { } given ? new() { gold = given.gold, coin = given.coin, arenacoin = given.arenacoin } : new();
    }
}

public class Json_ArenaBattleResponse
{
    public Json_ArenaRewardInfo reward_info;
    public int new_rank;

    /// <summary>Where the other player stands now.</summary>
    public int def_rank;
    public int got_pexp;
    public int got_uexp;
    public int got_gold;
    public int added_season_points;
}

public class Json_ArenaPlayerDataAll : Json_PlayerDataAll
{
    public Json_ArenaBattleResponse btlres;
}

public class Json_ArenaRewardInfo
{
    public int gold;
    public int coin;
    public int arenacoin;
    public Json_Item[]? items;

    public bool IsReward() => gold > 0 || coin > 0 || arenacoin > 0 || items is { Length: > 0 };

    public RewardData ToRewardData()
    {
        var reward = new RewardData { Gold = gold, Coin = coin, ArenaMedal = arenacoin };
        foreach (var item in items ?? []) reward.AppendItem(item.iname, item.num);
        return reward;
    }
}

/// <summary>What a day in the arena has brought: for the rank that was held, and for holding it.</summary>
public class Json_ArenaReward
{
    public long day;
    public Json_ArenaRewardInfo? rank;
    public Json_ArenaRewardInfo? defense;
}

public class Json_ArenaAward
{
    public long rank_day;
    public int rank;
    public int rank_best;
    public int defense_count;
    public Json_ArenaReward? reward;
}

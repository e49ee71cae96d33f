namespace VIDA;

// What all answers bring that tell of quests won without a battle.
public partial class GameManager
{
    public void TakeSpoils(Json_PlayerData? player, Json_Item[]? items, Json_Unit[]? units, JSON_StoryExChallengeCount? extra, Json_HotDealInfo[]? deals)
    {
        if (player is not null) Deserialize(player);
        if (items is not null) Deserialize(items);
        if (units is not null) Deserialize(units);
        mPlayer.Deserialize(extra);
        this.Deserialize(deals, false);
    }

    public void TakeMissions(JSON_TrophyProgress[]? trophies, JSON_TrophyProgress[]? challenges, JSON_TrophyProgress[]? guild)
    {
        if (guild is not null) mPlayer.GuildTrophyData.OverwriteGuildTrophyProgress(guild, true);
        mPlayer.TrophyData.OverwriteTrophyProgress(trophies);
        mPlayer.TrophyData.OverwriteTrophyProgress(challenges);
    }
}

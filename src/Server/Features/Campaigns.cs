using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>Days on which quests cost less or teach more. Screens reckon with the same records; a battle keeps the names of those that it began with.</summary>
internal static class Campaigns
{
    /// <summary>What runs for a quest now.</summary>
    public static JSON_QuestCampaignChildParam[] Of(Call call, JSON_QuestParam quest)
    {
        var running = (Tables.World.Quests.CampaignParents ?? []).Where(time => Store.IsNow(call, time.begin_at, time.end_at)).SelectMany(static time => time.children).ToHashSet();
        return [.. (Tables.World.Quests.CampaignChildren ?? []).Where(one => running.Contains(one.iname) && one.quest_type == quest.type && one.quest_mode == quest.mode)];
    }

    public static JSON_QuestCampaignChildParam[] Of(string[]? names) => [.. (Tables.World.Quests.CampaignChildren ?? []).Where(one => names?.Contains(one.iname) == true)];

    public static int Energy(Call call, JSON_QuestParam quest) => Of(call, quest).Change(quest.pt, static one => one.ap_rate);

    public static int Change(this JSON_QuestCampaignChildParam[] running, int amount, Func<JSON_QuestCampaignChildParam, int> percent) =>
        running.Aggregate(amount, (changed, one) => changed * percent(one) / 100);
}

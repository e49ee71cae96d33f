using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>Days on which quests cost less, teach more or hold more. Screens reckon with the same records; a battle keeps the names of those that it began with.</summary>
internal static class Campaigns
{
    private const int Usual = 100;

    /// <summary>What runs for a quest now.</summary>
    public static JSON_QuestCampaignChildParam[] Of(Call call, JSON_QuestParam quest) =>
        [.. (Tables.World.Quests.CampaignChildren ?? []).Where(one => Covers(one, quest) && IsRunning(call, one.iname))];

    public static JSON_QuestCampaignChildParam[] Of(string[]? names) => [.. (Tables.World.Quests.CampaignChildren ?? []).Where(one => names?.Contains(one.iname) == true)];

    /// <summary>As clients are told of them; nothing if none runs.</summary>
    public static string[]? Names(this JSON_QuestCampaignChildParam[] running) => running is [] ? null : [.. running.Select(static one => one.iname)];

    /// <summary>What a unit learns, exactly as the result shows it.</summary>
    public static int Lesson(this JSON_QuestCampaignChildParam[] running, string unit, int exp) =>
        QuestCampaignData.LessonOf(unit, exp, QuestCampaignData.Merged(
            QuestRows.Kept(running, static (QuestCampaignChildParam campaign, JSON_QuestCampaignChildParam row) => campaign.Deserialize(row))));

    /// <summary>What the player learns.</summary>
    public static int PlayerLesson(this JSON_QuestCampaignChildParam[] running, int exp) =>
        running.Aggregate(exp, static (sum, one) => (int)MathF.Round(one.exp_player / (float)Usual * sum));

    /// <summary>How much closer a card comes to its keeper: the chance in percent, and the gain.</summary>
    public static (int Chance, int Gain) Trust(this JSON_QuestCampaignChildParam[] running, string card, int chance, int gain)
    {
        var bonus = (Tables.World.Quests.CampaignTrust ?? []).FirstOrDefault(bonus => Array.Exists(running, one => one.iname == bonus.children_iname));
        return (bonus?.concept_card == card ? 100 : Math.Max(chance, bonus?.card_trust_lottery_rate ?? 0), Math.Max(gain, bonus?.card_trust_qe_bonus ?? 0));
    }

    /// <summary>How likely an inspired skill is beside the others, in percent of the usual.</summary>
    public static int Inspiration(this JSON_QuestCampaignChildParam[] running, string skill) =>
        (Tables.World.Quests.CampaignInspSkill ?? []).FirstOrDefault(favour => favour.insp == skill && Array.Exists(running, one => one.iname == favour.children_iname))?.rate ?? Usual;

    public static int Energy(this JSON_QuestCampaignChildParam[] running, JSON_QuestParam quest) => running.Change(quest.pt, static one => one.ap_rate);

    public static int Change(this JSON_QuestCampaignChildParam[] running, int amount, Func<JSON_QuestCampaignChildParam, int> percent) =>
        running.Aggregate(amount, (changed, one) => changed * percent(one) / Usual);

    // Each day is a period of its own, so there are many.
    private static bool IsRunning(Call call, string campaign) =>
        Array.Exists(Tables.World.Quests.CampaignParents ?? [], time => time.children.Contains(campaign) && Store.IsNow(call, time.begin_at, time.end_at));

    private static bool Covers(JSON_QuestCampaignChildParam one, JSON_QuestParam quest) => (QuestCampaignScopes)one.scope switch
    {
        QuestCampaignScopes.Quest or QuestCampaignScopes.UnitAndQuest => one.quest_id == quest.iname,
        QuestCampaignScopes.QuestType => one.quest_type == quest.type && one.quest_mode == quest.mode,
        _ => one.scope == (int)QuestCampaignScopes.Unit,
    };
}

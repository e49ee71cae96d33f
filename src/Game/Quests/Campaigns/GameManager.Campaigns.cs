/*
 * Reads the quest campaigns and finds those that apply to a quest or are named in a battle's
 * answer. ReadCampaigns fills four lists and ties them together by iname, so that each child knows
 * its periods and extras. Both searches pass children to QuestCampaignData.Merged, which keeps the
 * first entry of each kind.
 */
namespace VIDA;

// Campaigns on quests.
public partial class GameManager
{
    private List<QuestCampaignParentParam> mCampaignParents = [];
    private List<QuestCampaignChildParam> mCampaignChildren = [];
    private List<QuestCampaignTrust> mCampaignTrust = [];
    private List<QuestCampaignInspSkill> mCampaignInspSkill = [];

    /// <summary>What runs for a quest now. Of two that change the same thing, the later in the table counts.</summary>
    public QuestCampaignData[] FindQuestCampaigns(QuestParam quest)
    {
        var now = TimeManager.ServerTime;
        // Reversed so that the later child comes first and wins: of drop rates 150 and then 200,
        // 200 remains. The static call is needed, as the list's own Reverse would turn the stored
        // list around.
        return QuestCampaignData.Merged(Enumerable.Reverse(mCampaignChildren).Where(campaign => campaign.IsValidQuest(quest) && campaign.IsAvailablePeriod(now)));
    }

    /// <summary>What the campaigns named by a battle's answer did. Here the earlier counts.</summary>
    public QuestCampaignData[] FindQuestCampaigns(string[]? inames) => QuestCampaignData.Merged(mCampaignChildren.Where(campaign => inames?.Contains(campaign.iname) == true));

    private void ReadCampaigns(Json_QuestList json)
    {
        mCampaignParents = QuestRows.Kept(json.CampaignParents, static (QuestCampaignParentParam period, JSON_QuestCampaignParentParam row) => period.Deserialize(row));
        mCampaignChildren = QuestRows.Kept(json.CampaignChildren, static (QuestCampaignChildParam child, JSON_QuestCampaignChildParam row) => child.Deserialize(row));
        mCampaignTrust = QuestRows.Kept(json.CampaignTrust, static (QuestCampaignTrust trust, JSON_QuestCampaignTrust row) => trust.Deserialize(row));
        mCampaignInspSkill = QuestRows.Kept(json.CampaignInspSkill, static (QuestCampaignInspSkill skill, JSON_QuestCampaignInspSkill row) => skill.Deserialize(row));
        // Linking has to wait until all the lists are read. A child without a period never becomes
        // available.
        foreach (var child in mCampaignChildren) child.parents = [.. mCampaignParents.Where(period => period.IsChild(child.iname))];
        // An extra whose child is missing is dropped, and of two for the same child the later one
        // stays.
        foreach (var trust in mCampaignTrust) mCampaignChildren.Find(child => child.iname == trust.iname)?.campaignTrust = trust;
        foreach (var skill in mCampaignInspSkill) mCampaignChildren.Find(child => child.iname == skill.Iname)?.campaignInspSkill = skill;
    }
}

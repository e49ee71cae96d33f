namespace VIDA;

/// <summary>What quests name: their missions, rules and parties.</summary>
public partial class GameManager
{
    public ObjectiveParam? FindObjective(string? iname) => string.IsNullOrEmpty(iname) ? null : mObjectives.Find(set => set.iname == iname);
    public ObjectiveParam? FindTowerObjective(string? iname) => string.IsNullOrEmpty(iname) ? null : mTowerObjectives.Find(set => set.iname == iname);
    public MagnificationParam? FindMagnification(string? iname) => string.IsNullOrEmpty(iname) ? null : mMagnifications.Find(mags => mags.iname == iname);
    public QuestPartyParam? FindQuestParty(string? iname) => string.IsNullOrEmpty(iname) ? null : mQuestParties.Find(party => party.iname == iname);
    public QuestCondParam? FindQuestCond(string? iname) => string.IsNullOrEmpty(iname) ? null : mQuestConditions.Find(cond => cond.iname == iname);

    /// <summary>Campaigns that run for a quest now. The quest document names none yet.</summary>
    public QuestCampaignData[] FindQuestCampaigns(QuestParam quest) => [];
}

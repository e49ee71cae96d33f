/*
 * Hides the reward objects of a row, then lets RewardIcon.Fill bind and show the one for the given
 * kind; the premium overload first translates its kind, with unlisted ones becoming items.
 */
using PremiumRewadType = VIDA.BuyCoinManager.PremiumRewadType;

namespace VIDA;

/// <summary>A row that shows one reward.</summary>
public class RewardListItem : ListItemEvents
{
    public GameObject? RewardUnit, RewardItem, RewardCard, RewardArtifact, RewardAward, RewardGold, RewardCoin, RewardEmblem;
    public Transform? RewardList;

    // In the order of the kinds.
    private GameObject?[] Kinds => [RewardItem, RewardGold, RewardCoin, RewardAward, RewardUnit, RewardCard, RewardArtifact, RewardEmblem];

    public void AllNotActive()
    {
        foreach (var kind in Kinds) GameUtility.SetGameObjectActive(kind, false);
    }

    public void CreateRewardIcon(string? iname, PremiumRewadType type, int num) => CreateRewardIcon(iname, type switch
    {
        PremiumRewadType.Gold => RaidRewardType.Gold,
        PremiumRewadType.Coin => RaidRewardType.Coin,
        PremiumRewadType.Artifact => RaidRewardType.Artifact,
        PremiumRewadType.ConceptCard => RaidRewardType.ConceptCard,
        PremiumRewadType.Unit => RaidRewardType.Unit,
        _ => RaidRewardType.Item,
    }, num);

    public void CreateRewardIcon(string? iname, RaidRewardType type, int num)
    {
        AllNotActive();
        // One number serves as the place in Kinds and as eType, so RaidRewardType, eType and Kinds
        // must keep the same order. A number past the end gives null; Fill then returns false and
        // the row stays empty.
        RewardIcon.Fill(Kinds.ElementAtOrDefault((int)type), (RewardIcon.eType)type, iname, num, RewardIcon.AmountText);
    }
}

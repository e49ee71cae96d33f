/*
 * Shows a single reward in a line of a list, and switches icons between two sizes. The setters
 * wrap their values in a ChallengeReward and pass it to Show, which lights one icon and writes the
 * text. SetLarge is called by ChallengeMissionReward with the answer of its cell size check.
 */
namespace VIDA;

/// <summary>One reward as a line: its icon and its words.</summary>
public class ChallengeMissionRewardItem : Component
{
    public GameObject? ImageItem, ImageExp, ImageGold, ImageStamina, ImageUnit;
    public Label? TextReward;
    public ConceptCardIcon? ConceptCardObject;

    public void SetGold(int amount) => Show(new(TrophyRewardPriority.Gold, amount));

    public void SetEXP(int amount) => Show(new(TrophyRewardPriority.Exp, amount));

    public void SetStamina(int amount) => Show(new(TrophyRewardPriority.Stamina, amount));

    /// <summary>
    /// Coins have no picture of their own here; ChallengeIcons puts them on the item's, filled from
    /// the coin's item record.
    /// </summary>
    public void SetCoin(int amount) => Show(new(TrophyRewardPriority.Coin, amount));

    public void SetItem(string iname, int count) => Show(new(TrophyRewardPriority.Item, count, iname));

    public void SetConceptCard(string iname, int count) => Show(new(TrophyRewardPriority.ConceptCard, count, iname));

    internal void Show(ChallengeReward reward)
    {
        // An unknown item or card hides all the icons, and the text keeps its previous value.
        new ChallengeIcons(ImageItem, ImageUnit, ImageGold, ImageExp, ImageStamina, ConceptCardObject.OrNull()?.GameObject).ShowOnly(reward.IsKnown ? reward : null);
        if (reward.IsKnown) GameUtility.SetText(TextReward, reward.UnitText() ?? reward.Text(item: "sys.CHALLENGE_DETAIL_REWARD"));
    }
}

/// <summary>An icon with a look for large cells and one for small ones.</summary>
public class ChallengeMissionRewardIconSelection : Component
{
    public GameObject? IconLarge, IconSmall;

    public void SetLarge(bool large)
    {
        GameUtility.SetGameObjectActive(IconLarge, large);
        GameUtility.SetGameObjectActive(IconSmall, !large);
    }
}

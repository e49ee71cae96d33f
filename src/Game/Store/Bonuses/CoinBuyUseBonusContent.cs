/*
 * Shows one tier of a bonus with its progress and rewards, and passes a click on to the window.
 * Refresh must run first, since it stores the pair that OnClickReceiveReward hands to
 * CoinBuyUseBonusWindow.ReceiveReward; before that a click does nothing.
 */
namespace VIDA;

/// <summary>The row of one tier.</summary>
public class CoinBuyUseBonusContent : Component
{
    /// <summary>It shows the gift that is bound to it.</summary>
    public GameObject? mRewardIcon;
    public GameObject? mReceivedImage;
    public Button? mReceiveButton;
    public Label? mTitleText, mCurrentValueText, mTargetValueText;
    public ImageArray? mBackgroundImageArray;

    private CoinBuyUseBonusParam? mBonusParam;
    private CoinBuyUseBonusContentParam? mContentParam;

    public void Refresh(CoinBuyUseBonusParam bonus, CoinBuyUseBonusContentParam tier)
    {
        (mBonusParam, mContentParam) = (bonus, tier);
        var player = GameManager.Instance.Player;
        // Button and background follow this one answer, so a tier that is not reached or already
        // claimed cannot be pressed.
        bool waits = player.IsReceivableCoinBuyUseBonus(bonus.Iname, tier.Num);
        mReceiveButton.OrNull()?.Interactable = waits;
        mBackgroundImageArray.OrNull()?.ImageIndex = waits ? 1 : 0;
        GameUtility.SetGameObjectActive(mReceivedImage, player.IsReceivedCoinBuyUseBonus(bonus.Iname, tier.Num));
        GameUtility.SetText(mTitleText, tier.Name);
        GameUtility.SetText(mCurrentValueText, player.GetCoinBuyUseBonusProgress(bonus.Iname));
        GameUtility.SetText(mTargetValueText, tier.Num);
        LayOut(mRewardIcon, tier);
    }

    public static void LayOut(GameObject? template, CoinBuyUseBonusContentParam tier)
    {
        // Clears first, because the window uses its rows again for other tiers. A tier without
        // rewards ends up empty.
        Gifts.Clear(template);
        foreach (var good in tier.RewardParam?.Rewards ?? [])
            Gifts.Add(template, Gifts.Of(good.iname, good.num, good.type == eCoinBuyUseBonusRewardType.Gold, good.type == eCoinBuyUseBonusRewardType.Coin));
    }

    public void OnClickReceiveReward()
    {
        if (mBonusParam != null && mContentParam != null) CoinBuyUseBonusWindow.Instance.OrNull()?.ReceiveReward(mBonusParam, mContentParam);
    }
}

/*
 * Draws a card's level, trust, reward count and awakening stars, and lays the predicted values
 * over them. SetParam stores the card and the added amounts and asks ConceptCardDescription
 * whether a preview is on, so the description must have recorded that before. Refresh writes the
 * present values first and, in a preview, lets PredictLevel and PredictTrust overwrite the fields
 * that would change. The growth animation uses RefreshParam too, with exp and trust values between
 * old and new.
 */
using static VIDA.Showing;
using static VIDA.ConceptCardManager;

namespace VIDA;

/// <summary>A card's level, trust and awakening, and what the chosen materials would make of them. It also plays their growth.</summary>
public partial class ConceptCardDetailLevel : ConceptCardDetailBase
{
    public Label? mCardLvText, mCardLvCapText, mCardNextExpText, mCardTrustItemText, mCardTrustItemMaxText, mCardTrustBonusText, mCardTrustBonusMaxText;
    public Label? mCardPredictLvText, mCardPredictLvCapText;
    public Slider mCardLvSlider, mCardPredictLvSlider;

    /// <summary>Holds the predicted level and cap.</summary>
    public GameObject? mCardPredictLvArrow;
    public GameObject? mTrustList, mAwakeCountIconsParent;
    public ConceptCardTrustRewardView mTrustMasterRewardBase;

    /// <summary>What the materials would change is written in this colour.</summary>
    public Color PredictColor = Tints.Gain;

    private int mAddExp, mAddTrust, mAddAwakeLv;
    private bool mEnhance;

    private ConceptCardData Card => mConceptCardData;
    /// <summary>
    /// Materials give awakening as levels; whole division turns them into steps, so if a step
    /// opened 5 levels, 10 would make 2.
    /// </summary>
    private int mAddAwakeCount => mAddAwakeLv / FixRules.CardAwakeUnlockLevelCap;

    public override void SetParam(ConceptCardData card_data, int addExp = 0, int addTrust = 0, int addAwakeLv = 0) =>
        (mConceptCardData, mAddExp, mAddTrust, mAddAwakeLv, mEnhance) = (card_data, addExp, addTrust, addAwakeLv, ConceptCardDescription.IsEnhance);

    public override void Refresh()
    {
        RefreshParam(Card.Exp, Card.Trust, mEnhance);
        RefreshAwakeIcons(mEnhance);
        mTrustMasterRewardBase.Show(Card.GetReward());
    }

    private void RefreshParam(int baseExp, int baseTrust, bool enhance)
    {
        ConceptCardUtility.GetExpParameter(Card.Rarity, baseExp, Card.CurrentLvCap, out int lv, out int nextExp, out int expTbl);
        // Rewards that can still be had: one per awakening and one more, less those received. With
        // 2 awakenings and a TrustBonus of 1 it is 2 of 3.
        int open = Card.AwakeCount + 1 - Card.TrustBonus;
        Reveal(mTrustList, Card.GetReward() != null);
        Put(mCardLvText, lv);
        Put(mCardLvCapText, Card.CurrentLvCap);
        Put(mCardNextExpText, nextExp, Color.White);
        mCardLvSlider.Value = ConceptCardUtility.Progress(nextExp, expTbl);
        SubstituteTrustFormat(Card, mCardTrustItemText, baseTrust);
        GameUtility.SetText(mCardTrustItemMaxText, ParseTrustFormat(Card, MasterNow.GetConceptCardTrustMax(Card)), true, Color.White);
        Put(mCardTrustBonusText, open, open < 1 && Card.GetReward() != null ? Tints.Limit : Color.White);
        Put(mCardTrustBonusMaxText, Card.AwakeCount + 1, Color.White);

        bool gainsExp = enhance && mAddExp != 0 && nextExp != 0;
        Reveal(mCardPredictLvArrow, gainsExp || (enhance && mAddAwakeLv != 0));
        Reveal(mCardPredictLvSlider, gainsExp);
        if (!enhance) return;
        PredictLevel(lv, gainsExp);
        PredictTrust();
    }

    private void PredictLevel(int lv, bool gainsExp)
    {
        int cap = Card.CurrentLvCap + mAddAwakeLv;
        ConceptCardUtility.GetExpParameter(Card.Rarity, Card.Exp + mAddExp, cap, out int later, out int nextExp, out int expTbl);
        Put(mCardPredictLvText, later, later > lv ? PredictColor : Color.White);
        Put(mCardPredictLvCapText, cap, mAddAwakeLv != 0 ? PredictColor : Color.White);
        // Once a level is gained the bar is full, whatever the progress in the level reached.
        mCardPredictLvSlider.Value = later > lv ? 1 : ConceptCardUtility.Progress(nextExp, expTbl);
        if (gainsExp) Put(mCardNextExpText, nextExp, PredictColor);
    }

    private void PredictTrust()
    {
        int step = FixRules.CardTrustMax, steps = Math.Min(Card.AwakeCount + mAddAwakeCount, Card.AwakeCountCap) + 1, trust = Card.Trust + mAddTrust;
        // The shown trust stops at the ceiling, and a card already there keeps its plain text.
        // With a step of 100 and 1 awakening the ceiling is 200, so 180 plus 50 shows as 200.
        if (mAddTrust != 0 && step * steps != Card.Trust)
            GameUtility.SetText(mCardTrustItemText, ParseTrustFormat(Card, Math.Min(step * steps, trust)), true, PredictColor);
        // Only a newly filled step or an awakening changes the reward counts.
        if (trust / step == Card.Trust / step && mAddAwakeCount == 0) return;
        GameUtility.SetText(mCardTrustItemMaxText, ParseTrustFormat(Card, step * steps), true, PredictColor);
        // The trust is not capped here, so the difference can fall below 0: 2 steps and a trust of
        // 350 at 100 each give 2 - 3, shown as 0.
        Put(mCardTrustBonusText, Math.Max(0, steps - trust / step), PredictColor);
        Put(mCardTrustBonusMaxText, steps, PredictColor);
    }

    private void RefreshAwakeIcons(bool is_enhance)
    {
        Reveal(mAwakeCountIconsParent, Card.IsEnableAwake);
        ConceptCardUtility.ShowAwakeStars(mAwakeCountIconsParent, Card.AwakeCount, is_enhance ? mAddAwakeCount : 0);
    }
}

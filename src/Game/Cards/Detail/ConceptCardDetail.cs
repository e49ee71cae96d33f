/*
 * Shows the manager's selected card on a screen that is driven by pins. Init copies the
 * description and must run before a refresh pin arrives, since SetParam fills that copy. The
 * refresh pins redraw the card, with or without the preview of the chosen materials, and the plain
 * one also looks for trust rewards not yet received and raises an event for them. The start pin
 * plays the trust show and ends with the output pin. ConceptCardDetailBase and ConceptCardFace are
 * building blocks for panels and pictures of a card.
 */
using System.Collections;
using static VIDA.Showing;

namespace VIDA;

/// <summary>A panel about one card.</summary>
public class ConceptCardDetailBase : Component
{
    protected ConceptCardData mConceptCardData;

    /// <summary>The card, and what the chosen materials would add to it. Awakening is counted in the levels that it opens.</summary>
    public virtual void SetParam(ConceptCardData card_data, int addExp = 0, int addTrust = 0, int addAwakeLv = 0) => mConceptCardData = card_data;

    /// <summary>
    /// Draws what SetParam stored, so SetParam has to come first.
    /// </summary>
    public virtual void Refresh() { }
}

/// <summary>A card's picture with the words that belong to it.</summary>
public class ConceptCardFace : Component
{
    public RawImage? mIllustImage;
    public ImageArray? mIllustFrame;
    public Label? mCardNameText, mFlavorText, mImageText;
    public StarGauge? mStarGauge;
    public GameObject? mImageTextRoot;

    public void Show(ConceptCardParam card)
    {
        LoadPicture(mIllustImage, AssetPath.ConceptCard(card));
        ShowWords(card);
    }

    public void ShowWords(ConceptCardParam card)
    {
        Put(mIllustFrame, card.rare);
        Put(mCardNameText, card.name);
        Put(mFlavorText, card.flavor);
        Put(mImageText, card.imageText?.Trim());
        Reveal(mImageTextRoot, !string.IsNullOrWhiteSpace(card.imageText));
        // The rarity counts from 0, so a rare of 4 gives 5 stars. Maximum and value are equal,
        // which leaves no empty stars.
        if (mStarGauge != null) (mStarGauge.Max, mStarGauge.Value) = (card.rare + 1, card.rare + 1);
    }
}

/// <summary>The manager's selected card in full.</summary>
[Pin(PIN_REFRESH_PARAM, "通常パラメータ表示", PinTypes.Input)]
[Pin(PIN_REFRESH_ENH_PARAM, "強化パラメータ表示", PinTypes.Input)]
[Pin(PIN_TRUSTMASTER_START, "未受取トラストマスター達成", PinTypes.Input)]
[Pin(PIN_ENHANCE_BULK_CHECK, "一括強化後の処理", PinTypes.Input)]
[Pin(PIN_TRUSTMASTER_END, "未受取トラストマスター達成", PinTypes.Output)]
public class ConceptCardDetail : Screen
{
    public const int PIN_REFRESH_PARAM = 10, PIN_REFRESH_ENH_PARAM = 11, PIN_TRUSTMASTER_START = 12, PIN_ENHANCE_BULK_CHECK = 13, PIN_TRUSTMASTER_END = 102;
    public const string TrustMasterEvent = "TRUST_MASTER";

    public ConceptCardFace Face;

    /// <summary>Of these two, the one shows that says how the card stands.</summary>
    public GameObject? mFavoriteOn, mFavoriteOff;
    public Button? EnhanceButton, EnhanceExecButton;
    public GameObject? Grows;
    public ConceptCardDescription DescriptionTemplate;
    public Transform mConceptCardDescriptionParent;

    public ConceptCardDescription Description { get; private set; }

    private ConceptCardData? mConceptCardData => ConceptCardManager.Of(this)?.SelectedConceptCardData;

    public override void Activated(int pinID)
    {
        if (mConceptCardData is not { } card) return;
        if (pinID is PIN_REFRESH_PARAM or PIN_REFRESH_ENH_PARAM or PIN_ENHANCE_BULK_CHECK) SetParam(card, pinID == PIN_REFRESH_ENH_PARAM);
        if (pinID == PIN_REFRESH_PARAM) CheckTrsutMaster(card);
        if (pinID == PIN_TRUSTMASTER_START) StartTask(TrustMasterUpdate(card));
    }

    public void Init() => Description = Objects.Copy(DescriptionTemplate, mConceptCardDescriptionParent);

    private void SetParam(ConceptCardData card, bool bEnhance)
    {
        Description.SetConceptCardData(card, bEnhance);
        Face.Show(card.Param);
        Reveal(mFavoriteOn, card.Favorite);
        Reveal(mFavoriteOff, !card.Favorite);
        Reveal(Grows, ConceptCardUtility.CanGrow(card));
        // There is something to gain while the card is below LvCap, which is not the current cap
        // but the one that awakening leads up to, or while trust is missing and a reward exists to
        // earn with it.
        Allow(EnhanceButton, card.Lv < card.LvCap || (card.GetTrustToLevelMax() > 0 && card.GetReward() != null));
        Allow(EnhanceExecButton, ConceptCardManager.Of(this)!.SelectedMaterials.Count > 0);
    }

    private void CheckTrsutMaster(ConceptCardData card)
    {
        // Each full CardTrustMax of trust earns one reward. If it were 100, a trust of 250 would
        // earn 2, and a TrustBonus of 1 would leave one to hand out. The event only announces
        // this; the show waits for PIN_TRUSTMASTER_START.
        if (card.TrustBonus < card.Trust / FixRules.CardTrustMax && card.GetReward() != null)
            FlowNode_TriggerLocalEvent.TriggerLocalEvent(ConceptCardManager.Of(this)!, TrustMasterEvent);
    }

    private IEnumerator TrustMasterUpdate(ConceptCardData card)
    {
        yield return ConceptCardEffectRoutine.PlayTrustMaster(card);
        yield return ConceptCardEffectRoutine.PlayTrustMasterReward(card);
        Fire(PIN_TRUSTMASTER_END);
    }
}

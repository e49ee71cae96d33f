/*
 * Draws one card, or an empty place, and can be handed another card at any time. Setup stores the
 * card and ResetIcon clears it; both then call Refresh, which rebinds the object and redraws the
 * switches, the picture and the texts. Screens can change single widgets through the setters
 * afterwards, but the next Refresh writes the card's own name, level, trust, rarity and favourite
 * mark again. The battle result icon adds what is shown and played before and after the trust
 * gain.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>Stands for a card wherever one is shown. It fills the widgets that its template has.</summary>
public class ConceptCardIcon : Component, ILookedAt
{
    public RawImage? mIconImage, mOwnerIcon;
    public Label? mNameText, mLevelTitleText, mLevelText, mLevelCapText, mTrustText, mCardNum;
    public Image? mRarityImage, mRarityFrame;

    /// <summary>The main slot, and the sub slot.</summary>
    public ImageArray? mEquipTypeImage;
    public GameObject? mFavorite, mOwner, mSameCardIcon, mExistSwitchOn, mExistSwitchOff, mNotSale, mRecommend, mDisableObject, mSelectObject;

    /// <summary>The wearer is also looked for in the loadouts of arena, support and guild war.</summary>
    public bool mIsIncludeOverWrite;

    public ConceptCardData? ConceptCard { get; private set; }

    public void Setup(ConceptCardData? card)
    {
        if (card == null)
        {
            ResetIcon();
            return;
        }
        ConceptCard = card;
        Refresh();
    }

    public void ResetIcon()
    {
        // Cleared before Refresh, which picks the filled or the empty look by this property.
        ConceptCard = null;
        // Emptied here because RefreshIconImage, when there is no card, only cancels a load and
        // leaves the old texture in place.
        if (mIconImage != null) mIconImage.Texture = null;
        Refresh();
    }

    public GameObject? LookCloser() => CloserLook.AtCard(ConceptCard);

    public void Refresh()
    {
        Rebind(GameObject, ConceptCard);
        RefreshExistImage();
        RefreshIconImage();
        RefreshIconParam();
    }

    public void RefreshExistImage()
    {
        Reveal(mExistSwitchOn, ConceptCard != null);
        Reveal(mExistSwitchOff, ConceptCard == null);
    }

    public void RefreshIconImage()
    {
        // With no card, a load still under way is called off, so that the former card's picture
        // doesn't turn up late in an empty icon.
        if (ConceptCard != null) LoadPicture(mIconImage, AssetPath.ConceptCardIcon(ConceptCard.Param));
        else if (mIconImage != null) GameManager.Instance.CancelTextureLoadRequest(mIconImage);
    }

    public void RefreshIconParam()
    {
        // These are switched for both cases before the early return; the widgets below are written
        // only when there is a card.
        foreach (var part in new Component?[] { mRarityFrame, mLevelTitleText, mLevelText, mLevelCapText }) Reveal(part, ConceptCard != null);
        if (ConceptCard is not { } card) return;
        SetNameText(card.Param.name);
        SetLevelText(card.Lv);
        SetLevelCapText(card.CurrentLvCap);
        SetTrustText(card.Trust);
        SetRarityImaget(card.Rarity);
        SetFavorite(card.Favorite);
        SetRarityFrame(card.Rarity);
        // The wearer is searched for among the player's units, so this is done only for templates
        // that show one.
        if (mOwner != null)
        {
            var owner = GetOwner(mIsIncludeOverWrite);
            mOwner.SetActive(owner != null);
            SetOwnerIcon(owner);
            RefreshEquipTypeImage(owner);
        }
        SetSameCardIcon();
    }

    /// <summary>
    /// With true, the player's units are searched first and the other loadouts after them. With
    /// false, the current kind of party decides where to look.
    /// </summary>
    public UnitData? GetOwner(bool is_include_over_write) => ConceptCard?.GetOwner(is_include_over_write);

    public void SetNameText(string name) => Put(mNameText, name);

    public void SetLevelText(int lv) => Put(mLevelText, lv);

    public void SetLevelCapText(int lvcap) => Put(mLevelCapText, lvcap);

    public void SetTrustText(int trust) => ConceptCardManager.SubstituteTrustFormat(ConceptCard, mTrustText, trust);

    /// <summary>
    /// Lasts until the next Refresh, which writes the trust again.
    /// </summary>
    public void SetNoRewardTrustText() => Put(mTrustText, "---");

    public void SetCardNum(int num) => Put(mCardNum, num);

    public void SetFavorite(bool favorite) => Reveal(mFavorite, favorite);

    public void SetNotSellFlag(bool flag) => Reveal(mNotSale, flag);

    public void SetRecommendFlag(bool flag) => Reveal(mRecommend, flag);

    /// <summary>
    /// The rarity is the index into the sprites; one outside the list gives null instead of an
    /// exception.
    /// </summary>
    public void SetRarityImaget(int rare) => UIUtility.SetSprite(mRarityImage, GameSettings.Instance.ConceptCardIcon_Rarity.ElementAtOrDefault(rare));

    public void SetRarityFrame(int rarity) => UIUtility.SetSprite(mRarityFrame, GameSettings.Instance.GetConceptCardFrame(rarity));

    public void SetOwnerIcon(UnitData? owner)
    {
        // Without a wearer the old picture stays, but RefreshIconParam has switched mOwner off by
        // then.
        if (owner != null) LoadPicture(mOwnerIcon, AssetPath.UnitIconSmall(owner.UnitParam, null));
    }

    public void RefreshEquipTypeImage(UnitData? owner)
    {
        // Slot 0 picks the first image and slot 1 the second. Without a wearer the slot is -1,
        // which hides the image.
        int slot = owner?.FindIndexOfConceptCard(ConceptCard?.UniqueID ?? 0) ?? -1;
        Reveal(mEquipTypeImage, slot >= 0);
        Put(mEquipTypeImage, slot);
    }

    /// <summary>While materials are chosen, copies of the card that gets them are marked.</summary>
    public void SetSameCardIcon() => Reveal(mSameCardIcon,
        ConceptCardManager.Instance is { IsEnhanceListActive: true, SelectedConceptCardData: { } selected } && selected.Param.iname == ConceptCard?.Param.iname);

    /// <param name="whyNot">What a click on the card tells while it can't be taken; the words or their key.</param>
    public void RefreshEnableParam(bool enable, string whyNot = "")
    {
        // An empty icon keeps its state, so a list may call this for all its places.
        if (ConceptCard == null) return;
        Reveal(mDisableObject, !enable);
        Allow(this.Get<Button>(), enable);
        // Written on enabling too, so a call without words clears the reason given before.
        this.Get<WhyNot>()?.Reason = whyNot;
    }

    public void RefreshSelectParam(bool selected)
    {
        if (ConceptCard != null) Reveal(mSelectObject, selected);
    }
}

/// <summary>An icon that a paged list lets the player tick.</summary>
public class ConceptCardIconMultiSelect : ConceptCardIcon;

/// <summary>A unit's main card after a battle, in which its trust may have grown.</summary>
public class ConceptCardIconBattleResult : ConceptCardIcon
{
    public GameObject? UnitBody, BlackCover, ConceptCardBody;
    public Animator? TrustUpAnimator;

    public void ShowStartAnimation(bool isTrustUp)
    {
        Reveal(ConceptCardBody, ConceptCard != null);
        // Without a card there is nothing to play, and ShowAnimationAfter shows the unit and the
        // cover instead.
        if (ConceptCard != null) GameUtility.SetAnimatorTrigger(ConceptCardBody, isTrustUp ? "up" : "open");
    }

    public void ShowAnimationAfter()
    {
        Reveal(UnitBody, ConceptCard == null);
        Reveal(BlackCover, ConceptCard == null);
    }

    /// <summary>
    /// Does nothing when the template has no animator.
    /// </summary>
    public void StartTrustUpAnimation() => TrustUpAnimator.OrNull()?.Play("up");
}

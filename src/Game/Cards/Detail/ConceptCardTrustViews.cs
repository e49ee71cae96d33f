/*
 * Presents the reward that a card gives for trust, from the master data to the window with its
 * details. The reward's type and iname lead to one lookup, which supplies the name, icon path and
 * frame that ConceptCardTrustRewardView puts on screen. ConceptCardTrustMasterReward copies that
 * view for each reward earned and adds a detail panel for artifacts. ConceptCardTrustWindow first
 * stores or binds what the next window needs and only then fires the output pin for the reward's
 * type.
 */
using static VIDA.Showing;

namespace VIDA;

public partial class ConceptCardTrustRewardItemParam
{
    public string GetItemName() => Look().Name ?? "";

    public string GetIconPath() => Look().Icon ?? "";

    public Sprite? GetFrameSprite() => Look().Frame;

    /// <summary>
    /// The three getters share this lookup and each call runs it afresh. A type without a case, or
    /// an iname that the master data doesn't know, yields three nulls, which the getters turn into
    /// an empty name, an empty path and no frame.
    /// </summary>
    private (string? Name, string? Icon, Sprite? Frame) Look() => reward_type switch
    {
        eRewardType.Item when MasterNow.GetItemParam(iname, false) is { } item => (item.name, AssetPath.ItemIcon(item), GiftRecieveItem.GetFrameSprite(item)),
        eRewardType.Artifact when MasterNow.GetArtifactParam(iname, false) is { } artifact =>
            (artifact.name, AssetPath.ArtifactIcon(artifact), GiftRecieveItem.GetFrameSprite(artifact, artifact.rareini)),
        eRewardType.ConceptCard when MasterNow.GetConceptCardParam(iname) is { } card =>
            (card.name, AssetPath.ConceptCardIcon(card), GiftRecieveItem.GetFrameSprite(card)),
        _ => default,
    };
}

/// <summary>The present that a card gives for each full step of trust.</summary>
public class ConceptCardTrustRewardView : Component
{
    public RawImage? Icon;
    public Image? Frame;
    public Label? Title, Amount;

    public void Show(ConceptCardTrustRewardItemParam? reward)
    {
        // Set both ways, so a view hidden by a null reward comes back when it is given one later.
        GameObject.SetActive(reward != null);
        if (reward == null) return;
        string icon = reward.GetIconPath();
        Reveal(Frame, icon != "");
        if (icon != "") LoadPicture(Icon, icon);
        UIUtility.SetSprite(Frame, reward.GetFrameSprite());
        Put(Title, reward.GetItemName());
        // A single piece gets no number: 3 gives "×3", while 1 writes an empty text over whatever
        // the label held.
        Put(Amount, reward.reward_num > 1 ? "×" + Written.Number(reward.reward_num) : "");
    }
}

/// <summary>Shows the presents that the last request earned, each by itself.</summary>
public class ConceptCardTrustMasterReward : Component
{
    public ConceptCardTrustRewardView mItemlist;

    /// <summary>Says more of an artifact.</summary>
    public ConceptCardArtifactDetail mArtifactDetail;

    public void SetData(ConceptCardData data)
    {
        var reward = data.GetReward();
        // The count is raised to at least 1, so a TrustBonusCount of 0 still gives one entry and 3
        // gives three entries of the same reward. A null reward passes through here too, and its
        // entry hides itself.
        mItemlist.Repeat(Enumerable.Repeat(reward, Math.Max(data.TrustBonusCount, 1)), static (entry, one) => entry.Show(one));
        bool isArtifact = reward?.reward_type == eRewardType.Artifact;
        // Bound before the panel below is revealed, so the artifact is in place by the time the
        // panel appears.
        if (isArtifact) Rebind(GameObject, MasterNow.GetArtifactParam(reward!.iname));
        Reveal(mArtifactDetail, isArtifact);
    }
}

/// <summary>Leads to the window about the present of the card that its panel shows.</summary>
[Pin(PIN_SHOW_DETAIL, "詳細表示", PinTypes.Input)]
[Pin(PIN_DETAIL_ITEM, "アイテム詳細を表示", PinTypes.Output)]
[Pin(PIN_DETAIL_ARIFACT, "武具詳細を表示", PinTypes.Output)]
[Pin(PIN_DETAIL_NON, "トラスト報酬なし", PinTypes.Output)]
[Pin(PIN_DETAIL_CONCEPT_CARD, "想札詳細を表示", PinTypes.Output)]
public class ConceptCardTrustWindow : ConceptCardDetailBase, IFlowInterface
{
    public const int PIN_SHOW_DETAIL = 0, PIN_DETAIL_ITEM = 10, PIN_DETAIL_ARIFACT = 11, PIN_DETAIL_NON = 12, PIN_DETAIL_CONCEPT_CARD = 13;

    public void Activated(int pinID)
    {
        // ShowDetail runs as the argument, so its data is in place before the linked nodes are
        // activated.
        if (pinID == PIN_SHOW_DETAIL) FlowNode_GameObject.ActivateOutputLinks(this, ShowDetail());
    }

    private int ShowDetail()
    {
        // A missing reward and one with a null or empty iname both end here, so the cases below
        // can rely on an iname.
        if (mConceptCardData.GetReward() is not { iname.Length: > 0 } reward) return PIN_DETAIL_NON;
        switch (reward.reward_type)
        {
            case eRewardType.Item:
                DataSource.Bind(GameObject, PlayerNow.FindItemDataByItemID(reward.iname));
                Rebind(GameObject, MasterNow.GetItemParam(reward.iname));
                return PIN_DETAIL_ITEM;
            case eRewardType.Artifact:
                CloserLook.AtArtifact(MasterNow.GetArtifactParam(reward.iname), this);
                return PIN_DETAIL_ARIFACT;
            case eRewardType.ConceptCard:
                // Replaces the player's current selection with a card made only for display.
                // ConceptCardEquipDetail reads the same global when it starts.
                GlobalVars.SelectedConceptCardData.Set(ConceptCardData.CreateConceptCardDataForDisplay(reward.iname));
                return PIN_DETAIL_CONCEPT_CARD;
            default:
                return PIN_DETAIL_NON;
        }
    }
}

/*
 * Lets flow graphs fetch the player's cards, fetch those that bring clothes, and sell cards. Both
 * fetching nodes send only while their dirty flag in GlobalVars is set, and go straight to the
 * output pin otherwise. Their Apply stores the answer and clears the flag, while Done holds the
 * pin back until the pictures are there. The selling node remembers the price between request and
 * answer.
 */
using System.Collections;
using static VIDA.Showing;

namespace VIDA;

/// <summary>A request for a list of cards, after which their pictures are fetched, once in the life of its object.</summary>
public abstract class FlowNode_ReqConceptCardFetch<TBody>(FlowNode_DownloadAssets.DownloadAssets pictures) : FlowNode_JsonRequest<TBody> where TBody : class
{
    protected override void Done(int pin) => StartTask(DownloadAssetsAndOutputPin(pin));

    private IEnumerator DownloadAssetsAndOutputPin(int pin)
    {
        // The component is itself the record that pictures were fetched. If the object already has
        // one, the download is skipped and the pin fires at once.
        if (this.Get<FlowNode_DownloadAssets>() == null)
        {
            var download = GameObject.Add<FlowNode_DownloadAssets>();
            (download.ProgressBar, download.Download) = (true, pictures);
            // Download and ProgressBar are set before this call, and the loop after it waits frame
            // by frame until the node disables itself.
            download.Activate(0);
            while (download.Enabled) yield return null;
        }
        Finish(pin);
    }
}

/// <summary>Fetches the player's cards and materials, unless they are known.</summary>
[NodeType("System/ConceptCard/ReqConceptCard", DefaultNodeColor)]
[Pin(0, "一覧取得", PinTypes.Input, 0)]
[Pin(100, "一覧取得した", PinTypes.Output, 100)]
public class FlowNode_ReqConceptCard() : FlowNode_ReqConceptCardFetch<FlowNode_ReqConceptCard.Json_ConceptCardList>(FlowNode_DownloadAssets.DownloadAssets.OwnConceptCard)
{
    /// <summary>
    /// Set on activation and used when the answer comes. It is true if no card was known, and both
    /// lists are then deserialized with the override on.
    /// </summary>
    private bool mIsDataOverride;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        // The appended 0 keeps Max from throwing when there are no cards: ids 3 and 8 give 8, none
        // give 0.
        long last = PlayerNow.ConceptCards.Select(static card => card.UniqueID).Append(0).Max();
        mIsDataOverride = last == 0;
        if (GlobalVars.IsDirtyConceptCardData) Send(new ReqGetConceptCard(last, ResponseCallback), 100);
        else ActivateOutputLinks(100);
    }

    protected override void Apply(Json_ConceptCardList body, WWWResult www)
    {
        GameManager.Instance.Deserialize(body.cards, mIsDataOverride);
        GameManager.Instance.Deserialize(body.materials, mIsDataOverride);
        // Has to follow the loading of the cards, since the slots of all units are brought up to
        // date from them.
        PlayerNow.UpdateConceptCardEquipedSlotsAllUnit();
        // Cleared last, so if loading throws, the flag stays set and the next activation asks
        // again.
        GlobalVars.IsDirtyConceptCardData.Set(false);
    }

    public class Json_ConceptCardList
    {
        public JSON_ConceptCard[] cards;
        public JSON_ConceptCardMaterial[] materials;
    }
}

/// <summary>Fetches which of the player's cards bring clothes.</summary>
[NodeType("System/ConceptCard/ReqConceptCardSkin", DefaultNodeColor)]
[Pin(1, "スキン付き真理想札を取得", PinTypes.Input, 1)]
[Pin(101, "スキン付き真理想札を取得した", PinTypes.Output, 101)]
public class FlowNode_ReqConceptCardSkin()
    : FlowNode_ReqConceptCardFetch<FlowNode_ReqConceptCardSkin.Json_ConceptCardSkinList>(FlowNode_DownloadAssets.DownloadAssets.SkinConceptCard)
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        if (GlobalVars.IsDirtySkinConceptCardData) Send(new ReqConceptCardSkin(ResponseCallback), 101);
        else ActivateOutputLinks(101);
    }

    protected override void Apply(Json_ConceptCardSkinList body, WWWResult www)
    {
        GameManager.Instance.Deserialize(body.cards ?? []);
        GlobalVars.IsDirtySkinConceptCardData.Set(false);
    }

    public class Json_ConceptCardSkinList
    {
        /// <summary>
        /// Plain strings rather than card records; null is treated as an empty list.
        /// </summary>
        public string[]? cards;
    }
}

[NodeType("System/ConceptCard/ReqConceptCardSell", DefaultNodeColor)]
[Pin(0, "売却する", PinTypes.Input, 0)]
[Pin(100, "売却した", PinTypes.Output, 100)]
public class FlowNode_ReqConceptCardSell : FlowNode_JsonRequest<FlowNode_ReqConceptCardSell.Json_ConceptCardSell>
{
    /// <summary>
    /// Kept in a field because the selection it was worked out from is cleared before the answer
    /// arrives.
    /// </summary>
    private int totalSellZeny;

    public override void OnActivate(int pinID)
    {
        // Without a manager or a selection nothing is sent, and pin 100 does not fire.
        if (pinID != 0 || ConceptCardManager.Instance.OrNull()?.SelectedMaterials is not { } chosen) return;
        totalSellZeny = ConceptCardManager.GalcTotalSellZeny(chosen);
        Send(new ReqSellConceptCard([.. chosen.GetIDList()], ResponseCallback), 100);
        // The ids were copied into an array of their own, so clearing the selection does not empty
        // the request.
        chosen.Clear();
    }

    protected override void Apply(Json_ConceptCardSell body, WWWResult www)
    {
        GrowthAnswer.Apply(new Json_PlayerDataAll { player = body.player, items = body.items });
        // Removes the ids that the answer names, not those that were asked for; null removes none.
        PlayerNow.RemoveConceptCardData(body.sell_ids ?? []);
        // Passes on the total worked out before sending, not an amount from the answer.
        PlayerNow.OnGoldChange(totalSellZeny);
    }

    public class Json_ConceptCardSell
    {
        public Json_PlayerData player;
        public Json_Item[] items;
        public long[]? sell_ids;
    }
}

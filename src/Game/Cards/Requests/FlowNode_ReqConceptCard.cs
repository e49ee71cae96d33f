/*
 * Fetches the player's cards, materials and skin cards, and sells chosen cards. In each node Way
 * names the pins, Ask builds the request or skips it, and Take applies the answer to the local
 * data. The two fetching nodes ask the server only while their dirty flag in GlobalVars is set,
 * and their Done holds the output back until the pictures are loaded. Selling takes its cards from
 * the manager instead.
 */
using System.Collections;
using static VIDA.Showing;

namespace VIDA;

/// <summary>A request for a list of cards, after which their pictures are fetched, once in the life of its object.</summary>
public abstract class FlowNode_ReqConceptCardFetch<TBody>(FlowNode_DownloadAssets.DownloadAssets pictures) : RequestNode<TBody> where TBody : class, new()
{
    /// <summary>
    /// The download lasts many frames, so a coroutine takes over and calls Finish at its end.
    /// </summary>
    protected override void Done(int pin) => StartTask(DownloadAssetsAndOutputPin(pin));

    private IEnumerator DownloadAssetsAndOutputPin(int pin)
    {
        // The component itself is the mark that the pictures were fetched. Nothing here removes
        // it, so later calls go straight to Finish.
        if (this.Get<FlowNode_DownloadAssets>() == null)
        {
            var download = GameObject.Add<FlowNode_DownloadAssets>();
            (download.ProgressBar, download.Download) = (true, pictures);
            // The settings must be in place before this starts the download; the loop then waits
            // until the component is no longer enabled.
            download.Activate(FlowNode_DownloadAssets.PIN_IN_DOWNLOAD);
            while (download.Enabled) yield return null;
        }
        Finish(pin);
    }
}

/// <summary>Fetches the player's cards and materials, unless they are known.</summary>
[NodeType("System/ConceptCard/ReqConceptCard", DefaultNodeColor)]
[Pin(PIN_IN_FETCH, "一覧取得", PinTypes.Input, 0)]
[Pin(PIN_OUT_FETCHED, "一覧取得した", PinTypes.Output, 100)]
public class FlowNode_ReqConceptCard() : FlowNode_ReqConceptCardFetch<FlowNode_ReqConceptCard.Json_ConceptCardList>(FlowNode_DownloadAssets.DownloadAssets.OwnConceptCard)
{
    public const int PIN_IN_FETCH = 0, PIN_OUT_FETCHED = 100;

    private bool mIsDataOverride;

    protected override (int Input, int Output) Way => (PIN_IN_FETCH, PIN_OUT_FETCHED);

    protected override WebAPI? Ask()
    {
        // Append(0) keeps Max from throwing on an empty list. Ids 12, 40 and 31 give 40, and no
        // cards give 0.
        long last = PlayerNow.ConceptCards.Select(static card => card.UniqueID).Append(0).Max();
        // Kept in a field because Take needs to know later whether the player had no cards when
        // the request was made.
        mIsDataOverride = last == 0;
        return GlobalVars.IsDirtyConceptCardData ? new ReqGetConceptCard(last, ResponseCallback) : Skip(PIN_OUT_FETCHED);
    }

    protected override void Take(Json_ConceptCardList body)
    {
        Hub.Deserialize(body.cards, mIsDataOverride);
        Hub.Deserialize(body.materials, mIsDataOverride);
        // Comes after the cards are read, so that the units' slots are updated against the new
        // list.
        PlayerNow.UpdateConceptCardEquipedSlotsAllUnit();
        // Cleared last, so that an exception above leaves the flag set and the next activation
        // asks again.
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
[Pin(PIN_IN_FETCH, "スキン付き真理想札を取得", PinTypes.Input, 1)]
[Pin(PIN_OUT_FETCHED, "スキン付き真理想札を取得した", PinTypes.Output, 101)]
public class FlowNode_ReqConceptCardSkin()
    : FlowNode_ReqConceptCardFetch<FlowNode_ReqConceptCardSkin.Json_ConceptCardSkinList>(FlowNode_DownloadAssets.DownloadAssets.SkinConceptCard)
{
    public const int PIN_IN_FETCH = 1, PIN_OUT_FETCHED = 101;

    protected override (int Input, int Output) Way => (PIN_IN_FETCH, PIN_OUT_FETCHED);

    protected override WebAPI? Ask() => GlobalVars.IsDirtySkinConceptCardData ? new ReqConceptCardSkin(ResponseCallback) : Skip(PIN_OUT_FETCHED);

    protected override void Take(Json_ConceptCardSkinList body)
    {
        // A missing list counts as an empty one.
        Hub.Deserialize(body.cards ?? []);
        GlobalVars.IsDirtySkinConceptCardData.Set(false);
    }

    public class Json_ConceptCardSkinList
    {
        public string[]? cards;
    }
}

[NodeType("System/ConceptCard/ReqConceptCardSell", DefaultNodeColor)]
[Pin(PIN_IN_SELL, "売却する", PinTypes.Input, 0)]
[Pin(PIN_OUT_SOLD, "売却した", PinTypes.Output, 100)]
public class FlowNode_ReqConceptCardSell : RequestNode<FlowNode_ReqConceptCardSell.Json_ConceptCardSell>
{
    public const int PIN_IN_SELL = 0, PIN_OUT_SOLD = 100;

    /// <summary>
    /// Worked out before the request, because the choice it is computed from is cleared before the
    /// answer arrives.
    /// </summary>
    private int totalSellZeny;
    private long[] sellCardIDs = [];

    protected override (int Input, int Output) Way => (PIN_IN_SELL, PIN_OUT_SOLD);

    /// <summary>Takes what is chosen in the manager, where nothing stays chosen.</summary>
    public void SetSellParam(ConceptCardManager manager)
    {
        (totalSellZeny, sellCardIDs) = (ConceptCardManager.GalcTotalSellZeny(manager.SelectedMaterials), [.. manager.SelectedMaterials.GetIDList()]);
        // Must follow the line above. GetIDList hands out the live list, and only the copy made
        // there survives this call.
        manager.SelectedMaterials.Clear();
    }

    protected override WebAPI? Ask()
    {
        // Without a manager there is no choice to sell, so no request is made.
        if (ConceptCardManager.Instance.OrNull() is not { } manager) return null;
        SetSellParam(manager);
        return new ReqSellConceptCard(sellCardIDs, ResponseCallback);
    }

    protected override void Take(Json_ConceptCardSell body)
    {
        GrowthAnswer.Apply(new Json_PlayerDataAll { player = body.player, items = body.items });
        // Goes by the ids that the server names as sold, not by those that were sent; a missing
        // list removes nothing.
        PlayerNow.RemoveConceptCardData(body.sell_ids ?? []);
        PlayerNow.OnGoldChange(totalSellZeny);
    }

    public class Json_ConceptCardSell
    {
        public Json_PlayerData player;
        public Json_Item[] items;
        public long[]? sell_ids;
    }
}

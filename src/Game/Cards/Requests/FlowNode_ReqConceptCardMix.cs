/*
 * Spends cards, materials or awakening items on the manager's selected card, and also sets its
 * favorite mark and claims its trust reward. The three growth nodes share one path: Ask notes the
 * cost and bonus count, SetMixParam builds the request and empties the choice, and Take applies
 * the answer and reports the differences. The noted values wait in fields between request and
 * answer, so they describe one request at a time. The other two nodes share only the answer type.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>Spends something on the manager's selected card, and counts what the card gained for missions and for the show after it.</summary>
public abstract class FlowNode_ReqConceptCardGrowth : RequestNode<Json_ConceptCardMix>
{
    public const int PIN_START = 10, PIN_DONE = 1000;

    /// <summary>
    /// Noted before the choice is cleared, since it could not be worked out again when the answer
    /// arrives.
    /// </summary>
    protected int totalMixZeny;

    /// <summary>The presents that count as given before this request.</summary>
    protected int trustBonusMix;

    protected override (int Input, int Output) Way => (PIN_START, PIN_DONE);

    protected override WebAPI? Ask()
    {
        if (ConceptCardManager.Instance is not { SelectedConceptCardData: { } card } manager) return null;
        (totalMixZeny, trustBonusMix) = (ConceptCardManager.GalcTotalMixZenyMaterialData(), card.TrustBonus);
        // Called after the defaults are set, so that a subclass can replace them, as
        // FlowNode_ReqConceptCardMix does with both.
        return SetMixParam(manager, card);
    }

    /// <summary>Takes the player's choice out of the manager.</summary>
    protected abstract WebAPI SetMixParam(ConceptCardManager manager, ConceptCardData card);

    protected override void Read(WWWResult www)
    {
        Hub.ServerSyncTrophyExecEnd(www); // first, since the answer's changes count for missions themselves
        base.Read(www);
    }

    protected override void Take(Json_ConceptCardMix body)
    {
        // An answer about a card that the player does not have counts as invalid. The same object
        // is read again below, so the differences rely on Deserialize updating it in place.
        var card = PlayerNow.FindConceptCardByUniqueID(body.concept_card.iid) ?? throw new InvalidJSONException();
        // Must be read before the answer is applied. If the card had 1 awakening and has 3
        // afterwards, Applied receives 2.
        var (level, awake, trust) = (card.Lv, card.AwakeCount, card.Trust);
        GrowthAnswer.Apply(new Json_PlayerDataAll { player = body.player!, items = body.items! });
        PlayerNow.Deserialize(body.concept_card);
        // Missing lists count as empty, because each kind of request uses up something different.
        PlayerNow.RemoveConceptCardData(body.mix_ids ?? []);
        PlayerNow.OverWriteConceptCardMaterials(body.materials ?? []);
        PlayerNow.OnGoldChange(totalMixZeny);
        Applied(card, card.AwakeCount - awake);
        PlayerNow.OnMixedConceptCard(card.Param.iname, level, card.Lv, awake, card.AwakeCount, trust, card.Trust);
        // Counts only what this request brought: with 1 noted before and a TrustBonus of 3 now,
        // the count is 2.
        card.SetBonusCount(card.TrustBonus - trustBonusMix);
    }

    /// <summary>
    /// Runs when the card already has its new values. The awakenings are the gain and can be 0.
    /// </summary>
    protected virtual void Applied(ConceptCardData card, int awakenings) { }
}

[NodeType("System/ConceptCard/ReqConceptCardMix", DefaultNodeColor)]
[Pin(PIN_START, "合成開始", PinTypes.Input)]
[Pin(PIN_DONE, "合成完了", PinTypes.Output)]
public class FlowNode_ReqConceptCardMix : FlowNode_ReqConceptCardGrowth
{
    protected override WebAPI SetMixParam(ConceptCardManager manager, ConceptCardData card)
    {
        // Copied, because GetIDList hands out the live list and the choice is cleared before the
        // request is built.
        long[] ids = [.. manager.SelectedMaterials.GetIDList()];
        // Replaces the default from Ask, which prices bulk materials and not chosen cards.
        totalMixZeny = ConceptCardManager.GalcTotalMixZeny(manager.SelectedMaterials);
        // The chosen cards count here too, so their bonuses do not show as newly gained. The limit
        // is one more than the cap: with a cap of 4, a count of 7 becomes 5.
        trustBonusMix = Math.Min(ConceptCardManager.CalcTotalTrustBonusMixCount(card, manager.SelectedMaterials), card.AwakeCountCap + 1);
        manager.SetupLevelupAnimation();
        // Comes only after the ids, cost and bonus count are taken, since they depend on the
        // choice.
        manager.ClearMaterials();
        // Opens the exchange that ServerSyncTrophyExecEnd closes in Read; both strings travel with
        // the request.
        Hub.ServerSyncTrophyExecStart(out string trophies, out string bingo);
        return new ReqMixConceptCard(card.UniqueID, ids, ResponseCallback, trophies, bingo);
    }
}

[NodeType("System/ConceptCard/ReqConceptCardMaterialMix", DefaultNodeColor)]
[Pin(PIN_START, "真理想札用素材を使った合成開始", PinTypes.Input)]
[Pin(PIN_DONE, "真理想札用素材を使った合成完了", PinTypes.Output)]
public class FlowNode_ReqConceptCardMaterialMix : FlowNode_ReqConceptCardGrowth
{
    protected override WebAPI SetMixParam(ConceptCardManager manager, ConceptCardData card)
    {
        manager.SetupBulkLevelupAnimation();
        var request = new ReqMixConceptCardMaterialData(card.UniqueID, manager.BulkSelectedMaterialList, ResponseCallback);
        // Cleared only after the request has received the list. Ask has already worked out the
        // cost from the materials.
        manager.BulkSelectedMaterialList.Clear();
        return request;
    }
}

[NodeType("System/ConceptCard/ReqConceptCardAwakeItemMix", DefaultNodeColor)]
[Pin(PIN_START, "限界突破アイテムを使った合成開始", PinTypes.Input)]
[Pin(PIN_DONE, "限界突破アイテムを使った合成完了", PinTypes.Output)]
public class FlowNode_ReqConceptCardAwakeItemMix : FlowNode_ReqConceptCardGrowth
{
    protected override WebAPI SetMixParam(ConceptCardManager manager, ConceptCardData card)
    {
        manager.SetupBulkLevelupAnimation();
        Hub.ServerSyncTrophyExecStart(out string trophies, out string bingo);
        var request = new ReqMixConceptCardAwakeItemData(card.UniqueID, manager.SelectedAwakeMaterialList, ResponseCallback, trophies, bingo);
        // Emptied after the request has received the list, so that the next request starts without
        // these items.
        manager.SelectedAwakeMaterialList.Clear();
        return request;
    }

    /// <summary>
    /// Converts awakenings to levels: if each unlocked 5, a gain of 2 would pass 10. Nothing is
    /// shown if the manager is gone by the time the answer arrives.
    /// </summary>
    protected override void Applied(ConceptCardData card, int awakenings) =>
        ConceptCardManager.Instance.OrNull()?.ConceptCardDetail.Description.SetParam(card, 0, 0, awakenings * FixRules.CardAwakeUnlockLevelCap);
}

[NodeType("System/ConceptCard/ReqConceptCardFavorite", DefaultNodeColor)]
[Pin(PIN_IN_ADD, "お気に入りON", PinTypes.Input)]
[Pin(PIN_IN_REMOVE, "お気に入りOFF", PinTypes.Input)]
[Pin(PIN_OUT_ADDED, "お気に入り設定ON完了", PinTypes.Output)]
[Pin(PIN_OUT_REMOVED, "お気に入り設定OFF完了", PinTypes.Output)]
public class FlowNode_ReqConceptCardFavorite : RequestNode<Json_ConceptCardMix>
{
    public const int PIN_IN_ADD = 100, PIN_IN_REMOVE = 110, PIN_OUT_ADDED = 1000, PIN_OUT_REMOVED = 1010;

    /// <summary>
    /// Overrides OnActivate in place of Way and Ask, because two inputs lead to two different
    /// outputs. Without a selected card nothing is sent.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_ADD or PIN_IN_REMOVE && ConceptCardManager.Instance.OrNull()?.SelectedConceptCardData is { } card)
            Send(() => new ReqFavoriteConceptCard(card.UniqueID, pinID == PIN_IN_ADD, ResponseCallback), pinID == PIN_IN_ADD ? PIN_OUT_ADDED : PIN_OUT_REMOVED);
    }

    /// <summary>
    /// The mark is taken from the card in the answer, not from the state that was asked for.
    /// </summary>
    protected override void Take(Json_ConceptCardMix body) => PlayerNow.Deserialize(body.concept_card);
}

[NodeType("System/ConceptCard/ReqConceptCardTrustMaster", DefaultNodeColor)]
[Pin(PIN_IN_CLAIM, "報酬未受取のトラストマスター達成", PinTypes.Input)]
[Pin(PIN_OUT_CLAIMED, "報酬受取完了", PinTypes.Output)]
public class FlowNode_ReqConceptCardTrustMaster : RequestNode<Json_ConceptCardMix>
{
    public const int PIN_IN_CLAIM = 100, PIN_OUT_CLAIMED = 1000;

    protected override (int Input, int Output) Way => (PIN_IN_CLAIM, PIN_OUT_CLAIMED);

    protected override WebAPI? Ask() =>
        ConceptCardManager.Instance.OrNull()?.SelectedConceptCardData is { } card ? new ReqTrustMasterConceptCard(card.UniqueID, ResponseCallback) : null;

    protected override void Take(Json_ConceptCardMix body)
    {
        var card = PlayerNow.FindConceptCardByUniqueID(body.concept_card.iid) ?? throw new InvalidJSONException();
        // Must come before Deserialize, which updates the card's own count. From 1 to an answered
        // 3 the difference is 2; afterwards it would be 0.
        card.SetBonusCount(body.concept_card.trust_bonus - card.TrustBonus);
        PlayerNow.Deserialize(body.concept_card);
    }
}

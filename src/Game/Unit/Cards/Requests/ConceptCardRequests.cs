/*
 * Builds the requests under unit/concept that fetch, equip, strengthen, mark and sell cards, and
 * shapes the answer about a changed card. Each class fixes the path and the field names and leaves
 * the rest to GrowthRequest. Those that take a compress method store it once the base constructor
 * is done.
 */
using static VIDA.Network;
using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>
/// FlowNode_ReqConceptCard passes the highest card id it knows, or 0 if the player holds none.
/// </summary>
public class ReqGetConceptCard(long last_card_iid, ResponseCallback response) : GrowthRequest("unit/concept", response, Pair("last_iid", last_card_iid));

public class ReqConceptCardSkin(ResponseCallback response) : GrowthRequest("unit/concept/skinlist", response);

/// <param name="card_iids">One for each slot; 0 leaves it empty.</param>
public class ReqSetConceptCard(long[] card_iids, long unit_iid, ResponseCallback response)
    : GrowthRequest("unit/concept/set", response, List("concept_iids", card_iids), Pair("unit_iid", unit_iid));

public partial class ReqSetConceptCard_OverWrite : GrowthRequest
{
    /// <summary>
    /// The method given must fit the way the answer is read: FlowNode_ReqConceptCardSet passes
    /// Packed here and sets the same on itself before reading.
    /// </summary>
    public ReqSetConceptCard_OverWrite(
        long[] card_iids, long unit_iid, eOverWritePartyType party_type, ResponseCallback response, EncodingTypes.ESerializeCompressMethod method)
        : base("unit/concept/set_deck", response,
            Pair("ptype", UnitOverWriteUtility.OverWritePartyType2String(party_type)), Pair("unit_iid", unit_iid), List("concept_iids", card_iids)) =>
        serializeCompressMethod = method;
}

/// <summary>A main card for each of several units.</summary>
public partial class ReqSetConceptCardList : GrowthRequest
{
    /// <summary>
    /// Keys are units and values are cards: an entry with key 5 and value 9 becomes a record with
    /// unit_iid 5 and concept_iid 9. Keying by unit lets a dictionary rule out two cards for one
    /// unit.
    /// </summary>
    public ReqSetConceptCardList(IEnumerable<KeyValuePair<long, long>> cardsByUnit, ResponseCallback response, EncodingTypes.ESerializeCompressMethod method)
        : base("unit/concept/set_list", response,
            List("set_list", cardsByUnit.Select(static set => Record(Pair("concept_iid", set.Value), Pair("unit_iid", set.Key))))) =>
        serializeCompressMethod = method;
}

public class ReqMixConceptCard(long base_id, long[] mix_ids, ResponseCallback response, string? trophyProgs = null, string? bingoProgs = null)
    : GrowthRequest("unit/concept/mix", response, Pair("base_id", base_id), List("mix_ids", mix_ids), trophyProgs, bingoProgs);

/// <summary>
/// Materials are stacks, so each goes with a count: three from stack 12 become unique_id 12 and
/// use_num 3.
/// </summary>
public class ReqMixConceptCardMaterialData(long base_id, IEnumerable<SelecteConceptCardMaterial> materials, ResponseCallback response)
    : GrowthRequest("unit/concept/mixall", response, Pair("base_id", base_id),
        List("use_item", materials.Select(static some => Record(Pair("unique_id", some.mUniqueID), Pair("use_num", some.mSelectNum)))));

/// <summary>
/// Unlike the stacks of ReqMixConceptCardMaterialData, these items are given by name and count.
/// </summary>
public class ReqMixConceptCardAwakeItemData(
    long base_id, IEnumerable<KeyValuePair<string, int>> materials, ResponseCallback response, string? trophyProgs = null, string? bingoProgs = null)
    : GrowthRequest("unit/concept/plus", response, Pair("base_id", base_id), Materials(materials), trophyProgs, bingoProgs);

/// <summary>
/// Sends the wanted state rather than a toggle, so the caller has to work out the new value first.
/// </summary>
public class ReqFavoriteConceptCard(long card_iid, bool is_favorite, ResponseCallback response)
    : GrowthRequest("unit/concept/favorite", response, Pair("concept_iid", card_iid), Flag("is_favorite", is_favorite));

public class ReqSellConceptCard(long[] sell_ids, ResponseCallback response) : GrowthRequest("unit/concept/sell", response, List("sell_ids", sell_ids));

public class ReqTrustMasterConceptCard(long card_iid, ResponseCallback response)
    : GrowthRequest("unit/concept/trust/reward", response, Pair("concept_iid", card_iid));

/// <summary>The answer about one card that changed. Each request fills the members that concern it.</summary>
public class Json_ConceptCardMix
{
    /// <summary>
    /// May be null, as may the other nullable members, so check before use.
    /// </summary>
    public Json_PlayerData? player;
    public JSON_ConceptCard concept_card;

    /// <summary>The cards that were used up.</summary>
    public long[]? mix_ids;

    /// <summary>What is left of the stacks that were drawn on.</summary>
    public JSON_ConceptCardMaterial[]? materials;
    public Json_Item[]? items;
}

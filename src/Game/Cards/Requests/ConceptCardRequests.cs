/*
 * Describes the server calls about cards. Each class hands its endpoint, callback and named body
 * fields to the WebAPI constructor, so a request is complete once it is created. The flow nodes
 * create them, usually in Ask, and receive the answer through the callback. Json_ConceptCardMix is
 * the body that the growth, favorite and trust reward nodes read back.
 */
using static VIDA.Network;
using Vrn.Network.Encoding;

namespace VIDA;

/// <summary>
/// The caller passes the highest card id it holds. It passes 0 if it holds none, and then treats
/// the answer as an override.
/// </summary>
public class ReqGetConceptCard(long last_card_iid, ResponseCallback response) : WebAPI("unit/concept", response, ("last_iid", last_card_iid));

public class ReqConceptCardSkin(ResponseCallback response) : WebAPI("unit/concept/skinlist", response);

/// <param name="card_iids">One for each slot; 0 leaves it empty.</param>
public class ReqSetConceptCard(long[] card_iids, long unit_iid, ResponseCallback response)
    : WebAPI("unit/concept/set", response, ("concept_iids", card_iids), ("unit_iid", unit_iid));

public partial class ReqSetConceptCard_OverWrite(
    long[] card_iids, long unit_iid, eOverWritePartyType party_type, ResponseCallback response, EncodingTypes.ESerializeCompressMethod method)
    : WebAPI("unit/concept/set_deck", response, method,
        ("ptype", UnitOverWriteUtility.OverWritePartyType2String(party_type)), ("unit_iid", unit_iid), ("concept_iids", card_iids));

/// <summary>A main card for each of several units.</summary>
public partial class ReqSetConceptCardList(IEnumerable<KeyValuePair<long, long>> cardsByUnit, ResponseCallback response, EncodingTypes.ESerializeCompressMethod method)
    : WebAPI("unit/concept/set_list", response, method, ("set_list", cardsByUnit.Select(static set => new { concept_iid = set.Value, unit_iid = set.Key })));

/// <summary>
/// The two progress strings come from ServerSyncTrophyExecStart, which the node calls just before
/// it creates the request.
/// </summary>
public class ReqMixConceptCard(long base_id, long[] mix_ids, ResponseCallback response, string? trophyProgs = null, string? bingoProgs = null)
    : WebAPI("unit/concept/mix", response, ("base_id", base_id), ("mix_ids", mix_ids), Ready(trophyProgs), Ready(bingoProgs));

/// <summary>
/// The Select is lazy, and FlowNode_ReqConceptCardMaterialMix clears the list right after
/// construction, so this relies on the base reading the sequence within its constructor.
/// </summary>
public class ReqMixConceptCardMaterialData(long base_id, IEnumerable<SelecteConceptCardMaterial> materials, ResponseCallback response)
    : WebAPI("unit/concept/mixall", response, ("base_id", base_id),
        ("use_item", materials.Select(static some => new { unique_id = some.mUniqueID, use_num = some.mSelectNum })));

/// <summary>
/// Its node also clears the list after construction, so UsedUp.Materials or the base must have read
/// the pairs by then.
/// </summary>
public class ReqMixConceptCardAwakeItemData(
    long base_id, IEnumerable<KeyValuePair<string, int>> materials, ResponseCallback response, string? trophyProgs = null, string? bingoProgs = null)
    : WebAPI("unit/concept/plus", response, ("base_id", base_id), UsedUp.Materials(materials), Ready(trophyProgs), Ready(bingoProgs));

/// <summary>
/// Sends the wanted state, not a toggle.
/// </summary>
public class ReqFavoriteConceptCard(long card_iid, bool is_favorite, ResponseCallback response)
    : WebAPI("unit/concept/favorite", response, ("concept_iid", card_iid), ("is_favorite", is_favorite));

public class ReqSellConceptCard(long[] sell_ids, ResponseCallback response) : WebAPI("unit/concept/sell", response, ("sell_ids", sell_ids));

public class ReqTrustMasterConceptCard(long card_iid, ResponseCallback response)
    : WebAPI("unit/concept/trust/reward", response, ("concept_iid", card_iid));

/// <summary>The answer about one card that changed. Each request fills the members that concern it.</summary>
public class Json_ConceptCardMix
{
    public Json_PlayerData? player;
    /// <summary>
    /// The nodes that read this body use the card without a null test, so their answers must
    /// contain it.
    /// </summary>
    public JSON_ConceptCard concept_card;

    /// <summary>The cards that were used up.</summary>
    public long[]? mix_ids;

    /// <summary>What is left of the stacks that were drawn on.</summary>
    public JSON_ConceptCardMaterial[]? materials;
    public Json_Item[]? items;
}

/*
 * Collects cards that brought a unit and plays an effect for each. Callers add to a static queue,
 * which all nodes of this type share; pin 0 downloads what the queued cards need, empties the
 * queue card by card and then fires pin 10. ConceptCardGetUnit fills the display for each card.
 */
using System.Collections;
using static VIDA.Showing;

namespace VIDA;

/// <summary>Presents the cards that brought a unit, one after the other. They wait here from whichever answer gave them.</summary>
[NodeType("UI/ConceptCard/GetUnit", DefaultNodeColor)]
[Pin(0, "開始", PinTypes.Input, 0)]
[Pin(10, "終了", PinTypes.Output, 10)]
public class FlowNode_ConceptCardGetUnit : FlowNode
{
    private static readonly Queue<ConceptCardData> s_ConceptCards = [];

    public static void AddConceptCardData(ConceptCardData card) => s_ConceptCards.Enqueue(card);

    /// <summary>Those among the cards won in a battle that brought somebody.</summary>
    public static void AddWon(Json_BtlRewardConceptCard[]? cards)
    {
        foreach (var card in (cards ?? []).Where(static card => card.IsGetUnit)) AddConceptCardData(ConceptCardData.CreateConceptCardDataForDisplay(card.iname));
    }

    public override void OnActivate(int pinID)
    {
        // Enabled doubles as the sign that a show is running, so a second activation meanwhile is
        // ignored.
        if (pinID != 0 || Enabled) return;
        Enabled = s_ConceptCards.Count > 0;
        if (Enabled) StartTask(StartEffects());
        else ActivateOutputLinks(10);
    }

    private IEnumerator StartEffects()
    {
        // Has to come before the first dequeue, since the lists of units and cards are drawn from
        // the queue itself.
        yield return GachaDownloads.Of(s_ConceptCards.Select(ConceptCardGetUnit.UnitOf).OfType<UnitParam>(), [], s_ConceptCards.Select(static card => card.Param));
        while (s_ConceptCards.TryDequeue(out var card))
            yield return ConceptCardEffectRoutine.EffectRoutine(GameSettings.Instance.ConceptCard_GetUnit, card, show => show.Get<ConceptCardGetUnit>()!.Setup(card));
        Enabled = false;
        ActivateOutputLinks(10);
    }
}

/// <summary>A unit steps out of its card.</summary>
public class ConceptCardGetUnit : Component
{
    public RawImage? m_UnitImage;
    public Label? m_UnitTextDescription;
    /// <summary>
    /// Maximum and value both become rare + 1, so a rare of 4 lights five stars out of five.
    /// </summary>
    public StarGauge m_UnitRarity;

    /// <summary>
    /// Gives null when the card names no unit or the master data does not know the name.
    /// </summary>
    public static UnitParam? UnitOf(ConceptCardData card) =>
        card.Param.first_get_unit is { Length: > 0 } iname && MasterNow.ContainsUnitID(iname) ? MasterNow.GetUnitParam(iname) : null;

    public void Setup(ConceptCardData card)
    {
        if (UnitOf(card) is not { } unit) return;
        // Showing the unit also reserves the popup for its extra quest, so skipping Setup would
        // skip that too.
        FlowNode_ExtraUnitOpenPopup.ReserveOpenExtraQuestPopup(unit.iname);
        LoadPicture(m_UnitImage, AssetPath.UnitImage(unit, null));
        Put(m_UnitTextDescription, Words("sys.CONCEPT_CARD_UNIT_GET_DESCRIPTION", card.Param.name, unit.name));
        (m_UnitRarity.Max, m_UnitRarity.Value) = (unit.rare + 1, unit.rare + 1);
    }
}

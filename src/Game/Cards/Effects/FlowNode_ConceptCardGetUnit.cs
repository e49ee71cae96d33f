/*
 * Queues cards that brought a unit and plays a show for each when the flow reaches the node. Other
 * code adds cards through the static methods; activation downloads what they need, then takes them
 * off the queue one at a time and waits for each show to end. ConceptCardGetUnit is the screen of
 * one show: Setup fills in the unit and sets the rarities on the animators, and a task then starts
 * the card's animation and resets it when it has played.
 */
using System.Collections;
using static VIDA.Showing;

namespace VIDA;

/// <summary>Presents the cards that brought a unit, one after the other. They wait here from whichever answer gave them.</summary>
[NodeType("UI/ConceptCard/GetUnit", DefaultNodeColor)]
[Pin(PIN_IN_START, "開始", PinTypes.Input, 0)]
[Pin(PIN_OUT_DONE, "終了", PinTypes.Output, 10)]
public class FlowNode_ConceptCardGetUnit : FlowNode
{
    public const int PIN_IN_START = 0, PIN_OUT_DONE = 10;

    /// <summary>
    /// Static, so it is shared by all nodes of this type and keeps its cards until one of them
    /// plays them.
    /// </summary>
    private static readonly Queue<ConceptCardData> s_ConceptCards = [];

    public static void AddConceptCardData(ConceptCardData card) => s_ConceptCards.Enqueue(card);

    /// <summary>Those among the cards won in a battle that brought somebody.</summary>
    public static void AddWon(Json_BtlRewardConceptCard[]? cards)
    {
        foreach (var card in (cards ?? []).Where(static card => card.IsGetUnit)) AddConceptCardData(ConceptCardData.CreateConceptCardDataForDisplay(card.iname));
    }

    public override void OnActivate(int pinID)
    {
        // Enabled doubles as the busy mark: a second start while shows are running is ignored, and
        // its caller gets no separate answer.
        if (pinID != PIN_IN_START || Enabled) return;
        Enabled = s_ConceptCards.Count > 0;
        if (Enabled) StartTask(StartEffects());
        else ActivateOutputLinks(PIN_OUT_DONE);
    }

    private IEnumerator StartEffects()
    {
        // Reads the queue without emptying it, so everything is fetched before the first show.
        // OfType drops the nulls of cards without a unit.
        yield return GachaDownloads.Of(s_ConceptCards.Select(ConceptCardGetUnit.UnitOf).OfType<UnitParam>(), [], s_ConceptCards.Select(static card => card.Param));
        // The queue is asked anew after each show, so a card added meanwhile is shown too, though
        // it was not part of the download above.
        while (s_ConceptCards.TryDequeue(out var card))
            yield return ConceptCardEffectRoutine.EffectRoutine(GameSettings.Instance.ConceptCard_GetUnit, card, show => show.Get<ConceptCardGetUnit>()!.Setup(card));
        // Cleared before the pin fires, so that a linked node can start this one again at once.
        Enabled = false;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

/// <summary>A unit steps out of its card. The rarer the two, the more is made of it.</summary>
[Pin(PIN_IN_UNIT_RARITY, "ユニットのレアリティ再設定", PinTypes.Input)]
[Pin(PIN_OUT_UNIT_RARITY, "ユニットのレアリティ再設定完了", PinTypes.Output)]
public class ConceptCardGetUnit : Screen
{
    public const int PIN_IN_UNIT_RARITY = 0, PIN_OUT_UNIT_RARITY = 100;
    public const string CardState = "DropMaterial_CCard_rare";
    private const string RarityParameter = "rariry";

    public Animator? m_ConceptCardAnimator, m_UnitAnimator;

    /// <summary>The unit, and a faint copy that runs ahead of it.</summary>
    public RawImage? m_UnitImage, m_UnitBlurImage;
    public Label? m_UnitTextDescription;
    public StarGauge m_UnitStars;

    private int m_UnitRarity;

    public enum SummonAnimationType { Shard, Item, Card }

    public MotionState animatorStateInfo => m_ConceptCardAnimator.OrNull()?.State() ?? default;

    public static UnitParam? UnitOf(ConceptCardData card) => MasterNow.FindUnitParam(card.Param.first_get_unit);

    /// <summary>An animator forgets its parameters while it is off, so whoever shows the unit later says its rarity again.</summary>
    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_UNIT_RARITY) return;
        // The field holds the unit's rarity counted from 0, while the animators count from 1: a
        // rare of 4 is sent as 5. The value 0 is what the reset uses.
        SetUnitRarity(m_UnitRarity + 1);
        Fire(PIN_OUT_UNIT_RARITY);
    }

    public void Setup(ConceptCardData card)
    {
        // Must come before the waiting task starts, because that task builds the state's name from
        // this parameter. A card without a unit gets this rarity and nothing more.
        SetConceptCardRarity(card.Rarity + 1);
        if (UnitOf(card) is not { } unit) return;
        FlowNode_ExtraUnitOpenPopup.ReserveOpenExtraQuestPopup(unit.iname);
        foreach (var picture in new[] { m_UnitImage, m_UnitBlurImage }) LoadPicture(picture, AssetPath.UnitImage(unit, unit.GetJobId(0)));
        Put(m_UnitTextDescription, Words("sys.CONCEPT_CARD_UNIT_GET_DESCRIPTION", card.Param.name, unit.name));
        (m_UnitStars.Max, m_UnitStars.Value) = (unit.rare + 1, unit.rare + 1);
        SetUnitRarity((m_UnitRarity = unit.rare) + 1);
        StartTask(WaitConceptCardEffectEnd());
    }

    public void SetConceptCardRarity(int rarity) => m_ConceptCardAnimator.OrNull()?.SetInt(RarityParameter, rarity);

    public void SetUnitRarity(int rarity) => m_UnitAnimator.OrNull()?.SetInt(RarityParameter, rarity);

    public void SetSummonAnimationType(SummonAnimationType type)
    {
        // The flags exclude each other: setting one type clears the other two.
        if (m_ConceptCardAnimator.OrNull() is not { } animator) return;
        animator.SetBool("shard", type == SummonAnimationType.Shard);
        animator.SetBool("item", type == SummonAnimationType.Item);
        animator.SetBool("ccard", type == SummonAnimationType.Card);
    }

    public void ResetConceptCardAnimationState()
    {
        if (m_ConceptCardAnimator.OrNull() is not { } animator) return;
        animator.SetInt(RarityParameter, 0);
        foreach (string name in new[] { "shard", "item", "reset", "ccard" }) animator.SetBool(name, false);
    }

    private IEnumerator WaitConceptCardEffectEnd()
    {
        if (m_ConceptCardAnimator.OrNull() is not { } animator) yield break;
        // Read before the reset puts the parameter back to 0. A card with Rarity 4 has 5 here, so
        // the state awaited is "DropMaterial_CCard_rare5".
        string state = CardState + animator.GetInt(RarityParameter);
        SetSummonAnimationType(SummonAnimationType.Card);
        while (!animatorStateInfo.Is(state) || GameUtility.IsAnimatorRunning(animator)) yield return null;
        // Reached only after the awaited state was entered and has stopped running. Waiting for
        // the stop alone could end too early, before the animator has moved into that state.
        ResetConceptCardAnimationState();
    }
}

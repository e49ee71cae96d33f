using static VIDA.Showing;

namespace VIDA;

/// <summary>Proposes the best free card for the slot of the equip window, and prepares the request beside it.</summary>
[Pin(PIN_IN_INIT, "Init", PinTypes.Input)]
[Pin(PIN_IN_EQUIP, "Equip", PinTypes.Input)]
[Pin(PIN_OUT_INIT, "Initialised", PinTypes.Output)]
[Pin(PIN_OUT_SHOW_DETAIL, "Show detail", PinTypes.Output)]
[Pin(PIN_OUT_EQUIP, "Equipping", PinTypes.Output)]
public class AutoEquipConceptCard : Screen
{
    public const int PIN_IN_INIT = 0, PIN_IN_EQUIP = 11, PIN_OUT_INIT = 101, PIN_OUT_SHOW_DETAIL = 111, PIN_OUT_EQUIP = 121;

    public ConceptCardIcon IconTemplate;

    /// <summary>The unit's slots with the best free card in one of them, or in both for slot -1. None if no card is free.</summary>
    public static ConceptCardData?[]? CreateAutoEquipConceptCard(UnitData unit, int slot, IReadOnlyCollection<long>? ignored = null)
    {
        var candidates = FreeFor(unit, slot).Where(card => ignored?.Contains(card.UniqueID) != true)
            .Order(Comparer<ConceptCardData>.Create((a, b) => CompareConceptCardData(unit, a, b))).DistinctBy(static card => card.Param.iname).ToList();
        if (candidates.Count == 0) return null;
        if (slot == -1) return [candidates[0], candidates.ElementAtOrDefault(1)];

        // A unit that wears the best card keeps it.
        var slots = unit.ConceptCards.ToArray();
        if (slots[slot] is not { } worn || CompareConceptCardData(unit, candidates[0], worn) < 0) slots[slot] = candidates[0];
        return slots;
    }

    /// <summary>The player's unit has an open place without a card, and nobody keeps one that could go there.</summary>
    public static bool CanFill(UnitData unit, int slot) => PlayerNow.CheckUnlock(UnlockTargets.ConceptCard) && !unit.IsRental && MemberLook.IsOwn(unit)
        && unit.IsUnlockConceptCardSlot(slot) && unit.GetConceptCardByIndex(slot) == null && FreeFor(unit, slot).Any();

    /// <summary>The player's unit would be stronger with the free card that is proposed for its main place than with the one that it keeps there.</summary>
    public static bool CanImprove(UnitData unit) => unit.MainConceptCard is { } worn && !unit.IsRental && MemberLook.IsOwn(unit)
        && FreeFor(unit, 0).MinBy(card => Rank(unit, card)) is { } best && PowerOf(best) > PowerOf(worn);

    /// <summary>Cards that suit the unit come first, the closest and most awakened of them; then the rarest, then the highest.</summary>
    public static int CompareConceptCardData(UnitData unit, ConceptCardData a, ConceptCardData b) => Rank(unit, a).CompareTo(Rank(unit, b));

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_INIT)
        {
            Init();
            Fire(PIN_OUT_INIT);
        }
        else if (pinID == PIN_IN_EQUIP)
        {
            ConceptCardEquipWindow.Instance.OrNull()?.OnChangeAction?.Invoke();
            Fire(PIN_OUT_EQUIP);
        }
    }

    public void OnClickItem()
    {
        GlobalVars.SelectedConceptCardData.Set(IconTemplate.ConceptCard);
        Fire(PIN_OUT_SHOW_DETAIL);
    }

    private static (int, int, int, int) Rank(UnitData unit, ConceptCardData card) => MasterNow.FindUnitConceptCardConditions(unit, card, true) is > 0 and var fit
        ? (fit, -card.AwakeCount, -card.Rarity, -card.Lv) : (int.MaxValue, 0, -card.Rarity, -card.Lv);

    private static int PowerOf(ConceptCardData card)
    {
        card.GetStatus(out var given, out _);
        return UnitData.PowerOf(given.param);
    }

    private static IEnumerable<ConceptCardData> FreeFor(UnitData unit, int slot)
    {
        var excluded = unit.ConceptCards.Where((_, i) => slot != -1 && i != slot).Concat(PlayerNow.ConceptCards.Where(ConceptCardUtility.IsUsedInGuildWar))
            .Select(static card => card?.Param.iname).ToHashSet();
        return PlayerNow.ConceptCards.Where(card => (card.GetOwnerId() ?? unit.UniqueID) == unit.UniqueID && !excluded.Contains(card.Param.iname));
    }

    private void Init()
    {
        if (ConceptCardEquipWindow.Instance.OrNull() is not { } window || CreateAutoEquipConceptCard(window.SelectedUnit, window.SelectedCardIndex) is not { } slots) return;
        IconTemplate.Setup(slots[window.SelectedCardIndex]);
        this.Get<FlowNode_ReqConceptCardSet>()!.SetEquipParam(slots, window.SelectedUnit.UniqueID);
    }
}

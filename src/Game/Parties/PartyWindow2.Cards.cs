using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

// The members' main cards.
public partial class PartyWindow2
{
    /// <summary>Gives each member without a main card the best free one.</summary>
    /// <returns>Whether a request went out; its answer refreshes the screen.</returns>
    protected virtual bool AutoEquipConceptCardToParty()
    {
        // The request dresses units for good, which is not what a party with loadouts of its own shows.
        if (UnitOverWriteUtility.IsNeedOverWrite(mCurrentPartyType) || GetEquipConceptCardToParty() is not { Count: > 0 } cards) return false;
        Network.RequestAPI(new ReqSetConceptCardList(cards, AutoEquipConceptCardToPartyCallback, ESerializeCompressMethod.TYPED_MESSAGE_PACK));
        return true;
    }

    /// <summary>The best free card for each member without one, as they are dressed here.</summary>
    protected Dictionary<long, long> GetEquipConceptCardToParty()
    {
        var chosen = new Dictionary<long, long>();
        if (!GlobalVars.IsAutoEquipConceptCard) return chosen;
        foreach (var member in mGuestUnit.Concat(CurrentParty!.Units))
        {
            if (UnitOverWriteUtility.Apply(Player.FindUnitDataByUniqueID(member?.UniqueID ?? 0), GlobalVars.OverWritePartyType, refresh_derive: false) is not { MainConceptCard: null } unit) continue;
            if (AutoEquipConceptCard.CreateAutoEquipConceptCard(unit, 0, chosen.Values)?[0] is { } card) chosen[unit.UniqueID] = card.UniqueID;
        }
        return chosen;
    }

    /// <summary>Takes over the units whose main cards have changed. If that was refused, the player has been told.</summary>
    internal static bool TakeMainCards(WWWResult www)
    {
        var method = GlobalVars.SelectedSerializeCompressMethodWasNodeSet ? GlobalVars.SelectedSerializeCompressMethod : ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        return Answer.Take(() => FlowNode_Network.ReadBody<ReqSetConceptCardList.Response, MP_Response_SetConceptCardList>(www, method, static answer => answer.body), static body =>
        {
            GrowthAnswer.Apply(new Json_PlayerDataAll { player = body.player, units = body.units });
            Player.UpdateConceptCardEquipedSlots(body.units);
        }) is not null;
    }

    private void AutoEquipConceptCardToPartyCallback(WWWResult www)
    {
        if (!TakeMainCards(www) || !this) return;
        Refresh(true);
        // A card makes some of them stronger than others who stand before them. The player may have changed the party meanwhile.
        if (!IsLeaving && mFilled?.SequenceEqual(MemberIds) == true) OrganizeAsWanted();
        RefreshUnitSlots();
    }

    /// <summary>The player may have given a member another card.</summary>
    protected void ForceRefreshCardData()
    {
        Refresh(true);
        if (CurrentParty!.Units.ElementAtOrDefault(mSelectedSlotIndex)?.MainConceptCard != null) OnSlotChange(CardSlots.ElementAtOrDefault(mSelectedSlotIndex));
    }

    private void CardList_Show()
    {
        if (DataSource.FindDataOfClass<UnitData>(UnitSlots[mSelectedSlotIndex]!.GameObject, null) is not { } unit) return;
        ConceptCardUtility.OpenEquipWindow(unit, 0, () =>
        {
            if (this && !IsLeaving) ForceRefreshCardData();
        });
    }
}

namespace VIDA;

/// <summary>Shows a party in the places of its quest, with those who come by themselves and the friend who helped.</summary>
public abstract class PartyViewer : Component
{
    public GenericSlot? UnitSlotTemplate, NpcSlotTemplate;

    /// <summary>The friend stands behind those in front.</summary>
    public Transform? MainMemberHolder, SubMemberHolder;

    protected readonly List<UnitData> mGuestUnits = [];

    /// <param name="units">In the order in which they stood; they are moved to the places of the quest.</param>
    /// <param name="isOwn">Forced places are filled from the player's own crew.</param>
    protected List<PartySlotData> CreateSlots(QuestParam quest, UnitData?[] units, SupportData? friend, bool isOwn)
    {
        PartyUtility.CreatePartySlotData(quest, out var mains, out var subs, out var support);
        List<PartySlotData> slots = [.. mains, .. subs];
        PartyUtility.MergePartySlotWithPartyUnits(quest, slots, units, mGuestUnits, isOwn);
        foreach (var template in new[] { UnitSlotTemplate, NpcSlotTemplate }) GameUtility.SetGameObjectActive(template, false);
        int guest = 0;
        for (int i = 0; i < mains.Count; i++) Fill(i, MainMemberHolder);
        if (support is not null && MayBeHelped(quest))
        {
            var last = CreateSlotObject(quest, support, MainMemberHolder);
            last?.SetSlotData(friend);
            last?.SetSlotData(friend?.Unit);
        }
        for (int i = mains.Count; i < slots.Count; i++) Fill(i, SubMemberHolder);
        return slots;

        void Fill(int i, Transform? holder)
        {
            var place = CreateSlotObject(quest, slots[i], holder);
            if (slots[i].IsNpc) place?.SetSlotData(GameManager.Instance.MasterParam.GetUnitParam(slots[i].UnitName!));
            else place?.SetSlotData(slots[i].Type == PartySlotType.ForcedHero ? mGuestUnits.ElementAtOrDefault(guest++) : units.ElementAtOrDefault(i));
        }
    }

    /// <summary>Some floors of the tower are climbed without a friend.</summary>
    protected static bool MayBeHelped(QuestParam quest) => GameManager.Instance.FindTowerFloor(quest.iname) is not { can_help: false };

    private GenericSlot? CreateSlotObject(QuestParam quest, PartySlotData slot, Transform? holder)
    {
        if (!holder || (slot.IsNpc ? NpcSlotTemplate : UnitSlotTemplate).OrNull() is not { } template) return null;
        var place = Objects.Copy(template, holder!);
        place.GameObject.SetActive(true);
        place.SetSlotData(slot);
        place.SetSlotData(quest);
        return place;
    }
}

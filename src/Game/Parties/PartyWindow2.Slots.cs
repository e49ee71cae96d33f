namespace VIDA;

// The places of the party, as the quest lays them out.
public partial class PartyWindow2
{
    protected int mLockedPartySlots; // a bit each
    protected bool mSupportLocked;
    protected bool mItemsLocked;

    public PartyCondType GetPartyCondType() =>
        (mCurrentQuest?.type == QuestTypes.Character ? mCurrentQuest.EntryConditionCh ?? mCurrentQuest.EntryCondition : mCurrentQuest?.EntryCondition)?.party_type ??
        PartyCondType.None;

    public QuestCondParam? GetPartyCondition() => mCurrentQuest?.GetQuestCondParam();

    /// <summary>The player can change nothing.</summary>
    public bool IsFixedParty(bool isSetParty = true) => (isSetParty && mIsLockCurrentParty) || mSlotData.TrueForAll(static slot => slot.Type != PartySlotType.Free);

    public bool ContainsNotFree() => mSlotData.Exists(static slot => slot.Type != PartySlotType.Free);

    public bool ContainsNpc() => mSlotData.Exists(static slot => slot.IsNpc);

    public bool ContainsForcedHero() => Contains(PartySlotType.ForcedHero);

    public bool ContainsNpcOrForced() => ContainsNpc() || Contains(PartySlotType.Forced);

    public bool ContainsNpcOrForcedHero() => ContainsNpc() || ContainsForcedHero();

    public bool ContainsNpcOrForcedOrForcedHero() => ContainsNpcOrForced() || ContainsForcedHero();

    public bool ContainsNpcOrForcedOrLocked() => ContainsNpcOrForced() || Contains(PartySlotType.Locked);

    public bool IsHeroSoloParty() => ContainsForcedHero() && mSlotData.TrueForAll(static slot => slot.Type is PartySlotType.ForcedHero or PartySlotType.Locked);

    public bool IsMultiTowerPartySlot(int index) => mCurrentPartyType == EditPartyTypes.MultiTower && index is 0 or 1 or 2;

    /// <summary>Places in battles that are worked out, for the screens that form parties for them.</summary>
    protected virtual void CreateSlots_Arena(ref List<PartySlotData> mainSlots, ref PartySlotData? supportSlot, ref List<PartySlotData> subSlots)
    {
    }

    protected void CreateSlots()
    {
        DestroySlots();
        LayOut(out var mains, out var subs, out mSupportSlotData);
        var (units, cards) = (new List<GenericSlot?>(), new List<GenericSlot?>());
        if (MainMemberHolder && mains.Count > 0)
        {
            Create(mains, MainMemberHolder, MainMemberCardHolder);
            if (!GlobalVars.IsTutorialEnd)
                foreach (var card in cards) GameUtility.SetButtonIntaractable(card.OrNull()?.SelectButton, false);
            if (mSupportSlotData != null)
            {
                FriendSlot = CreateSlotObject(mSupportSlotData, UnitSlotTemplate, MainMemberHolder);
                FriendCardSlot = CreateSlotObject(mSupportSlotData, CardSlotTemplate, MainMemberCardHolder);
            }
        }
        if (SubMemberHolder) Create(subs, SubMemberHolder, SubMemberCardHolder);
        mSlotData = [.. mains, .. subs];
        (UnitSlots, CardSlots) = ([.. units], [.. cards]);
        for (int i = 0; i < Math.Min(UnitSlots.Length, mSlotData.Count); i++)
        {
            var type = mSlotData[i].Type;
            if (type == PartySlotType.Free && UnitSlots[i].OrNull() is { } unit) unit.OnSelect += OnUnitSlotClick;
            if (type is PartySlotType.Free or PartySlotType.Forced or PartySlotType.ForcedHero && CardSlots[i].OrNull() is { } card) card.OnSelect += OnCardSlotClick;
        }
        if (FriendSlot && mSupportSlotData is { Type: PartySlotType.Free }) FriendSlot!.OnSelect += OnSupportUnitSlotClick;
        if (!FriendSlot || mCurrentQuest == null) return;
        if (mCurrentQuest is { IsRaid: false, IsGuildRaid: false, IsWorldRaid: false }) return;
        foreach (var slot in new[] { FriendSlot, SupportSkill, FriendCardSlot }) GameUtility.SetGameObjectActive(slot, false);

        void Create(List<PartySlotData> slots, Transform? holder, Transform? cardHolder)
        {
            foreach (var slot in slots)
            {
                units.Add(CreateSlotObject(slot, slot.IsNpc ? NpcSlotTemplate : UnitSlotTemplate, holder));
                cards.Add(CreateSlotObject(slot, CardSlotTemplate, cardHolder));
            }
        }
    }

    protected GenericSlot? CreateSlotObject(PartySlotData data, GenericSlot? template, Transform? parent)
    {
        if (!template || !parent) return null;
        var slot = Objects.Copy(template!.GameObject).Get<GenericSlot>()!;
        slot.Transform.SetParent(parent, keepWorld: false);
        slot.GameObject.SetActive(true);
        slot.SetSlotData(data);
        return slot;
    }

    protected void LockSlots()
    {
        var party = CurrentParty!.PartyData;
        (mLockedPartySlots, mSupportLocked, mItemsLocked) = (0, false, false);
        switch (mCurrentPartyType)
        {
            case EditPartyTypes.Normal or EditPartyTypes.Event or EditPartyTypes.Character:
                for (int i = 0; i < mSlotData.Count; i++)
                    if (mSlotData[i].Type == PartySlotType.Locked || mSlotData[i].IsNpc) mLockedPartySlots |= 1 << i;
                break;
            case EditPartyTypes.MP:
                LockRoomSlots(party);
                (mSupportLocked, mItemsLocked) = (true, true);
                break;
            case EditPartyTypes.Arena or EditPartyTypes.ArenaDef:
                Lock(3, party.MAX_UNIT);
                (mSupportLocked, mItemsLocked) = (true, true);
                HideAllBut(3);
                break;
            case EditPartyTypes.Versus or EditPartyTypes.RankMatch:
                if (Hub.GetVSMode() == VS_MODE.THREE_ON_THREE) Lock(party.VSWAITMEMBER_START, party.VSWAITMEMBER_END);
                HideAllBut(mSlotData.Count(static slot => slot.Type == PartySlotType.Free));
                break;
            case EditPartyTypes.MultiTower:
                foreach (var slot in UnitSlots) GameUtility.SetButtonIntaractable(slot.OrNull()?.SelectButton, true);
                (mSupportLocked, mItemsLocked) = (true, true);
                break;
        }
        if (mCurrentQuest is { } quest)
        {
            if (quest.type == QuestTypes.Tutorial)
            {
                (mSupportLocked, mItemsLocked) = (true, true);
                Lock(party.SUBMEMBER_START, party.SUBMEMBER_END + 1);
            }
            if (mIsLockCurrentParty && quest.IsGuildRaid) (mSupportLocked, mItemsLocked) = (true, false);
            if (!quest.UseSupportUnit) mSupportLocked = true;
        }
        GameUtility.SetGameObjectActive(NoItemText, mItemsLocked);
        for (int i = 0; i < UnitSlots.Length; i++) UnitSlots[i].OrNull()?.SetLocked(IsLocked(i));
        FriendSlot.OrNull()?.SetLocked(mSupportLocked);
        foreach (var slot in ItemSlots.Concat(PopupItemSlots)) slot.OrNull()?.SetLocked(mItemsLocked);
    }

    protected bool IsLocked(int slot) => (mLockedPartySlots >> slot & 1) != 0;

    private void Lock(int start, int end)
    {
        for (int i = start; i < end; i++) mLockedPartySlots |= 1 << i;
    }

    // Where only so many ever fight, a locked place would look like something to earn.
    private void HideAllBut(int places)
    {
        foreach (var place in new[] { FriendSlot, FriendCardSlot }.Concat(UnitSlots.Skip(places)).Concat(CardSlots.Skip(places))) GameUtility.SetGameObjectActive(place, false);
    }

    private void LockRoomSlots(PartyData party)
    {
        if (GameUtility.GetCurrentScene() != GameUtility.EScene.HOME_MULTI) return;
        bool isCoop = GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.Coop;
        if (isCoop && !PhotonManager.IsInRoom) return;
        int open = isCoop ? PhotonManager.Instance.GetUnitSlotMax() : party.SUBMEMBER_START;
        Lock(open, isCoop ? UnitSlots.Length : party.MAX_UNIT);
        for (int i = isCoop ? 0 : open; i < UnitSlots.Length; i++) GameUtility.SetButtonIntaractable(UnitSlots[i].OrNull()?.SelectButton, i < open);
    }

    private bool Contains(PartySlotType type) => mSlotData.Exists(slot => slot.Type == type);

    private void DestroySlots()
    {
        GameUtility.DestroyGameObjects(UnitSlots);
        GameUtility.DestroyGameObjects(CardSlots);
        GameUtility.DestroyGameObject(FriendSlot);
        GameUtility.DestroyGameObject(FriendCardSlot);
        UnitSlots = [];
        CardSlots = [];
        FriendSlot = null;
        FriendCardSlot = null;
        mSlotData.Clear();
    }

    private void LayOut(out List<PartySlotData> mains, out List<PartySlotData> subs, out PartySlotData? support)
    {
        (mains, subs, support) = ([], [], null);
        var quest = mCurrentQuest;
        string? hero = quest?.units.GetList()?.FirstOrDefault();
        bool isGvG = quest == null ? PartyType == EditPartyTypes.GvG : quest.IsGvG;
        if (quest?.questParty != null)
        {
            PartyUtility.CreatePartySlotData(quest, out mains, out subs, out support);
            return;
        }
        if (GetPartyCondType() == PartyCondType.Forced && (quest!.GetQuestCondParam() ?? quest.EntryCondition)?.unit is { Length: > 0 } bound)
        {
            PartyUtility.CreateFixedSlots(bound, hero, out mains, out subs);
            support = PartyUtility.Free(PartySlotIndex.Support);
            return;
        }
        List<PartySlotData> reserve = [PartyUtility.Free(PartySlotIndex.Sub1), PartyUtility.Free(PartySlotIndex.Sub2)];
        switch (quest?.type)
        {
            case QuestTypes.Multi:
                int open = PhotonManager.IsInRoom ? PhotonManager.Instance.GetUnitSlotMax() : 0;
                if (PhotonManager.IsInRoom && GlobalVars.SelectedMPRoomType == PhotonRoomData.RoomType.Coop)
                    for (int i = 0; i < 4; i++) mains.Add(i < open ? PartyUtility.Free((PartySlotIndex)i) : PartyUtility.Locked((PartySlotIndex)i, true));
                support = PartyUtility.Locked(PartySlotIndex.Support, true);
                subs = [PartyUtility.Locked(PartySlotIndex.Sub1, true), PartyUtility.Locked(PartySlotIndex.Sub2, true)];
                break;
            case QuestTypes.MultiTower:
                mains = PartyUtility.FreeMains(quest.unitNum);
                break;
            case QuestTypes.Arena:
                CreateSlots_Arena(ref mains, ref support, ref subs);
                break;
            case QuestTypes.Tower when GameManager.Instance.FindTowerFloor(mCurrentQuest?.iname) is { can_help: false }:
            case QuestTypes.WorldRaid:
                (mains, subs) = (PartyUtility.FreeMains(5), reserve);
                break;
            case QuestTypes.Tower or QuestTypes.Raid or QuestTypes.GuildRaid:
                (mains, subs, support) = (PartyUtility.FreeMains(5), reserve, PartyUtility.Free(PartySlotIndex.Support));
                break;
            case QuestTypes.RankMatch when Hub.GetVSMode() == VS_MODE.THREE_ON_THREE:
                mains = PartyUtility.FreeMains(3);
                break;
            case QuestTypes.VersusFree or QuestTypes.VersusRank or QuestTypes.RankMatch:
                mains = [.. PartyUtility.FreeMains(3), PartyUtility.Locked(PartySlotIndex.Main4), PartyUtility.Locked(PartySlotIndex.Main5)];
                break;
            case QuestTypes.Ordeal:
                (mains, support) = (PartyUtility.FreeMains(4), PartyUtility.Free(PartySlotIndex.Support));
                break;
            case null or QuestTypes.GvG when isGvG:
                mains = PartyUtility.FreeMains(3);
                break;
            case null:
                (mains, subs, support) = (PartyUtility.FreeMains(4), reserve, PartyUtility.Locked(PartySlotIndex.Support));
                break;
            default:
                (mains, subs, support) = ([.. PartyUtility.FreeMains(3), PartyUtility.HeroOrFree(hero)], reserve, PartyUtility.Free(PartySlotIndex.Support));
                break;
        }
    }
}

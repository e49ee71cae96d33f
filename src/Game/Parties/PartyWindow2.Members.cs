namespace VIDA;

// Who stands where, and what the screen says about them.
public partial class PartyWindow2
{
    protected static bool IsSettableSlot(PartySlotData slot) => slot.IsOpen;

    /// <summary>For screens that follow changes.</summary>
    protected virtual void BeforeSetPartyUnit()
    {
    }

    /// <summary>Taking somebody out moves those behind forward.</summary>
    /// <param name="editOnly">Changes the team and leaves the screen as it is.</param>
    protected void SetPartyUnit(int slotIndex, UnitData? unit, bool slotChange, bool editOnly = false)
    {
        if ((uint)slotIndex >= (uint)mSlotData.Count || !IsSettableSlot(mSlotData[slotIndex])) return;
        var team = CurrentParty!;
        if (unit != null)
        {
            team.Units[slotIndex] = unit;
            if (!editOnly)
            {
                ShowUnit(slotIndex, unit);
                RefreshSankaStates();
                RefreshSameUnitStates();
                if (slotChange) AnimateSlot(slotIndex);
            }
        }
        else
        {
            int end = slotIndex < team.PartyData.MAX_MAINMEMBER ? team.PartyData.MAX_MAINMEMBER : team.PartyData.MAX_UNIT;
            int[] free = [.. Enumerable.Range(slotIndex, end - slotIndex).Where(i => i < mSlotData.Count && mSlotData[i].Type == PartySlotType.Free)];
            for (int i = 0; i < free.Length; i++)
            {
                team.Units[free[i]] = i + 1 < free.Length ? team.Units[free[i + 1]] : null;
                if (!editOnly) ShowUnit(free[i], team.Units[free[i]]);
            }
        }
        BeforeSetPartyUnit();
    }

    /// <summary>Leaves gaps as they are.</summary>
    protected void SetPartyUnitForce(int slotIndex, UnitData? unit, bool slotChange)
    {
        if ((uint)slotIndex >= (uint)mSlotData.Count || !IsSettableSlot(mSlotData[slotIndex])) return;
        CurrentParty!.Units[slotIndex] = unit;
        ShowUnit(slotIndex, unit);
        RefreshSankaStates();
        RefreshSameUnitStates();
        if (!slotChange) return;
        OnSlotChange(UnitSlots[slotIndex]);
        if (unit?.MainConceptCard != null) OnSlotChange(CardSlots[slotIndex]);
    }

    protected void SetSupport(SupportData? support)
    {
        if (mCurrentPartyType == EditPartyTypes.Ordeal) mSupports[mCurrentTeamIndex] = support;
        else for (int i = 0; i < mSupports.Count; i++) mSupports[i] = support;
        mCurrentSupport = support;
        if (!FriendSlot) return;
        ShowSupport();
        if (support == null) return;
        OnSlotChange(FriendSlot);
        if (support.Unit?.MainConceptCard != null) OnSlotChange(FriendCardSlot);
    }

    protected void OnPartyMemberChange()
    {
        RefreshSankaStates();
        RefreshSameUnitStates();
        RecalcTotalCombatPower();
        ShowAdvice();
        ShowWhetherFillHelps();
        ShowWhatClearDoes();
        UpdateLeaderSkills();
        var party = CurrentParty!.PartyData;
        Invite(AddMainUnitOverlay, party.MAINMEMBER_START, party.MAINMEMBER_END);
        Invite(AddSubUnitOverlay, party.SUBMEMBER_START, party.SUBMEMBER_END);
    }

    protected void RefreshSankaStates()
    {
        int count = CurrentParty!.Units.Length;
        if (mCurrentQuest == null)
        {
            foreach (var icon in mSankaFukaIcons) GameUtility.SetGameObjectActive(icon, false);
            foreach (var slot in PartyType == EditPartyTypes.GvG ? UnitSlots.Take(count) : UnitSlots) slot.OrNull()?.SetMainColor(Color.White);
            return;
        }
        for (int i = 0; i < Math.Min(mSankaFukaIcons.Length, count); i++)
        {
            if (!mSankaFukaIcons[i]) continue;
            bool isAllowed = mCurrentQuest.IsUnitAllowed(CurrentParty.Units[i]);
            UnitSlots[i].OrNull()?.SetMainColor(isAllowed ? Color.White : new Color(SankaFukaOpacity, SankaFukaOpacity, SankaFukaOpacity));
            mSankaFukaIcons[i]!.SetActive(!isAllowed);
        }
    }

    protected void RefreshSameUnitStates()
    {
        var units = CurrentParty!.Units;
        UnitData?[] all = [.. mCurrentQuest?.IsMulti == true ? [.. GetMultiActiveUnitList()] : units, .. mGuestUnit];
        for (int i = 0; i < Math.Min(UnitSlots.Length, units.Length); i++)
            UnitSlots[i].OrNull()?.Get<UnitSlot>()?.SetSameUnitIcon(units[i] is { } unit && i < all.Length && UnitSameGroupParam.IsSameUnitInParty(all, unit.UnitParam.iname));
    }

    protected virtual void RecalcTotalCombatPower() =>
        GameUtility.SetText(TotalCombatPower,
            PartyUtility.CalcTotalCombatPower(CurrentParty!, mOwnUnits, mSupportLocked ? null : mCurrentSupport, mGuestUnit, mLockedPartySlots | Refused()));

    /// <summary>The places of those whom the quest doesn't let in, a bit each.</summary>
    private int Refused() => CurrentParty!.Units.Select((unit, slot) => mCurrentQuest?.IsUnitAllowed(unit) == false ? 1 << slot : 0).Sum();

    private void ShowAdvice()
    {
        int advised = mCurrentQuest?.lv ?? 0, rank = Sparring.JobRankAt(advised);
        bool isReady = mCurrentQuest is not null && PartyUtility.IsReadyFor(mCurrentQuest, [.. Front()], mSupportLocked ? null : mCurrentSupport?.Unit);
        Tell(LevelReached, isReady, LocalizedText.Get("sys.QUEST_ADVISED_LEVEL", advised));
        Tell(LevelMissed, !isReady, LocalizedText.Get(rank > 1 ? "sys.TOWER_RECOMMENDATION_TEXT" : "sys.QUEST_ADVISED_LEVEL", advised, rank));
        GameUtility.SetGameObjectActive(FriendSlot.OrNull()?.Get<UnitSlot>()?.Support_Helps, WouldFriendHelp(isReady));
        foreach (var (slot, member) in UnitSlots.Zip(CurrentParty!.Units))
        {
            bool grows = member is not null && MemberLook.IsOwn(member) && Player.WouldBeBetter(member, mCurrentQuest?.lv);
            GameUtility.SetGameObjectActive(slot.OrNull()?.Get<UnitSlot>()?.Member_Grows, grows);
        }
        UnitData[] weak = Array.FindAll([.. CurrentParty.Units.OfType<UnitData>()], unit => unit.CheckGainExp() && unit.CalcLevel() < advised);
        bool wantsMore = weak.Length > 0 && !Array.Exists(weak, static unit => unit.RisesWith(Player.ExperienceInBag));
        GameUtility.SetGameObjectActive(MailTeaches, wantsMore && Player.MailTeaches);
        GameUtility.SetGameObjectActive(MissionsTeach, wantsMore && !Player.MailTeaches && Player.MissionsTeach);

        void Tell(Label? label, bool isTrue, string text)
        {
            if (!label) return;
            label!.Text = text;
            label.Transform.Parent!.GameObject.SetActive(isTrue && advised > 1);
        }
    }

    // Whoever isn't let in leaves an empty place.
    private IEnumerable<UnitData?> Front() => CurrentParty!.Units.Take(CurrentParty.PartyData.MAX_MAINMEMBER)
        .Where((unit, slot) => unit is not null || IsInviting(slot)).Select(unit => mCurrentQuest!.IsUnitAllowed(unit) ? unit : null);

    private bool WouldFriendHelp(bool isReady) =>
        mCurrentQuest is { } quest && (quest.state != QuestStates.Cleared && !isReady || quest.IsNewlyLost) &&
        !mSupportLocked && Player.Gold >= CalculateTotalSupportCost(null) + DearestFriend;

    /// <summary>A stranger's unit costs twice as much as a friend's, and by the player's level at most.</summary>
    private static int DearestFriend => 2 * Player.Lv * Master.FixParam.SupportCost;

    protected void UpdateLeaderSkills()
    {
        UnitData? leader = null;
        if (LeaderSkill)
        {
            var guest = EnableHeroSolo || mIsHeloOnly ? mGuestUnit.FirstOrDefault() : null;
            var (unit, skill) = PartyUtility.FindLeader(CurrentParty!.Units, mSlotData, guest, mIsHeloOnly);
            leader = unit;
            LeaderSkill!.SetSlotData(skill);
            GlobalVars.SelectedLSChangeUnitUniqueID.Set(leader?.UniqueID ?? 0);
            GameUtility.SetButtonIntaractable(ChangeLeaderSkillButton, leader?.MainConceptCard?.LeaderSkillIsAvailable() == true);
            if (LeaderSkillBGImageArray) LeaderSkillBGImageArray!.ImageIndex = leader?.IsEquipConceptLeaderSkill() == true ? 1 : 0;
            if (IsForcedDeck) CardSlots.FirstOrDefault().OrNull()?.Get<ConceptCardSlot>()?.SetLeaderUnit(leader); // with the card that it had then
        }
        float? rate = SupportSkill ? PartyUtility.FindCardBonus(leader, mCurrentSupport) : null;
        if (SupportSkill) SupportSkill!.SetSlotData(mCurrentSupport?.Unit?.CurrentLeaderSkill?.SkillParam);
        GameUtility.SetGameObjectActive(ConceptCardBonus, rate is not null);
        GameUtility.SetText(ConceptCardBonusRate, (rate ?? 1).ToString(GameUtility.CultureSetting));
        ShowCardPlaces();
    }

    private void ShowCardPlaces()
    {
        foreach (var slot in CardSlots.Append(FriendCardSlot))
            if (slot) GameParameter.UpdateAll(slot!.GameObject);
    }

    protected void RefreshUnitSlots()
    {
        for (int i = 0; i < UnitSlots.Length; i++) AnimateSlot(i);
    }

    protected void OnSlotChange(Component? slot)
    {
        if (!string.IsNullOrEmpty(SlotChangeTrigger)) GameUtility.SetAnimatorTrigger(slot, SlotChangeTrigger);
    }

    protected void SetForcedConceptCardUnit(UnitData?[] units)
    {
        for (int i = 0; i < units.Length; i++) ShowUnit(i, units[i]);
        OnPartyMemberChange();
    }

    private void AnimateSlot(int i)
    {
        OnSlotChange(UnitSlots[i]);
        OnSlotChange(CardSlots.ElementAtOrDefault(i));
    }

    private void ShowUnit(int i, UnitData? unit)
    {
        if (UnitSlots.ElementAtOrDefault(i).OrNull() is { } slot)
        {
            slot.SetSlotData(mCurrentQuest);
            slot.SetSlotData(unit);
        }
        ShowCard(CardSlots.ElementAtOrDefault(i), unit);
    }

    private void ShowSupport()
    {
        if (!FriendSlot) return;
        FriendSlot!.SetSlotData(mCurrentQuest);
        FriendSlot.SetSlotData(mCurrentSupport);
        FriendSlot.SetSlotData(mCurrentSupport?.Unit);
        ShowCard(FriendCardSlot, mCurrentSupport?.Unit);
    }

    private static void ShowCard(GenericSlot? slot, UnitData? unit)
    {
        if (!slot) return;
        DataSource.Bind(slot!.GameObject, unit);
        slot.SetSlotData(unit?.MainConceptCard);
    }

    // Somebody could stand there, and nobody does.
    private bool IsInviting(int slot) => slot < Math.Min(UnitSlots.Length, mSlotData.Count) && CurrentParty!.Units[slot] == null && UnitSlots[slot] && !IsLocked(slot) &&
        mSlotData[slot].Type == PartySlotType.Free;

    private void Invite(GameObject? overlay, int start, int end)
    {
        if (!overlay) return;
        overlay!.SetActive(false);
        for (int i = start; i <= end; i++)
        {
            if (!IsInviting(i)) continue;
            overlay.Transform.SetParent(UnitSlots[i]!.Transform, keepWorld: false);
            overlay.SetActive(true);
            return;
        }
    }
}

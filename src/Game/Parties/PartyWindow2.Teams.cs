namespace VIDA;

// The teams of a kind of party, of which one is current.
public partial class PartyWindow2
{
    private const string RecommendedKey = "RecommendedTeamSetting";

    public void PrevTeam() => OnPrevTeamChange();

    public void NextTeam() => OnNextTeamChange();

    public void OnTeamTabChange()
    {
        if (FlowNode_ButtonEvent.currentValue is SerializeValueList values) OnTeamChangeImpl(values.GetInt("tab_index"));
    }

    public void ResetTeamName() => GlobalVars.TeamName = "";

    public static GlobalVars.RecommendTeamSetting? LoadRecommendedTeamSetting()
    {
        var setting = PlayerPrefsUtility.GetRecord<StoredRecommendation>(RecommendedKey)?.ToSetting();
        GlobalVars.RecommendTeamSettingValue = setting!;
        return setting;
    }

    public void SaveRecommendedTeamSetting(GlobalVars.RecommendTeamSetting setting)
    {
        var stored = new StoredRecommendation { recommendedType = (int)setting.recommendedType, recommendedElement = (int)setting.recommendedElement };
        PlayerPrefsUtility.SetString(RecommendedKey, RecordJson.Write(stored), IsSave: true);
    }

    protected virtual void LoadTeam(EditPartyTypes type)
    {
        if (type == EditPartyTypes.Auto) throw new InvalidPartyTypeException();
        mGuestUnit.Clear();
        mMaxTeamCount = type.GetMaxTeamCount();
        mTeams.Clear();
        var party = Player.FindPartyOfType(type.ToPlayerPartyType());
        if (GetPartyCondType() == PartyCondType.Forced || IsFixedParty(false))
        {
            var team = new PartyEditData("", party);
            team.Reset();
            team.SetUnitsForce([.. mSlotData.Select(BoundUnit)]);
            mTeams.Add(team);
            mCurrentTeamIndex = 0;
        }
        else
        {
            LoadPresets(type, party);
            AssignUnits(CurrentParty!);
        }
        SetUnitOverWriteTeams(type);
        if (type == EditPartyTypes.Ordeal && GlobalVars.OrdealSupports is { Count: > 0 } lent) mSupports = [.. lent];
        ValidateSupport(mMaxTeamCount);
        mCurrentSupport = mSupports[mCurrentTeamIndex];
        ShowCurrentTeam();
    }

    /// <summary>For screens that bring the party themselves.</summary>
    protected virtual void OverrideLoadTeam() => LoadTeam(mCurrentPartyType);

    protected virtual void SetUnitOverWriteTeams(EditPartyTypes type) => mTeams = UnitOverWriteUtility.ApplyTeams(mTeams, type)!;

    protected virtual void SaveTeamPresets()
    {
        if (mCurrentPartyType is EditPartyTypes.MP or EditPartyTypes.Arena or EditPartyTypes.ArenaDef or EditPartyTypes.GvG) return;
        if (!IsEventTypeQuest() && ContainsNpcOrForced()) return;
        if ((mCurrentQuest != null && GetPartyCondType() == PartyCondType.Forced) || IsFixedParty()) return;
        PartyUtility.SaveTeamPresets(mCurrentPartyType, mCurrentTeamIndex, mTeams, ContainsNotFree(), mSlotData);
    }

    protected virtual void OnNextTeamChange() => OnTeamChangeImpl(mCurrentTeamIndex + 1);

    protected virtual void OnPrevTeamChange() => OnTeamChangeImpl(mCurrentTeamIndex - 1);

    protected virtual void ChangeEnabledTeamTabs(int index)
    {
        for (int i = 0; i < TeamTabs.Length; i++) GameUtility.SetToggle(TeamTabs[i], i == index);
    }

    protected UnitData?[] GetDefaultTeam()
    {
        var team = new UnitData?[CurrentParty!.PartyData.MAX_UNIT];
        (Player.Units ?? []).FindAll(static unit => !unit.UnitParam.IsHero).Take(team.Length).ToArray().CopyTo(team, 0);
        return team;
    }

    /// <summary>Puts a team's units into the places of the quest, whoever is bound to them first.</summary>
    protected void AssignUnits(PartyEditData team)
    {
        var kept = team.Units.ToArray();
        var forced = ForcedUnits();
        int next = 0;
        var units = mSlotData.Select((slot, i) => slot.IsOpen ? TakeNext(i < team.PartyData.MAX_MAINMEMBER ? team.PartyData.MAX_MAINMEMBER : team.PartyData.MAX_UNIT) : BoundUnit(slot));
        team.SetUnitsForce([.. units]);
        ValidateTeam(team);

        UnitData? TakeNext(int end)
        {
            while (next < Math.Min(end, kept.Length))
                if (kept[next++] is { } unit && !forced.Contains(unit.UnitParam.iname)) return unit;
            return null;
        }
    }

    /// <summary>Sees to it that a team that is shown can set out.</summary>
    protected virtual void ValidateTeam(PartyEditData team)
    {
        var forced = ForcedUnits();
        bool changed = mCurrentQuest is { EnableRentalUnit: false } && PartyUtility.PartyUnitsRemoveGuests(team); // one may have stayed from elsewhere
        changed |= mCurrentQuest?.type != QuestTypes.Ordeal && mSlotData.FirstOrDefault()?.Type == PartySlotType.Free && team.Units[0] == null &&
            PartyUtility.AutoSetLeaderUnit(mCurrentQuest, team, forced, Player.Units, mSlotData);
        for (int i = 0; i < Math.Min(team.Units.Length, mSlotData.Count); i++)
            if (!mSlotData[i].IsOpen) team.Units[i] = mSlotData[i].Type == PartySlotType.Forced ? Player.FindUnitDataByUnitID(mSlotData[i].UnitName) : null;
        if (PartyUtility.IsHeloQuest(mCurrentQuest))
        {
            List<string> heroes = [.. mSlotData.Where(static slot => slot.Type == PartySlotType.ForcedHero).Select(static slot => slot.UnitName!)];
            foreach (var other in mTeams) changed |= PartyUtility.PartyUnitsRemoveHelo(other, heroes);
            if (!mIsHeloOnly) changed |= PartyUtility.SetUnitIfEmptyParty(mCurrentQuest, mTeams, forced, mSlotData);
        }
        else if (mCurrentQuest?.type is QuestTypes.Event or QuestTypes.AdvanceStory or QuestTypes.AdvanceBoss or QuestTypes.UnitRental or QuestTypes.Gps or QuestTypes.Beginner)
        {
            changed |= PartyUtility.SetUnitIfEmptyParty(mCurrentQuest, mTeams, forced, mSlotData);
        }
        if (changed) SaveTeamPresets();
    }

    protected void ValidateSupport(int count)
    {
        while (mSupports.Count < count) mSupports.Add(null);
        mSupports.RemoveRange(count, mSupports.Count - count);
    }

    protected void OnTeamChange(int index) => OnTeamChangeImpl(index);

    protected bool OnTeamChangeImpl(int index)
    {
        if (index == mCurrentTeamIndex || (uint)index >= (uint)mMaxTeamCount) return false;
        SetCurrentParty(index);
        ShowCurrentTeam();
        TeamChangeImpl(CurrentParty!);
        return true;
    }

    protected void TeamChangeImpl(PartyEditData team)
    {
        SetCurrentParty(team);
        mGuestUnit.Clear();
        AssignUnits(team);
        for (int i = 0; i < team.PartyData.MAX_UNIT; i++) SetPartyUnit(i, team.Units[i], true);
        if (mCurrentPartyType == EditPartyTypes.Ordeal)
        {
            SetSupport(mSupports[mCurrentTeamIndex]);
            TellSupport();
        }
        OnPartyMemberChange();
        SaveTeamPresets();
    }

    protected void ShowCurrentTeam()
    {
        ChangeEnabledArrowButtons(mCurrentTeamIndex, mMaxTeamCount);
        ChangeEnabledTeamTabs(mCurrentTeamIndex);
        for (int i = 0; i < TeamTabs.Length; i++)
        {
            TeamTabs[i].GameObject.SetActive(mMaxTeamCount > 1 && i < mTeams.Count);
            if (i < mTeams.Count) DataSource.Bind(TeamTabs[i].GameObject, mTeams[i].Name);
            GameParameter.UpdateAll(TeamTabs[i].GameObject);
        }
    }

    private void ChangeEnabledArrowButtons(int index, int count)
    {
        GameUtility.SetButtonIntaractable(NextButton, index < count - 1);
        GameUtility.SetButtonIntaractable(PrevButton, index > 0);
    }

    private void LoadPresets(EditPartyTypes type, PartyData party)
    {
        int last = -1;
        List<PartyEditData>? presets = null;
        if (type is not (EditPartyTypes.MP or EditPartyTypes.Arena or EditPartyTypes.ArenaDef)) presets = PartyUtility.LoadTeamPresets(type, out last, ContainsNotFree());
        if (ContainsNotFree() && IsEventTypeQuest()) mMaxTeamCount = 1;
        if (presets != null) (mTeams, mCurrentTeamIndex) = (presets, (uint)last < (uint)mMaxTeamCount ? last : 0);
        if (mTeams.Count > mMaxTeamCount) mTeams.RemoveRange(mMaxTeamCount, mTeams.Count - mMaxTeamCount);
        while (mTeams.Count < mMaxTeamCount)
        {
            int i = mTeams.Count;
            string name = PartyUtility.NameOf(type, i);
            // Of these kinds no teams are kept on the device: the stored party is all there is.
            bool stored = i == 0 && type is EditPartyTypes.MP or EditPartyTypes.Arena or EditPartyTypes.ArenaDef;
            mTeams.Add(stored ? new PartyEditData(name, party) : new PartyEditData(new UnitData?[party.MAX_UNIT], name, party));
        }
        if ((uint)mCurrentTeamIndex >= (uint)mTeams.Count) mCurrentTeamIndex = 0;
        if (EnableTeamAssign && (uint)GlobalVars.SelectedTeamIndex < (uint)mMaxTeamCount) mCurrentTeamIndex = GlobalVars.SelectedTeamIndex;
    }

    // The unit that a place is kept for. Heroes come as guests instead.
    private UnitData? BoundUnit(PartySlotData slot)
    {
        if (!slot.IsForced) return null;
        var unit = Player.FindUnitDataByUnitID(slot.UnitName);
        if (slot.Type == PartySlotType.Forced) return unit;
        if (unit != null) mGuestUnit.Add(unit);
        return null;
    }

    private List<string> ForcedUnits() => [.. mSlotData.Where(static slot => slot.IsForced).Select(static slot => slot.UnitName).OfType<string>()];

    private void TakeTeamName()
    {
        if (string.IsNullOrEmpty(GlobalVars.TeamName)) return;
        mTeams[mSelectedRenameTeamIndex >= 0 ? mSelectedRenameTeamIndex : mCurrentTeamIndex].Name = GlobalVars.TeamName;
        mSelectedRenameTeamIndex = -1;
        SaveTeamPresets();
        ShowCurrentTeam();
    }

    private void TellSupport() => Fire(mCurrentSupport == null ? PIN_OUTPUT_SUPPORT_RELEASE : mCurrentSupport.IsFriend ? PIN_OUTPUT_SUPPORT_FRIEND : PIN_OUTPUT_SUPPORT_OTHER);

    private sealed class StoredRecommendation
    {
        public int recommendedType;
        public int recommendedElement;

        public GlobalVars.RecommendTeamSetting ToSetting() => new((GlobalVars.RecommendType)recommendedType, (EElement)recommendedElement);
    }
}

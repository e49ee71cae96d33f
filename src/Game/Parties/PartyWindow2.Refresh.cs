namespace VIDA;

// Bringing the whole screen up to date: quest, units, teams, places and buttons.
public partial class PartyWindow2
{
    private bool IsTeamSwitching => mCurrentPartyType is EditPartyTypes.Normal or EditPartyTypes.Event or EditPartyTypes.Character or EditPartyTypes.Tower
        or EditPartyTypes.Raid or EditPartyTypes.GuildRaid or EditPartyTypes.StoryExtra or EditPartyTypes.GvG or EditPartyTypes.WorldRaid;

    /// <summary>Takes the quest that the player chose, and the kind of party that it asks for.</summary>
    public void RefreshQuest()
    {
        mCurrentPartyType = PartyType;
        if (!UseQuestInfo) return;
        var before = mCurrentQuest;
        mCurrentQuest = Hub.FindQuest(GlobalVars.SelectedQuestID);
        if (mCurrentQuest != before) mMultiRaidNum = -1;
        if (PartyType == EditPartyTypes.Auto)
        {
            if (mCurrentQuest != null) mCurrentPartyType = PartyUtility.GetEditPartyTypes(mCurrentQuest);
            else DebugUtility.LogWarning("Quest not selected");
            if (mCurrentPartyType == EditPartyTypes.Auto) mCurrentPartyType = EditPartyTypes.Normal;
        }
        mPrice.Give();
        DataSource.Bind(GameObject, mCurrentQuest);
        DataSource.Bind(GameObject, mCurrentQuest != null && Hub.FindQuestCampaigns(mCurrentQuest) is { Length: > 0 } campaigns ? campaigns : null);
        QuestCampaigns.OrNull()?.GetQuestCampaignList.OrNull()?.RefreshIcons();
        GameParameter.UpdateAll(GameObject);
        GameUtility.SetGameObjectActive(ButtonMapEffectQuest, !string.IsNullOrEmpty(mCurrentQuest?.MapEffectId));
        GameUtility.SetGameObjectActive(PointQuestMissionConfirmBtn,
            mCurrentQuest is { type: QuestTypes.DragonGod or QuestTypes.PointEvent } && PointQuestParam.GetPointQuestParam(mCurrentQuest.iname) != null);
    }

    /// <param name="keepTeam">The teams stay as they were edited.</param>
    public void Refresh(bool keepTeam)
    {
        Refresh_StoryExChallengeCount();
        mIsHeloOnly = UseQuestInfo && IsHeroSoloParty();
        ShowQuest();
        TakeUnits();
        if (keepTeam) SetUnitOverWriteTeams(mCurrentPartyType);
        else if (mIsLockCurrentParty) OverrideLoadTeam();
        else LoadTeam(mCurrentPartyType);
        ShowMembers();
        if (mSupportSlotData is { Type: not PartySlotType.Free }) mCurrentSupport = null;
        ShowSupport();
        if (UseQuestInfo)
        {
            if (mCurrentPartyType == EditPartyTypes.Character && mGuestUnit.Count > 0 && QuestUnitCond)
            {
                DataSource.Bind(QuestUnitCond!, mGuestUnit[0]);
                GameParameter.UpdateValuesOfType(ParameterTypes.QUEST_UNIT_ENTRYCONDITION);
            }
            UpdateCurrentForwardButton();
        }
        ShowWaysOut();
        ShowTeamControls();
        ToggleRaidInfo();
        RefreshGuildRaid();
        LockSlots();
        OnPartyMemberChange();
        LoadInventory();
        RefreshAutoRepeatQuestButton();
    }

    /// <summary>A party that goes on from the last boss stands as it was there, cards and all.</summary>
    protected void RefreshGuildRaid()
    {
        foreach (var slot in mCurrentPartyType == EditPartyTypes.GuildRaid ? CardSlots : []) GameUtility.SetButtonIntaractable(slot.OrNull()?.SelectButton, true);
        if (IsForcedDeck) SetForcedConceptCardUnit(CurrentParty!.Units);
        GameUtility.SetGameObjectActive(mGuildRaidForcedDeck, IsForcedDeck);
    }

    private bool IsForcedDeck => mCurrentPartyType == EditPartyTypes.GuildRaid && GuildRaidManager.Instance is { IsForcedDeck: true, BattleType: GuildRaidBattleType.Main };

    private void ShowQuest()
    {
        bool isShown = UseQuestInfo && ShowQuestInfo;
        if (QuestInfo && isShown)
        {
            DataSource.Bind(QuestInfo!, mCurrentQuest);
            GameUtility.SetGameObjectActive(QuestStars, mCurrentQuest?.HasMission() == true);
            GameParameter.UpdateAll(QuestInfo!);
        }
        GameUtility.SetGameObjectActive(QuestInfo, isShown);
        GameUtility.SetGameObjectActive(Title, !isShown || mCurrentQuest is null);
        if (!SankaFukaTemplate) return;
        for (int i = UseQuestInfo ? 0 : 1; i < Math.Min(mSankaFukaIcons.Length, UnitSlots.Length); i++)
        {
            if (!UnitSlots[i] || mSankaFukaIcons[i]) continue;
            var icon = mSankaFukaIcons[i] = Objects.Copy(SankaFukaTemplate!);
            icon.Transform.SetParent(UnitSlots[i]!.Transform, keepWorld: false);
        }
    }

    // Where a kind of party remembers jobs of its own, the screen works on copies that have them.
    private void TakeUnits()
    {
        var type = mCurrentPartyType.ToPlayerPartyType();
        List<UnitData> units = Player.Units ?? [];
        if (!SaveJobs.Contains(type)) mOwnUnits = [.. units];
        else if (type == PlayerPartyTypes.ArenaDef) RefreshArenaDefUnits(units);
        else mOwnUnits = units.ConvertAll(unit => CopyWithJob(unit, type));
        foreach (var unit in mOwnUnits) unit.TempFlags |= UnitData.TemporaryFlags.AllowJobChange;
        DataSource.Bind(GameObject, type);
    }

    /// <summary>These copies lie ready. Only members can have changed since.</summary>
    private void RefreshArenaDefUnits(List<UnitData> units)
    {
        ArenaDefenceUnits.CompleteLoading();
        mOwnUnits = [.. ArenaDefenceUnits.mArenaDefUnits.Zip(units, (copy, unit) => CurrentParty?.IndexOf(unit) >= 0 ? CopyWithJob(unit, PlayerPartyTypes.ArenaDef) : copy)];
    }

    internal static UnitData CopyWithJob(UnitData unit, PlayerPartyTypes type)
    {
        var copy = new UnitData { TempFlags = UnitData.TemporaryFlags.TemporaryUnitData };
        copy.Setup(unit);
        copy.SetJob(type);
        return copy;
    }

    private void ShowMembers()
    {
        int guest = 0;
        for (int i = 0; i < Math.Min(Math.Min(UnitSlots.Length, CurrentParty!.Units.Length), mSlotData.Count); i++)
        {
            var slot = mSlotData[i];
            if (slot.IsNpc)
            {
                UnitSlots[i].OrNull()?.SetSlotData(mCurrentQuest);
                UnitSlots[i].OrNull()?.SetSlotData(Master.GetUnitParam(slot.UnitName!));
                ShowCard(CardSlots[i], null);
                continue;
            }
            var unit = slot.Type == PartySlotType.ForcedHero ? mGuestUnit.ElementAtOrDefault(guest++) : CurrentParty.Units[i];
            ShowUnit(i, PartyUtility.FindUnit(unit, mOwnUnits));
        }
    }

    private void ShowWaysOut()
    {
        if (ShowForwardButton) GameUtility.SetGameObjectActive(CurrentForwardButton, true);
        GameUtility.EnableBehaviour<BackHandler>(CurrentForwardButton, !ShowBackButton);
        if (ShowBackButton) GameUtility.SetGameObjectActive(BackButton, true);
    }

    private void ShowTeamControls()
    {
        bool isFixed = UseQuestInfo && (GetPartyCondType() == PartyCondType.Forced || (IsFixedParty() && mCurrentPartyType != EditPartyTypes.GvG));
        bool canSwitch = !isFixed && (IsTeamSwitching || (UseQuestInfo && mCurrentPartyType == EditPartyTypes.Ordeal));
        bool canRename = canSwitch && mMaxTeamCount > 1 && !(UseQuestInfo && mCurrentPartyType == EditPartyTypes.Event && ContainsNotFree());
        bool hasRecent = canSwitch && mCurrentQuest?.type is not (QuestTypes.Tutorial or QuestTypes.GenesisBoss or QuestTypes.AdvanceBoss);
        bool isContest = mCurrentPartyType is EditPartyTypes.Arena or EditPartyTypes.ArenaDef;
        foreach (var button in new[] { RecommendTeamButton, RecommendKindButton, BreakupButton })
        {
            GameUtility.SetGameObjectActive(button, isFixed || canSwitch || isContest || !UseQuestInfo);
            GameUtility.SetButtonIntaractable(button, !isFixed && (UseQuestInfo || isContest || mCurrentPartyType is EditPartyTypes.BulkSkip or EditPartyTypes.GvG));
        }
        GameUtility.SetGameObjectActive(RenameButton, canRename);
        GameUtility.SetGameObjectActive(PrevButton, canSwitch);
        GameUtility.SetGameObjectActive(NextButton, canSwitch);
        GameUtility.SetGameObjectActive(RecentTeamButton, hasRecent);
        GameUtility.SetGameObjectActive(TextFixParty, isFixed);
        if (isFixed)
            foreach (var tab in TeamTabs) tab.GameObject.SetActive(false);
        if (UseQuestInfo)
        {
            if (mCurrentQuest?.IsMulti == true) GameUtility.SetButtonIntaractable(BattleSettingButton, false);
            return;
        }
        GameUtility.SetGameObjectActive(BattleSettingButton, false);
        GameUtility.SetGameObjectActive(HelpButton, false);
        GameUtility.SetGameObjectActive(Filter, true);
    }
}

using System.Globalization;
using Jx;

namespace VIDA;

// The way from the party into the quest: everything that may stand in it is told before the start, never after.
public partial class PartyWindow2
{
    protected VIDA_Button? CurrentForwardButton;
    private GameObject? mMultiErrorMsg;

    /// <summary>Asks before a download, unless the author of the screen is against it.</summary>
    private bool mIsShowDownloadPopup = true;

    private bool IsShowDownloadPopup => mIsShowDownloadPopup && AssetManager.UseDLC && AssetDownloader.IsEnableShowSizeBeforeDownloading(usePlayerPrefs: true);

    public void SetIsShowDownloadPopup(bool value) => mIsShowDownloadPopup = value;

    /// <summary>The button that leads on. Quests that repeat themselves start here too.</summary>
    public void PrepareStartQuest()
    {
        if (WaitsForRepeats && Player.AutoRepeatQuestProgress is { IsExistRecord: true } && !isPermitAutoRepeatQuestType(mCurrentQuest?.type ?? QuestTypes.None)) Fire(PIN_OUTPUT_GO);
        else if (mCurrentQuest == null) GoToForward(false);
        else if (!mCurrentQuest.IsStoryExtra || CheckStoryExChallengeCount()) ResetChallengeCountIfNeeded(GoToForward);
    }

    protected virtual void OnForwardOrBackButtonClick(VIDA_Button button)
    {
        if (!mInitialized || !button.IsInteractable()) return;
        if (button == CurrentForwardButton)
        {
            PrepareStartQuest();
        }
        else if (PartyType == EditPartyTypes.Ordeal)
        {
            (GlobalVars.OrdealParties, GlobalVars.OrdealSupports) = (mTeams, mSupports);
            Fire(PIN_OUTPUT_BACK);
        }
        else
        {
            SaveAndActivatePin(PartyType == EditPartyTypes.MultiTower ? PIN_OUTPUT_MULTI_GO : PIN_OUTPUT_BACK);
        }
    }

    /// <param name="didReset">The player has just paid for another try; the start waits for another tap.</param>
    protected void GoToForward(bool didReset)
    {
        if (mCurrentQuest is { } quest && !MayEnterNow(quest)) return;
        if (didReset) return;
        if (mCurrentQuest == null)
        {
            PostForwardPressed();
            return;
        }
        if (HasOtherFinds()) return;
        CountMembers(out int filled, out int open, out int refused, out bool mayWarn);
        string[] missing = [.. GetForceUnits().Where(static iname => Player.FindUnitDataByUnitID(iname) == null).Select(static iname => Master.FindUnitParam(iname)?.name ?? iname)];
        if (missing.Length > 0)
        {
            Refuse(LocalizedText.Get("sys.PARTYEDITOR_NOHERO", string.Join(",", missing)));
            return;
        }
        if (!CheckMember(filled)) return;
        if (!mCurrentQuest.IsEntryQuestCondition(CurrentParty!.Units, out string error) && !(EnableHeroSolo && mCurrentQuest.IsEntryQuestCondition(mGuestUnit, out error)))
        {
            Refuse(LocalizedText.Get(error));
            return;
        }
        UnitData?[] fighters = mCurrentQuest.IsMulti ? [.. GetMultiActiveUnitList()] : CurrentParty.Units;
        if (PartyType != EditPartyTypes.MultiTower && IsSameUnitInParty(fighters)) return;
        if (mCurrentSupport?.Unit is { } support && !mCurrentQuest.IsEntryQuestCondition(support, out error))
        {
            Refuse(LocalizedText.Get(error));
            return;
        }
        if (!mSupportLocked && mCurrentSupport is not null && Player.Gold < CalculateTotalSupportCost(mCurrentSupport))
        {
            Refuse(LocalizedText.Get("sys.SUPPORT_NOGOLD")); // the gold has gone elsewhere since the unit was chosen
            return;
        }
        if (mCurrentQuest.IsCharacterQuest() && FindReplaced() is { Length: > 0 } replaced)
        {
            Ask("sys.UNITLIST_DATA_REWRITE", replaced);
        }
        else if (refused > 0)
        {
            Ask("sys.PARTYEDITOR_SANKAFUKA");
        }
        else if (filled < open && mayWarn && PartyType != EditPartyTypes.MultiTower)
        {
            if (PartyType == EditPartyTypes.RankMatch) UIUtility.SystemMessage(LocalizedText.Get("sys.PARTYEDITOR_PARTYNOTFULL_INVALID"), null);
            else if (Ask("sys.PARTYEDITOR_PARTYNOTFULL") is { } question && FillHelps is { Active: true } && Strongest.Length > MemberIds.Count(static id => id != 0))
                foreach (var answer in question.AllInChildren<OtherLook>(inactive: true)) answer.Wear(true); // "Fill" brings more
        }
        else
        {
            PostForwardPressed();
        }

        GameObject? Ask(string key, params object[] values) => UIUtility.ConfirmBox(LocalizedText.Get(key, values), _ => PostForwardPressed(), null);
    }

    protected virtual bool CheckMember(int numMainUnits)
    {
        if (numMainUnits < 1) return Refuse(LocalizedText.Get("sys.PARTYEDITOR_CANTSTART"));
        if (mCurrentQuest is null or { IsMultiTower: true }) return true;
        return mCurrentQuest.IsEntryQuestCondition(CurrentParty!.Units, out string error) || Refuse(LocalizedText.Get(error));
    }

    /// <summary>Tells the player about two forms of one person in the party.</summary>
    protected bool IsSameUnitInParty(UnitData?[]? units)
    {
        if (UnitSameGroupParam.IsSameUnitInParty(units) is not { } groups) return false;
        foreach (string forced in GetForceUnits().Where(forced => UnitSameGroupParam.IsSameUnitInParty(units, forced)))
            if (Master.GetUnitSameGroup(forced) is { } group && !groups.Contains(group)) groups.Add(group);
        if (groups.Count == 0) return false;
        string names = string.Join(LocalizedText.Get("sys.PARTYEDITOR_SAMEUNIT_PLUS"), groups.Select(static group => group.GetGroupUnitAllNameText()));
        if (names.Length > 0) Refuse(LocalizedText.Get("sys.PARTY_SAMEUNIT_INPARTY", names));
        return true;
    }

    /// <summary>Units that the quest wants in the party.</summary>
    protected string[] GetForceUnits() =>
        [.. (mCurrentQuest?.questParty is { } party
            ? party.GetMainSubSlots().Where(static slot => slot.Type is PartySlotType.Forced or PartySlotType.ForcedHero).Select(static slot => slot.Unit)
            : mCurrentQuest?.units.GetList() ?? []).Where(static iname => !string.IsNullOrEmpty(iname)).Select(static iname => iname!)];

    /// <summary>In a room: whoever stands in a place of one's own.</summary>
    protected List<UnitData> GetMultiActiveUnitList() =>
        [.. UnitSlots.Where(static slot => slot.OrNull()?.Get<UnitSlot>() is { IsOverlayImage: false })
            .Select(static slot => DataSource.FindDataOfClass<UnitData>(slot!.GameObject, null)).OfType<UnitData>()];

    /// <summary>Hands over and goes.</summary>
    protected virtual void PostForwardPressed()
    {
        if (!mPrice.Holds(RefreshQuest)) return;
        GlobalEvent.Invoke("DISABLE_MAINMENU_TOP_COMMAND", this);
        Fire(PIN_OUTPUT_LOCK);
        GlobalVars.SelectedSupport.Set(mCurrentSupport);
        GlobalVars.SelectedFriendID = mCurrentSupport?.FUID ?? "";
        bool isArranged = mCurrentQuest is { IsVersus: true } && GlobalVars.SelectedMultiPlayVersusType is VERSUS_TYPE.Free or VERSUS_TYPE.Friend; // the other player waits
        if (PartyType == EditPartyTypes.MultiTower) SaveAndActivatePin(PIN_OUTPUT_MULTI_GO);
        else if (isArranged || !IsShowDownloadPopup || Hub.FindQuest(GlobalVars.SelectedQuestID) is not { } quest) SaveAndActivatePin(PIN_OUTPUT_GO);
        else AssetDownloader.StartConfirmDownloadQuestContentYesNo(GetBattleEntryUnits(), GetBattleEntryItems(), quest, _ => SaveAndActivatePin(PIN_OUTPUT_GO), _ =>
        {
            GlobalEvent.Invoke("ENABLE_MAINMENU_TOP_COMMAND", this);
            Fire(PIN_OUTPUT_UNLOCK);
        });
    }

    /// <summary>Whoever shows in a place, the friend last.</summary>
    protected List<UnitData> GetBattleEntryUnits() =>
        [.. UnitSlots.Append(FriendSlot).OfType<GenericSlot>().Select(static slot => DataSource.FindDataOfClass<UnitData>(slot.GameObject, null)).OfType<UnitData>()];

    protected List<ItemData> GetBattleEntryItems() => [.. mCurrentItems.Select(static item => Player.FindItemDataByItemParam(item?.Param)).OfType<ItemData>()];

    protected void SaveAndActivatePin(int pinID, int ErrPinID = -1)
    {
        if (!mInitialized) return;
        SaveInventory(false);
        if (!IsPartyDirty && !ForceUpdateBattleParty)
        {
            Fire(pinID);
            return;
        }
        ForceUpdateBattleParty = true;
        GlobalVars.SelectedSupport.Set(mCurrentSupport);
        SaveParty(() =>
        {
            ForceUpdateBattleParty = false;
            Fire(pinID);
        }, () =>
        {
            if (ErrPinID >= 0) Fire(ErrPinID);
        });
    }

    protected void UpdateCurrentForwardButton()
    {
        if (mCurrentQuest is not { } quest)
        {
            CurrentForwardButton = ForwardButton;
            return;
        }
        foreach (var button in new[] { ForwardButton, ChallangeCountResetButton, LimitForwardButton }) GameUtility.SetGameObjectActive(button, false);
        bool isPlayedOut = quest.IsStoryExtra && Player.StoryExChallengeCount.IsRestChallengeCount_Zero();
        if (!isPlayedOut && quest.CheckEnableChallange())
        {
            CurrentForwardButton = ForwardButton;
        }
        else if (isPlayedOut ? Player.StoryExChallengeCount.RestResetCount > 0 : quest.CheckEnableReset())
        {
            CurrentForwardButton = ChallangeCountResetButton;
            GameUtility.SetText(ChallangeCountResetButtonText, LocalizedText.Get("sys.QUEST_CHALLENGE_RESET_BUTTON_TEXT_" + (isPlayedOut ? "STORYEX" : "NORMAL")));
        }
        else
        {
            CurrentForwardButton = LimitForwardButton;
            if (quest.IsCounted) GameUtility.SetText(LimitForwardButton.OrNull()?.InChildren<Label>(inactive: true), LocalizedText.Get("sys.KEY_USED_UP"));
        }
        GameUtility.SetGameObjectActive(CurrentForwardButton, ShowForwardButton);
    }

    private static bool Refuse(string text)
    {
        UIUtility.NegativeSystemMessage("", text, null);
        return false;
    }

    // What can change while the player thinks: the hour, the key, stamina.
    private bool MayEnterNow(QuestParam quest)
    {
        if (quest.IsMulti) return MayEnterRoom(quest);
        if (!quest.IsDateUnlock() && !Player.IsQuestArchiveOpenByArea(quest.ChapterID))
        {
            GlobalVars.IsNeedRequestBtlCom.Set(true);
            if (quest.IsBeginner) UIUtility.SystemMessage(LocalizedText.Get("sys.BEGINNER_QUEST_OUT_OF_DATE"), null);
            else UIUtility.SystemMessage(LocalizedText.Get("sys.QUEST_OUT_OF_DATE"), static _ => BackHandler.Invoke());
            return false;
        }
        if (quest.IsKeyQuest && !quest.IsKeyUnlock())
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.KEYQUEST_UNLOCK"), LocalizedText.Get("sys.KEYQUEST_AVAILABLE_CAUTION"), null);
            return false;
        }
        if (quest.IsGenAdvBoss && !MapEvents.CanPayFor(quest))
            return Refuse(LocalizedText.Get("sys.NO_WRIT", MapEvents.ModeOf(quest)?.BossChallengeItemParam?.name));
        if (!mPrice.Holds(RefreshQuest)) return false;
        if (Player.Stamina >= quest.RequiredApWithPlayerLv(Player.Lv)) return true;
        Hub.StartBuyStaminaSequence(true, this);
        return false;
    }

    /// <summary>What can be found may have changed while the player prepared: that is told before it costs anything.</summary>
    protected bool HasOtherFinds()
    {
        if (QuestDropParam.Instance is not { } drops) return false;
        bool isChanged = drops.IsChangedQuestDrops(mCurrentQuest!);
        GlobalVars.SetDropTableGeneratedTime();
        if (!isChanged) return false;
        HardQuestDropPiecesUpdate();
        if (drops.IsWarningPopupDisable) return false;
        UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.PARTYEDITOR_DROP_TABLE"), _ => OpenQuestDetail());
        return true;
    }

    // The list behind this screen tells what can be found, too.
    private static void HardQuestDropPiecesUpdate()
    {
        if (GameObjectID.FindGameObject("WorldMapQuestList") is { } list) GameParameter.UpdateAll(list);
    }

    /// <summary>What the unit of a tale will have learnt anew in place of something that it knows.</summary>
    private string FindReplaced() => string.Concat(from unlock in mGuestUnit.FirstOrDefault()?.SkillUnlocks ?? []
                                                   where !unlock.add && unlock.qids?.Contains(mCurrentQuest!.iname) == true
                                                   select LocalizedText.Get("sys.UNITLIST_REWRITE_TARGET", unlock.GetUnlockTypeText(), unlock.GetRewriteName()));

    private bool MayEnterRoom(QuestParam quest)
    {
        if (!PhotonManager.IsInRoom || PhotonManager.Instance.GetUnitLevel() is not (> 0 and var least)) return true;
        if (CurrentParty!.Units.Take(quest.unitNum).All(unit => unit == null || unit.CalcLevel() >= least)) return true;
        mMultiErrorMsg = UIUtility.SystemMessage(LocalizedText.Get("sys.TITLE"), LocalizedText.Get("sys.PARTYEDITOR_ULV"), _ => mMultiErrorMsg = null);
        return false;
    }

    private void CountMembers(out int filled, out int open, out int refused, out bool mayWarn)
    {
        filled = 0;
        open = 0;
        refused = 0;
        mayWarn = true;
        var units = CurrentParty!.Units;
        for (int i = 0; i < Math.Min(AvailableMainMemberSlots, units.Length); i++)
        {
            if (units[i] != null || mSlotData.ElementAtOrDefault(i) is { Type: PartySlotType.ForcedHero or PartySlotType.Npc or PartySlotType.NpcHero }) filled++;
            if (IsLocked(i)) continue;
            open++;
            if (!mCurrentQuest!.IsUnitAllowed(units[i])) refused++;
        }
        if (!EnableHeroSolo || mGuestUnit.Count == 0) return;
        mayWarn = filled > 0 || mGuestUnit.Count != 1;
        filled += mGuestUnit.Count;
        open += mGuestUnit.Count;
    }
}

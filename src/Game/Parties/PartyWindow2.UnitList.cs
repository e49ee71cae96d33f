using System.Collections;

namespace VIDA;

// The list of units opens over the screen; what the player chose there comes back through the pins.
public partial class PartyWindow2
{
    private const string ListLock = "PartyWindow";
    private const string CloseList = "UNITLIST_BTN_CLOSE";

    private GameObject? mUnitListObject;
    private UnitListWindow? mUnitListWindow;

    // Kinds of parties in which units carry other loadouts change on the server alone; the screen follows when it has answered.
    private static bool IsEditOnly => UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType);

    /// <summary>The screen shows again, perhaps for another quest.</summary>
    public virtual void Reopen(bool forceRefresh)
    {
        if (forceRefresh || mCurrentQuest?.iname != GlobalVars.SelectedQuestID)
        {
            RefreshQuest();
            CreateSlots();
            Refresh(false);
        }
        else if (mCurrentQuest?.IsKeyQuest == true)
        {
            Refresh(false);
        }
        if (RemoveExpiredItem_Inventory()) RefreshAllItemSlots();
        GoToUnitList();
        Fire(PIN_OUTPUT_OPEN);
    }

    protected virtual void OnUnitSlotClick(GenericSlot slot, bool interactable)
    {
        if (!mInitialized || mIsSaving) return;
        Refresh(true);
        int index = Array.IndexOf(UnitSlots, slot);
        if (index < 0 || (index >= CurrentParty!.PartyData.MAX_UNIT && !IsMultiTowerPartySlot(index))) return;
        mSelectedSlotIndex = index;
        UnitList_Show();
    }

    protected void OnCardSlotClick(GenericSlot slot, bool interactable)
    {
        if (!mInitialized || mIsSaving) return;
        Refresh(true);
        int index = Array.IndexOf(CardSlots, slot);
        if (index < 0 || (index >= CurrentParty!.PartyData.MAX_UNIT && !IsMultiTowerPartySlot(index))) return;
        mSelectedSlotIndex = index;
        CardList_Show();
    }

    protected void OnSupportUnitSlotClick(GenericSlot slot, bool interactable)
    {
        if (!mInitialized || mIsSaving) return;
        Refresh(true);
        if (slot == FriendSlot) SupportList_Show();
    }

    private void SupportList_Show()
    {
        if (!mUnitListWindow) return;
        mUnitListWindow!.Enabled(true);
        Fire(PIN_OUTPUT_LOCK);
        mUnitListWindow.AddData(UnitListWindow.DATA_SUPPORT, mSupports.ToArray());
        mUnitListWindow.AddData(UnitListWindow.DATA_PARTY_INDEX, mCurrentTeamIndex);
        mUnitListWindow.AddData(UnitListWindow.DATA_QUEST, mCurrentQuest);
        ButtonEvent.Invoke("UNITLIST_BTN_SUPPORT_OPEN", null);
        ButtonEvent.Lock(ListLock);
    }

    /// <summary>In the tower for several players, the list opens at the place that was chosen outside.</summary>
    protected void GoToUnitList()
    {
        if (PartyType != EditPartyTypes.MultiTower || !IsMultiTowerPartySlot(GlobalVars.SelectedTowerMultiPartyIndex)) return;
        mSelectedSlotIndex = GlobalVars.SelectedTowerMultiPartyIndex;
        UnitList_Show(isAsync: true);
    }

    protected void UnitList_Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_UNIT_SELECT: UnitList_OnSelect(false); break;
            case PIN_INPUT_SUPPORT_SELECT: UnitList_OnSelectSupport(); break;
            case PIN_INPUT_UNIT_RELEASE: UnitList_OnRemove(); break;
            case PIN_INPUT_SUPPORT_RELEASE: UnitList_OnRemoveSupport(); break;
            case PIN_INPUT_UNITLIST_OPEN:
                Fire(PIN_OUTPUT_UNLOCK);
                ButtonEvent.ResetLock(ListLock);
                break;
            case PIN_INPUT_UNITLIST_CLOSE: UnitList_OnClosing(FlowNode_ButtonEvent.currentValue as VIDA_Button ?? BackButton.OrNull()); break;
        }
    }

    /// <summary>Puts the chosen unit into the party. Two members change places; another form of a member takes that one's place if the player agrees.</summary>
    protected void UnitList_OnSelect(bool isSkipCheck)
    {
        if (!IsListOpen) return;
        var team = CurrentParty!;
        var before = team.Units[mSelectedSlotIndex];
        int target = FindTargetSlot();
        var chosen = Chosen<UnitData>();
        if (chosen != null && chosen.UniqueID != before?.UniqueID)
        {
            int old = team.IndexOf(chosen);
            if (old >= 0 && old != target)
            {
                // In this order: who comes fills the place, and nobody moves up meanwhile.
                SetPartyUnit(target, chosen, true, IsEditOnly);
                SetPartyUnit(old, before, true, IsEditOnly);
            }
            else
            {
                if (!isSkipCheck && UnitSameGroupParam.IsSameUnitInParty(team.Units, before, chosen) is { } group)
                {
                    AskForSameUnit(group, chosen);
                    return;
                }
                if (!isSkipCheck && UnitPartyOnlyOne_Select(chosen)) return;
                SetPartyUnit(target, chosen, true, IsEditOnly);
            }
        }
        UnitListClosed(CurrentForwardButton, chosen);
    }

    /// <summary>While teams for the guild war are prepared, a unit stands in one of them only.</summary>
    protected bool IsUnitPartyOnlyMode => GvGManager.Instance is { IsGvGPresetEditor: true };

    /// <summary>Whether the player is asked about another team that has the unit.</summary>
    protected bool UnitPartyOnlyOne_Select(UnitData unit)
    {
        if (!IsUnitPartyOnlyMode || mTeams.Find(team => team != CurrentParty && team.IndexOf(unit) >= 0) is not { } other) return false;
        UIUtility.ConfirmBox(LocalizedText.Get("sys.PARTYEDITOR_PARTY_ONLY_ONE", other.Name, unit.UnitParam.name), _ =>
        {
            other.SetUnits([.. other.Units.Select(member => member?.UniqueID == unit.UniqueID ? null : member)]);
            UnitList_OnSelect(true);
        }, null);
        return true;
    }

    protected void UnitListClosed(VIDA_Button? button, UnitData? unit)
    {
        ButtonEvent.Invoke(CloseList, button);
        OnPartyMemberChange();
        SaveTeamPresets();
        UnitList_OnSelect_RefreshOverWrite(unit);
    }

    protected virtual void UnitList_OnSelect_RefreshOverWrite(UnitData? unit)
    {
        if (!UnitOverWriteUtility.IsNeedOverWrite(mCurrentPartyType)) return;
        SaveParty(() =>
        {
            Refresh(true);
            Fire(PIN_OUTPUT_UNLOCK);
            mIsSaving = false;
        });
    }

    protected void UnitList_OnSelectSupport()
    {
        if (!IsListOpen) return;
        mSelectedSupport = Chosen<SupportData>();
        if (mSelectedSupport == mCurrentSupport || mSelectedSupport is not { } support)
        {
            ButtonEvent.Invoke(CloseList, CurrentForwardButton);
            return;
        }
        UIUtility.ConfirmBox(support.PriceQuestion, UnitList_OnAcceptSupport, null);
    }

    protected int CalculateTotalSupportCost(SupportData? support) => (support?.Cost ?? 0) +
        (mCurrentPartyType == EditPartyTypes.Ordeal ? mSupports.Where((other, i) => other != null && i != mCurrentTeamIndex).Sum(static other => other!.Cost) : 0);

    /// <summary>Saves at once, for graphs that go on when it is done.</summary>
    protected void ForceSavePartyData()
    {
        if (IsSameUnitInParty(CurrentParty!.Units)) return;
        if (!IsPartyDirty) Fire(PIN_OUTPUT_PARTY_REFRESH_END);
        else SaveParty(() => Fire(PIN_OUTPUT_PARTY_REFRESH_END));
    }

    /// <summary>Whom the list offers: members first, nobody whom the quest brings, and no heroes where they don't belong.</summary>
    protected UnitData[] RefreshUnits(UnitData[]? units)
    {
        var (team, party) = (CurrentParty!, CurrentParty!.PartyData);
        var rest = mOwnUnits.ToList();
        if (UseQuestInfo)
            foreach (string forced in GetForceUnits())
                if (rest.Find(unit => unit.UnitID == forced) is { } bound) rest.Remove(bound);
        bool isOnlyLeader = team.GetMainMemberCount() <= 1 && team.Units[mSelectedSlotIndex] == null && team.IsSubSlot(mSelectedSlotIndex);
        bool Suits(UnitData unit) => !(unit.UnitParam.IsHero && mCurrentPartyType == EditPartyTypes.Normal) && !(isOnlyLeader && unit.UniqueID == team.Units[0]?.UniqueID);
        var offered = new List<UnitData>();
        foreach (var member in team.Units.Take(party.MAX_UNIT).OfType<UnitData>())
        {
            if (!Suits(member) || (UseQuestInfo && mCurrentQuest?.IsEntryQuestCondition(member) == false)) continue;
            if (rest.Find(unit => unit.UniqueID == member.UniqueID) is not { } own) continue;
            rest.Remove(own);
            offered.Add(own);
        }
        int least = mCurrentQuest is { IsTower: true } ? mCurrentQuest.EntryCondition?.ulvmin ?? 0 : PhotonManager.IsInRoom ? PhotonManager.Instance.GetUnitLevel() : 0;
        offered.AddRange(rest.Where(unit => Suits(unit) && unit.CalcLevel() >= least));
        return [.. offered.Select(static unit => UnitOverWriteUtility.Apply(unit, GlobalVars.OverWritePartyType)!)];
    }

    private bool IsListOpen => mUnitListWindow.OrNull()?.IsEnabled() == true;

    private static T? Chosen<T>() where T : class => (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetDataSource<T>("_self");

    private IEnumerator UnitList_Create()
    {
        if (string.IsNullOrEmpty(UNITLIST_WINDOW_PATH)) yield break;
        var request = AssetManager.LoadAsync<GameObject>(UNITLIST_WINDOW_PATH);
        yield return request;
        if (request?.asset is not GameObject template) yield break;
        var window = mUnitListObject = Objects.Copy(template);
        if (window.Get<CanvasStack>() is { } stack) stack.Priority = (this.InParents<CanvasStack>()?.Priority ?? 0) + 10;
        mUnitListWindow = window.InChildren<UnitListWindow>(inactive: true);
        mUnitListWindow.OrNull()?.Enabled(false);
    }

    private void UnitList_Show(bool isAsync = false)
    {
        if (!mUnitListWindow) return;
        var list = mUnitListWindow!;
        list.Enabled(true);
        Fire(PIN_OUTPUT_LOCK);
        list.AddData(UnitListWindow.DATA_UNITS, RefreshUnits(null));
        list.AddData(UnitListWindow.DATA_PARTY, mTeams.ToArray());
        list.AddData(UnitListWindow.DATA_PARTY_INDEX, mCurrentTeamIndex);
        list.AddData(UnitListWindow.DATA_QUEST, mCurrentQuest);
        list.AddData(UnitListWindow.DATA_SELECTSLOT, mSelectedSlotIndex);
        list.AddData(UnitListWindow.DATA_HEROONLY, mIsHeloOnly);
        if (isAsync) StartTask(OpenListWhenReady());
        else OpenList();
    }

    private IEnumerator OpenListWhenReady()
    {
        while (CriticalSection.IsActive) yield return null;
        OpenList();
    }

    private void OpenList()
    {
        ButtonEvent.Invoke(mCurrentQuest?.IsTower == true ? "UNITLIST_BTN_TWPARTY_OPEN" : "UNITLIST_BTN_PARTY_OPEN", null);
        ButtonEvent.Lock(ListLock);
    }

    private int FindTargetSlot()
    {
        var team = CurrentParty!;
        int start = mSelectedSlotIndex < team.PartyData.MAX_MAINMEMBER ? 0 : team.PartyData.MAX_MAINMEMBER;
        for (int i = start; i <= mSelectedSlotIndex; i++)
            if (team.Units[i] == null && IsSettableSlot(mSlotData[i])) return i;
        return mSelectedSlotIndex;
    }

    private void AskForSameUnit(UnitSameGroupParam group, UnitData chosen)
    {
        int Namesake() => Array.FindIndex(CurrentParty!.Units, unit => unit != null && group.IsInGroup(unit.UnitParam.iname));
        string names = group.GetGroupUnitOtherNameText(chosen.UnitParam.iname);
        if (mSlotData.ElementAtOrDefault(Math.Max(Namesake(), 0)) is not { } slot || !IsSettableSlot(slot))
        {
            Refuse(LocalizedText.Get("sys.PARTYEDITOR_SAMEUNIT_NOT_CHANGE", names));
            return;
        }
        UIUtility.ConfirmBox(LocalizedText.Get("sys.PARTYEDITOR_SAMEUNIT_CHANGE", names), _ =>
        {
            if (Namesake() is >= 0 and var found) mSelectedSlotIndex = found;
            UnitList_OnSelect(true);
        }, null);
    }

    private void UnitList_OnAcceptSupport(GameObject? dialog)
    {
        if (Player.Gold < CalculateTotalSupportCost(mSelectedSupport))
        {
            Refuse(LocalizedText.Get("sys.SUPPORT_NOGOLD"));
            return;
        }
        SetSupport(mSelectedSupport);
        OnPartyMemberChange();
        ButtonEvent.Invoke(CloseList, CurrentForwardButton);
        TellSupport();
    }

    private void UnitList_OnRemove()
    {
        if (!IsListOpen) return;
        SetPartyUnit(mSelectedSlotIndex, null, true, IsEditOnly);
        UnitListClosed(CurrentForwardButton, null);
    }

    private void UnitList_OnRemoveSupport()
    {
        if (!IsListOpen) return;
        SetSupport(null);
        OnPartyMemberChange();
        SaveTeamPresets();
        ButtonEvent.Invoke(CloseList, null);
        Fire(PIN_OUTPUT_SUPPORT_RELEASE);
    }

    private void UnitList_OnClosing(VIDA_Button? button)
    {
        if (!IsListOpen) return;
        mUnitListWindow!.ClearData();
        if (mUnitListWindow.rootWindow?.GetListData(UnitListRootWindow.UNITLIST_KEY) is { } list) list.selectUniqueID = 0;
        mUnitListWindow.Enabled(false);
        if (IsMultiTowerPartySlot(GlobalVars.SelectedTowerMultiPartyIndex) && button) OnForwardOrBackButtonClick(button!);
    }

    private void UnitList_Remove()
    {
        GameUtility.DestroyGameObject(mUnitListObject);
        (mUnitListObject, mUnitListWindow) = (null, null);
    }

    private void OnUnitJobChange(long unitUniqueID) => Refresh(true);
}

namespace VIDA;

// Quests that the player skips with tickets: the buttons, and all that is asked before.
public partial class PartyWindow2
{
    public int MaxRaidNum = 50;
    public int DefaultRaidNum = 10;
    public GameObject? RaidInfo;
    public VIDA_Button? Raid, RaidN;
    public Label? RaidNCount, RaidTicketNum;
    public string RaidSettingsTemplate = "UI/RaidSettings";

    private int mMultiRaidNum = -1;
    private int mNumRaids;

    /// <summary>From the request until its result is closed, so that a second tap doesn't pay twice.</summary>
    private bool mIsSkipping;
    private RaidSettingsWindow? mRaidSettings;

    /// <summary>As many as were asked for in the open window.</summary>
    public int MultiRaidNum => mRaidSettings ? mNumRaids : 1;

    private int HeldTickets => RaidSettingsWindow.TicketsFor(mCurrentQuest);
    private int StaminaPerRun => mCurrentQuest!.IsGenAdvBoss ? 0 : mCurrentQuest.RequiredApWithPlayerLv(Player.Lv);
    private string TicketName => Master.GetItemParam(mCurrentQuest!.ticket, false)?.name ?? LocalizedText.Get("sys.SKIPBATTLE_TICKET_GEN_ADV_BOSS");

    /// <summary>True if the skip is on its way, or only waits for a yes.</summary>
    protected bool PrepareRaid(int num, bool validateOnly, bool skipConfirm)
    {
        var quest = mCurrentQuest!;
        mNumRaids = QuestParam.GetRaidTicketCount_LimitMax(quest, num);
        if (!mPrice.Holds(ShowPrice)) return false;
        if (Player.Stamina < StaminaPerRun * mNumRaids)
        {
            Hub.StartBuyStaminaSequence(true, this);
            return false;
        }
        if (HasOtherFinds()) return false;
        if (Missing(mNumRaids) is { } missing) return Refuse(missing);
        mMultiRaidNum = num;
        if (validateOnly) return false;
        if (skipConfirm) OnRaidAccept();
        else UIUtility.ConfirmBox(() => LocalizedText.Get(quest.IsGenAdvBoss ? "sys.CONFIRM_RAID_GEN_ADV_BOSS" : "sys.CONFIRM_RAID", mNumRaids, StaminaPerRun * mNumRaids, TicketName), OnRaidAccept);
        return true;
    }

    /// <summary>What to say when there are too few tickets for so many runs, or too little of what a boss asks for.</summary>
    private string? Missing(int runs)
    {
        bool tickets = HeldTickets >= runs, writs = MapEvents.TriesPaid(mCurrentQuest, runs) >= runs;
        string? writ = MapEvents.ModeOf(mCurrentQuest)?.BossChallengeItemParam?.name;
        return (tickets, writs) switch
        {
            (true, true) => null,
            (false, false) => LocalizedText.Get("sys.NO_GEN_ADV_BOSS_RAID_TICKET", TicketName, writ),
            (false, true) => LocalizedText.Get("sys.NO_RAID_TICKET", TicketName),
            _ => LocalizedText.Get("sys.NO_WRIT", writ),
        };
    }

    private void OnRaidClick(VIDA_Button button)
    {
        if (mIsSkipping || mCurrentQuest is null || IsPlayedOut || IsSameUnitInParty(CurrentParty!.Units)) return;
        if (Missing(1) is { } missing) Refuse(missing);
        else if (Player.AutoRepeatQuestProgress.IsExistRecord) Fire(PIN_OUTPUT_GO); // the graph tells why not
        else if (Player.IsRuneStorageFull) Refuse(LocalizedText.Get("sys.SKIP_RUNES_FULL"));
        else if (button == Raid) PrepareRaid(1, !button.IsInteractable(), false);
        else ShowRaidSettings();
    }

    private void ShowRaidSettings()
    {
        if (Player.Stamina < StaminaPerRun) Hub.StartBuyStaminaSequence(true, this);
        else if (!mRaidSettings && AssetManager.Load<GameObject>(RaidSettingsTemplate) is { } template)
        {
            RefreshQuest();
            mRaidSettings = UIUtility.Instantiate<RaidSettingsWindow>(template)!;
            mRaidSettings.OnAccept = RaidSettingsAccepted;
            mRaidSettings.Setup(mCurrentQuest!, mMultiRaidNum, MaxRaidNum);
        }
    }

    private void RaidSettingsAccepted(RaidSettingsWindow window) => PrepareRaid(window.Count, false, true);

    private void OnRaidAccept()
    {
        if (mNumRaids <= 0 || mIsSkipping) return;
        mIsSkipping = true;
        Fire(PIN_OUTPUT_LOCK);
        GameUtility.DestroyGameObject(mRaidSettings);
        if (IsPartyDirty) SaveParty(StartRaid, EndSkipping);
        else StartRaid();
    }

    private void EndSkipping()
    {
        mIsSkipping = false;
        Fire(PIN_OUTPUT_UNLOCK);
    }

    private void ToggleRaidInfo()
    {
        bool canSkip = ShowRaidInfo && mCurrentQuest is { ticket.Length: > 0, state: QuestStates.Cleared } quest &&
            (Network.GetServerTime() < Master.FixParam.RaidEffectiveTime || quest.IsMissionCompleteALL());
        GameUtility.SetGameObjectActive(RaidInfo, canSkip);
        if (canSkip) RefreshRaidButtons();
    }

    private void RefreshRaidButtons()
    {
        mMultiRaidNum = Math.Min(mMultiRaidNum < 1 ? Math.Min(MaxRaidNum, DefaultRaidNum) : mMultiRaidNum, RaidSettingsWindow.MostFor(mCurrentQuest!, MaxRaidNum));
        GameUtility.SetText(RaidNCount, LocalizedText.Get("sys.RAIDNUM", Math.Max(mMultiRaidNum, 1)));
        GameUtility.SetText(RaidTicketNum, HeldTickets);
        foreach (var button in new[] { Raid, RaidN }) GameUtility.SetButtonIntaractable(button, !IsPlayedOut);
    }

    private void OnStaminaChange()
    {
        ToggleRaidInfo();
        ShowPrice(); // more may be paid for now
    }

    private void ShowPrice()
    {
        RefreshQuest();
        if (mRaidSettings) mRaidSettings!.Setup(mCurrentQuest!, -1, MaxRaidNum);
    }
}

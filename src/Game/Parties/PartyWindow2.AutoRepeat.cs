namespace VIDA;

// Battles that the machine leads, and quests that repeat themselves.
public partial class PartyWindow2
{
    /// <summary>The battle that begins now is timed, to be repeated later.</summary>
    public static bool IsAutoRepeatQuestCheck => AutoRepeatQuestStart.Instance is not null;

    /// <summary>Battles against players are never repeated, so that they start while another quest repeats itself.</summary>
    protected static bool isPermitAutoRepeatQuestType(QuestTypes type) => type is QuestTypes.Arena or QuestTypes.VersusFree or QuestTypes.VersusRank
        or QuestTypes.RankMatch or QuestTypes.GuildRaid or QuestTypes.GvG;

    /// <summary>Fills the window of battle settings and takes its switches over.</summary>
    public void OnAutoBattleSetting(string name, ActionCall.EventType eventType, SerializeValueList list)
    {
        bool isProhibited = mCurrentQuest is { FirstAutoPlayProhibit: true, state: not QuestStates.Cleared };
        bool isOpening = eventType is ActionCall.EventType.START or ActionCall.EventType.OPEN;
        if (name == "PROHIBIT" && isOpening) list.SetActive("item", isProhibited);
        if (name != "SETTING" || !(isOpening || eventType == ActionCall.EventType.UPDATE)) return;
        if (isOpening)
        {
            if (isProhibited) list.SetActive("item", true);
            list.SetInteractable("btn_auto", !isProhibited);
            list.SetUIOn("btn_auto", !isProhibited && mCurrentQuest?.BeginsOnAuto == true);
            list.SetUIOn("btn_treasure", !isProhibited && GameUtility.Config_AutoMode_Treasure.Value);
            list.SetUIOn("btn_skill", !isProhibited && GameUtility.Config_AutoMode_DisableSkill.Value);
        }
        else if (!isProhibited)
        {
            if (list.GetUIToggle("btn_auto").OrNull() is { } auto && auto.IsOn != (mCurrentQuest?.BeginsOnAuto == true))
                (GameUtility.Config_UseAutoPlay.Value, GameUtility.Config_AutoPlaySinceBattle.Value) = (auto.IsOn, false);
            Store("btn_treasure", GameUtility.Config_AutoMode_Treasure);
            Store("btn_skill", GameUtility.Config_AutoMode_DisableSkill);
        }
        if (isOpening || !isProhibited) list.SetActive("off", isProhibited || mCurrentQuest?.BeginsOnAuto != true);

        void Store(string key, BooleanConfig config)
        {
            if (list.GetUIToggle(key).OrNull() is { } toggle) config.Value = toggle.IsOn;
        }
    }

    protected void RefreshAutoRepeatQuestButton()
    {
        GameUtility.SetGameObjectActive(AutoRepeatQuestBtn, false);
        GameUtility.SetGameObjectActive(AutoRepeatQuestBestTimeBtn, false);
        var (button, mask) = (AutoRepeatQuestBtn, AutoRepeatQuestBtnMask);
        if (mCurrentQuest is { best_clear_time: > 0 })
        {
            (button, mask) = (AutoRepeatQuestBestTimeBtn, AutoRepeatQuestBestTimeBtnMask);
            GameUtility.SetText(AutoRepeatQuestBestTimeText, mCurrentQuest.GetClearBestTime());
        }
        if (!button) return;
        bool isFree = mCurrentQuest?.IsAutoRepeatQuestFlag == true && !IsPlayedOut && Player.CheckUnlock(UnlockTargets.AutoRepeatQuest) &&
            Player.AutoRepeatQuestProgress is null or { State: AutoRepeatQuestData.eState.IDLE };
        button!.GameObject.SetActive(mCurrentQuest?.IsAutoRepeatQuestFlag == true);
        button.Interactable = isFree;
        GameUtility.SetGameObjectActive(mask, !isFree);
    }

    // Today's tries are used up.
    private bool IsPlayedOut => mCurrentQuest is { } quest && (!quest.CheckEnableChallange() || (quest.IsStoryExtra && Player.StoryExChallengeCount.IsRestChallengeCount_Zero()));

    private void OnAutoRepeatQuestMask(VIDA_Button button)
    {
        if (mCurrentQuest == null)
        {
            DebugUtility.LogError("クエストが設定されていません.");
            return;
        }
        if (Player.AutoRepeatQuestProgress is { IsExistRecord: true })
        {
            Fire(PIN_OUTPUT_GO);
            return;
        }
        if (IsPlayedOut) AutoRepeatQuestCommon.TellPlayedOut();
    }
}

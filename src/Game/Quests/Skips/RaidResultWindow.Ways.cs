namespace VIDA;

// Where the player goes from here: back, to the list that holds the quest, or on with repeating it.
public partial class RaidResultWindow
{
    public VIDA_Button? ReturnToQuestListButton;
    public AutoRepeatQuestCommon? AutoRepeatQuestStartBtn;

    private ResultButtonType mResultButtonType;
    private string? mKeepPreSelectedQuestID;

    public enum ResultButtonType
    {
        OkOnly = 0,
        CloseAndQuestlist = 1,
        HomeAndQuestlist = 2,
    }

    public void SetupResutButtonType(ResultButtonType type) => mResultButtonType = type;

    private void ShowWays()
    {
        bool leads = mResultButtonType != ResultButtonType.OkOnly && mRaidResult.quest is not null;
        GameUtility.SetGameObjectActive(ReturnToQuestListButton, leads);
        GameUtility.SetButtonIntaractable(ReturnToQuestListButton, AutoRepeatQuestCommon.IsAutoRepeatRetryAvailable(mRaidResult.quest, false));
        AutoRepeatQuestStartBtn.OrNull()?.CommonRefreshAutoRepeatQuestButton(leads ? mRaidResult.quest : null);
    }

    private void AutoRepeatQuestRetrySetting() => (mKeepPreSelectedQuestID, GlobalVars.SelectedQuestID) = (GlobalVars.SelectedQuestID, mRaidResult.quest?.iname);

    private void AutoRepeatQuestRvertSetting() => GlobalVars.SelectedQuestID = mKeepPreSelectedQuestID;

    private void AutoRepeatQuestReturnQuestList()
    {
        if (mRaidResult.quest is not { } quest) return;
        GlobalVars.SelectedQuestID = quest.iname;
        QuestTransition.Leave(quest.iname, Fire);
    }
}

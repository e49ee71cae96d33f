/*
 * Flow nodes that choose an output by what the player has already seen or done. Two deal with
 * tutorial flags, which are known by bit or by name, one tells how far the first summons has come,
 * and one judges the last quest. They keep no state of their own: what they read lies in
 * GameManager, GlobalVars and the flow variables. Where a ConfirmText is set, the final output
 * waits for the player's answer.
 */
namespace VIDA;

/// <summary>Bits of what a player has been shown. The settings give them names too.</summary>
[Flags]
public enum TutorialFlags
{
    /// <summary>
    /// Each value is a single bit, so they can be combined: Ability and Move together are 128 + 512
    /// = 640. They are compared with the bits stored for the player, so a value in use must keep
    /// its meaning.
    /// </summary>
    GamePlay = 1,
    Magic = 2,
    Attack_1 = 4,
    Updown = 8,
    Evolution = 16,
    Equip = 32,
    UnitShard = 64,
    Ability = 128,
    Attack_2 = 256,
    Move = 512,
    Organize = 1024,
    AutoBattle = 2048,
    Mission = 4096,
    ConceptCard_1 = 8192,
    ConceptCard_2 = 16384,
    ConceptCard_3 = 32768,
    Tobira_1 = 65536,
    Tobira_2 = 131072,
}

/// <summary>Notes that the player has been shown something, or asks whether.</summary>
[Pin(PIN_ID_SET, "Set", PinTypes.Input)]
[Pin(PIN_ID_TEST, "Test", PinTypes.Input)]
[Pin(PIN_ID_UPDATE1, "Flag Changed (Yes)", PinTypes.Output)]
[Pin(PIN_ID_UPDATE2, "Flag Changed (No)", PinTypes.Output)]
[Pin(PIN_ID_NOUPDATE, "Flag Unchanged", PinTypes.Output)]
[Pin(PIN_ID_TRUE, "True", PinTypes.Output)]
[Pin(PIN_ID_FALSE, "False", PinTypes.Output)]
public class FlowNode_SetTutorialFlag : FlowNode
{
    public const int PIN_ID_SET = 1, PIN_ID_UPDATE1 = 2, PIN_ID_UPDATE2 = 3, PIN_ID_NOUPDATE = 5, PIN_ID_TEST = 10, PIN_ID_TRUE = 11, PIN_ID_FALSE = 12;

    public string FlagID = "", ConfirmText = "";

    public override void OnActivate(int pinID)
    {
        var game = GameManager.Instance;
        // A test only reads the flag; the check of the pin on the next line then ends the call.
        if (pinID == PIN_ID_TEST) ActivateOutputLinks(game.IsTutorialFlagSet(FlagID) ? PIN_ID_TRUE : PIN_ID_FALSE);
        if (pinID != PIN_ID_SET) return;
        game.UpdateTutorialFlags(FlagID);
        // Only a name that the settings don't know is still unset by now.
        if (game.IsTutorialFlagSet(FlagID)) ActivateOutputLinks(PIN_ID_NOUPDATE);
        else if (string.IsNullOrEmpty(ConfirmText)) ActivateOutputLinks(PIN_ID_UPDATE1);
        else UIUtility.ConfirmBox(LocalizedText.Get(ConfirmText), _ => ActivateOutputLinks(PIN_ID_UPDATE1), _ => ActivateOutputLinks(PIN_ID_UPDATE2), systemModal: true);
    }
}

/// <summary>Whether any of some bits is set, or else the one of a name.</summary>
[Pin(PIN_IN_CHECK_FLAG, "CheckFlag", PinTypes.Input)]
[Pin(PIN_OUT_TRUE, "True", PinTypes.Output)]
[Pin(PIN_OUT_FALSE, "False", PinTypes.Output)]
public class FlowNode_CheckTutorialFlag : FlowNode
{
    public const int PIN_IN_CHECK_FLAG = 1, PIN_OUT_TRUE = 2, PIN_OUT_FALSE = 3;

    public TutorialFlags mTutorialFlags;
    public string FlagID = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CHECK_FLAG) return;
        var game = GameManager.Instance;
        // If any bits are given, FlagID is ignored, and one match is enough. Attack_1 and Updown
        // make 12: a player with 8 gets true, as 12 & 8 is 8, while one with 3 gets false.
        bool set = mTutorialFlags != 0 ? (game.Player.TutorialFlags & (long)mTutorialFlags) != 0 : game.IsTutorialFlagSet(FlagID);
        ActivateOutputLinks(set ? PIN_OUT_TRUE : PIN_OUT_FALSE);
    }
}

/// <summary>How far the player is with the first summons.</summary>
[Pin(PIN_IN_CHECK, "Check", PinTypes.Input)]
[Pin(PIN_OUT_BEFORE_SUMMONS, "チュートリアル召喚前", PinTypes.Output)]
[Pin(PIN_OUT_UNDECIDED, "チュートリアル召喚後(未確定)", PinTypes.Output)]
[Pin(PIN_OUT_SUMMONED, "召喚完了済み", PinTypes.Output)]
public class FlowNode_CheckTutorialPhase : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_BEFORE_SUMMONS = 1, PIN_OUT_UNDECIDED = 2, PIN_OUT_SUMMONED = 3;
    /// <summary>
    /// The count has to match exactly. It is checked first, so with 4 units a pending redraw no
    /// longer matters, while 3 or 5 units leave the answer to the variable.
    /// </summary>
    private const int UnitsAfterSummons = 4;

    public override void OnActivate(int pinID) =>
        ActivateOutputLinks(GameManager.Instance.Player.Units?.Count == UnitsAfterSummons ? PIN_OUT_SUMMONED
            : FlowNode_Variable.Get("REDRAW_GACHA_PENDING") == "1" ? PIN_OUT_UNDECIDED : PIN_OUT_BEFORE_SUMMONS);
}

/// <summary>Branches on how a quest went.</summary>
[Pin(PIN_IN_START, "In", PinTypes.Input)]
[Pin(PIN_OUT_YES, "Yes", PinTypes.Output)]
[Pin(PIN_OUT_NO, "No", PinTypes.Output)]
[Pin(PIN_OUT_CONFIRM, "Confirm", PinTypes.Output)]
public class FlowNode_QuestTutorial : FlowNode
{
    public const int PIN_IN_START = 0, PIN_OUT_YES = 1, PIN_OUT_NO = 2, PIN_OUT_CONFIRM = 3;

    public string QuestID = "";
    public TriggerConditions Condition;
    public string ConfirmText = "";

    /// <summary>A flow variable that lets it say yes only once.</summary>
    public string LocalFlag = "";
    /// <summary>
    /// Chooses whether QuestID is compared with the quest last played or with the one now selected.
    /// </summary>
    public bool CheckLastPlayed;

    public enum TriggerConditions
    {
        None = 0,
        FirstTry = 1,
        FirstWin = 2,
        FirstLose = 3,
        Win = 4,
        Lose = 5,
    }

    /// <summary>
    /// Any result but Win counts as lost. The "First" conditions also look at the quest's state:
    /// FirstTry and FirstLose need New, FirstWin anything but Cleared. So a win with state New
    /// meets None, FirstTry, FirstWin and Win, and with state Cleared only None and Win.
    /// </summary>
    private bool Holds => (Condition, Won: GlobalVars.LastQuestResult.Get() == BattleCore.QuestResult.Win, GlobalVars.LastQuestState.Get()) is
        (TriggerConditions.None, _, _) or (TriggerConditions.FirstTry, _, QuestStates.New) or (TriggerConditions.FirstWin, true, not QuestStates.Cleared) or
        (TriggerConditions.FirstLose, false, QuestStates.New) or (TriggerConditions.Win, true, _) or (TriggerConditions.Lose, false, _);

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        string? quest = CheckLastPlayed ? GlobalVars.LastPlayedQuest.Get() : GlobalVars.SelectedQuestID;
        // Says no if the quest is another one, the condition fails or the flow variable already
        // has a value. An empty QuestID fits any quest, and an empty LocalFlag sets no limit.
        if (QuestID != "" && QuestID != quest || !Holds || LocalFlag != "" && !string.IsNullOrEmpty(FlowNode_Variable.Get(LocalFlag)))
        {
            ActivateOutputLinks(PIN_OUT_NO);
            return;
        }
        // Set before the box is answered, so a player who declines has used up the one time as
        // well.
        if (LocalFlag != "") FlowNode_Variable.Set(LocalFlag, "1");
        // With a ConfirmText two outputs fire in turn: Confirm right away, before the box opens,
        // then Yes or No by the player's answer.
        ActivateOutputLinks(ConfirmText == "" ? PIN_OUT_YES : PIN_OUT_CONFIRM);
        if (ConfirmText != "") UIUtility.ConfirmBox(LocalizedText.Get(ConfirmText), _ => ActivateOutputLinks(PIN_OUT_YES), _ => ActivateOutputLinks(PIN_OUT_NO), systemModal: true);
    }
}

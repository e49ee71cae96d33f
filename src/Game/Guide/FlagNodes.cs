namespace VIDA;

/// <summary>Bits of what a player has been shown. The settings give them names too.</summary>
[Flags]
public enum TutorialFlags
{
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
[Pin(1, "CheckFlag", PinTypes.Input)]
[Pin(2, "True", PinTypes.Output)]
[Pin(3, "False", PinTypes.Output)]
public class FlowNode_CheckTutorialFlag : FlowNode
{
    public TutorialFlags mTutorialFlags;
    public string FlagID = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        var game = GameManager.Instance;
        bool set = mTutorialFlags != 0 ? (game.Player.TutorialFlags & (long)mTutorialFlags) != 0 : game.IsTutorialFlagSet(FlagID);
        ActivateOutputLinks(set ? 2 : 3);
    }
}

/// <summary>How far the player is with the first summons.</summary>
[Pin(0, "Check", PinTypes.Input)]
[Pin(1, "チュートリアル召喚前", PinTypes.Output)]
[Pin(2, "チュートリアル召喚後(未確定)", PinTypes.Output)]
[Pin(3, "召喚完了済み", PinTypes.Output)]
public class FlowNode_CheckTutorialPhase : FlowNode
{
    private const int UnitsAfterSummons = 4;

    public override void OnActivate(int pinID) =>
        ActivateOutputLinks(GameManager.Instance.Player.Units?.Count == UnitsAfterSummons ? 3 : FlowNode_Variable.Get("REDRAW_GACHA_PENDING") == "1" ? 2 : 1);
}

/// <summary>Branches on how a quest went.</summary>
[Pin(0, "In", PinTypes.Input)]
[Pin(1, "Yes", PinTypes.Output)]
[Pin(2, "No", PinTypes.Output)]
[Pin(3, "Confirm", PinTypes.Output)]
public class FlowNode_QuestTutorial : FlowNode
{
    public string QuestID = "";
    public TriggerConditions Condition;
    public string ConfirmText = "";

    /// <summary>A flow variable that lets it say yes only once.</summary>
    public string LocalFlag = "";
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

    private bool Holds => (Condition, Won: GlobalVars.LastQuestResult.Get() == BattleCore.QuestResult.Win, GlobalVars.LastQuestState.Get()) is
        (TriggerConditions.None, _, _) or (TriggerConditions.FirstTry, _, QuestStates.New) or (TriggerConditions.FirstWin, true, not QuestStates.Cleared) or
        (TriggerConditions.FirstLose, false, QuestStates.New) or (TriggerConditions.Win, true, _) or (TriggerConditions.Lose, false, _);

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        string? quest = CheckLastPlayed ? GlobalVars.LastPlayedQuest.Get() : GlobalVars.SelectedQuestID;
        if (QuestID != "" && QuestID != quest || !Holds || LocalFlag != "" && !string.IsNullOrEmpty(FlowNode_Variable.Get(LocalFlag)))
        {
            ActivateOutputLinks(2);
            return;
        }
        if (LocalFlag != "") FlowNode_Variable.Set(LocalFlag, "1");
        ActivateOutputLinks(ConfirmText == "" ? 1 : 3);
        if (ConfirmText != "") UIUtility.ConfirmBox(LocalizedText.Get(ConfirmText), _ => ActivateOutputLinks(1), _ => ActivateOutputLinks(2), systemModal: true);
    }
}

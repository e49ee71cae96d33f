using System.Collections;
using System.Globalization;

namespace VIDA;

/// <summary>Stands for one step of the opening: fires when it is that one's turn, and ends it.</summary>
[NodeType("Tutorial/CheckTutStepUlmy", DefaultNodeColor)]
[Pin(Enter, "Enter", PinTypes.Input)]
[Pin(CompleteStep, "Complete Step", PinTypes.Input)]
[Pin(CompleteTutorial, "Complete Tutorial", PinTypes.Input)]
[Pin(Entered, "On Enter", PinTypes.Output)]
[Pin(Completed, "On Complete", PinTypes.Output)]
public class FlowNode_CheckTutStepUlmy : FlowNodePersistent
{
    public const int Entered = 1, Completed = 2;
    private const int Enter = 10, CompleteStep = 11, CompleteTutorial = 12;

    public string tutorialStep = "";

    /// <summary>It looks by itself whether its step has come.</summary>
    public bool poll;

    private string? lastTutorialStep;

    private static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        if (!Hub.IsTutorial) return;
        if (pinID == CompleteTutorial) StartTask(End());
        if (Hub.GetNextTutorialStep() != tutorialStep) return;
        if (pinID == Enter)
        {
            poll = false;
            ActivateOutputLinks(Entered);
        }
        else if (pinID == CompleteStep)
        {
            Hub.CompleteTutorialStep();
            ActivateOutputLinks(Completed);
        }
    }

    protected override void Update()
    {
        if (!poll || Hub.GetNextTutorialStep() == lastTutorialStep) return;
        lastTutorialStep = Hub.GetNextTutorialStep();
        OnActivate(Enter);
    }

    private IEnumerator End()
    {
        Hub.UpdateTutorialFlags(1L);
        while (Network.IsConnecting) yield return null;
        GlobalVars.IsTutorialEnd = true;
        GameUtility.Config_TutorialDownloads.Value = false;
        Hub.Player.ForceFirstLogin();
        ActivateOutputLinks(Completed);
    }
}

/// <summary>Asks a new player, once, whether to play the opening.</summary>
[NodeType("System/CheckTutrial", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "CheckTutrial", PinTypes.Input)]
[Pin(PIN_OUT_YES, "Yes", PinTypes.Output)]
[Pin(PIN_OUT_NO, "No", PinTypes.Output)]
[Pin(PIN_OUT_SKIP, "Skip", PinTypes.Output)]
public class FlowNode_CheckTutrial : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_YES = 1, PIN_OUT_NO = 2, PIN_OUT_SKIP = 3;

    private const string Skips = "TUT_SKIP_FLAG";

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CHECK) return;
        var hub = GameManager.Instance;
        bool open = hub.IsTutorial && GlobalVars.BtlID.Get() == 0;
        if (open) hub.UpdateTutorialStep();
        if (open && int.TryParse(FlowNode_Variable.Get("PLAYNEW_DEBUG_QUEST_CLEAR"), CultureInfo.InvariantCulture, out int cleared) && cleared != 0) Answer(plays: false);
        else if (!open || hub.TutorialStep != 0 || PlayerPrefsUtility.GetInt(Skips, -1) != -1) ActivateOutputLinks(PIN_OUT_SKIP);
        else BackHandler.StayOpen(UIUtility.ConfirmBox(LocalizedText.Get("sys.PLAYTUTORIAL"), _ => Answer(plays: true), _ => Answer(plays: false), null, false, -1,
            LocalizedText.Get("sys.CMD_YES"), LocalizedText.Get("sys.CMD_NO")));
    }

    private void Answer(bool plays)
    {
        PlayerPrefsUtility.SetInt(Skips, plays ? 0 : 1, IsSave: true); // nobody is asked twice, whatever happens to the game
        ActivateOutputLinks(plays ? PIN_OUT_YES : PIN_OUT_NO);
    }
}

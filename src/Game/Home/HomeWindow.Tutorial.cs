namespace VIDA;

// Until the tutorial is over, it decides where the player goes, and nothing else is announced.
public partial class HomeWindow
{
    private const string BeginnerRoom = "BeginnerTop";

    private static bool TutorialLeadsToBeginnerRoom => GameManager.Instance.GetNextTutorialStep() is "ShowBeginnerMansionButton" or "ShowBeginnerMansion";

    private sealed class State_Tutorial : State<HomeWindow>
    {
        public override void Begin(HomeWindow self)
        {
            var game = GameManager.Instance;
            game.ResumeTutorialUlmy();
            string? step = game.GetNextTutorialStep();
            if (step is "Home_Ulmy" or "ShowMissionDetailsButton" or "ShowStartTutorialUnitsDialog" or "ShowQuestButton" or "ShowStartTutorialDialog")
                DebugUtility.Log("Entering home tutorial");
            self.Fire(PIN_OUT_SHOW_TUTORIAL);
            string? dialog = step switch
            {
                "ShowStartTutorialDialog" => "UlmyTutDialogBox",
                "ShowStartTutorialUnitsDialog" => "UlmyUnitTutDialogBox",
                "TutorialEnd" => "UlmyTutorialEnd",
                _ => null,
            };
            if (dialog is not null) GlobalEvent.Invoke(dialog, this);
        }

        public override void Update(HomeWindow self)
        {
            if (self.mDesirdSceneSet && !CriticalSection.IsActive) self.mStateMachine!.GotoState<State_ChangeScene>();
        }
    }
}

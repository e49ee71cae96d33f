namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Prepares the display for aiming.</summary>
    private class State_PreSelectTargetV2 : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.UIParam_TargetValid = false;
            self.mSkillNamePlate.OrNull()?.Close(); // it would read as the name of what is aimed here
            self.mBattleUI!.OnVersusStart();
            self.mBattleUI.OnTargetSelectStart();
            self.GotoState_WaitSignal<State_SelectTargetV2>();
        }
    }

    /// <summary>Prepares the display for looking round.</summary>
    private class State_PreMapviewV2 : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.UIParam_TargetValid = false;
            self.mBattleUI!.OnMapStart();
            self.GotoState_WaitSignal<State_SelectTargetV2>();
        }
    }

    /// <summary>Prepares the display for choosing whom to throw.</summary>
    private class State_PreThrowTargetSelect : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.UIParam_TargetValid = false;
            self.mBattleUI!.OnThrowTargetSelectStart();
            self.mBattleUI.OnVersusStart();
            self.GotoState_WaitSignal<State_ThrowTargetSelect>();
        }
    }
}

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The same quest again: first the player chooses who comes along.</summary>
    private sealed class State_Restart_SelectSupport : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.mOnRequestStateChange = OnStateChange;
            self.BattleUI?.OnSupportSelectStart();
        }

        public override void End(SceneBattle self) => self.mOnRequestStateChange = null;

        private void OnStateChange(StateTransitionTypes type)
        {
            if (type == StateTransitionTypes.Back)
            {
                self.GotoState<State_ExitQuest>();
                return;
            }
            GlobalVars.SelectedFriendID = GlobalVars.SelectedSupport.Get()?.FUID;
            self.GotoState<State_RestartQuest>();
        }
    }
}

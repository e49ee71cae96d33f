namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The unit stands on a cell where it can set something off.</summary>
    private class State_SelectGridEventV2 : State_Choice
    {
        public override void Begin(SceneBattle self)
        {
            self.InterpCameraTargetToCurrent();
            self.mOnRequestStateChange = OnStateChange;
            self.mBattleUI!.OnGridEventSelectStart();
        }

        public override void End(SceneBattle self) => self.mOnRequestStateChange = null;

        private void OnStateChange(StateTransitionTypes type)
        {
            if (type == StateTransitionTypes.Back)
            {
                self.mBattleUI!.OnGridEventSelectEnd();
                self.GotoMapCommand();
                return;
            }
            if (!self.ApplyUnitMovement()) return;
            var unit = self.Core.CurrentUnit!;
            if (self.Core.ExecuteEventTriggerOnGrid(unit, EEventTrigger.ExecuteOnGrid)) self.SendInputGridEvent(unit);
            self.GotoState_WaitSignal<State_WaitForLog>();
        }
    }
}

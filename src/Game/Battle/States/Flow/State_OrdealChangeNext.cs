using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The next team takes over while the screen is dark.</summary>
    private class State_OrdealChangeNext : State<SceneBattle>
    {
        private bool mIsFinished;

        public override void Begin(SceneBattle self) => self.StartTask(StepOrdealChangeNextTeam(self));

        public override void Update(SceneBattle self)
        {
            if (!mIsFinished) return;
            self.RemoveLog();
            self.GotoState<State_WaitForLog>();
        }

        private IEnumerator StepOrdealChangeNextTeam(SceneBattle self)
        {
            while (self.IsCameraMoving) yield return null;
            GameUtility.FadeOut(1);
            while (GameUtility.IsScreenFading) yield return null;
            self.CloseBattleUI();
            foreach (var unit in self.Core.Player)
                if (!unit.IsDead && !unit.IsUnitFlag(EUnitFlag.OtherTeam)) self.RemoveFigure(unit);
            self.Core.OrdealChangeNext();
            self.RefreshJumpSpots();
            foreach (var unit in self.Core.Player) self.FindUnitController(unit)?.UpdateBadStatus();
            UnitQueue.Instance.OrNull()?.Refresh(0);
            GameUtility.FadeIn(1);
            while (GameUtility.IsScreenFading) yield return null;
            mIsFinished = true;
        }
    }
}

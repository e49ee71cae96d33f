namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The player chooses a skill of an ability.</summary>
    private class State_SelectSkillV2 : State_Choice
    {
        private UnitAbilitySkillList? mSkillList;

        public override void Begin(SceneBattle self)
        {
            var unit = self.Core.CurrentUnit!;
            if (self.FindUnitController(unit) is { } figure)
            {
                self.InterpCameraTarget(figure);
                figure.Transform.Rotation = figure.CalcUnitDirectionFromRotation().ToRotation();
            }
            mSkillList = self.mBattleUI!.SkillWindow;
            if (mSkillList) mSkillList!.OnSelectSkill = OnSelectSkill;
            self.mOnRequestStateChange = OnStateChange;
            self.StepToNear(unit);
            self.ShowActingPlate(); // with the jewels that the skills are paid with
        }

        public override void End(SceneBattle self)
        {
            self.mOnRequestStateChange = null;
            if (mSkillList) mSkillList!.OnSelectSkill = null;
            self.mBattleUI.OrNull()?.TargetMain.OrNull()?.Close();
        }

        private void OnSelectSkill(SkillData skill)
        {
            self.mBattleUI!.OnSkillSelectEnd();
            self.GotoSelectTarget(skill, self.GotoSkillSelect, self.OnSelectSkillTarget);
        }

        private void OnStateChange(StateTransitionTypes type)
        {
            self.mBattleUI!.OnSkillSelectEnd();
            if (type == StateTransitionTypes.Back) self.GotoMapCommand();
        }
    }
}

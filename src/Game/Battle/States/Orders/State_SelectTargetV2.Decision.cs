namespace VIDA;

public partial class SceneBattle
{
    private partial class State_SelectTargetV2
    {
        private void OnYesNoSelect(bool yes)
        {
            var request = self.mTargetSelectorParam;
            bool asks = yes && self.UIParam_TargetValid && request.Item is null && NeedsTargetKakunin(mUnit);
            if (!asks) ResetHPGaugeYosouDamage();
            if (!yes)
            {
                UI.OnTargetSelectEnd();
                UI.HideTargetWindows(); // before what comes next shows its own
                if (request.IsThrowTargetSelect)
                {
                    self.GotoState_WaitSignal<State_PreThrowTargetSelect>();
                    return;
                }
                request.OnCancel?.Invoke();
            }
            else if (self.UIParam_TargetValid && request.Item is not null)
            {
                UI.OnTargetSelectEnd();
                (request.OnAccept as SelectTargetPositionWithItem)?.Invoke(mTargetPosition.x, mTargetPosition.y, request.Item);
                UI.HideTargetWindows();
            }
            else if (self.UIParam_TargetValid && request.Skill is { } skill)
            {
                bool stands = skill.EffectType == SkillEffectTypes.Changing && Here == new IntVector2(mUnit.x, mUnit.y);
                if (asks) StartTargetKakunin();
                else Accept(skill.IsForceUnitLock() && skill.SkillParam.range_max == 0);
                if (stands) (self.mCurrentUnitStartX, self.mCurrentUnitStartY) = (mUnit.x, mUnit.y);
                if (mTargetAreaGridMap is not null)
                    self.mSkillDirectionByKouka = self.GetSkillDirectionByTargetArea(mUnit, mUnit.x, mUnit.y, mTargetAreaGridMap);
                if (asks) return;
            }
            UI.OnVersusEnd();
        }

        private void DropOrder()
        {
            if (Skill is null)
            {
                OnMapExitSelect();
                return;
            }
            self.mSkillTargetWindow.OrNull()?.Hide();
            (self.mTargetSelectorParam.OnCancel, self.mTargetSelectorParam.IsThrowTargetSelect) = (self.GotoMapCommand, false);
            OnYesNoSelect(false);
        }

        private void Accept(bool unitLock)
        {
            var request = self.mTargetSelectorParam;
            Core.SetManualPlayFlag();
            UI.OnTargetSelectEnd();
            (request.OnAccept as SelectTargetPositionWithSkill)?.Invoke(mTargetPosition.x, mTargetPosition.y, request.Skill!, unitLock);
            UI.HideTargetWindows();
        }

        /// <summary>A skill that takes time may follow the unit that it is aimed at, or stay on its cell.</summary>
        private bool NeedsTargetKakunin(Unit unit)
        {
            if (Skill is not { } skill || !skill.IsCastSkill() || !skill.IsEnableUnitLockTarget()) return false;
            var target = At(unit, Here, () => Core.FindUnitAtGrid(mTargetPosition.x, mTargetPosition.y));
            return target is not null && (target.IsNormalSize || mTargetPosition == new IntVector2(target.x, target.y)) &&
                Core.CheckSkillTarget(unit, target, skill);
        }

        private void StartTargetKakunin()
        {
            if (self.mSkillTargetWindow.OrNull() is not { } window) return;
            window.OnCancel = window.Hide;
            window.OnTargetSelect = OnSelectTargetMode;
            window.Show();
        }

        private void OnSelectTargetMode(bool targetIsGrid)
        {
            ResetHPGaugeYosouDamage();
            self.mSkillTargetWindow!.Hide();
            Accept(!targetIsGrid);
            UI.OnVersusEnd();
        }

        private void OnMapExitSelect()
        {
            ResetHPGaugeYosouDamage();
            UI.OnTargetSelectEnd();
            UI.HideTargetWindows(); // before the turn shows its own
            self.mTargetSelectorParam.OnCancel?.Invoke();
            self.RestoreCameraDistance();
            UI.OnMapViewEnd();
        }
    }
}

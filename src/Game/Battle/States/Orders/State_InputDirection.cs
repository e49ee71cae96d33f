using ArrowStates = VIDA.DirectionArrow.ArrowStates;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The player chooses where the unit faces, and so ends its turn.</summary>
    private class State_InputDirection : State<SceneBattle>
    {
        private const float SwipeSpeed = 5;
        private const string DirectionTutorial = "UlmyDirectionSelectTutorial", ChosenSound = "SE_0003";

        private readonly DirectionArrow?[] mArrows = new DirectionArrow?[4];
        private int mSelectedDirection = -1;
        private Unit mCurrentUnit = null!;
        private TacticsUnitController? mController;
        private bool mIsStepEnd;
        private bool mCancelButtonActive = true;

        private UnitCommands? Commands => self.mBattleUI.OrNull()?.CommandWindow;

        private Button? CancelButton => Commands?.CancelButton.OrNull()?.InChildren<Button>(inactive: true);

        public override void Begin(SceneBattle self)
        {
            mCurrentUnit = self.Core.CurrentUnit!;
            mController = self.FindUnitController(mCurrentUnit);
            self.ToggleRenkeiAura(false);
            if (mController)
            {
                mController!.AutoUpdateRotation = true;
                TellTriggers(self);
                if (GlobalVars.SelectedQuestID == "QE_OP_0002" && mCurrentUnit.UniqueName == "logi" && mCurrentUnit.TurnCount == 1)
                    GlobalEvent.Invoke(DirectionTutorial, null);
                self.InterpCameraTarget(mController);
            }
            self.HideAllHPGauges();
            self.HideAllUnitOwnerIndex();
            if (CancelButton is { } cancel)
            {
                mCancelButtonActive = cancel.Interactable;
                cancel.Interactable = mCurrentUnit.IsEnableMoveCondition() || mCurrentUnit.IsEnableActionCondition();
            }
            GameUtility.SetGameObjectActive(Commands?.OKButton, true);
            self.m_AllowCameraRotation = true;
            if (!mController) return;
            self.StepToNear(mCurrentUnit);
            self.Core.Face(mController!.CalcUnitDirectionFromRotation());
        }

        public override void Update(SceneBattle self)
        {
            self.Core.IsAutoBattle = self.Core.RequestAutoBattle;
            if (!mIsStepEnd && mController is not { isIdle: false })
            {
                OnStepEnd(self);
                mIsStepEnd = true;
            }
            if (self.Core.IsAutoBattle)
            {
                SelectDirection(mCurrentUnit.Direction);
                return;
            }
            if (Clock.Scale <= 0 || !self.mTouchController) return;
            var swipe = self.mTouchController!.WorldSpaceVelocity;
            if (DeviceInput.Arrows != default && Camera.Main is { } camera)
                swipe = GroundAxes.Of(camera.Transform.Right, camera.Transform.Forward, DeviceInput.Arrows);
            else if (swipe.Length() <= SwipeSpeed) return;
            swipe = Vector2.Normalize(swipe);
            self.Core.Face((EUnitDirection)TacticsUnitController.CalcUnitDirection(swipe.X, swipe.Y));
            UpdateArrows();
        }

        public override void End(SceneBattle self)
        {
            self.mBattle?.SetManualPlayFlag();
            if (Commands is { } commands) commands.OnYesNoSelect -= OnYesNoSelect;
            for (int i = 0; i < mArrows.Length; i++)
                if (i != mSelectedDirection && mArrows[i]) mArrows[i]!.State = ArrowStates.Close;
            if (CancelButton is { } cancel) cancel.Interactable = mCancelButtonActive;
            self.mOnScreenClick = null;
            self.mOnRequestStateChange = null;
            self.m_AllowCameraRotation = false;
        }

        /// <summary>Ends the turn.</summary>
        public void SelectDirection(EUnitDirection dir)
        {
            self.ApplyUnitMovement();
            if (mArrows[(int)dir])
            {
                mArrows[(int)dir]!.State = ArrowStates.Press;
                MySound.Instance.PlaySEOneShot(ChosenSound);
            }
            mSelectedDirection = (int)dir;
            self.mBattleUI!.OnInputDirectionEnd();
            self.SendInputUnitEnd(mCurrentUnit, dir);
            self.Core.CommandWait(dir);
            self.GotoState_WaitSignal<State_WaitForLog>();
        }

        private void OnStepEnd(SceneBattle self)
        {
            self.mOnScreenClick = OnScreenClick;
            if (self.DirectionArrowTemplate.OrNull() is { } template && mController)
            {
                for (int i = 0; i < mArrows.Length; i++)
                {
                    var rotation = ((EUnitDirection)i).ToRotation();
                    var place = Vector3.Transform(template.Transform.Position, rotation) + mController!.Transform.Position;
                    mArrows[i] = Objects.Copy(template, place, rotation).Get<DirectionArrow>();
                }
            }
            UpdateArrows();
            self.mOnRequestStateChange = OnStateChange;
            if (Commands is { } commands) commands.OnYesNoSelect += OnYesNoSelect;
            if (mController) TellTriggers(self);
        }

        private void TellTriggers(SceneBattle self)
        {
            foreach (var trigger in self.mTutorialTriggers ?? []) trigger.OnSelectDirectionStart(mCurrentUnit, mCurrentUnit.TurnCount);
        }

        private void UpdateArrows()
        {
            for (int i = 0; i < mArrows.Length; i++)
            {
                if (!mArrows[i]) continue;
                mArrows[i]!.Direction = (EUnitDirection)i;
                mArrows[i]!.State = (int)mCurrentUnit.Direction == i ? ArrowStates.Hilit : ArrowStates.Normal;
            }
        }

        private void OnScreenClick(Vector2 position)
        {
            if (Camera.Main is not { } camera) return;
            int nearest = -1;
            float best = Viewport.Height / 5;
            for (int i = 0; i < mArrows.Length; i++)
            {
                if (!mArrows[i]) continue;
                var point = camera.ToScreen(mArrows[i]!.Transform.Position);
                float distance = Vector2.Distance(new(point.X, point.Y), position);
                if (distance < best) (nearest, best) = (i, distance);
            }
            if (nearest < 0) return;
            UlmyHighlightObject.Instance().OrNull()?.GridSelected(-1, -1);
            SelectDirection((EUnitDirection)nearest);
        }

        private void OnYesNoSelect(bool yes)
        {
            if (!yes)
            {
                self.mBattleUI!.OnInputDirectionEnd();
                self.ToggleRenkeiAura(true);
                self.GotoMapCommand();
                return;
            }
            var unit = mCurrentUnit;
            SelectDirection(unit.Direction);
            self.Core.MapCommandEnd(unit);
            self.SendInputEntryBattle(EBattleCommand.Wait, unit, null, null, null, unit.x, unit.y, false);
        }

        private void OnStateChange(StateTransitionTypes type)
        {
            if (type != StateTransitionTypes.Back) return;
            self.mBattleUI!.OnInputDirectionEnd();
            self.GotoMapCommand();
        }
    }
}

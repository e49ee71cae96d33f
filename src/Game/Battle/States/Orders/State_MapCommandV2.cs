using CommandTypes = VIDA.UnitCommands.CommandTypes;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>
    /// The player commands a unit. Its figure may walk about before an order is given; what the player chooses meanwhile waits
    /// until the figure stands.
    /// </summary>
    private class State_MapCommandV2 : State<SceneBattle>
    {
        private Unit? mQueuedTarget;
        private CommandTypes mQueuedCommand;
        private object? mSelectedAbility;
        private bool mShouldRefreshCommands;
        private bool mMoved;
        private int mStartX, mStartY;
        private Unit mCurrentUnit = null!;
        private int mHotTargets;
        private TacticsUnitController mCurrentController = null!;

        private IntVector2 Cell => self.CalcCoord(mCurrentController.CenterPosition);

        public override void Begin(SceneBattle self)
        {
            mCurrentUnit = self.Core.CurrentUnit!;
            (mStartX, mStartY) = (mCurrentUnit.x, mCurrentUnit.y);
            mCurrentController = self.FindUnitController(mCurrentUnit)!;
            self.InterpCameraTarget(mCurrentController);
            self.mTouchController!.IgnoreCurrentTouch();
            mCurrentController.ResetHPGauge();
            if (self.mBattleUI!.CommandWindow is { } window)
            {
                window.OnCommandSelect = OnCommandSelect;
                window.OnUnitChgSelect = OnUnitChgSelect;
            }
            self.m_AllowCameraRotation = true;
            self.m_AllowCameraTranslation = false;
            self.ShowAllHPGauges();
            if (!mCurrentUnit.IsUnitFlag(EUnitFlag.Moved))
            {
                self.ShowWalkableGrids(self.CreateCurrentAccessMap(), GRIDLAYER_MOVABLE);
                self.mMoveInput = new VirtualStickInput { SceneOwner = self, OnAttackTargetSelect = OnTargetSelect };
                self.mMoveInput.Start();
            }
            else if (mCurrentUnit.IsUnitFlag(EUnitFlag.isOnceAgain))
            {
                self.RecalcAttackTargets(Cell.x, Cell.y, out var range);
                if (range is not null) self.mTacticsSceneRoot!.ShowGridLayer(GRIDLAYER_SHATEI, range, GameSettings.Instance.Colors.AttackArea, true);
            }
            ShowNext(self);
            self.ShowActingPlate();
        }

        public override void Update(SceneBattle self)
        {
            if (self.mMoveInput is { } input)
            {
                input.Update();
                if (self.mMoveInput != input) return; // what it heard led on to another state
                self.ReflectUnitChgButton(mCurrentUnit, true);
                NoticeMove(self);
                NoticeTargets(self);
                self.OnGimmickUpdate();
                if (input.IsBusy)
                {
                    mShouldRefreshCommands = true;
                    return;
                }
            }
            if (!self.IsPause())
            {
                self.Core.IsAutoBattle = self.Core.RequestAutoBattle;
                if (self.Core.IsAutoBattle)
                {
                    HandOver(self);
                    return;
                }
            }
            if (mShouldRefreshCommands)
            {
                mShouldRefreshCommands = false;
                self.RefreshMapCommands();
            }
            if (mQueuedTarget is { } target)
            {
                mQueuedTarget = null;
                IfMayStop(() => SelectTarget(target));
            }
            else if (mQueuedCommand != CommandTypes.None)
            {
                var command = mQueuedCommand;
                mQueuedCommand = CommandTypes.None;
                IfMayStop(() => SelectCommand(command, mSelectedAbility));
            }
        }

        public override void End(SceneBattle self)
        {
            self.mMoveInput?.End();
            self.mMoveInput = null;
            self.m_AllowCameraRotation = self.m_AllowCameraTranslation = false;
            if (self.mBattleUI.OrNull() is not { } ui) return;
            if (ui.CommandWindow is { } window) (window.OnCommandSelect, window.OnUnitChgSelect) = (null, null);
            ui.TargetMain.OrNull()?.Close();
        }

        private bool IsBusy => self.mMoveInput is { IsBusy: true };

        private void OnTargetSelect(Unit target)
        {
            if (mQueuedTarget is not null || mQueuedCommand != CommandTypes.None) return;
            if (IsBusy) mQueuedTarget = target;
            else IfMayStop(() => SelectTarget(target));
        }

        private void OnCommandSelect(CommandTypes command, object? ability)
        {
            if (mQueuedTarget is not null) return;
            if (IsBusy) (mQueuedCommand, mSelectedAbility) = (command, ability);
            else IfMayStop(() => SelectCommand(command, ability));
        }

        private void OnUnitChgSelect()
        {
            self.ReflectUnitChgButton(mCurrentUnit, true);
            if (self.mBattleUI!.CommandWindow is not { IsEnableUnitChgButton: true, IsActiveUnitChgButton: true }) return;
            self.mBattleUI.OnCommandSelect();
            self.GotoUnitChgSelect();
        }

        private void IfMayStop(Action order)
        {
            if (self.ApplyUnitMovement(test: true))
            {
                order();
                return;
            }
            UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.MOVE_BLOCKED"), null);
            self.mMoveInput?.Reset(); // or each order would meet the same refusal
        }

        private void SelectTarget(Unit target)
        {
            var (cell, skill) = (Cell, mCurrentUnit.GetAttackSkill()!);
            RefreshFor(cell);
            var range = self.Core.CreateSelectGridMap(mCurrentUnit, cell.x, cell.y, skill);
            if (self.Core.IsValidForcedTargeting(mCurrentUnit, cell.x, cell.y, skill) && target != mCurrentUnit.FtgtFromActiveUnit) return;
            if (!BattleCore.IsTargetUnitForGridMap(target, range) || !self.Core.CheckSkillTarget(mCurrentUnit, target, skill)) return;
            self.mBattleUI!.OnCommandSelect();
            self.GotoSelectTarget(skill, self.GotoMapCommand, self.OnSelectAttackTarget, target);
        }

        private void SelectCommand(CommandTypes command, object? ability)
        {
            var cell = Cell;
            if (self.Core.IsMultiPlay && command is >= CommandTypes.Attack and <= CommandTypes.End)
            {
                if (command is CommandTypes.Attack or CommandTypes.Ability) self.ExtentionMultiInputTime(false);
                else if (command == CommandTypes.Map) self.ExtentionMultiInputTime(true);
                self.mInGameMenu.OrNull()?.MultiAutoDisplay(false);
            }
            RefreshFor(cell);
            if (command == CommandTypes.Gimmick &&
                !self.Core.CheckGridEventTrigger(mCurrentUnit, self.Core.CurrentMap![cell.x, cell.y], EEventTrigger.ExecuteOnGrid)) return;

            if (command == CommandTypes.Attack && !self.HasAttackTarget)
            {
                self.PopupNote(self.FindUnitController(mCurrentUnit), LocalizedText.Get("sys.NOBODY_IN_REACH"));
                return;
            }

            self.mBattleUI!.OnCommandSelect();
            switch (command)
            {
                case CommandTypes.Move:
                    self.GotoInputMovement();
                    break;
                case CommandTypes.Attack:
                    self.GotoSelectAttackTarget();
                    break;
                case CommandTypes.Ability:
                    self.UIParam_CurrentAbility = ability as AbilityData;
                    self.GotoSkillSelect();
                    break;
                case CommandTypes.Item:
                    self.GotoItemSelect();
                    break;
                case CommandTypes.Gimmick:
                    self.GotoState_WaitSignal<State_SelectGridEventV2>();
                    break;
                case CommandTypes.Map:
                    self.GotoMapViewMode();
                    break;
                case CommandTypes.End:
                    self.HideGrid();
                    self.mBattleUI.OnInputDirectionStart();
                    self.GotoState_WaitSignal<State_InputDirection>();
                    break;
            }
        }

        // What the unit gets from its neighbours depends on where it stands.
        private void RefreshFor(IntVector2 cell)
        {
            self.Core.TryCell(cell.x, cell.y);
            self.Core.CacheClearForcedTargeting();
        }

        private void NoticeMove(SceneBattle self)
        {
            if (mMoved || Cell == new IntVector2(mStartX, mStartY)) return;
            mMoved = true;
            self.SendInputMoveStart(mCurrentUnit);
            foreach (var trigger in self.mTutorialTriggers ?? []) trigger.OnUnitMoveStart(mCurrentUnit, mCurrentUnit.TurnCount);
            if (self.Core.IsMultiPlay) self.ExtentionMultiInputTime(true);
        }

        private void NoticeTargets(SceneBattle self)
        {
            if (self.mNumHotTargets == mHotTargets) return;
            mHotTargets = self.mNumHotTargets;
            ShowNext(self);
            if (mHotTargets == 0) return;
            foreach (var trigger in self.mTutorialTriggers ?? [])
                trigger.OnHotTargetsChange(mCurrentUnit, self.mHotTargets[0].Unit!, mCurrentUnit.TurnCount);
        }

        private static void ShowNext(SceneBattle self)
        {
            if (self.mBattleUI!.CommandWindow is { } window) window.FoeInReach = self.mNumHotTargets > 0;
        }

        // The machine goes on from where the unit really is.
        private void HandOver(SceneBattle self)
        {
            mCurrentController.Transform.Position = self.CalcGridCenter(mCurrentUnit.x, mCurrentUnit.y);
            self.SetCameraTarget(mCurrentController);
            self.HideAllHPGauges();
            self.HideAllUnitOwnerIndex();
            self.CloseBattleUI();
            self.OnGimmickUpdate();
            self.SendAuto(false);
            self.GotoState_WaitSignal<State_MapCommandAI>();
        }
    }
}

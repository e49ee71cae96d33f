namespace VIDA;

public partial class SceneBattle
{
    /// <summary>
    /// The player aims a skill at a unit or a cell, or looks round when there is no skill. Everything counts from where the
    /// acting unit's figure stands, which may be elsewhere than its unit.
    /// </summary>
    private partial class State_SelectTargetV2 : State<SceneBattle>
    {
        private readonly List<TacticsUnitController> mTargets = new(32);
        private readonly DragCycle mCycle = new();
        private TacticsUnitController? mSelectedTarget;

        /// <summary>Where the skill can be aimed, and what it would hit there.</summary>
        private GridMap<bool>? mTargetGrids, mTargetAreaGridMap;

        /// <summary>The player aims at cells rather than at units.</summary>
        private bool mSelectGrid = true;
        private IntVector2 mTargetPosition, mSelectGridPosition;

        /// <summary>The chosen cell stays when a unit comes into focus.</summary>
        private bool mIsNotGridChange;

        /// <summary>What was foreseen last would help nobody.</summary>
        private bool mIsWasted;

        /// <summary>The map is dragged: the cell in its middle is the chosen one.</summary>
        private bool mDragSelectGrid;

        private Unit mUnit = null!;

        private FlowNode_BattleUI UI => self.mBattleUI!;
        private BattleCore Core => self.Core;
        private SkillData? Skill => self.mTargetSelectorParam.Skill;

        /// <summary>Where the acting unit's figure stands.</summary>
        private IntVector2 Here => self.FindUnitController(mUnit) is { } figure ? self.CalcCoord(figure.CenterPosition) : new(mUnit.x, mUnit.y);

        public override void Begin(SceneBattle self)
        {
            mUnit = Core.CurrentUnit!;
            self.mSelectedTarget = mUnit;
            bool freeCamera = Skill is { } skill ? Aim(skill) : LookRound();
            freeCamera &= self.mTargetSelectorParam.AllowTargetChange;
            ListenToClicks();
            self.m_AllowCameraRotation = self.m_AllowCameraTranslation = freeCamera;
            if (self.mTargetSelectorParam.DefaultTarget is { } target) FocusDefault(target);
            if (UI.CommandWindow is { } commands)
            {
                commands.OnYesNoSelect += OnYesNoSelect;
                commands.OnMapExitSelect += OnMapExitSelect;
            }
            self.mTouchController!.OnDragDelegate += OnDrag;
            self.mTouchController.OnDragEndDelegate += OnDragEnd;
            if (UI.TargetSub.OrNull() is { } plate)
            {
                plate.SetTargetArrows(OnNextTargetClick, OnPrevTargetClick, true);
                SetTargetSubArrow(mTargets.Count);
            }
            self.StepToNear(mUnit);
            self.OnGimmickUpdate();
        }

        public override void Update(SceneBattle self)
        {
            if (self.IsOrderDropped)
            {
                DropOrder();
                return;
            }
            int step = mCycle.Update(self.mTouchController!.Velocity.Y);
            if (step != 0 && Skill is not null) ShiftTarget(step);
            if (!mDragSelectGrid || self.mDesiredCameraTargetSet) return;
            var map = Core.CurrentMap!;
            var middle = self.mCameraTarget;
            int x = Math.Clamp((int)MathF.Floor(middle.X), 0, map.Width), y = Math.Clamp((int)MathF.Floor(middle.Z), 0, map.Height);
            if (new IntVector2(x, y) != mTargetPosition && map[x, y] is { } cell) OnFocusGrid(cell, false);
        }

        public override void End(SceneBattle self)
        {
            UI.TargetSub.OrNull()?.SetTargetArrows(OnNextTargetClick, OnPrevTargetClick, false);
            self.SetOrderButtonEnable(true);
            if (UI.CommandWindow is { } commands)
            {
                commands.OnYesNoSelect -= OnYesNoSelect;
                commands.OnMapExitSelect -= OnMapExitSelect;
            }
            self.mTouchController!.OnDragDelegate -= OnDrag;
            self.mTouchController.OnDragEndDelegate -= OnDragEnd;
            self.HideUnitMarkers(false);
            self.m_AllowCameraRotation = self.m_AllowCameraTranslation = false;
            self.mOnUnitFocus = null;
            self.mOnUnitClick = null;
            self.mOnGridClick = null;
            if (Skill is { IsTargetTeleport: true }) MarkBlocked(null);
            if (self.mIsBackSelectSkill)
            {
                for (int layer = GRIDLAYER_MOVABLE; layer <= GRIDLAYER_KOUKA; layer++) self.mTacticsSceneRoot!.HideGridLayer(layer);
            }
            else
            {
                self.HideGrid();
            }
            self.SetUnitUiHeight(Core.CurrentUnit);
        }

        // Shows where the skill reaches and finds whom to aim it at. Answers whether the player may move the camera.
        private bool Aim(SkillData skill)
        {
            var here = Here;
            mSelectGrid = skill.IsAreaSkill() || skill.IsTargetGridNoUnit || skill.IsTargetValidGrid;
            var range = mTargetGrids = Core.CreateSelectGridMap(mUnit, here.x, here.y, skill);
            bool freeCamera = mSelectGrid;
            if (!mSelectGrid)
            {
                var candidates = At(mUnit, here, () => Core.CreateAttackTargets(mUnit, skill, false));
                freeCamera = candidates.Count == 0;
                foreach (var unit in candidates)
                {
                    if (unit.IsDead || unit is { IsBreakObj: true, IsBreakDispUI: false } || !BattleCore.IsTargetUnitForGridMap(unit, range)) continue;
                    if (self.FindUnitController(unit) is { } figure) mTargets.Add(figure);
                }
            }
            ref var request = ref self.mTargetSelectorParam;
            bool found = false;
            if (request.DefaultTarget is null)
            {
                request.DefaultTarget = IsValidForcedTargeting(null) ? ForcedTarget() : FindDefaultTarget(skill, range);
                found = request.DefaultTarget is not null;
            }
            self.mTacticsSceneRoot!.ShowGridLayer(GRIDLAYER_SHATEI, range, GameSettings.Instance.Colors.AttackArea, true);
            self.ShowCastSkill();
            if (!found && request.AllowTargetChange && request.DefaultTarget is not { IsBreakObj: true, IsBreakDispUI: false } &&
                Core.CurrentMap![here.x, here.y] is { } cell) OnFocusGrid(cell, true);
            return freeCamera;
        }

        private bool LookRound()
        {
            var here = Here;
            self.ShowWalkableGrids(At(mUnit, here, () => Core.CreateMoveMap(mUnit)), GRIDLAYER_MOVABLE);
            HilitNormalAttack(mUnit, false);
            self.InterpCameraDistance(GameSettings.Instance.GameCamera_MapDistance);
            if (Core.CurrentMap![mUnit.x, mUnit.y] is { } cell) OnFocusGrid(cell, false);
            foreach (var unit in Core.Units)
            {
                if ((!unit.IsGimmick || unit.IsBreakObj) && !unit.IsDead && self.FindUnitController(unit) is { } figure) mTargets.Add(figure);
            }
            return true;
        }

        private Unit? ForcedTarget()
        {
            var forcing = mUnit.FtgtFromActiveUnit;
            if (mSelectGrid || mTargets.Exists(figure => figure.Unit == forcing)) return forcing;
            self.UIParam_TargetValid = false;
            SetYesButtonEnable(false);
            return null;
        }

        private Unit? FindDefaultTarget(SkillData skill, GridMap<bool> range)
        {
            bool isEnemy = mUnit.Side == EUnitSide.Enemy;
            var (own, foes) = isEnemy ? (EUnitSide.Enemy, EUnitSide.Player) : (EUnitSide.Player, EUnitSide.Enemy);
            return skill.SkillParam.target switch
            {
                ESkillTarget.Self or ESkillTarget.SelfSide => Best(own),
                ESkillTarget.EnemySide => Best(foes),
                ESkillTarget.UnitAll or ESkillTarget.NotSelf => Best(foes) ?? OtherThanHere(Best(own)) ?? Best(EUnitSide.Neutral),
                ESkillTarget.GridNoUnit or ESkillTarget.ValidGrid => mUnit,
                ESkillTarget.SelfSideNotSelf => Best(own, true),
                _ => null,
            };

            Unit? Best(EUnitSide side, bool notSelf = false) => self.FindTarget(mUnit, skill, range, side, notSelf);

            Unit? OtherThanHere(Unit? unit) =>
                unit is not null && (skill.IsSelfTargetSelect() || unit.x != mUnit.x || unit.y != mUnit.y) ? unit : null;
        }

        private void ListenToClicks()
        {
            if (!self.mTargetSelectorParam.AllowTargetChange) return;
            if (mSelectGrid)
            {
                self.mOnUnitClick = null;
                self.mOnGridClick = OnClickGrid;
                mTargetPosition = new((int)MathF.Floor(self.mCameraTarget.X), (int)MathF.Floor(self.mCameraTarget.Z));
            }
            else
            {
                self.mOnUnitClick = OnClickUnit;
            }
            self.mOnUnitFocus = OnFocus;
        }

        private void FocusDefault(Unit target)
        {
            bool valid = Skill is not { IsTargetGridNoUnit: true };
            if (self.FindUnitController(target) is { } figure)
            {
                var cell = self.CalcCoord(figure.CenterPosition);
                if (IsValidForcedTargeting(null))
                {
                    mIsNotGridChange = mSelectGrid;
                    if (mSelectGrid) mSelectGridPosition = mTargetPosition = cell;
                    mSelectGrid = false;
                    OnFocus(figure, null);
                }
                else if (mSelectGrid)
                {
                    if (Core.CurrentMap![cell.x, cell.y] is { } grid) OnFocusGrid(grid, false);
                }
                else
                {
                    OnFocus(figure, null);
                }
                HilitArea(cell.x, cell.y);
                self.InterpCameraTarget(figure);
                if (Skill is { IsTargetValidGrid: true })
                {
                    self.mFocusedUnit = self.mMapModeFocusedUnit = figure;
                    valid = IsGridSelectable(target);
                }
            }
            bool leaps = Skill is { IsTargetTeleport: true };
            if (leaps) valid &= Lands(Skill!, target);
            self.UIParam_TargetValid = valid;
            SetYesButtonEnable(valid, target);
        }

        private void OnClickGrid(Grid cell)
        {
            if (!IsValidForcedTargeting(null)) self.InterpCameraTarget(self.CalcGridCenter(cell));
            OnFocusGrid(cell, false);
        }

        private void OnClickUnit(TacticsUnitController controller)
        {
            if (mIsNotGridChange || !IsValidForcedTargeting(controller.Unit)) self.InterpCameraTarget(controller);
            self.mFocusedUnit = self.mMapModeFocusedUnit = controller;
            OnFocus(controller, null);
        }

        private void OnNextTargetClick(GameObject go) => ShiftTarget(1);

        private void OnPrevTargetClick(GameObject go) => ShiftTarget(-1);

        private void ShiftTarget(int delta)
        {
            if (mTargets.Count == 0) return;
            int index = Math.Max(mTargets.IndexOf((Skill is null ? self.mMapModeFocusedUnit : self.mFocusedUnit)!), 0);
            OnClickUnit(mTargets[(index + delta + mTargets.Count) % mTargets.Count]);
            BattleUnitDetail.Instance.OrNull()?.Refresh(self.mFocusedUnit.OrNull()?.Unit);
        }

        private void OnDrag()
        {
            mCycle.Drag(self.mTouchController!.Velocity.Y, !mSelectGrid && mTargets.Count > 0);
            mDragSelectGrid = mSelectGrid;
        }

        private void OnDragEnd()
        {
            mCycle.End();
            mDragSelectGrid = false;
        }
    }
}

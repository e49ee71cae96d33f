using Buttons = VIDA.UnitCommands.ButtonTypes;

namespace VIDA;

// Which commands the acting unit has, and the way from a command to what it still needs.
public partial class SceneBattle
{
    /// <summary>Shows everything that the acting unit can do now.</summary>
    public void RefreshMapCommands()
    {
        if (mBattleUI.OrNull()?.CommandWindow is not { } window || Core.CurrentUnit is not { } unit) return;
        var buttons = Buttons.Misc | Buttons.Map;
        if (unit.IsEnableMoveCondition()) buttons |= Buttons.Move;
        if (!unit.IsUnitFlag(EUnitFlag.Action))
        {
            buttons |= Buttons.Action;
            if (unit.IsEnableItemCondition() && !Core.CheckDisableItems(unit)) buttons |= Buttons.Item;
            if (unit.IsEnableAttackCondition()) buttons |= Core.HelperUnits.Count > 0 && !IsFirstLesson ? Buttons.Attack | Buttons.IsRenkei : Buttons.Attack;
            if (unit.IsEnableSkillCondition() && !Core.CheckDisableAbilities(unit)) buttons |= Buttons.Skill;
        }
        GameUtility.SetGameObjectActive(window.CancelButton, true);
        GameUtility.SetGameObjectActive(window.OKButton, true);
        window.SetAttackButtonImage(unit);
        window.VisibleButtons = buttons;
    }

    /// <summary>Somebody else's unit acts: the player may only look round.</summary>
    public void RefreshOnlyMapCommand()
    {
        if (mBattleUI.OrNull()?.CommandWindow is not { } window) return;
        GameUtility.SetGameObjectActive(window.CancelButton, false);
        GameUtility.SetGameObjectActive(window.OKButton, false);
        window.VisibleButtons = Buttons.Map;
    }

    /// <summary>Decides at the start of a turn whether a reserve may take the unit's place, then only while it hasn't moved.</summary>
    public void ReflectUnitChgButton(Unit unit, bool is_update = false)
    {
        if (mBattleUI.OrNull()?.CommandWindow is not { } window) return;
        bool active;
        if (is_update)
        {
            if (!Core.IsUnitChange || !mIsUnitChgActive || !window.IsEnableUnitChgButton) return;
            active = FindUnitController(Core.CurrentUnit) is not { } figure || CalcCoord(figure.CenterPosition) == new IntVector2(unit.x, unit.y);
        }
        else
        {
            mIsUnitChgActive = active = unit.Side == EUnitSide.Player &&
                !unit.IsUnitFlag(EUnitFlag.DisableUnitChange | EUnitFlag.Moved | EUnitFlag.Action) &&
                WaitingReserves.Any();
        }
        window.EnableUnitChgButton(Core.IsUnitChange, active);
    }

    /// <summary>Who can take somebody's place.</summary>
    private IEnumerable<Unit> WaitingReserves =>
        Core.Player.Where(unit => !Core.StartingMembers.Contains(unit) && unit is { IsDead: false, IsEntry: true, IsSub: true });

    /// <summary>Before an order is given, a step costs nothing.</summary>
    internal bool TakeStepBack() => mMoveInput?.TakeBack() == true;

    public void GotoInputMovement()
    {
        mBattleUI!.OnInputMoveStart();
        GotoState_WaitSignal<State_MapMoveSelect_Stick>();
    }

    /// <summary>An attack that is aimed at cells, or at oneself, needs nobody in reach.</summary>
    private bool HasAttackTarget
    {
        get
        {
            var unit = Core.CurrentUnit!;
            var skill = unit.GetAttackSkill()!;
            return skill.IsAreaSkill() || skill.IsTargetGridNoUnit || skill.IsTargetValidGrid || skill.IsSelfTargetSelect() ||
                AttackTargets(unit, skill).Exists(target => target != unit);
        }
    }

    /// <summary>Aims the normal attack, first at whoever the unit faces best.</summary>
    public void GotoSelectAttackTarget()
    {
        var unit = Core.CurrentUnit!;
        var skill = unit.GetAttackSkill()!;
        var figure = FindUnitController(unit)!;
        var cell = CalcCoord(figure.CenterPosition);
        var targets = AttackTargets(unit, skill);
        Unit? best = null;
        float bestScore = float.MinValue;
        foreach (var target in targets)
        {
            if (target == unit) continue;
            float score = FacingScore(figure, cell, target);
            if (score > bestScore) (best, bestScore) = (target, score);
        }
        GotoSelectTarget(skill, GotoMapCommand, OnSelectAttackTarget, best);
    }

    public void GotoSelectTarget(SkillData? skill, SelectTargetCallback cancel, SelectTargetPositionWithSkill? accept,
        Unit? defaultTarget = null, bool allowTargetChange = true)
    {
        mTargetSelectorParam = new()
        {
            Skill = skill,
            OnCancel = cancel,
            OnAccept = accept,
            DefaultTarget = defaultTarget,
            AllowTargetChange = allowTargetChange,
            IsThrowTargetSelect = skill?.EffectType == SkillEffectTypes.Throw,
        };
        if (skill is null) GotoState_WaitSignal<State_PreMapviewV2>();
        else if (mTargetSelectorParam.IsThrowTargetSelect) GotoState_WaitSignal<State_PreThrowTargetSelect>();
        else GotoState_WaitSignal<State_PreSelectTargetV2>();
    }

    public void GotoSelectTarget(ItemData? item, SelectTargetCallback cancel, SelectTargetPositionWithItem accept,
        Unit? defaultTarget = null, bool allowTargetChange = true)
    {
        mTargetSelectorParam = new()
        {
            Item = item,
            Skill = item?.Skill,
            OnCancel = cancel,
            OnAccept = accept,
            DefaultTarget = defaultTarget,
            AllowTargetChange = allowTargetChange,
        };
        GotoState_WaitSignal<State_PreSelectTargetV2>();
    }

    /// <summary>Lets the player look round.</summary>
    public void GotoMapViewMode()
    {
        mBattleUI!.OnMapViewStart();
        GotoSelectTarget((SkillData?)null, GotoMapCommand, null);
    }

    /// <summary>Ends looking round when something happens in a battle of several players.</summary>
    public void CancelMapViewMode()
    {
        if (!Core.IsMultiPlay || !mMapViewMode) return;
        ResetForecasts();
        mBattleUI!.OnCommandSelect();
        GlobalEvent.Invoke("BATTLE_UNIT_DETAIL_CLOSE", this);
        mBattleUI.HideTargetWindows();
        RestoreCameraDistance();
        mBattleUI.OnMapViewEnd();
        mMapViewMode = false;
    }

    /// <summary>Lists the skills of the chosen ability.</summary>
    public void GotoSkillSelect()
    {
        if (mBattleUI!.SkillWindow is { } window)
        {
            DataSource.Bind(window.GameObject, UIParam_CurrentAbility);
            window.Refresh(Core.CurrentUnit!);
        }
        mBattleUI.OnSkillSelectStart();
        mIsBackSelectSkill = true;
        GotoState_WaitSignal<State_SelectSkillV2>();
        mIsBackSelectSkill = false;
    }

    private void ShowActingPlate()
    {
        if (mBattleUI!.TargetMain.OrNull() is not { } plate || Core.CurrentUnit is not { } unit) return;
        plate.SetNoAction(unit);
        TargetPlateResetHpGauge(plate, unit);
        plate.Open();
    }

    public void GotoItemSelect()
    {
        mBattleUI!.OnItemSelectStart();
        mBattleUI.ItemWindow?.Refresh();
        GotoState_WaitSignal<State_SelectItemV2>();
    }

    /// <param name="is_back">The player comes back from a reserve that he looked at.</param>
    public void GotoUnitChgSelect(bool is_back = false)
    {
        mBattleUI!.OnUnitChgSelectStart();
        mBattleUI.UnitChgWindow?.Refresh();
        if (!is_back)
        {
            HideGrid();
            if (FindUnitController(Core.CurrentUnit) is { } figure)
            {
                var cell = CalcCoord(figure.CenterPosition);
                var marked = new GridMap<bool>(Core.CurrentMap!.Width, Core.CurrentMap.Height);
                marked.set(cell.x, cell.y, true);
                mTacticsSceneRoot!.ShowGridLayer(GRIDLAYER_SHATEI, marked, GameSettings.Instance.Colors.AttackArea, true);
                mTacticsSceneRoot.ShowGridLayer(GRIDLAYER_KOUKA, marked, GameSettings.Instance.Colors.AttackArea2, false);
            }
        }
        GotoState_WaitSignal<State_SelectUnitChgV2>();
    }

    /// <summary>Turns the unit if its player is just choosing a direction.</summary>
    public void SelectUnitDir(EUnitDirection dir)
    {
        if (mState?.State is State_InputDirection state) state.SelectDirection(dir);
    }

    private List<Unit> AttackTargets(Unit unit, SkillData skill) =>
        At(unit, CalcCoord(FindUnitController(unit)!.CenterPosition), () => Core.CreateAttackTargets(unit, skill, false));

    // How well a target lies before a figure: straight ahead and near is best. Crates and the like come behind everybody.
    private static float FacingScore(TacticsUnitController figure, IntVector2 from, Unit target)
    {
        const float behindAll = 1000;
        var way = new Vector2(target.x - from.x, target.y - from.y);
        float distance = way.Length();
        var ahead = figure.Transform.Forward;
        float facing = distance > 0 ? Vector2.Dot(new Vector2(ahead.X, ahead.Z), way / distance) : 0;
        return facing - 1 - distance - (target.IsBreakObj ? behindAll : 0);
    }

    // The figure may stand elsewhere than its unit, since moves count only when an order is given.
    private static T At<T>(Unit unit, IntVector2 cell, Func<T> work)
    {
        var (x, y) = (unit.x, unit.y);
        (unit.x, unit.y) = (cell.x, cell.y);
        try
        {
            return work();
        }
        finally
        {
            (unit.x, unit.y) = (x, y);
        }
    }

    // Takes back what the gauges foretell.
    private void ResetForecasts()
    {
        foreach (var figure in mTacticsUnits) ResetHpGauge(figure);
    }

    /// <param name="whyNot">What the player reads over a button that can't be pressed, or had better not be.</param>
    private void SetOrderButtonEnable(bool enable, string? whyNot = null)
    {
        if (mBattleUI.OrNull()?.CommandWindow.OrNull() is not { } commands) return;
        if (commands.OKButton.OrNull()?.InChildren<Selectable>(inactive: true) is { } button)
        {
            button.Interactable = enable;
            OtherLook.Wear(button, enable && whyNot is not null);
        }
        commands.TellWhyNot(whyNot);
    }
}

namespace VIDA;

// Touches of the map become cells and units for the state that asked for them.
public partial class SceneBattle
{
    /// <summary>Holds what the weather lays over the map.</summary>
    internal GameObject? mGoWeatherAttach;

    /// <summary>What lies over controls while they are locked. Each unit has other abilities, so these don't stay the same.</summary>
    public TutorialButtonImage[] TutorialButtonImages => mBattleUI.OrNull()?.AllInChildren<TutorialButtonImage>(inactive: true) ?? [];

    /// <summary>Lays the touch area over the map, under all windows.</summary>
    public void InitTouchArea()
    {
        var area = new GameObject("TouchArea", typeof(Canvas), typeof(Raycaster), typeof(CanvasStack), typeof(NullGraphic),
            typeof(TouchController), typeof(VIDA_CanvasScaler));
        area.Get<CanvasStack>()!.Priority = 0;
        mTouchController = area.Get<TouchController>()!;
        mTouchController.OnClick = OnClickBackground;
        mTouchController.OnDragDelegate += OnDrag;
        mTouchController.OnDragEndDelegate += OnDragEnd;
        mGoWeatherAttach = new GameObject("WeatherAttach", typeof(RectTransform));
        mGoWeatherAttach.Transform.SetParent(area.Transform, keepWorld: false);
    }

    public void OnClickBackground(Vector2 screenPosition)
    {
        if (mOnGridClick is not null)
        {
            var cell = IsInState<State_SelectTargetV2>() && FindTouchedFigure(screenPosition, mTargetSelectorParam.Skill) is { } figure ? CalcCoord(figure.CenterPosition)
                : CalcClickedGrid(screenPosition);
            if (Core.CurrentMap?[cell.x, cell.y] is { } grid) mOnGridClick(grid);
        }
        if (mOnUnitClick is not null && FindClickedUnit(screenPosition) is { } unit) mOnUnitClick(unit);
        mOnScreenClick?.Invoke(screenPosition);
    }

    /// <summary>The cell whose middle is nearest to what lies under a point of the screen; (−1, −1) if nothing does.</summary>
    public IntVector2 CalcClickedGrid(Vector2 screenPosition)
    {
        var nearest = new IntVector2(-1, -1);
        if (Camera.Main is not { } camera || !Physics.Raycast(camera.ScreenRay(screenPosition), out var hit)) return nearest;
        float best = float.MaxValue;
        for (int y = 0; y < mHeightMap.h; y++)
        {
            for (int x = 0; x < mHeightMap.w; x++)
            {
                float distance = Vector3.DistanceSquared(hit.Point, new(x + 0.5f, mHeightMap.get(x, y), y + 0.5f));
                if (distance < best) (nearest, best) = (new(x, y), distance);
            }
        }
        return nearest;
    }

    /// <summary>The unit under a point of the screen that is nearest to the camera.</summary>
    public Unit? RayPickUnit(Vector2 screenPosition)
    {
        if (Camera.Main is not { } camera || Core.CurrentMap is not { } map) return null;
        float reach = Viewport.Width / map.Width * 0.5f;
        return Core.Units
            .Select(unit => (unit, figure: FindUnitController(unit)))
            .Where(entry => entry.figure)
            .Select(entry => (entry.unit, point: camera.ToScreen(GameUtility.DeformPosition(entry.figure!.Transform.Position, camera.Transform.Position.Z))))
            .Where(entry => Vector2.Distance(new(entry.point.X, entry.point.Y), screenPosition) <= reach)
            .OrderBy(static entry => entry.point.Z)
            .FirstOrDefault().unit;
    }

    /// <summary>Locks or unlocks controls, which only a tutorial may.</summary>
    /// <returns>Whether anything changed.</returns>
    public bool EnableControlBattleUI(uint mask, bool is_enable)
    {
        if (mask == 0 || mCurrentQuest?.type != QuestTypes.Tutorial) return false;
        var before = mControlDisableMask;
        mControlDisableMask = is_enable ? before & ~(eMaskBattleUI)mask : before | (eMaskBattleUI)mask;
        var changed = before ^ mControlDisableMask;
        foreach (var image in TutorialButtonImages)
            if ((changed & image.MaskType) != 0) image.GameObject.SetActive((mControlDisableMask & image.MaskType) != 0);
        return changed != 0;
    }

    public bool EnableControlBattleUI(eMaskBattleUI emask, bool is_enable) => EnableControlBattleUI((uint)emask, is_enable);

    /// <summary>Ends whatever the player is choosing.</summary>
    public void CloseBattleUI()
    {
        if (mBattleUI.OrNull() is { } ui)
        {
            ui.OnInputTimeLimit();
            ui.TargetMain.OrNull()?.ForceClose();
            ui.TargetSub.OrNull()?.ForceClose();
            ui.TargetObjectSub.OrNull()?.ForceClose();
            ui.TargetTrickSub.OrNull()?.ForceClose();
            if (ui.CommandWindow is { } commands) commands.OnCommandSelect = null;
            if (ui.ItemWindow is { } items) items.OnSelectItem = null;
            if (ui.SkillWindow is { } skills) skills.OnSelectSkill = null;
            mSkillTargetWindow.OrNull()?.ForceHide();
            foreach (var figure in mTacticsUnits) figure.SetHPGaugeMode(TacticsUnitController.HPGaugeModes.Normal);
        }
        mOnUnitFocus = null;
        mOnUnitClick = null;
        mOnRequestStateChange = null;
        mOnGridClick = null;
        mOnScreenClick = null;
        HideUnitMarkers(false);
        HideGrid();
        mCloseBattleUIWindow.CloseAll();
    }

    // Whoever touches somebody's head doesn't mean the tile behind it, unless the skill is for nobody there.
    private TacticsUnitController? FindTouchedFigure(Vector2 screenPosition, SkillData? skill)
    {
        if (Camera.Main is not { } camera) return null;
        var (found, nearest) = ((TacticsUnitController?)null, float.MaxValue);
        foreach (var figure in mTacticsUnits)
        {
            if (figure.Unit is not { IsDead: false, IsEntry: true } unit) continue;
            if (skill is not null && (skill.IsTargetGridNoUnit || !Core.CheckSkillTarget(Core.CurrentUnit!, unit, skill))) continue;
            var (feet, head) = (camera.ToScreen(figure.Transform.Position), camera.ToScreen(figure.Transform.Position + Vector3.UnitY * figure.Height));
            bool touched = screenPosition.Y >= feet.Y && screenPosition.Y <= head.Y && MathF.Abs(screenPosition.X - feet.X) <= (head.Y - feet.Y) * 0.4f;
            if (touched && feet.Z < nearest) (found, nearest) = (figure, feet.Z);
        }
        return found;
    }

    // Large units are as much easier to touch as they are larger.
    private TacticsUnitController? FindClickedUnit(Vector2 screenPosition)
    {
        if (Camera.Main is not { } camera) return null;
        float reach = Viewport.Height / 5, best = float.MaxValue;
        TacticsUnitController? found = null;
        foreach (var figure in mTacticsUnits)
        {
            var point = camera.ToScreen(figure.Transform.Position + Vector3.UnitY * 0.5f);
            float distance = Vector2.Distance(new(point.X, point.Y), screenPosition);
            if (figure.Unit is { IsNormalSize: false } large) distance /= ((large.SizeX + large.SizeY) * 0.5f + 1) * 0.5f;
            if (distance <= reach && distance < best) (found, best) = (figure, distance);
        }
        return found;
    }

    private void OnDrag()
    {
        if (DragsMoveTheView || !CanSteer || !IsControlBattleUI(eMaskBattleUI.VS_SWIPE) || mBattleUI.OrNull()?.VirtualStick is not { } stick) return;
        if (GameManager.Instance.IsTutorial && UlmyHighlightObject.Instance()) return;
        stick.Visible = true;
        stick.SetPosition(mTouchController!.DragStart);
        stick.Delta = mTouchController.DragDelta;
    }

    private void OnDragEnd()
    {
        if (CanSteer && mBattleUI.OrNull()?.VirtualStick is { } stick) stick.Visible = false;
    }

    /// <summary>The player walks by clicks alone.</summary>
    private static bool DragsMoveTheView => GameUtility.Config_InputMethod == GameUtility.MoveInputMethods.ClickAndGo;

    private bool CanSteer => Core.IsMapCommand && Core.CurrentUnit is { } unit && !Core.IsUnitAuto(unit) &&
        FindUnitController(unit) is { } figure && !figure.IsStartSkill();
}

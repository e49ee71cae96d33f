namespace VIDA;

// What of the battle is on the screen: the map or a close-up, with or without its display.
public partial class SceneBattle
{
    /// <summary>Takes everything down that only fights need; may be called again.</summary>
    /// <param name="is_part">The display itself stays, for the result.</param>
    public void DestroyUI(bool is_part)
    {
        BadStatusEffects.UnloadEffects();
        GameUtility.DestroyGameObject(mSkillTargetWindow);
        mSkillTargetWindow = null;
        if (mTouchController)
        {
            mTouchController!.OnDragDelegate -= OnDrag;
            mTouchController.OnDragEndDelegate -= OnDragEnd;
        }
        if (!is_part)
        {
            GameUtility.DestroyGameObject(mBattleUI);
            mBattleUI = null;
        }
        GameUtility.DestroyGameObject(mDefaultBattleScene);
        mBattleSceneRoot = mDefaultBattleScene = null;
        GameUtility.DestroyGameObject(mCloseUpGround);
        GameUtility.DestroyGameObjects(mBattleScenes);
        mBattleScenes.Clear();
        foreach (var markers in mUnitMarkers)
        {
            GameUtility.DestroyGameObjects(markers);
            markers.Clear();
        }
    }

    /// <summary>Changes between the map and a close-up.</summary>
    public void ToggleBattleScene(bool visible, string? sceneName = null)
    {
        if (visible) mBattleSceneRoot = mBattleScenes.Find(scene => scene.GameObject.Name == sceneName) ?? mDefaultBattleScene;
        GameUtility.SetGameObjectActive(mBattleSceneRoot, visible);
        GameUtility.SetGameObjectActive(mCloseUpGround, visible);
        GameUtility.SetGameObjectActive(mTacticsSceneRoot, !visible);
        if (Camera.Main?.Get<RenderPipeline>() is { } picture) picture.mApplyVignette = !visible;
    }

    public void EnableUserInterface() => ToggleUserInterface(true);

    public void DisableUserInterface() => ToggleUserInterface(false);

    public void ToggleUserInterface(bool isEnabled)
    {
        if (mBattleUI.OrNull() is not { } ui) return;
        foreach (string id in (string[])[ui.QueueObjectID, ui.QuestStatusID, ui.MapHeightID, ui.ElementDiagram, ui.FukanCameraID])
            if (GameObjectID.FindGameObject<Canvas>(id) is { } canvas) canvas.Enabled = isEnabled;
        GameObjectID.FindGameObject<BattleCameraControl>(ui.CameraControllerID)?.SetDisp(isEnabled);
        GameObjectID.FindGameObject<BattleCameraFukan>(ui.FukanCameraID)?.SetDisp(isEnabled);
        if (!Core.IsMultiVersus) return;
        foreach (var unit in Core.Units) FindUnitController(unit)?.ShowVersusCursor(isEnabled);
    }

    public void FocusUnit(Unit? unit)
    {
        if (unit is null || FindUnitController(unit) is not { } figure || Camera.Main is not { } camera) return;
        var place = GameSettings.Instance.Quest.UnitCamera!;
        ObjectAnimator.Get(camera).AnimateTo(figure.Transform.Position + place.Position, place.Rotation, 0.3f, ObjectAnimator.CurveType.EaseOut);
    }

    public void SetCameraYawRange(float min, float max) => (m_DefaultCameraYawMin, m_DefaultCameraYawMax) = (min, max);

    /// <summary>Passes a button of the display on to the active state.</summary>
    public void GotoNextState() => mOnRequestStateChange?.Invoke(StateTransitionTypes.Forward);

    public void GotoPreviousState() => mOnRequestStateChange?.Invoke(StateTransitionTypes.Back);
}

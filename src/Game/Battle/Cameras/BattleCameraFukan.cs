/*
 * Shows one of two buttons, the one that leads to the view not in use. A click goes through
 * OnClick to SetCameraMode, which tells the scene, swaps the buttons and opens or closes the
 * turning buttons. SetDisp shows or hides the whole set by the view that the scene reports.
 */
namespace VIDA;

/// <summary>Changes between the ordinary view of a battle and the one from above.</summary>
public class BattleCameraFukan : Component
{
    [Stored] private BattleCameraControl? BattleCameraControl;
    [Stored] private GameObject? DefaultButton;
    [Stored] private GameObject? UpViewButton;

    /// <summary>
    /// OnClick casts these to SceneBattle.CameraMode by number, so the values must agree with that
    /// enum.
    /// </summary>
    public enum ButtonType
    {
        DEFAULT = 0,
        UPVIEW = 1,
    }

    public bool isDisp { get; private set; }

    /// <summary>Says what it works with, for authors.</summary>
    public void Assign(BattleCameraControl control, GameObject toDefault, GameObject toUpView) =>
        (BattleCameraControl, DefaultButton, UpViewButton) = (control, toDefault, toUpView);

    /// <summary>
    /// Adds to the button's callbacks, so a second call with the same object makes one click act
    /// twice. Gives null if the object has no Button.
    /// </summary>
    public static Button? SetButtonEvent(GameObject o, Action callback)
    {
        var button = o.Get<Button>();
        button?.Clicked.Add(callback);
        return button;
    }

    public void SetDisp(bool show)
    {
        GameUtility.SetAnimatorBool(this, "open", show);
        // Null without a scene. Null differs from both true and false, so both buttons then show
        // if show is true.
        bool? above = SceneBattle.Instance.OrNull()?.isUpView;
        GameUtility.SetGameObjectActive(DefaultButton, show && above != false);
        GameUtility.SetGameObjectActive(UpViewButton, show && above != true);
        isDisp = show;
    }

    public void SetCameraMode(SceneBattle.CameraMode mode)
    {
        if (SceneBattle.Instance.OrNull() is not { } scene || !scene.IsControlBattleUI(eMaskBattleUI.CAMERA)) return;
        scene.OnCameraModeChange(mode);
        bool above = mode == SceneBattle.CameraMode.UPVIEW;
        GameUtility.SetGameObjectActive(DefaultButton, above);
        GameUtility.SetGameObjectActive(UpViewButton, !above);
        // Comes after the scene is told, because SetDisp there reads the scene's isUpView.
        BattleCameraControl.OrNull()?.SetDisp(!above);
    }

    public void OnClick(ButtonType type) => SetCameraMode((SceneBattle.CameraMode)type);

    /// <summary>For graphs.</summary>
    public void OnEventCall(string? key, string value)
    {
        if (key == "DISP") SetDisp(value == "on");
    }

    protected override void Awake()
    {
        if (DefaultButton) SetButtonEvent(DefaultButton!, () => OnClick(ButtonType.DEFAULT));
        if (UpViewButton) SetButtonEvent(UpViewButton!, () => OnClick(ButtonType.UPVIEW));
        SetDisp(false);
    }
}

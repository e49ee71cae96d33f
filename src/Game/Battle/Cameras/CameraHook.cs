namespace VIDA;

/// <summary>
/// Sits on the main camera: tells others when it is about to look, and gives the map the light and fog of the region that the
/// camera is in.
/// </summary>
public class CameraHook : Component, ICameraHooks
{
    /// <summary>Tints the whole scene.</summary>
    public static Color ColorMod = Color.White;

    private static readonly List<Action<Camera>> mPreCullEventListeners = [];
    private static CameraHook? mInstance;

    private AmbientLightSettings? mCurrentAmbientVolume;
    private AmbientLightSettings? mNextAmbientVolume;
    private AmbientLightSettings.State mCurrentAmbientState = AmbientLightSettings.State.Of(null);
    private AmbientLightSettings.State mAmbientStateStart;
    private AmbientLightSettings.State mAmbientStateEnd;
    private float mAmbientStateTransition;
    private bool mDisableFog = true;

    /// <summary>Makes sure that the main camera has one.</summary>
    public static void Inject()
    {
        if (Camera.Main is { } camera) mInstance = camera.RequireComponent<CameraHook>();
    }

    /// <summary>Calls somebody each time before the main camera chooses what it sees.</summary>
    public static void AddPreCullEventListener(Action<Camera>? listener)
    {
        if (listener is null) return;
        if (Application.IsPlaying) Inject();
        mPreCullEventListeners.Add(listener);
    }

    public static void RemovePreCullEventListener(Action<Camera>? listener)
    {
        int last = listener is null ? -1 : mPreCullEventListeners.LastIndexOf(listener);
        if (last >= 0) mPreCullEventListeners.RemoveAt(last);
    }

    public static void SetDisableFog(bool disable)
    {
        if (mInstance) mInstance!.mDisableFog = disable;
    }

    public void BeforeCull()
    {
        if (this.Get<Camera>() is not { } camera) return;
        camera.CullingMask &= ~GameUtility.LayerMaskHidden;
        for (int i = 0; i < mPreCullEventListeners.Count; i++) mPreCullEventListeners[i](camera);
    }

    public void BeforeRender()
    {
        var (ambient, fog, start, end) = mCurrentAmbientState;
        bool foggy = !(mInstance.OrNull() is { mDisableFog: true }) && start < end;
        Shader.Globals.SetVector("_fogParam", foggy ? new(start + StepBack, 1 / (end - start), 0, 0) : default);
        if (foggy) Shader.Globals.SetColor("_fogColor", fog);
        Shader.Globals.SetColor("_ambientLight", ambient);
        Shader.Globals.SetColor("_colorMod", ColorMod);
    }

    /// <summary>How much further than usual the camera is from what it looks at. Mist goes off as far, or it would lie on the map.</summary>
    private float StepBack => this.Get<TargetCamera>() is { } orbit && SceneBattle.Instance.OrNull() is not { IsInCloseUp: true }
        ? Math.Max(Vector3.Distance(Transform.Position, orbit.TargetPosition) - GameSettings.Instance.GameCamera_DefaultDistance, 0) : 0;

    protected override void Start() => mDisableFog = false;

    protected override void LateUpdate()
    {
        var volume = AmbientLightSettings.FindVolume(Transform.Position);
        if (volume != mNextAmbientVolume && volume != mCurrentAmbientVolume)
        {
            mNextAmbientVolume = volume;
            (mAmbientStateStart, mAmbientStateEnd) = (mCurrentAmbientState, AmbientLightSettings.State.Of(volume));
            mAmbientStateTransition = 0;
        }
        if (mCurrentAmbientVolume == mNextAmbientVolume) return;
        mAmbientStateTransition = Math.Min(mAmbientStateTransition + Clock.Delta, 1);
        mCurrentAmbientState = AmbientLightSettings.State.Lerp(mAmbientStateStart, mAmbientStateEnd, mAmbientStateTransition);
        if (mAmbientStateTransition >= 1) (mCurrentAmbientVolume, mNextAmbientVolume) = (mNextAmbientVolume, null);
    }

    protected override void OnDestroy() => mInstance = null;
}

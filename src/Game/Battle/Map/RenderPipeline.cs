/*
 * Draws the main camera's scene into a temporary texture and copies the result to the screen. For
 * one frame the hooks must run in the order BeforeCull, BeforeRender, AfterRender: the first picks
 * the layers, the second takes the textures and lays the background, the third composes, shows and
 * returns them. The materials live from OnEnable to OnDisable, and the hooks use them without
 * checking. FlashEffect steers the last copy through SwapEffect and its opacity.
 */
namespace VIDA;

/// <summary>
/// Turns what the main camera sees into the final picture: things that shine glow, corners are darker, effects come on top, and
/// the whole may flash or be mirrored. The scene itself is drawn a little smaller than the screen.
/// </summary>
public class RenderPipeline : Component, ICameraHooks
{
    private const float SceneScale = 0.75f;
    /// <summary>
    /// 0.1875 of the screen: at a width of 1920 the scene is 1440 pixels wide and the bloom 360.
    /// </summary>
    private const float BloomScale = SceneScale / 4;
    /// <summary>
    /// Odd, so that one tap falls on the pixel itself, with three on either side.
    /// </summary>
    private const int BlurTaps = 7;
    private const float TapStep = 1.5f; // pixels
    private const string Folder = "Custom/PostEffect/";

    /// <summary>
    /// Scale in x and y, then offset: mirrored, 0.25 becomes 1 - 0.25 = 0.75.
    /// </summary>
    private static readonly Vector4 AsIs = new(1, 1, 0, 0), Mirrored = new(-1, 1, 1, 0);

    public RenderModes RenderMode;
    public Texture? BackgroundImage;
    public Texture? ScreenFilter;
    [NonSerialized] public SwapEffects SwapEffect;
    [NonSerialized] public float SwapEffectOpacity;
    [NonSerialized] public bool FlipHorizontally;
    [NonSerialized] public bool mApplyBloom = true;
    [NonSerialized] public bool mApplyVignette = true;

    private Camera mCamera;
    private Camera? mSubCamera;
    private RenderTexture? mRTBase, mRTComposite, mRTBloom0, mRTBloom1;
    private Material? mUberPostEffect, mBlitCopy, mBlitDodge, mBlurEffect, mBloomPrePass;
    private Quaternion mOldRotation;

    public enum RenderModes
    {
        Default = 0,

        /// <summary>The scene before anything was done to it.</summary>
        Base = 1,
        /// <summary>
        /// Bloom after both blur passes.
        /// </summary>
        Bloom0 = 2,
        /// <summary>
        /// Bloom after the sideways pass alone.
        /// </summary>
        Bloom1 = 3,

        /// <summary>Nothing is done to it.</summary>
        None = 4,
    }

    public enum SwapEffects
    {
        Copy = 0,
        Dodge = 1,
    }

    public bool EnableBloom { get => mApplyBloom; set => mApplyBloom = value; }
    public bool EnableVignette { get => mApplyVignette; set => mApplyVignette = value; }
    public float mBloomStrength => GameSettings.Instance.PostEffect_BloomMaxStrength;
    public float BlurStrength => GameSettings.Instance.PostEffect_BloomBlurStrength;

    private static int LateLayers => GameUtility.LayerMaskEffect | GameUtility.LayerMaskHidden | GameUtility.LayerMaskUI;

    public static void Setup(Camera camera) => camera.RequireComponent<RenderPipeline>();

    /// <summary>Weights of a bell curve that add up to 1.</summary>
    public static float[] CalcGaussianKernel(int count, float strength)
    {
        if (count <= 0) return [];
        // The strength is the variance and must be above 0, or the middle becomes 0/0. Three
        // weights at strength 1 are 0.607, 1 and 0.607 before the division, and 0.274, 0.452 and
        // 0.274 after it.
        float[] weights = [.. Enumerable.Range(0, count).Select(i => MathF.Exp(-0.5f * (i - count / 2) * (i - count / 2) / strength))];
        float sum = weights.Aggregate(static (a, b) => a + b); // Sum() can't be compiled ahead
        return [.. weights.Select(weight => weight / sum)];
    }

    public void BeforeCull()
    {
        // AfterRender puts this back, so a turn made while the frame is drawn doesn't last.
        mOldRotation = Transform.Rotation;
        // Compose draws effects and UI later with a second camera. Mode None has no such pass, so
        // here the main camera must take them in.
        mCamera.CullingMask = RenderMode == RenderModes.None ? mCamera.CullingMask | LateLayers : ~LateLayers;
        (mCamera.ClearMode, mCamera.Background) = (ClearMode.Depth, Color.Black);
    }

    public void BeforeRender()
    {
        // The one texture with depth; the second camera tests against it too.
        mRTBase = GetTemporaryRT(SceneScale, 16);
        if (RenderMode != RenderModes.None)
        {
            (mRTBloom0, mRTBloom1, mRTComposite) = (GetTemporaryRT(BloomScale, 0), GetTemporaryRT(BloomScale, 0), GetTemporaryRT(SceneScale, 0));
            // A global switch, meant for the scene alone; Compose turns it off before the later
            // passes.
            Shader.SetGlobalKeyword("BGMASK_ON", true);
            Shader.Globals.SetTexture("_bgTex", BackgroundImage);
        }
        mCamera.SetTargets(mRTBase.Color, mRTBase.Depth);
        RenderTexture.Active = mRTBase;
        if (!BackgroundImage) Graphics.Clear(true, false, default); // else the picture covers all
        mBlitCopy!.SetColor("_color", CameraHook.ColorMod);
        mBlitCopy.SetKeyword("USE_COLOR", true);
        // The camera itself clears nothing but depth, so what is laid down here stays behind the
        // scene.
        Graphics.Blit(BackgroundImage, mRTBase, mBlitCopy);
        // Finish uses the same material, and would tint the whole picture if this stayed on.
        mBlitCopy.SetKeyword("USE_COLOR", false);
    }

    public void AfterRender()
    {
        if (RenderMode == RenderModes.None) Finish(mRTBase!, AsIs, mBlitCopy!);
        else Compose();
        // In mode None three of these were not taken and are null.
        foreach (var texture in new[] { mRTBase, mRTBloom0, mRTBloom1, mRTComposite })
            if (texture) RenderTexture.Return(texture!);
        mRTBase = mRTBloom0 = mRTBloom1 = mRTComposite = null;
        Graphics.Clear(false, true, default);
        Transform.Rotation = mOldRotation;
        mCamera.Target = null;
    }

    protected override void Awake() => mCamera = this.Get<Camera>()!;

    protected override void Start() => CameraHook.Inject();

    protected override void OnEnable()
    {
        try
        {
            (mUberPostEffect, mBlitCopy, mBlitDodge) = (Load("UberPostEffect"), Load("BlitCopy"), Load("BlitDodge"));
            (mBlurEffect, mBloomPrePass) = (Load("BlurPass"), Load("BloomPrePass"));
        }
        catch (InvalidDataException e)
        {
            // One missing shader switches the component off, since the steps above can't do
            // without any of the materials.
            EngineLog.Error(e.Message);
            Enabled = false;
        }
    }

    protected override void OnDisable()
    {
        foreach (var material in new[] { mUberPostEffect, mBlitCopy, mBlitDodge, mBlurEffect, mBloomPrePass }) Objects.DestroyNow(material);
        mUberPostEffect = mBlitCopy = mBlitDodge = mBlurEffect = mBloomPrePass = null;
        // The second camera sits on an object of its own, which wouldn't go with this component.
        if (mSubCamera) Objects.Destroy(mSubCamera!.GameObject);
        mSubCamera = null;
    }

    private void Compose()
    {
        Shader.SetGlobalKeyword("BGMASK_ON", false);
        if (mApplyBloom)
        {
            // Has to come first, as it fills mRTBloom0, which the material reads below.
            DrawBloom();
            mUberPostEffect!.SetFloat("_bloomStrength", mBloomStrength);
            mUberPostEffect.SetTexture("_bloomTex", mRTBloom0);
        }
        mUberPostEffect!.SetTexture("_vignette", ScreenFilter);
        // Set on each frame in both directions, since a keyword stays on the material until it is
        // changed.
        mUberPostEffect.SetKeyword("BLOOM_ON", mApplyBloom);
        mUberPostEffect.SetKeyword("VIGNETTE_ON", mApplyVignette && ScreenFilter);
        Graphics.Blit(mRTBase, mRTComposite, mUberPostEffect);

        // Effects and marks neither glow nor darken, but things of the scene still cover them.
        if (!mSubCamera) mSubCamera = new GameObject("Effects").Add<Camera>();
        mSubCamera!.GameObject.SetActive(true);
        // Copied anew each frame so that it follows the main camera; RenderCamera then sets its
        // own layers and targets.
        mSubCamera.CopyFrom(mCamera);
        RenderCamera(mSubCamera, GameUtility.LayerMaskEffect);
        // After the effects, so that UI marks are drawn over them.
        RenderCamera(mSubCamera, GameUtility.LayerMaskUI);
        mSubCamera.GameObject.SetActive(false);

        var material = SwapEffect == SwapEffects.Dodge ? mBlitDodge! : mBlitCopy!;
        mBlitDodge!.SetFloat("_opacity", SwapEffectOpacity);
        // The other modes show a step in between: Base, for example, lacks bloom, vignette,
        // effects and UI.
        Finish(RenderMode switch
        {
            RenderModes.Base => mRTBase!,
            RenderModes.Bloom0 => mRTBloom0!,
            RenderModes.Bloom1 => mRTBloom1!,
            _ => mRTComposite!,
        }, FlipHorizontally ? Mirrored : AsIs, material);
    }

    private void DrawBloom()
    {
        float[] weights = CalcGaussianKernel(BlurTaps, BlurStrength);
        Graphics.Blit(mRTBase, mRTBloom0, mBloomPrePass);
        // Blurring sideways and then upwards takes 7 + 7 samples a pixel instead of 49. The result
        // ends up in mRTBloom0 again.
        Blur(mRTBloom0!, mRTBloom1!, new(TapStep / mRTBloom0!.Width, 0));
        Blur(mRTBloom1!, mRTBloom0, new(0, TapStep / mRTBloom0.Height));

        void Blur(RenderTexture from, RenderTexture to, Vector2 step)
        {
            // x and y hold the offset, z the weight. With i from 0 to 6 the taps reach from -4.5
            // to 4.5 pixels.
            mBlurEffect!.SetVectors("_offsetAndWeight", [.. weights.Select((weight, i) => new Vector4(step * (i - BlurTaps / 2), weight, 0))]);
            Graphics.Blit(from, to, mBlurEffect);
        }
    }

    private void RenderCamera(Camera camera, int mask)
    {
        (camera.ClearMode, camera.CullingMask) = (ClearMode.Nothing, mask);
        // Colour goes to the composed picture while depth comes from the scene, so walls hide
        // effects behind them. This needs both textures at the same scale, and a camera that
        // clears nothing.
        camera.SetTargets(mRTComposite!.Color, mRTBase!.Depth);
        camera.Render();
    }

    // Both copies take the same place, so that a mirrored picture stays so while it flashes.
    private static void Finish(RenderTexture picture, Vector4 place, Material material)
    {
        material.SetVector("_scaleOffset", place);
        // Without a target the picture goes to the screen, which stretches it to full size.
        Graphics.Blit(picture, null, material);
    }

    private static RenderTexture GetTemporaryRT(float scale, int depthBits) =>
        RenderTexture.Take((int)(Viewport.Width * scale), (int)(Viewport.Height * scale), depthBits);

    private static Material Load(string name) =>
        new(Shader.Find(Folder + name) ?? throw new InvalidDataException("Can't find shader " + Folder + name));
}

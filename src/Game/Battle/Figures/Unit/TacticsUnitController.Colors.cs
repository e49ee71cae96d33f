namespace VIDA;

// Light and tints of the whole figure, set anew each frame; and how things on the map shrink out of the way.
public partial class TacticsUnitController
{
    private Color mBlendColor;
    private ColorBlendModes mBlendMode;
    private float mBlendColorTime;
    private float mBlendColorTimeMax;
    private bool mEnableColorBlending;
    private bool mEnableStaticLight = true, mIsUnderOpenSky;
    private HideGimmickAnimation? mHideGimmickAnim;

    /// <summary>Darkens the figure together with the scene.</summary>
    [NonSerialized] public Color ColorMod = Color.White;

    /// <summary>How much of the figure is there: less while it hides somebody who is hit.</summary>
    [NonSerialized] internal float mDensity = 1;

    public enum ColorBlendModes
    {
        None = 0,

        /// <summary>A flash that dies away.</summary>
        Fade = 1,
        Blink = 2,
    }

    public HideGimmickAnimation HideGimmickAnim
    {
        get
        {
            if (mHideGimmickAnim is null) (mHideGimmickAnim = new()).Init(this);
            return mHideGimmickAnim;
        }
    }

    public void ResetColorMod() => ColorMod = Color.White;

    public void EnableStaticLight(bool enable) => mEnableStaticLight = enable;

    /// <summary>Whatever shaded or coloured the figure is over, also the tree beside it.</summary>
    internal void ClearTints()
    {
        SetMonochrome(false);
        ResetColorMod();
        (mBlendMode, mIsUnderOpenSky) = (ColorBlendModes.None, true);
    }

    public void SetMonochrome(bool enable) => SetKeywords("MONOCHROME_ON", "MONOCHROME_OFF", enable);

    public void ApplyColorBlending(Color color)
    {
        SetKeywords("COLORBLEND_ON", "COLORBLEND_OFF", true);
        foreach (var material in CharacterMaterials) material.SetColor("_blendColor", color);
    }

    public void DisableColorBlending() => SetKeywords("COLORBLEND_ON", "COLORBLEND_OFF", false);

    public void FadeBlendColor(Color color, float time)
    {
        (mBlendColor, mBlendMode) = (color, ColorBlendModes.Fade);
        (mBlendColorTime, mBlendColorTimeMax) = (0, time);
    }

    public void ScaleHide() => HideGimmickAnim.Run(hide: true);

    public void ScaleShow() => HideGimmickAnim.Run(hide: false);

    public void ResetScale() => HideGimmickAnim.ResetScale();

    private void UpdateColorBlending()
    {
        const float higherThanTrees = 50;
        CharacterColors.Light(CharacterMaterials, Transform.Position + Vector3.UnitY * (mIsUnderOpenSky ? higherThanTrees : 0), mEnableStaticLight);

        var blend = Color.Clear;
        var end = new Color(1, 1, 1, 0);
        if (mSigns.BadStatus is { BlendColor.A: > 0 } status)
            blend = Color.Lerp(status.BlendColor, end, (1 - MathF.Cos(Clock.Now * MathF.PI)) * 0.25f);
        if (mBlendMode == ColorBlendModes.Fade)
        {
            mBlendColorTime += Clock.Delta;
            float t = mBlendColorTimeMax > 0 ? mBlendColorTime / mBlendColorTimeMax : 1;
            if (t >= 1) mBlendMode = ColorBlendModes.None;
            else blend = Color.Lerp(mBlendColor, end, t);
        }
        if (blend.A > 0) ApplyColorBlending(blend);
        else if (mEnableColorBlending) DisableColorBlending();
        mEnableColorBlending = blend.A > 0;

        bool plain = mDensity >= 1 && ColorMod is { R: >= 1, G: >= 1, B: >= 1 };
        foreach (var material in CharacterMaterials)
        {
            material.SetKeyword("USE_COLORMOD", !plain);
            if (!plain) material.SetColor("_colorMod", ColorMod with { A = mDensity });
        }
    }

    private void SetKeywords(string yes, string no, bool on)
    {
        foreach (var material in CharacterMaterials)
        {
            material.SetKeyword(yes, on);
            material.SetKeyword(no, !on);
        }
    }

    /// <summary>Shrinks a thing that somebody steps on, and lets it grow again.</summary>
    public sealed class HideGimmickAnimation
    {
        private const float mWait = 1;
        private const float mSpeed = 5;

        private Vector3 mBaseScale;
        private TacticsUnitController? mGimmickController;
        private float mCurrentWait = mWait;

        public bool IsHide { get; private set; } = true;
        public bool Enable { get; private set; }

        /// <summary>Works only for things that may be stepped on.</summary>
        public void Init(TacticsUnitController controller)
        {
            if (controller.Unit is not { IsGimmick: true, IsBreakObj: false }) return;
            (mGimmickController, mBaseScale) = (controller, controller.Transform.LocalScale);
        }

        public void Run(bool hide) => (IsHide, Enable) = (hide, true);

        public void ResetScale()
        {
            (IsHide, Enable, mCurrentWait) = (true, false, mWait);
            if (mGimmickController) mGimmickController!.Transform.LocalScale = mBaseScale;
        }

        public void Update()
        {
            if (!Enable || !mGimmickController) return;
            mCurrentWait = Math.Clamp(mCurrentWait + (IsHide ? -mSpeed : mSpeed) * Clock.Delta, 0, mWait);
            mGimmickController!.Transform.LocalScale = mBaseScale * (mCurrentWait / mWait);
            if (mCurrentWait == (IsHide ? 0 : mWait)) Enable = false;
        }
    }
}

/*
 * Plays a picture over the battle through an animator until it is told to close. Close only raises
 * a flag; from then on Update sets the end trigger, and it destroys the whole object once the end
 * state has run out. The two subclasses hand their textures to lists of images through Fill.
 */
namespace VIDA;

/// <summary>Pictures that cut in before a great skill. They leave when they are told to close.</summary>
public abstract class SkillSplashBase : Component
{
    public string EndTrigger = "end";
    public string EndStateName = "finished";

    private Animator? mAnimator;
    private protected bool mClose;

    public void Close() => mClose = true;

    protected override void Start() => mAnimator = this.Get<Animator>();

    protected override void Update()
    {
        if (!mAnimator.Exists()) return;
        if (mClose) mAnimator.SetTrigger(EndTrigger);
        // Both tests must hold: another state that reaches time 1 does not remove the object, nor
        // does the end state before then.
        if (mAnimator.State() is { Time: >= 1 } state && state.Is(EndStateName)) Objects.Destroy(GameObject);
    }

    /// <summary>
    /// Empty slots are skipped, but a null picture is written like any other.
    /// </summary>
    private protected static void Fill(RawImage?[] images, Texture? picture)
    {
        foreach (var image in images)
            if (image) image!.Texture = picture;
    }
}

public class SkillSplash : SkillSplashBase
{
    /// <summary>Shows once and closes by itself.</summary>
    public bool NoLoop;
    public RawImage?[] Chara_01_Images = [];
    public RawImage?[] Chara_02_Images = [];

    public void SetCharaImages(Texture? newTexture1, Texture? newTexture2)
    {
        // A missing texture leaves its images as they are, whereas SkillSplashCollabo passes null
        // on to Fill.
        if (newTexture1) Fill(Chara_01_Images, newTexture1);
        if (newTexture2) Fill(Chara_02_Images, newTexture2);
    }

    protected override void Start()
    {
        base.Start();
        // The first Update that finds an animator then already sets the end trigger.
        if (NoLoop) mClose = true;
    }
}

/// <summary>Two units that strike together.</summary>
public class SkillSplashCollabo : SkillSplashBase
{
    public RawImage?[] UnitImages2_main_Images = [];
    public RawImage?[] UnitImages2_sub_Images = [];
    public RawImage?[] UnitEyeImages_main_Images = [];
    public RawImage?[] UnitEyeImages_sub_Images = [];

    public void SetCharaImages(Texture? main, Texture? sub, Texture? mainEyes, Texture? subEyes)
    {
        Fill(UnitImages2_main_Images, main);
        Fill(UnitImages2_sub_Images, sub);
        Fill(UnitEyeImages_main_Images, mainEyes);
        Fill(UnitEyeImages_sub_Images, subEyes);
    }
}

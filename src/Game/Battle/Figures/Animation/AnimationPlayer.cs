namespace VIDA;

/// <summary>
/// Makes a figure move: plays clips under short names, blends them, fires their events and leads the figure along their root.
/// </summary>
public partial class AnimationPlayer : Component
{
    private readonly List<AnimationStateSource> mAnimationStates = [];
    private ClipPlayer? mAnimation;
    private RootMotionModes mRootMotionMode;
    private bool mLoadError;

    [NonSerialized] public EUnitSide UnitSide = EUnitSide.Neutral;
    public float RootMotionScale = 1;
    public string RootMotionBoneName = "";
    public string DefaultAnimId = "DEFAULT";
    public AnimDef? DefaultAnim;
    public bool DefaultAnimLoop;

    /// <summary>Goes on in every frame, even when there is no time for all figures.</summary>
    public bool AlwaysUpdate;

    /// <summary>Called with the figure whenever it has taken a new pose.</summary>
    [NonSerialized] public AnimationUpdateEvent? OnAnimationUpdate;

    public delegate void AnimationUpdateEvent(GameObject go);

    public enum RootMotionModes
    {
        /// <summary>The root bone goes where the clip has it.</summary>
        Translate = 0,

        /// <summary>The whole figure goes along with the root bone.</summary>
        Velocity = 1,

        /// <summary>The root bone only rises and sinks.</summary>
        Discard = 2,
    }

    public bool HasLoadError => mLoadError;

    public ClipPlayer? AnimationComponent => mAnimation.OrNull();

    /// <summary>What the root bone was pushed back by when the figure last followed it, in the world.</summary>
    public Vector3 RootMotionInverse { get; private set; }

    public RootMotionModes RootMotionMode
    {
        get => mRootMotionMode;
        set
        {
            if (value == RootMotionModes.Translate && mRootMotionMode != value && FindRootBone() is { } bone)
            {
                // The figure steps to where its bone has led.
                Transform.Position += Vector3.TransformNormal(bone.LocalPosition, bone.Parent!.ToWorldMatrix);
                bone.LocalPosition = Vector3.Zero;
            }
            mRootMotionMode = value;
        }
    }

    public void SetAnimationComponent(ClipPlayer? animation)
    {
        mAnimation = animation;
        if (animation) animation!.PlayAutomatically = false;
    }

    public void SetLoadError() => mLoadError = true;

    public void ClearLoadError() => mLoadError = false;

    /// <summary>Stops everything and plays a clip from its beginning.</summary>
    public void PlayAnimation(string id, bool loop)
    {
        if (!mAnimation) return;
        StopAll();
        PlayAnimation(id, loop, 0, 0);
    }

    public void PlayAnimation(string id, bool loop, float interpTime, float startTime = 0)
    {
        if (interpTime <= 0) StopAll();
        if (!mLoadedAnimations.TryGetValue(id, out var clip))
        {
            DebugUtility.LogError("Unknown animation ID: " + id);
            return;
        }
        if (clip is null || !clip.IsValid)
        {
            DebugUtility.LogError("Animation not loaded: " + id);
            return;
        }
        foreach (var e in clip.events)
            if (e is ParticleGenerator particles) particles.PreLoad(GameObject);

        var state = mAnimationStates.Find(s => s.Name == id);
        if (state is null) mAnimationStates.Add(state = new() { Name = id, Clip = clip });
        state.Time = startTime;
        state.WrapMode = loop ? WrapMode.Loop : WrapMode.Once;
        state.DesiredWeight = 1;
        if (interpTime > 0)
        {
            foreach (var other in mAnimationStates)
            {
                if (other != state) other.DesiredWeight = 0;
                other.BlendRate = 1 / interpTime;
            }
            state.Weight = 0;
        }
        else
        {
            state.Weight = 1;
        }
        AddClip(state);
        Sample();
    }

    public void StopAll() => mAnimationStates.Clear();

    public void StopAnimation(string id)
    {
        if (FindState(id) is { } state) mAnimationStates.Remove(state);
    }

    public bool IsAnimationPlaying(string id) => FindState(id) is not null;

    /// <summary>Seconds until a clip has ended; 0 when it loops or doesn't play.</summary>
    public float GetRemainingTime(string id) =>
        FindState(id) is { WrapMode: not WrapMode.Loop } state ? state.Clip.Length - state.Time : 0;

    /// <summary>How far a clip is, from 0 to 1. One that couldn't be loaded is at its end at once.</summary>
    public float GetNormalizedTime(string id) =>
        FindState(id) is not { } state ? 0 : state.Clip.Length > 0 ? state.Time / state.Clip.Length : 1;

    /// <summary>How strongly a clip counts once blending has ended.</summary>
    public float GetTargetWeight(string id) => FindState(id)?.DesiredWeight ?? 0;

    public void SetSpeed(string id, float speed)
    {
        if (FindState(id) is { } state) state.Speed = speed;
        else DebugUtility.LogError("Animation ID " + id + " not found");
    }

    /// <summary>Stops everything and removes what its clips have sent out.</summary>
    public void ResetAnimation()
    {
        StopAll();
        if (!mAnimation) return;
        foreach (var particle in this.AllInChildren<OneShotParticle>(inactive: true)) Objects.Destroy(particle.GameObject);
    }

    /// <summary>The clip that shows now, and how far it is.</summary>
    public AnimDef? GetActiveAnimation(out float time)
    {
        foreach (var state in mAnimationStates)
        {
            if (FindAnimation(state.Name) is not { } clip) continue;
            time = state.Time;
            return clip;
        }
        time = 0;
        return null;
    }

    public virtual void OnEventStart(AnimEvent e, float weight)
    {
    }

    public virtual void OnEvent(AnimEvent e, float time, float weight)
    {
    }

    public virtual void OnEventEnd(AnimEvent e, float weight)
    {
    }

    public virtual bool IsEventAllowed(AnimEvent e) => true;

    public virtual void OnGenerateParticle(GameObject go)
    {
    }

    protected override void Start()
    {
        if (!mAnimation) SetAnimationComponent(this.Get<ClipPlayer>());
        if (!DefaultAnim || string.IsNullOrEmpty(DefaultAnimId)) return;
        AddAnimation(DefaultAnimId, DefaultAnim!);
        PlayAnimation(DefaultAnimId, DefaultAnimLoop);
    }

    protected override void OnEnable() => mInstances.Add(this);

    protected override void OnDisable() => mInstances.Remove(this);

    private AnimationStateSource? FindState(string id) => mAnimationStates.FindLast(state => state.Name == id);

    private Transform? FindRootBone() =>
        string.IsNullOrEmpty(RootMotionBoneName) ? null : GameUtility.findChildRecursively(Transform, RootMotionBoneName);

    /// <summary>One clip that plays, or fades.</summary>
    public sealed class AnimationStateSource
    {
        public string Name;
        public AnimDef Clip;
        public float Speed = 1;
        public float Time;

        /// <summary>The time before the last step.</summary>
        public float TimeOld;
        public float Weight;
        public WrapMode WrapMode;

        /// <summary>The sampler's own state of the clip.</summary>
        public ClipState? CopiedStateRef;
        public float DesiredWeight;

        /// <summary>How much of the weight may change in a second.</summary>
        public float BlendRate = 1;
    }
}

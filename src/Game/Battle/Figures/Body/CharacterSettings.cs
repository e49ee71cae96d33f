namespace VIDA;

/// <summary>What is special about one body; it can also change its proportions, on top of every clip.</summary>
public class CharacterSettings : Component
{
    // Bones that a clip moved lie further from where they were than this.
    private const float Moved = 0.00001f;

    public RigSetup? Rig;
    public string DefaultSkeleton = "";
    public Projector? ShadowProjector;
    public bool IsUseGlowColor;
    public Color32 GlowColor = new(255, 255, 255);
    public float GlowStrength = 0.25f;

    /// <summary>How far above the usual height its gauge and its numbers float.</summary>
    public float UIDispOffset;
    public string[] RidingModelNames = [];

    private BoneStateCache[] mBoneStates = [];
    private RigSetup.SkeletonInfo? mActiveSkeleton;

    public float Height => Rig.OrNull()?.Height ?? 1;

    /// <summary>Takes other proportions.</summary>
    public void SetSkeleton(string name)
    {
        Enabled = false;
        if (!Rig) return;
        mActiveSkeleton = Array.Find(Rig!.Skeletons, skeleton => skeleton.name == name);
        if (mActiveSkeleton is null) return;
        mBoneStates = [.. mActiveSkeleton.bones.Select(bone => new BoneStateCache
        {
            boneInfo = bone,
            transform = GameUtility.findChildRecursively(Transform, bone.name),
        })];
        foreach (var bone in mBoneStates)
        {
            if (!bone.transform.Exists()) continue;
            bone.transform.LocalScale = bone.boneInfo.scale;
            bone.transform.LocalPosition += bone.boneInfo.offset;
        }
        CacheBoneStates();
        Enabled = true;
    }

    public void CacheBoneStates()
    {
        foreach (ref var bone in mBoneStates.AsSpan())
            if (bone.transform.Exists()) (bone.localPosition, bone.localScale) = (bone.transform.LocalPosition, bone.transform.LocalScale);
    }

    /// <summary>Gives back to bones that a clip has moved what makes them different.</summary>
    public void AdjustBones()
    {
        foreach (var bone in mBoneStates)
        {
            if (!bone.transform.Exists()) continue;
            if (Vector3.Distance(bone.transform.LocalScale, bone.localScale) >= Moved) bone.transform.LocalScale = bone.boneInfo.scale;
            if (Vector3.Distance(bone.transform.LocalPosition, bone.localPosition) >= Moved) bone.transform.LocalPosition += bone.boneInfo.offset;
        }
        CacheBoneStates();
    }

    protected override void Awake()
    {
        Enabled = false;
        if (!string.IsNullOrEmpty(DefaultSkeleton)) SetSkeleton(DefaultSkeleton);
    }

    protected override void Update() => CacheBoneStates();

    protected override void LateUpdate() => AdjustBones();

    /// <summary>A bone and where it was last seen.</summary>
    private struct BoneStateCache
    {
        public RigSetup.BoneInfo boneInfo;
        public Transform? transform;
        public Vector3 localPosition;
        public Vector3 localScale;
    }
}

namespace VIDA;

public partial class TacticsUnitController
{
    /// <summary>What a figure knows of the skill that it prepares or performs.</summary>
    public sealed class SkillVars
    {
        public int HpCostDamage;
        public SkillParam Skill;

        /// <summary>Two units strike together.</summary>
        public bool mIsCollaboSkill;

        /// <summary>This is the second of them.</summary>
        public bool mIsCollaboSkillSub;
        public List<TacticsUnitController> Targets = [];

        /// <summary>Where the user returns to.</summary>
        public Vector3 mStartPosition;
        public Vector3 mTargetPosition;
        public Vector3 mTargetControllerPosition;

        /// <summary>The target, if it is the only one.</summary>
        public TacticsUnitController? mTargetController;
        public bool mAuraEnable;
        public List<GameObject> mAuras = new(4);
        public Camera? mActiveCamera;
        public int mCameraID;
        public int mChantCameraID;
        public int mSkillCameraID;
        public Quaternion mCameraShakeOffset = Quaternion.Identity;
        public float mCameraShakeSeedX;
        public float mCameraShakeSeedY;
        public int MaxPlayVoice;
        public int NumPlayVoice;
        public int TotalHits;
        public int NumHitsLeft;
        public SkillSequence? mSkillSequence;
        public AnimDef? mSkillChantAnimation;
        public AnimDef? mSkillAnimation;
        public AnimDef? mSkillEndAnimation;
        public AnimDef? mSkillStartAnimation;
        public AnimationClip? mSkillChantCameraClip;
        public AnimationClip? mSkillCameraClip;
        public AnimationClip? mSkillEndCameraClip;
        public GameObject? mChantEffect;
        public List<ProjectileData> mProjectileDataLists = [];
        public int mNumShotCount;
        public bool mProjectileTriggered;
        public SkillEffect? mSkillEffect;

        /// <summary>Is shown close up, not on the map.</summary>
        public bool UseBattleScene;
        public Vector3[] HitGrids = [];
        public List<HitTimer> HitTimers = [];
        public GameTask? HitTimerThread;

        /// <summary>Whom the shot that flies now has reached.</summary>
        public List<TacticsUnitController> HitTargets = new(4);
        public Grid? mLandingGrid;
        public Grid? mTeleportGrid;
        public bool mIsFinishedBuffEffectTarget;
        public bool mIsFinishedBuffEffectSelf;
        public SkillMotion? mSkillMotion;
        public List<GameObject> mTargetEffectList = [];
        public List<GameObject> mTargetEffectListForBigUnit = [];
        public List<GameObject> mSelfEffectList = [];
        public SkillBuffEffectParam? mBuffEffectParam;

        internal bool IsFirstHit => TotalHits == NumHitsLeft + 1;
        internal bool IsLastHit => NumHitsLeft == 0;
        internal bool IsRay => mSkillSequence is { IsRay: true };
    }

    /// <summary>A hit that is due at a time.</summary>
    public record struct HitTimer(TacticsUnitController Target, float HitTime);

    /// <summary>One shot on its way.</summary>
    public sealed class ProjectileData
    {
        public GameObject? mProjectile;
        public GameTask? mProjectileThread;
        public bool mProjectileHitsTarget;
        public bool mProjStartAnimEnded;
        public bool mIsHitOnly;
        public bool mIsNotSpawnLandingEffect;
    }
}

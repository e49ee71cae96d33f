namespace VIDA;

/// <summary>What is seen and heard of a skill beside the motion of its user.</summary>
public class SkillEffect : DataAsset
{
    public SFX StartSound = new();
    public GameObject? ChantEffect;
    public SFX ChantSound = new();
    public GameObject? AuraEffect;
    public SFX AuraSound = new();
    public AuraStopTimings StopAura;
    public GameObject? ProjectileEffect;
    public SFX ProjectileSound = new();
    public HitReactionTypes RangedHitReactionType = HitReactionTypes.None;
    public GameObject?[] ExplosionEffects = [];
    public Effect HitEffects = new();
    public SFX[] ExplosionSounds = [];

    /// <summary>Bursts also where the target has dodged.</summary>
    public bool AlwaysExplode;
    public GameObject? TargetHitEffect;
    public Effect AreaEffects = new();
    public float CharacterHitDelay;
    public Color HitColor = Color.White;
    public float HitColorBlendTime;
    public AnimationClip? ProjectileStart;
    public float ProjectileStartTime = 0.5f;
    public AnimationClip? ProjectileEnd;
    public float ProjectileEndTime = 0.5f;
    public TrajectoryTypes MapTrajectoryType;
    public float MapProjectileSpeed = 1;
    public float MapProjectileHitDelay = 0.5f;
    public float MapTrajectoryTimeScale = 1;
    public MapHitEffectTypes MapHitEffectType;
    public float MapHitEffectIntervals = 0.5f;

    /// <summary>The shot carries its user along.</summary>
    public bool IsTeleportMode;

    /// <summary>The clip's own events let user and target change places.</summary>
    public bool IsChangingMode;
    public eTargetTypeForLaser TargetTypeForLaser;
    public int StepFrontTypeForLaser = 1;
    public AnimationCurve PointDistribution = AnimationCurve.Linear(0, 0.5f, 1, 0.5f);
    public AnimationCurve PointRandomness = AnimationCurve.Linear(0, 0.2f, 1, 0.2f);

    public enum AuraStopTimings
    {
        AfterChant = 0,
        BeforeHit = 1,
        AfterHit = 2,
    }

    public enum TrajectoryTypes
    {
        Straight = 0,
        Arrow = 1,
    }

    /// <summary>In which order targets are hit once a shot has arrived.</summary>
    public enum MapHitEffectTypes
    {
        TargetRadial = 0,
        EachTargets = 1,
        EachGrids = 2,
        Directional = 3,
        EachHits = 4,
        InstigatorRadial = 5,
    }

    public enum eTargetTypeForLaser
    {
        Default = 0,
        StepFront = 1,
        FrontCenter = 2,
    }

    /// <summary>Shows a hit. Timed effects come before plain ones.</summary>
    public void SpawnExplosionEffect(int index, Vector3 position, Quaternion rotation, float yaw, List<GameObject>? buffEffects, string? cueID)
    {
        if (HitEffects.HasEffects)
        {
            var spawner = HitEffects.Spawn(position, rotation, yaw);
            if (buffEffects is { Count: > 0 }) spawner.BuffDebuffEffectInit(buffEffects, position, spawner.Transform.Rotation, cueID);
        }
        else if (buffEffects is { Count: > 0 })
        {
            new GameObject(nameof(DelayedEffectSpawner)).Add<DelayedEffectSpawner>().BuffDebuffEffectInit(buffEffects, position, rotation, cueID);
        }
        else
        {
            GameUtility.SpawnParticle(ExplosionEffects.ElementAtOrDefault(index), position, rotation);
        }
    }

    /// <summary>Shows where a shot or a leap lands.</summary>
    internal void SpawnLandingEffect(Vector3 place, float yaw)
    {
        if (AreaEffects.HasEffects) AreaEffects.Spawn(place, Quaternion.Identity, yaw);
        else GameUtility.SpawnParticle(TargetHitEffect, place, Quaternion.Identity);
    }

    /// <summary>One sound.</summary>
    [Serializable]
    public class SFX
    {
        public string cueID = "";

        public bool IsCritical { get; set; }

        public void Play()
        {
            if (string.IsNullOrEmpty(cueID)) return;
            MySound.Instance.PlaySEOneShot(cueID, 0);
            if (IsCritical) MySound.Instance.PlaySEOneShot("SE_0506", 0);
        }
    }

    /// <summary>Effects one after another.</summary>
    [Serializable]
    public class Effect
    {
        /// <summary>Turned as the user is.</summary>
        public bool SyncDirection;
        public EffectElement[] Effects = [];

        internal bool HasEffects => Effects is { Length: > 0 };

        internal DelayedEffectSpawner Spawn(Vector3 position, Quaternion rotation, float yaw)
        {
            if (SyncDirection) rotation = Angles.Euler(Angles.OfRotation(rotation) with { Y = yaw });
            var spawner = new GameObject(nameof(DelayedEffectSpawner)).Add<DelayedEffectSpawner>();
            spawner.Init(Effects, position, rotation);
            return spawner;
        }
    }

    [Serializable]
    public class EffectElement
    {
        public GameObject? Effect;
        public string CueID = "";
        public CustomSound.EType SoundType;
        public float Delay;
    }
}

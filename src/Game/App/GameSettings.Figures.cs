namespace VIDA;

// How figures look and move.
public partial class GameSettings
{
    public float Unit_MaxGlowStrength = 0.3f;

    // Steps in height from which on figures step, jump or fall.
    public float Unit_StepAnimationThreshold = 0.2f;
    public float Unit_JumpAnimationThreshold = 0.5f;
    public float Unit_FallAnimationThreshold = -0.4f;
    public AnimationCurve Unit_JumpZCurve = AnimationCurve.Linear(0, 0, 1, 1);
    public AnimationCurve Unit_JumpYCurve = new(new CurveKey(0, 0), new CurveKey(0.5f, 1), new CurveKey(1, 0));
    public float Unit_JumpMinTime = 0.5f;
    public float Unit_JumpTimePerHeight = 0.2f;
    public float Unit_FallMinTime = 0.5f;
    public float Unit_FallTimePerHeight = 0.2f;
    public float ShakeUnit_Offset = 0.0125f;
    public int ShakeUnit_MaxCount = 8;

    public int Gem_DrainCount_Randomness = 3;
    public float HitPopup_PopDeley = 0.4f;
    public float HitPopup_YSpacing;
    public float CriticalHit_FlashStrength = 0.75f;
    public float CriticalHit_FlashDuration = 0.3f;
    public float CriticalHit_ShakeDuration = 0.3f;
    public float CriticalHit_ShakeFrequencyX = 10;
    public float CriticalHit_ShakeFrequencyY = 10;
    public float CriticalHit_ShakeAmplitudeX = 1;
    public float CriticalHit_ShakeAmplitudeY = 1;

    public Color Character_DefaultDirectLitColor = Color.White;
    public Color Character_DefaultIndirectLitColor = Color.White;
    public Color32 Character_PlayerGlowColor = new(96, 176, 255);
    public Color32 Character_EnemyGlowColor = new(255, 96, 72);
    public Color32 Gauge_PlayerHP_Base = new(92, 200, 96);
    public Color32 Gauge_PlayerHP_Damage = new(236, 84, 60);
    public Color32 Gauge_PlayerHP_Heal = new(176, 244, 160);
    public Color32 Gauge_EnemyHP_Base = new(228, 92, 64);
    public Color32 Gauge_EnemyHP_Damage = new(252, 216, 88);
    public Color32 Gauge_EnemyHP_Heal = new(255, 168, 140);

    public partial class QuestSettings
    {
        public float MapRunSpeedMax = 4;
        public float MapCharacterScale = 1.2f;

        /// <summary>Shorter ways to the middle of a cell are slid.</summary>
        public float AnimateGridSnapRadius = 0.2f;
        public float GridSnapSpeed = 1.5f;
        public float WaitAfterUnitPickupGimmick = 0.5f;

        /// <summary>Degrees a second.</summary>
        public float KirimomiRotationRate = 1080;
        public float RidingFlyingHeight = 1;
        public float DamageDispPosAddY = 24;
        public int DamageDispLoopCount = 4;
        public float HealDispPosAddY = 24;
        public int HealDispLoopCount = 4;
        public float HealPopupDeley = 0.2f;
        public string UseCommonAnimName = "";
        public string UseCommonAdditionalAnimName = "";
        public string BuffEffectDirectory = "Effects/";
        public string BuffEffectNameForBigUnit = "_big";
    }
}

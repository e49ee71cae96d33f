namespace VIDA;

// How battles are shown and played, beyond camera and figures. Times are in seconds.
public partial class GameSettings
{
    // The player can see what the machine is about to do.
    public float AiUnit_MoveWait = 2;
    public float AiUnit_SkillWait = 2;

    // Gems that fly from a unit, by the side on which it is hit.
    public int Gem_DrainCount_FrontHit = 4;
    public int Gem_DrainCount_SideHit = 9;
    public int Gem_DrainCount_BackHit = 15;

    public Color32 Gauge_HP_Base = new(92, 200, 96);
    public Color32 Gauge_HP_Damage = new(236, 84, 60);
    public Color32 Gauge_HP_Heal = new(176, 244, 160);
    public float PostEffect_BloomBlurStrength = 2;
    public float PostEffect_BloomMaxStrength = 1.2f;
    public Transform? EnemyPosRig;
    public Transform? CameraPosRig;
    public CameraSettings Cameras = new();

    public enum SkillEffectTimerList
    {
        REFLECTION = 0,
        ABSORPTION = 1,
        MANIPULATEBREAK = 2,
        REFLECTIONDAMAGE = 3,
        MANIPULATEPIERCEBREAK = 4,
        MAX = 5,
    }

    [Serializable]
    public sealed class CameraSettings
    {
        public Camera? OverlayCamera;
    }

    [Serializable]
    public sealed class SkillWaitTimer
    {
        public SkillEffectTimerList type;
        public float effect_time;
        public float damage_time;
    }

    public partial class QuestSettings
    {
        public Transform? TacticsCamera;
        public Transform? MoveCamera;
        public Transform? RunCamera;
        public AnimationCurve RunCameraInterpRate = AnimationCurve.Linear(0, 0, 1, 1);

        public float BattleRunSpeed = 4;
        public float MapRunSpeedMin = 4;
        public float GridSnapDelay = 0.1f;
        public float MapTransitionSpeed = 2;
        public float DoorEnterTime = 0.5f;
        public float TreasureTime = 1;
        public float ViewingUnitSnapSpeed = 5;
        public float BattleTurnEndWait = 0.3f;
        public float RenkeiEndWait = 0.5f;
        public float UnitChangeEffectWaitTime = 0.5f;
        public float WaitTimeScriptEventForward = 3;
        public float WithdrawUnitEffectWaitTime = 0.5f;
        public float WeatherEffectChangeTime = 1;
        public float TrickEffectWaitMaxTime = 3;
        public float InspirationEffectWaitTime = 0.5f;
        public float InspirationTelopDispTime = 1;
        public float InspirationTelopDispSpeed = 1;
        public float InspirationTelopWaitTime = 0.5f;
        public float ProtectEffectWaitTime = 0.5f;

        // Lasting conditions first show themselves, then what they take.
        public float CondBombEffectWaitTime = 0.5f;
        public float CondBombDamageWaitTime = 0.5f;
        public float CondSlipEffectWaitTime = 0.5f;
        public float CondSlipDamageWaitTime = 0.5f;
        public float CondFreezeEffectWaitTime = 0.5f;
        public float CondFreezeDamageWaitTime = 0.5f;

        /// <summary>How long a sign stands that damage was thrown back, absorbed or the like; one entry for each kind, in their order.</summary>
        public List<SkillWaitTimer>? EffectWaitTime =
            [.. Enumerable.Range(0, (int)SkillEffectTimerList.MAX).Select(static i => new SkillWaitTimer { type = (SkillEffectTimerList)i, effect_time = 0.5f })];
    }
}

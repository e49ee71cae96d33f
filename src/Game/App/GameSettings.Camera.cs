namespace VIDA;

// How the camera sees the battle map. Angles are in degrees.
public partial class GameSettings
{
    public float GameCamera_AngleX = -36;
    public float GameCamera_YawMin = 45;
    public float GameCamera_YawMax = 145;

    /// <summary>Over so many degrees beyond a limit, turning further fades out.</summary>
    public float GameCamera_YawSoftLimit = 30;

    /// <summary>The camera looks so far above the ground.</summary>
    public float GameCamera_UnitHeightOffset = 1;
    public float GameCamera_DefaultDistance = 18;
    public float GameCamera_MoreFarDistance = 40;
    public float GameCamera_BigUnitAddDistance = 8;
    public float GameCamera_EventCameraDistance = 18;
    public float GameCamera_MapDistance = 22;
    public float GameCamera_MaxDistance = 48;
    public float GameCamera_SkillCameraDistance = 11;
    public float GameCamera_TacticsSceneFOV = 24;
    public float GameCamera_BattleSceneFOV = 15;

    public partial class QuestSettings
    {
        /// <summary>Where the camera stands when it shows one unit, seen from that unit.</summary>
        public Transform? UnitCamera;

        /// <summary>Where the camera stands in close-ups.</summary>
        public Transform? BattleCamera;
    }
}

namespace VIDA;

/// <summary>
/// Says how a map wants to be seen: within which angles, or from all around. In the latter case what would hide the map from
/// behind, such as walls and roofs, is left out while the camera is there.
/// </summary>
public partial class TacticsSceneCamera : Component
{
    private static TacticsSceneCamera? m_Instance;

    [Stored] private MoveRange? m_MoveRange;
    [Stored] private AllRange? m_AllRange;
    private AllRangeObj? m_AllRangeObj;

    /// <summary>That of the map on the screen.</summary>
    public static TacticsSceneCamera? instance => m_Instance.OrNull();

    public MoveRange? moveRange => m_MoveRange;
    public AllRange? allRange => m_AllRange;

    public bool isAllRange
    {
        get => m_AllRange is { enable: true };
        set => m_AllRange!.enable = value;
    }

    /// <summary>Limits of the camera's angle. Maps count it the other way round, as 360 minus a yaw.</summary>
    [Serializable]
    public class MoveRange
    {
        public bool isOverride;
        public float min;
        public float max;
        public float start;
    }

    [Serializable]
    public class AllRange
    {
        public bool enable;
        public Group[]? groups;

        /// <summary>Objects that are left out between two of the map's angles.</summary>
        [Serializable]
        public class Group
        {
            public string name = "";
            public float min;
            public float max;

            /// <summary>How wide the band at each end is in which they stay as they were; 0 means 1.</summary>
            public float prange;
            public bool fade;
            public GameObject[]? gobjs;
        }
    }

    public static void ClearInstance() => m_Instance = null;

    public void CreateMoveRange(TacticsSceneSettings settings)
    {
        if (m_MoveRange is not null) return;
        m_MoveRange = new();
        if (!settings.OverrideCameraSettings) return;
        (m_MoveRange.isOverride, m_MoveRange.min, m_MoveRange.max) = (true, 360 - settings.CameraYawMax, 360 - settings.CameraYawMin);
        m_MoveRange.start = m_MoveRange.min;
    }

    public void CreateAllRange() => m_AllRange ??= new();

    protected override void OnEnable()
    {
        if (SceneBattle.Instance.OrNull() is not { } scene) return;
        m_Instance = this;
        scene.SetNewCamera(this);
    }

    protected override void OnDisable() => m_Instance = null;

    protected override void Start()
    {
        if (m_AllRange is not { enable: true, groups: not null } range) return;
        TacticsSceneCameraUtility.Create(m_AllRangeObj = new(), range);
        Show();
    }

    protected override void Update()
    {
        if (m_AllRangeObj is null) return;
        if (SceneBattle.Instance.OrNull() is { } scene)
        {
            float angle = 360 - scene.GetCameraAngle();
            if (angle < 0) angle += 360;
            else if (angle >= 360) angle -= 360;
            foreach (var group in m_AllRangeObj.groups) group.Look(angle);
        }
        Show();
    }

    private void Show()
    {
        foreach (var group in m_AllRangeObj!.groups)
        {
            foreach (var set in group.renders)
            {
                foreach (var renderer in set.meshRenderers) renderer.Enabled = group.alpha > 0;
                foreach (var renderer in set.skinRenderers) renderer.Enabled = group.alpha > 0;
            }
        }
    }
}

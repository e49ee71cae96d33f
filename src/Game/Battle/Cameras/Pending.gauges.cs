namespace VIDA;

// What the camera and the gauges need of the map and the controls, until these stand.
public partial class SceneBattle
{
    private readonly List<TacticsUnitController> mTacticsUnits = new(20);
    internal TacticsSceneSettings? mTacticsSceneRoot;
    internal BattleSceneSettings? mBattleSceneRoot;
    internal FlowNode_BattleUI? mBattleUI;

    public float CalcHeight(float x, float y) => GameUtility.CalcHeight(x, y);
    public TacticsUnitController? FindClosestUnitController(Vector3 position, float maxDistance) => throw new NotImplementedException();
}

public partial class TacticsSceneSettings : Component
{
    public bool OverrideCameraSettings;
    public float CameraYawMin;
    public float CameraYawMax;
}

public partial class BattleSceneSettings : Component;

public partial class RenderPipeline : Component
{
    public bool FlipHorizontally;

    public static void Setup(Camera camera) => camera.RequireComponent<RenderPipeline>();
}

public partial class MapHeight : Component
{
    public Unit? FocusUnit;
    public int Height;
}

public partial class AmbientLightSettings : Component
{
    public static AmbientLightSettings? FindVolume(Vector3 position) => null;

    public record struct State(Color AmbientLightColor, Color FogColor, float FogStartDistance, float FogEndDistance)
    {
        public static State Of(AmbientLightSettings? volume) => new(Color.Black, default, 0, 0);

        public static State Lerp(State a, State b, float t) => throw new NotImplementedException();
    }
}

namespace VIDA;

/// <summary>Lets whoever makes clips look at one unit alone, with the cameras that a clip has.</summary>
public class PreviewUnitController : UnitController
{
    /// <summary>The chosen clip plays under this name on the unit, the cameras and the enemy's place alike.</summary>
    public const string SLOT0 = "0";

    public string UnitID = "UN010000";
    public string JobID = "ninja";

    /// <summary>Carries the cameras of a clip by their names.</summary>
    public GameObject mCameraPos;
    public GameObject mEnemyPos;

    /// <summary>Leads the cameras instead of the chosen clip.</summary>
    [NonSerialized] public AnimationClip? mCameraAnimation;
    [NonSerialized] public bool mUseCamera, mLoopAnimation, mMirror;
    [NonSerialized] public float mSpeed = 1;

    private Vector3 mStartPosition;
    private int mCameraID;
    private Quaternion mCameraShakeOffset = Quaternion.Identity;
    private float mCameraShakeSeedX, mCameraShakeSeedY;
    private bool mLoadingAnimation;

    /// <summary>Plays a clip as soon as it is there.</summary>
    public void Show(string path)
    {
        mLoadingAnimation = true;
        LoadAnimationAsync(SLOT0, path);
    }

    public override void OnEventStart(AnimEvent e, float weight)
    {
        if (e is ToggleCamera camera)
        {
            mCameraID = camera.CameraID;
            if (mCameraID is not (0 or 1)) DebugUtility.LogError("Invalid CameraID: " + mCameraID);
        }
        else if (e is CameraShake)
        {
            (mCameraShakeSeedX, mCameraShakeSeedY) = (Random.Shared.NextSingle(), Random.Shared.NextSingle());
        }
    }

    public override void OnEvent(AnimEvent e, float time, float weight)
    {
        if (e is CameraShake shake) mCameraShakeOffset = shake.CalcOffset(time, mCameraShakeSeedX, mCameraShakeSeedY);
    }

    protected override void Awake()
    {
        base.Awake();
        LoadEquipments = true;
        var hub = GameManager.Instance;
        if (!hub.MasterParam.Loaded && AssetManager.LoadTextData(GameManager.MasterParamPath) is { } master)
            hub.Deserialize(Jx.JSONParser.parseJSONObject<JSON_MasterParam>(master));
        var unit = new UnitData();
        unit.Setup(UnitID, 0, 0, 0, JobID, 0);
        SetupUnit(unit);
        mStartPosition = Transform.Position;
    }

    protected override void Update()
    {
        mCameraShakeOffset = Quaternion.Identity;
        base.Update();
        if (mLoadingAnimation && !IsLoading) Begin();
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        if (!mUseCamera || Camera.Main is not { } eye || mCameraPos.Transform.Find(mCameraID == 0 ? "Camera001" : "Camera002") is not { } place) return;
        var turn = place.Rotation;
        if (mMirror) turn = new(turn.X, -turn.Y, -turn.Z, turn.W);
        eye.Transform.Position = place.Position;
        eye.Transform.Rotation = mCameraShakeOffset * (turn * GameUtility.Yaw180);
    }

    private void Begin()
    {
        mLoadingAnimation = false;
        Transform.Position = mStartPosition;
        mCameraID = 0;
        PlayAnimation(SLOT0, mLoopAnimation);
        SetSpeed(SLOT0, mSpeed);
        if (FindAnimation(SLOT0) is not { animation: { } chosen }) return;
        // A clip of cameras alone is one second long, and lasts as long as what it films.
        if (mCameraAnimation) Play(mCameraPos, mCameraAnimation!, 1 / mCameraAnimation!.Length / chosen.Length);
        else Play(mCameraPos, chosen, 1);
        Play(mEnemyPos, chosen, 1);
    }

    private void Play(GameObject on, AnimationClip clip, float speed)
    {
        var player = on.RequireComponent<ClipPlayer>();
        player.Add(clip, SLOT0);
        player.Play(SLOT0);
        player[SLOT0]!.Speed = speed * mSpeed;
    }
}

using System.Collections;

namespace VIDA;

/// <summary>A small companion that stays beside its unit.</summary>
public class PetController : AnimationPlayer
{
    public const string PetPath = "Pets/";
    public const string PetAnimationPath = "CHM/";
    public const string ID_IDLE = "IDLE";
    public const string ID_RUN = "RUN";

    /// <summary>How far it lets its owner go before it runs after, where it stops, and how fast it is.</summary>
    private const float LetsGo = 0.35f, Arrived = 0.05f, Speed = 3.2f;

    /// <summary>Beyond this the owner didn't walk.</summary>
    private const float Lost = 5;

    /// <summary>To the right of its owner, half a step behind.</summary>
    private static readonly Vector3 Place = new(0.36f, 0, -0.3f);

    public string PetID;
    public GameObject? Owner;

    private GameObject? mTarget;
    private bool mLoading, mRuns;

    public override bool IsLoading => base.IsLoading || mLoading;

    protected override void Start()
    {
        base.Start();
        StartTask(AsyncSetup());
    }

    protected override void Update()
    {
        base.Update();
        if (mTarget.OrNull() is not { } body || Owner.OrNull() is not { } owner) return;
        body.SetActive(owner.ActiveInHierarchy && owner.Get<TacticsUnitController>() is not { IsVisible: false });
        if (!mLoading) Follow(owner.Transform);
    }

    private void Follow(Transform owner)
    {
        var way = owner.Position + Vector3.Transform(Place, owner.Rotation) - Transform.Position;
        way.Y = 0;
        float distance = way.Length();
        bool runs = distance > (mRuns ? Arrived : LetsGo);
        if (runs != mRuns) PlayAnimation((mRuns = runs) ? ID_RUN : ID_IDLE, true);
        if (!runs) return;
        Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.X, way.Z));
        Transform.Position = GameUtility.RaycastGround(Transform.Position + way * (distance > Lost ? 1 : Math.Min(Speed * Clock.Delta / distance, 1)));
    }

    private IEnumerator AsyncSetup()
    {
        mLoading = true;
        var request = GameUtility.LoadResourceAsyncChecked<GameObject>(PetPath + PetID);
        while (request is { isDone: false }) yield return null;
        if (request?.asset is GameObject template)
        {
            mTarget = Objects.Copy(template, Transform);
            Owner.OrNull()?.Get<TacticsUnitController>()?.SetMaterialByGameObject(mTarget); // it is lit and tinted as its unit is
            SetAnimationComponent(mTarget.RequireComponent<ClipPlayer>());
            LoadAnimationAsync(ID_IDLE, PetAnimationPath + PetID + "_idle0");
            LoadAnimationAsync(ID_RUN, PetAnimationPath + PetID + "_runfield0");
            while (LoadingAnimationCount > 0) yield return WaitFor.EndOfFrame;
            PlayAnimation(ID_IDLE, true);
        }
        mLoading = false;
    }
}

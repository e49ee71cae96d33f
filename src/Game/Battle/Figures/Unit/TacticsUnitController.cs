using System.Collections;

namespace VIDA;

/// <summary>
/// Shows one unit on the battle map, or an actor of a story: how it stands, moves, strikes, is hit and falls. It reads the unit
/// and never changes the battle. The scene asks it for performances and waits until it is idle again; each performance is
/// one state.
/// </summary>
public partial class TacticsUnitController : UnitController
{
    /// <summary>The proportions of figures on the map.</summary>
    private const string MapSkeleton = "small";

    /// <summary>All that are there, in order of creation.</summary>
    public static readonly List<TacticsUnitController> Instances = new(16);

    private readonly StateMachine<TacticsUnitController> mStateMachine;
    private readonly Dictionary<string, GameObject?> mDefendSkillEffects = [];
    private Unit? mUnit;
    private Projector? mShadow;
    private (Vector3 Above, Quaternion Turn) mShadowPose;
    private PetController? mPet;
    private Texture? mIconSmall;
    private Texture? mIconMedium;
    private Texture? mJobIcon;
    private float mIdleInterpTime;
    private bool mLoadedPartially;
    private GameObject? mPickupObject;

    public string UniqueName = "";
    public PostureTypes Posture;

    /// <summary>An idle figure turns to where its unit faces.</summary>
    public bool AutoUpdateRotation = true;

    public TacticsUnitController() => (mStateMachine, mSigns) = (new(this), new(this));

    public enum PostureTypes
    {
        Combat = 0,
        NonCombat = 1,
    }

    public Unit? Unit => mUnit;
    public Texture? IconSmall => mIconSmall.OrNull();
    public Texture? IconMedium => mIconMedium.OrNull();
    public Texture? JobIcon => mJobIcon.OrNull();
    public bool IsLoadedPartially => mLoadedPartially;

    public bool isIdle => mStateMachine.State is State_Idle or State_Down or State_BigUnitBsIdle;
    public bool isMoving => mStateMachine.State is State_Move or State_RunLoop;
    public bool IsInitLoading => IsLoading || mStateMachine.State is State_WaitResources;
    public bool IsBusy => !isIdle || mKnockBackMode != eKnockBackMode.IDLE;
    public bool IsPlayingFieldAction => mStateMachine.State is State_FieldAction;

    private bool IsBreakObj => mUnit is { IsBreakObj: true };

    public static TacticsUnitController? FindByUnitID(string unitID) => Instances.FindLast(unit => unit.mUnit?.UnitParam.iname == unitID);

    public static TacticsUnitController? FindByUniqueName(string uniqueName) => Instances.FindLast(unit => unit.UniqueName == uniqueName);

    public bool IsA(string id) => mUnit?.UnitParam.iname == id || UniqueName == id;

    /// <summary>Binds the figure to a unit of the battle. To be called before the component starts.</summary>
    public void SetupUnit(Unit unit)
    {
        mUnit = unit;
        mSigns.ResetHPGauge();
        UniqueName = unit.UniqueName ?? "";
        ResetRotation();
        SetupPet();
        SetupUnit(unit.UnitData);
    }

    public void PlayIdle(float interpTime = 0)
    {
        mIdleInterpTime = interpTime;
        mStateMachine.GotoState<State_Idle>();
    }

    public void PlayIdleSmooth() => PlayIdle(0.1f);

    public void PlayPickup(GameObject pickupObject)
    {
        mPickupObject = pickupObject;
        mStateMachine.GotoState<State_Pickup>();
    }

    public void PlayTakenAnimation() => mStateMachine.GotoState<State_Taken>();

    public void PlayDead() => mStateMachine.GotoState<State_Dead>();

    public void PlayDown() => mStateMachine.GotoState<State_Down>();

    public void PlayKirimomi() => mStateMachine.GotoState<State_Kirimomi>();

    public void PlayBigUnitBsIdle() => PlayLoaded<State_BigUnitBsIdle>(ID_BATTLE_BIGUNIT_BS_IDLE);

    public void PlayBigUnitBsDamage() => PlayLoaded<State_BigUnitBsDamage>(ID_BATTLE_BIGUNIT_BS_DAMAGE);

    public void PlayAfterTransform() => PlayLoaded<State_AfterTransform>(ID_BATTLE_TRANSFORM);

    public void PlayPreAfterTransform() => PlayLoaded<State_PreAfterTransform>(ID_BATTLE_PRE_TRANSFORM);

    /// <summary>Loads the pictures that stand for the unit in lists.</summary>
    public void CacheIcons()
    {
        if (mUnit is not null) StartTask(CacheIconsAsync());
    }

    protected override void Awake()
    {
        Instances.Add(this);
        LoadEquipments = KeepUnitHidden = true;
    }

    protected override void Start()
    {
        OnAnimationUpdate = AnimationUpdated;
        base.Start();
        if (!IsBreakObj) LoadIdleAnimation();
        mStateMachine.GotoState<State_WaitResources>();
    }

    protected override void Update()
    {
        base.Update();
        mStateMachine.Update();
        mSigns.Update();
        HideGimmickAnim.Update();
        execKnockBack();
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        if (mCollideGround) SnapToGround();
        else ResetFlyingUp();
        UpdateColorBlending();
        KeepShadowBelow();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Objects.Destroy(mPet.OrNull()?.GameObject);
        mSigns.Destroy();
        Instances.Remove(this);
    }

    protected override void PostSetup()
    {
        var settings = GameSettings.Instance;
        float scale = RootMotionScale = settings.Quest.MapCharacterScale;
        Transform.LocalScale = new(scale);
        VesselStrength = settings.Unit_MaxGlowStrength;
        if (mCharacterSettings.OrNull() is { } body)
        {
            if (mUnit is not null) TakeSide(body, mUnit, settings);
            body.SetSkeleton(MapSkeleton);
            if (ModelCount <= 1 && body.ShadowProjector) MakeShadow(body.ShadowProjector!, scale);
        }
        if (mPet.OrNull() is { } pet) GameUtility.CopyTransform(pet.Transform, Transform);
        CacheIcons();
    }

    protected override void OnVisibilityChange(bool visible)
    {
        if (visible && mShadow) mShadow!.GameObject.Layer = GameUtility.LayerDefault;
    }

    private void PlayLoaded<S>(string id) where S : State, new()
    {
        if (FindAnimation(id) is not null) mStateMachine.GotoState<S>();
    }

    private void AnimationUpdated(GameObject go) => mCharacterSettings.OrNull()?.AdjustBones();

    private void SetupPet()
    {
        if (mUnit?.Job?.Param is not { pet.Length: > 0 } job) return;
        mPet = new GameObject("Pet").Add<PetController>();
        (mPet.Owner, mPet.PetID) = (GameObject, job.pet);
    }

    private void TakeSide(CharacterSettings body, Unit unit, GameSettings settings)
    {
        UnitSide = unit.Side;
        VesselColor = unit.Side == EUnitSide.Enemy ? settings.Character_EnemyGlowColor : settings.Character_PlayerGlowColor;
        if (body.IsUseGlowColor) (VesselColor, VesselStrength) = (body.GlowColor, body.GlowStrength);
        foreach (var skill in unit.BattleSkills)
            if (skill?.SkillParam is { type: ESkillType.Reaction, effect_type: SkillEffectTypes.Defend or SkillEffectTypes.DamageControl } defence)
                LoadDefendSkillEffect(defence.defend_effect);
    }

    private void MakeShadow(Projector template, float scale)
    {
        var place = template.Transform;
        mShadow = Objects.Copy(template, Transform.Position + place.Position, place.Rotation);
        mShadow.Transform.SetParent(GetCharacterRoot());
        mShadowPose = (mShadow.Transform.Position - GetCharacterRoot().Position, place.Rotation);
        mShadow.IgnoreLayers = ~GameUtility.LayerMaskBG;
        GameUtility.SetLayer(mShadow, GameUtility.LayerHidden, true);
        mShadow.OrthographicSize *= scale;
        if (mUnit is { IsNormalSize: false }) mShadow.OrthographicSize *= (mUnit.SizeX + mUnit.SizeY) * 0.5f;
    }

    /// <summary>The root turns with whoever topples over, and would throw the shadow far aside.</summary>
    private void KeepShadowBelow()
    {
        if (mShadow.OrNull()?.Transform is { Parent: { } root } shadow) (shadow.Position, shadow.Rotation) = (root.Position + mShadowPose.Above, mShadowPose.Turn);
    }

    private void LoadDefendSkillEffect(string? name)
    {
        DebugUtility.Log("LoadDefendSkillEffect: " + name);
        if (string.IsNullOrEmpty(name)) return;
        AddLoadThreadCount();
        StartTask(LoadDefendSkillEffectAsync(name));
    }

    private IEnumerator LoadDefendSkillEffectAsync(string name)
    {
        string path = "Effects/" + name;
        var request = GameUtility.LoadResourceAsyncChecked<GameObject>(path);
        while (request is { isDone: false }) yield return null;
        mDefendSkillEffects[name] = request?.asset as GameObject;
        if (!mDefendSkillEffects[name])
        {
            SetLoadError();
            DebugUtility.LogError("Not Found File => " + path);
        }
        RemoveLoadThreadCount();
    }

    private IEnumerator CacheIconsAsync()
    {
        var data = UnitData!;
        string job = data.CurrentJob?.JobID ?? "";
        var skin = data.GetSelectedSkin();
        LoadRequest?[] requests =
        [
            GameUtility.LoadResourceAsync<Texture>(AssetPath.UnitSkinIconSmall(data.UnitParam, skin, job)),
            GameUtility.LoadResourceAsync<Texture>(AssetPath.UnitSkinIconMedium(data.UnitParam, skin, job)),
            GameUtility.LoadResourceAsync<Texture>(AssetPath.UnitCurrentJobIconSmall(data)),
        ];
        foreach (var request in requests)
            while (request is { isDone: false }) yield return null;
        mIconSmall = requests[0]?.asset as Texture;
        mIconMedium = requests[1]?.asset as Texture;
        mJobIcon = requests[2]?.asset as Texture;
    }
}

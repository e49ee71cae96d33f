namespace VIDA;

/// <summary>Shows one character: puts it together, dresses it for its job and colours it.</summary>
public partial class UnitController : AnimationPlayer, IDressedFigure
{
    public const string CharacterAnimationDir = "CHM/";
    public const string COLLABO_SKILL_ASSET_PREFIX = "D";

    private UnitData? mUnitData;
    protected string mCharacterID = "";
    protected string mJobID = "";
    protected string mJobResourceID = "";
    private CharacterDB.Job? mCharacterData;
    private GameObject? mUnitObject;
    protected CharacterSettings? mCharacterSettings;

    // One entry for each model that was made, in that order.
    private readonly List<CharacterDB.Job> mCharacterDataLists = [];
    private readonly List<GameObject> mUnitObjectLists = [];
    private readonly List<CharacterSettings?> mCharacterSettingsLists = [];
    private readonly List<FaceAnimation?> mFaceAnimationLists = [];
    private List<GameObject>? mGoRidingModelList;

    [NonSerialized] public bool LoadEquipments;

    /// <summary>The model stays unseen until somebody shows it.</summary>
    [NonSerialized] public bool KeepUnitHidden;

    public CharacterDB.Job? CharacterData => mCharacterData;
    public GameObject? UnitObject => mUnitObject.OrNull();
    public UnitData? UnitData => mUnitData;
    public virtual ESex Sex => mUnitData!.UnitParam.sex;
    public RigSetup? Rig => mCharacterSettings.OrNull()?.Rig.OrNull();
    public float Height => Rig is { } rig ? rig.Height * Transform.LocalScale.Y : 0;
    public Vector3 CenterPosition => Transform.Position + Vector3.UnitY * (Height * 0.5f);
    public float UIDispOffset => mCharacterSettings.OrNull()?.UIDispOffset ?? 0;

    /// <summary>Where gauges and numbers float.</summary>
    public Vector3 UIDispPosition => Transform.Position + Vector3.UnitY * (UIDispOffset * 0.5f + 0.5f);

    /// <summary>What the character rides on, if anything.</summary>
    public List<GameObject>? GoRidingModelList
    {
        get
        {
            if (mGoRidingModelList is not null || !mCharacterSettings) return mGoRidingModelList;
            foreach (string name in mCharacterSettings!.RidingModelNames)
                if (!string.IsNullOrEmpty(name) && GameUtility.findChildRecursively(Transform, name) is { } found)
                    (mGoRidingModelList ??= []).Add(found.GameObject);
            return mGoRidingModelList;
        }
    }

    /// <summary>Shows an owned unit in one of its jobs, -1 for the current one. To be called before the component starts.</summary>
    public virtual void SetupUnit(UnitData unit, int jobIndex = -1)
    {
        mUnitData = unit;
        mCharacterID = unit.UnitParam.model ?? "";
        mJobID = (jobIndex == -1 ? unit.CurrentJob : unit.Jobs?[jobIndex])?.JobID ?? "";
    }

    public virtual void SetupUnit(string unitID, string jobID)
    {
        mCharacterID = GameManager.Instance.MasterParam.GetUnitParam(unitID)!.model;
        mJobID = jobID;
    }

    public Transform GetCharacterRoot() =>
        Rig is { } rig ? GameUtility.findChildRecursively(Transform, rig.RootBoneName) ?? Transform : Transform;

    private protected int ModelCount => mUnitObjectLists.Count;

    /// <summary>Shows another of the models that were made; whether that changed anything.</summary>
    public bool SetActivateUnitObject(int index)
    {
        if ((uint)index >= (uint)mUnitObjectLists.Count) return false;
        int before = mUnitObjectLists.FindIndex(model => model == mUnitObject);
        foreach (var model in mUnitObjectLists) GameUtility.SetGameObjectActive(model, false);
        mUnitObject = mUnitObjectLists[index];
        mUnitObject.SetActive(true);
        SetAnimationComponent(mUnitObject.RequireComponent<ClipPlayer>());
        mCharacterData = mCharacterDataLists.ElementAtOrDefault(index) ?? mCharacterData;
        if (index < mCharacterSettingsLists.Count) mCharacterSettings = mCharacterSettingsLists[index];
        if (index < mFaceAnimationLists.Count) mFaceAnimation = mFaceAnimationLists[index];
        return index != before;
    }

    /// <summary>Shows the mount if the job rides in which the character is seen, whoever owns it.</summary>
    public void ActivateRidingModelByJob()
    {
        bool rides = mJobID.Length > 0 && GameManager.Instance.MasterParam.FindJobParam(mJobID) is { IsRiding: true };
        foreach (var model in GoRidingModelList ?? []) model.SetActive(rides);
    }

    /// <summary>The model is complete.</summary>
    protected virtual void PostSetup()
    {
    }

    protected virtual void OnVisibilityChange(bool visible)
    {
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        foreach (var thing in mEquipments) thing.DestroyChangeLists();
        ReleaseMaterials();
    }
}

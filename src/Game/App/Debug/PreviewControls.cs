namespace VIDA;

/// <summary>Chooses whom a scene for clips shows, in which clip, and through which camera.</summary>
public class PreviewControls : Component
{
    private const string Rest = "_idlefield0";

    /// <summary>Asleep; somebody new is made from it.</summary>
    public PreviewUnitController mTemplate;
    public ScrollablePulldown Units, Clips, Cameras;
    public Toggle Loop, Slowly, ThroughCamera, Mirror;

    private List<string> mAnimationFiles = [], mCameraAnimationNames = [];
    private UnitParam[] mUnits = [];
    private PreviewUnitController? mUnit;
    private string? mCurrentAnimation;

    protected override void Start()
    {
        mUnits = [.. GameManager.Instance.MasterParam.GetAllUnits().Where(static unit => CharacterDB.FindCharacter(unit.model) is not null)];
        Fill(Units, mUnits.Select(static unit => unit.name), Meet);
        mCameraAnimationNames = Files(TacticsUnitController.CameraAnimationDir, "*.clip");
        Fill(Cameras, mCameraAnimationNames.Prepend("The clip's own"), _ => Play());
        foreach (var toggle in new[] { Loop, Slowly, ThroughCamera, Mirror }) toggle.Changed.Add(_ => Play());
        Meet(Math.Max(Array.FindIndex(mUnits, unit => unit.iname == mTemplate.UnitID), 0));
    }

    // What somebody can do is known once they are dressed.
    protected override void Update()
    {
        if (mCurrentAnimation is not null || mUnit is not { IsLoading: false, CharacterData: { } character }) return;
        mAnimationFiles = Files(UnitController.CharacterAnimationDir, character.AssetPrefix + "_*.asset");
        int first = Math.Max(mAnimationFiles.FindIndex(name => name.EndsWith(character.JobID + Rest, StringComparison.Ordinal)), 0);
        Fill(Clips, mAnimationFiles.Select(name => name[(character.AssetPrefix.Length + 1)..]), Choose);
        Clips.Selection = first;
        Choose(first);
    }

    private void Meet(int index)
    {
        if (mUnit) Objects.Destroy(mUnit!.GameObject);
        Units.Selection = index;
        mUnit = Objects.Copy(mTemplate);
        if (mUnits[index].iname != mUnit.UnitID) (mUnit.UnitID, mUnit.JobID) = (mUnits[index].iname, "");
        mCurrentAnimation = null;
        mUnit.GameObject.SetActive(true);
    }

    private void Choose(int index)
    {
        mCurrentAnimation = mAnimationFiles.ElementAtOrDefault(index) ?? "";
        Play();
    }

    private void Play()
    {
        if (!mUnit || string.IsNullOrEmpty(mCurrentAnimation)) return;
        string? camera = mCameraAnimationNames.ElementAtOrDefault(Cameras.Selection - 1);
        mUnit!.mCameraAnimation = camera is null ? null : AssetManager.Load<AnimationClip>(TacticsUnitController.CameraAnimationDir + camera);
        mUnit.mLoopAnimation = Loop.IsOn;
        mUnit.mUseCamera = ThroughCamera.IsOn;
        mUnit.mMirror = Mirror.IsOn;
        mUnit.mSpeed = Slowly.IsOn ? 0.25f : 1;
        mUnit.Show(UnitController.CharacterAnimationDir + mCurrentAnimation);
    }

    private static void Fill(ScrollablePulldown list, IEnumerable<string> names, PulldownControl.SelectItemEvent chosen)
    {
        list.ClearItems();
        list.ClearSelection();
        foreach (var (i, name) in names.Index()) list.AddItem(name, i);
        list.OnSelectionChangeDelegate = chosen;
        list.Selection = 0;
    }

    private static List<string> Files(string folder, string pattern) =>
        [.. new DirectoryInfo(Path.Combine(Paths.Data, "Resources", folder)).EnumerateFiles(pattern).Select(static file => Path.GetFileNameWithoutExtension(file.Name)).Order(StringComparer.Ordinal)];
}

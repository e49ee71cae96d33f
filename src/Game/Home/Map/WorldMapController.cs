/*
 * Holds the map's resting view and the chosen land, and lets a state machine move between them.
 * Awake notes position and scale before any zoom changes them; Start calls Refresh, which picks
 * the first state, and Update steps the machine from then on. GotoArea merely sets mCurrentArea,
 * and the states act on it at their next update. Another class can set AutoSelectArea and call
 * Refresh to open the map inside a land.
 */
namespace VIDA;

/// <summary>The world from above. It zooms into the land that the player chooses, and out again.</summary>
public partial class WorldMapController : Component
{
    private static WorldMapController? mInstance;

    public AreaMapController[] AreaMaps = [];
    public RadialBlurEffect? RadialBlurEffect;

    /// <summary>Begins in the land of the chosen chapter, without a zoom.</summary>
    public bool AutoSelectArea;
    public float TransitionTime = 1;
    public AnimationCurve? RadialBlurCurve;

    private Vector2 mInitScale, mInitPos;
    private AreaMapController? mCurrentArea, mPrevArea, mNextArea;
    private StateMachine<WorldMapController>? mStateMachine;

    public static WorldMapController? Instance => mInstance.OrNull();

    private RectTransform Own => (RectTransform)Transform;

    public static WorldMapController? FindInstance(string objectID) => GameObjectID.FindGameObject(objectID)?.Get<WorldMapController>();

    /// <summary>A name that no land has leads back to the whole world.</summary>
    public void GotoArea(string? areaID) => mCurrentArea = Array.Find(AreaMaps, area => area.MapID == areaID);

    public void ResetAreaAll()
    {
        // An opacity of 0 also switches the land's object off.
        foreach (var area in AreaMaps) area.SetOpacity(0);
    }

    /// <summary>
    /// Without a curve the blur is a half sine: 0 at the start, 1 halfway and 0 again at the end.
    /// </summary>
    public void SetRadialBlurStrength(float progress) =>
        RadialBlurEffect.OrNull()?.Strength = RadialBlurCurve is { Keys.Length: > 0 } curve ? curve.Evaluate(progress) : MathF.Sin(progress * MathF.PI);

    public void Refresh()
    {
        // A new machine drops a zoom under way, but the chosen land and the map's transform stay
        // as they are.
        mStateMachine = new(this);
        if (GameManager.Instance.CheckReleaseStoryPart()) AutoSelectArea = false;
        // A chapter whose world matches no land leaves mCurrentArea null, and the map then begins
        // in WorldSelect.
        if (AutoSelectArea && FindSelectedChapter() is { } chapter) GotoArea(chapter.world);
        if (AutoSelectArea && mCurrentArea) mStateMachine.GotoState<State_World2Area>();
        else mStateMachine.GotoState<State_WorldSelect>();
    }

    protected override void Awake() => (mInstance, mInitPos, mInitScale) = (this, Own.AnchoredPosition, Own.LocalScale.AsVector2());

    protected override void Start() => Refresh();

    protected override void Update() => mStateMachine?.Update();

    protected override void OnDestroy()
    {
        // A newer map may have taken the place already, and must keep it.
        if (mInstance == this) mInstance = null;
    }

    /// <summary>Where nothing is chosen, it is the section of the story's next quest, or the very first chapter.</summary>
    private static ChapterParam? FindSelectedChapter()
    {
        var game = GameManager.Instance;
        // The choice is written to GlobalVars, so it outlasts this call and others read it too.
        // The section alone is set here, and the search below then takes its first chapter.
        if (string.IsNullOrEmpty(GlobalVars.SelectedSection) && game.Player.FindLastStoryQuest()?.Chapter is { } latest)
            GlobalVars.SelectedSection.Set(latest.section);
        if (string.IsNullOrEmpty(GlobalVars.SelectedSection) && string.IsNullOrEmpty(GlobalVars.SelectedChapter) && game.mWorlds is [var first, ..])
        {
            GlobalVars.SelectedSection.Set(first.iname);
            GlobalVars.SelectedChapter.Set(game.mAreas.Find(chapter => chapter.section == first.iname)?.iname);
        }
        // An empty SelectedChapter fits any chapter of the section, so the first in mAreas wins.
        return game.mAreas.Find(static chapter => chapter.section == GlobalVars.SelectedSection &&
            (string.IsNullOrEmpty(GlobalVars.SelectedChapter) || chapter.iname == GlobalVars.SelectedChapter));
    }
}

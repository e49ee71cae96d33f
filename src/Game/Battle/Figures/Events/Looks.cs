/*
 * Changes how a figure, its parts, its equipment or its target look for the span of an event.
 * OnStart finds whom it concerns, OnTick blends glow or colour, and OnEnd sets the final look or
 * turns the change round. Apart from ToggleTargetDisp, the events keep what they found in fields,
 * so the later calls rely on OnStart having run and test whether the figure still exists.
 */
namespace VIDA;

/// <summary>Lets the figure's lines glow while the world around it darkens.</summary>
public class ToggleTessaricPower : AnimEvent
{
    public static Color SceneFadeColor = new(0.2f, 0.2f, 0.2f);

    public bool Invert;
    public bool OffEmissionLine;
    public bool OffFade;
    /// <summary>
    /// Reaches only a generated character; AnimateVessel on a unit is called without it.
    /// </summary>
    public float VesselStrength = 0.3f;

    /// <summary>
    /// At most one of these two is set: a generated character wins, and no unit is then looked up.
    /// </summary>
    private UnitController? mUnitController;
    private GeneratedCharacter? mGeneratedCharacter;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        mGeneratedCharacter = go.Get<GeneratedCharacter>();
        mUnitController = mGeneratedCharacter ? null : go.InParents<UnitController>(inactive: true);
        Show(go, Invert ? 1 : 0, Invert ? 1 : 0);
    }

    /// <summary>
    /// Only the glow follows the ratio; the darkness goes to its goal on the first tick. At ratio
    /// 0.25 the pair is 0.25 and 1, or 0.75 and 0 when inverted.
    /// </summary>
    public override void OnTick(GameObject go, float ratio) => Show(go, Invert ? 1 - ratio : ratio, Invert ? 0 : 1);

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        // Sets the exact end values, whatever ratio the last tick had.
        Show(go, Invert ? 0 : 1, Invert ? 0 : 1);
    }

    private void Show(GameObject go, float glow, float dark)
    {
        if (!OffEmissionLine)
        {
            if (mGeneratedCharacter) mGeneratedCharacter!.SetVesselStrength(glow, go, VesselStrength);
            else if (mUnitController) mUnitController!.AnimateVessel(glow, 0);
        }
        // The scene's fade belongs to units only, so a generated character stops here.
        if (mGeneratedCharacter || !mUnitController || OffFade) return;
        // Holds the active units and the acting one, which is added in case it is not among them.
        // It stays null without a battle scene.
        TacticsUnitController[]? bright = null;
        if (SceneBattle.Instance.OrNull() is { } scene)
            bright = [.. scene.GetActiveUnits(), .. mUnitController.OrNull() is TacticsUnitController self ? [self] : Array.Empty<TacticsUnitController>()];
        FadeController.Instance.BeginSceneFade(Color.Lerp(Color.White, SceneFadeColor, dark), 0, bright, null);
    }
}

/// <summary>Blends the figure into a colour.</summary>
public class ToggleCharacterFadeColor : AnimEvent
{
    public Color FadeColor = Color.White;
    public Color StartColor = Color.White;

    private IDressedFigure? mFigure;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        mFigure = EventActors.Figure(go);
        // The figure's present colour replaces any StartColor set beforehand, so the blend begins
        // without a jump.
        if (mFigure.OrNull() is { } figure) StartColor = figure.UnitColor;
    }

    public override void OnTick(GameObject go, float ratio) => mFigure.OrNull()?.SetColor(Color.Lerp(StartColor, FadeColor, ratio));

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        // The figure stays in FadeColor after the event; another event has to blend it back.
        mFigure.OrNull()?.SetColor(FadeColor);
    }
}

/// <summary>Hides the figure for a while.</summary>
public class ToggleUnitDisp : AnimEvent
{
    private IDressedFigure? mFigure;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        mFigure = EventActors.Figure(go);
        mFigure.OrNull()?.SetVisible(false);
    }

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        mFigure.OrNull()?.SetVisible(true);
    }
}

/// <summary>Hides the skill's first target for a while.</summary>
public class ToggleTargetDisp : AnimEvent
{
    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        EventActors.FirstTarget(go)?.SetVisible(false);
    }

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        // The target is looked up afresh, so the skill's list must still begin with the unit that
        // was hidden at the start.
        if (EventActors.FirstTarget(go) is not { } target) return;
        target.SetVisible(true);
        SceneBattle.Instance.OrNull()?.OnGimmickUpdate();
    }
}

/// <summary>Hides parts of the figure for a while; without any of the names, all of it.</summary>
public class ToggleGameObjectDisp : AnimEvent
{
    public string[] NameGameObjects = [];

    private List<GameObject>? mGoTargetLists;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        mGoTargetLists = Find(go);
        foreach (var part in mGoTargetLists) part.SetActive(false);
    }

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        // The list from the start brings back the very parts that were hidden; the search runs
        // again only if there is no list.
        foreach (var part in mGoTargetLists ?? Find(go)) GameUtility.SetGameObjectActive(part, true);
        mGoTargetLists = null;
    }

    /// <summary>
    /// Empty names and names without a match drop out. If "sword" is found and a second name is
    /// not, only the sword is returned; if nothing is left, the whole object is.
    /// </summary>
    private List<GameObject> Find(GameObject go)
    {
        List<GameObject> found = [.. NameGameObjects.Where(static name => !string.IsNullOrEmpty(name))
            .Select(name => GameUtility.findChildRecursively(go.Transform, name)).OfType<Transform>().Select(static part => part.GameObject)];
        return found.Count > 0 ? found : [go];
    }
}

/// <summary>Shows or hides what the figure holds, and turns that around at the end.</summary>
public class ToggleWeaponFrame : AnimEvent
{
    public SHOW_TYPE Primary;
    public SHOW_TYPE Secondary;
    public SHOW_TYPE Tertiary;

    private IDressedFigure? mFigure;

    public enum SHOW_TYPE
    {
        KEEP = 0,
        HIDDEN = 1,
        VISIBLE = 2,
    }

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        mFigure = EventActors.Figure(go);
        Set(SHOW_TYPE.VISIBLE);
    }

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        Set(SHOW_TYPE.HIDDEN);
    }

    /// <summary>
    /// The argument is the type that counts as visible in this phase. A place set to HIDDEN differs
    /// from VISIBLE at the start and is hidden, then equals HIDDEN at the end and is shown. KEEP
    /// makes no call.
    /// </summary>
    private void Set(SHOW_TYPE shown)
    {
        if (mFigure.OrNull() is not { } figure) return;
        if (Primary != SHOW_TYPE.KEEP) figure.SetPrimaryEquipmentsVisible(Primary == shown);
        if (Secondary != SHOW_TYPE.KEEP) figure.SetSecondaryEquipmentsVisible(Secondary == shown);
        if (Tertiary != SHOW_TYPE.KEEP) figure.SetTertiaryEquipmentsVisible(Tertiary == shown);
    }
}

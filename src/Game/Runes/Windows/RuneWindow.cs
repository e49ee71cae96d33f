/*
 * Holds what windows that change one rune have in common: the manager and rune they work on, the
 * confirmation box and the redrawing. Setup must be called to hand over both, since until then the
 * window has no manager and only an empty rune binding. After that, Refresh draws the rune once
 * from Setup and again whenever the hub reports a recount while the window is enabled. Subclasses
 * extend Refresh and read the current rune through Rune.
 */
namespace VIDA;

/// <summary>A window in which one rune is changed.</summary>
public abstract class RuneWindow : Popup
{
    public RuneDrawInfo mRuneDrawInfo;

    /// <summary>Lists what an evolution can bring.</summary>
    public VIDA_Button mButtonDetail;

    /// <summary>
    /// Null until Setup has run, which ShowCounts uses to tell whether there is anything to draw.
    /// </summary>
    protected RuneManager? mRuneManager { get; private set; }
    protected BindRuneData mRuneData { get; private set; } = new();
    /// <summary>
    /// The "!" only quiets the compiler and checks nothing, so read this after Setup was given a
    /// binding that holds a rune.
    /// </summary>
    protected RuneData Rune => mRuneData.Rune!;

    /// <summary>
    /// Both fields are stored before Refresh, because Refresh draws from mRuneData. The button's
    /// action keeps the rune_data of this call, and does nothing more if the status window could
    /// not be opened.
    /// </summary>
    public void Setup(RuneManager manager, BindRuneData rune_data)
    {
        (mRuneManager, mRuneData) = (manager, rune_data);
        Bind(mButtonDetail, () => Open<RuneEvoStatusWindow>(RuneEvoStatusWindow.PATH, this)?.Setup(rune_data));
        Refresh();
    }

    /// <summary>
    /// A null cost puts an empty text into the message instead of a price. The action onYes runs
    /// from the box's first callback, not before Confirm returns to its caller by itself.
    /// </summary>
    protected static void Confirm(string key, RuneCost? cost, Action onYes) => UIUtility.ConfirmBox(LocalizedText.Get(key, cost is null ? "" : RuneDrawCost.CreateCostText(cost)), _ => onYes(), null);

    protected override void OnEnable() => Hub.OnRecount += ShowCounts;

    protected override void OnDisable()
    {
        // Asks only for a hub that already exists, so that disabling the window, for example while
        // the game shuts down, neither needs nor creates one.
        if (GameManager.GetInstanceIfInitialized() is { } hub) hub.OnRecount -= ShowCounts;
    }

    private void ShowCounts()
    {
        // OnEnable subscribes before Setup is sure to have run, so a recount may arrive while
        // there is no manager; it is then ignored, and Setup draws later.
        if (mRuneManager) Refresh();
    }

    protected virtual void Refresh() => mRuneDrawInfo.SetDrawParam(mRuneData);
}

/*
 * Shows the results of a summon and closes itself when the player leaves. Start hides the
 * templates and runs Build, which waits until DropUnits or DropItems has handed over the results.
 * Build then makes an entry for each known id, sets up the figure if there is one, and fires Shown
 * once loading is over. The Leave pin starts Exit, which destroys the object; FlowNode_ExecGacha
 * waits for that.
 */
using System.Collections;

namespace VIDA;

/// <summary>A scene that lists what a summon brought. A single unit also stands there itself.</summary>
[Pin(Leave, "Exit", PinTypes.Input), Pin(Shown, "Loaded", PinTypes.Output)]
public class GachaScene : SceneRoot, IFlowInterface
{
    public const int Leave = 10, Shown = 100;

    private const float FadeSeconds = 1;

    public GameObject? Result2D;
    public PreviewStage? Result3D;
    public GridLayout? GridLayout;
    public int MaxGridColumnCount = 5;

    private DropClasses mDropClass;
    private string[] mDropID = [];
    private int[]? mDropNum;
    /// <summary>
    /// Kept apart from mDropID so that an empty result also ends the wait in Build.
    /// </summary>
    private bool mDropSet;

    public enum DropClasses
    {
        Unit = 0,
        Item = 1,
    }

    /// <param name="nums">How many of each; a unit that was there already comes as shards.</param>
    public void DropUnits(string[] units, int[]? nums = null) => (mDropID, mDropNum, mDropClass, mDropSet) = (units, nums, DropClasses.Unit, true);

    public void DropItems(string[] items, int[]? nums = null) => (mDropID, mDropNum, mDropClass, mDropSet) = (items, nums, DropClasses.Item, true);

    public virtual void Activated(int pinID)
    {
        if (pinID == Leave) StartTask(Exit());
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(Result2D, false);
        GameUtility.SetGameObjectActive(Result3D, false);
        StartTask(Build());
    }

    private IEnumerator Build()
    {
        while (!mDropSet) yield return null;
        // Ten results with a maximum of 5 make 5 columns, three make 3. No results still make 1.
        if (GridLayout) GridLayout!.ConstraintCount = Math.Max(Math.Min(mDropID.Length, MaxGridColumnCount), 1);
        UnitPreview? figure = null;
        var master = GameManager.Instance.MasterParam;
        foreach (var (i, id) in mDropID.Index())
        {
            // In a unit summon, an id that is no unit is tried as an item, which is how shards get
            // listed. An id that is neither is skipped.
            if (mDropClass == DropClasses.Unit && master.ContainsUnitID(id))
            {
                var unit = new UnitData();
                unit.Setup(id, 0, 0, 0);
                if (mDropID.Length == 1 && Result3D) figure = Result3D!.Show(unit);
                List(unit.UnitParam, unit.UnitParam.name, GiftRecieveItemData.Of(id, 1));
            }
            else if (master.GetItemParam(id, false) is { } item)
            {
                // Without counts it is one of each; if there are counts, they must cover every
                // index of mDropID.
                List(item, item.name, GiftRecieveItemData.Of(id, mDropNum?[i] ?? 1));
            }
        }
        // The stage stays hidden without a figure. The waits after it hold Shown back until figure
        // and assets are loaded.
        GameUtility.SetGameObjectActive(Result3D, figure.Exists());
        while (figure && figure!.IsLoading) yield return null;
        while (AssetManager.IsLoading) yield return null;
        FlowNode_GameObject.ActivateOutputLinks(this, Shown);
    }

    /// <summary>
    /// Binds the record, the gift and the name to the same copy, so that its parts can each find
    /// what they show. Without a Result2D nothing is listed.
    /// </summary>
    private void List<T>(T record, string name, GiftRecieveItemData? gift) where T : class => Result2D.OrNull()?.AddCopy(entry =>
    {
        DataSource.Bind(entry, record);
        DataSource.Bind(entry, gift);
        DataSource.Bind(entry, new GachaResultData_old { Name = name });
    });

    private IEnumerator Exit()
    {
        FadeController.Instance.FadeTo(Color.Clear, 0, 0);
        GameUtility.FadeOut(FadeSeconds);
        while (GameUtility.IsScreenFading) yield return null;
        // Comes after the fade-out, so the canvases return while the screen is covered.
        CanvasStack.ShowAllCanvases();
        GameUtility.FadeIn(FadeSeconds);
        Objects.Destroy(GameObject);
    }
}

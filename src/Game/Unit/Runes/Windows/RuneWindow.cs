/*
 * Gives the windows that change a rune a shared frame: Setup keeps the rune and draws it, Confirm
 * asks before paying, and ShowOutcome redraws and reports. RuneEvoWindow builds on it to evolve a
 * rune, and RuneEvoStatusWindow lists what evolutions can draw. RuneStorageAddWindow stands apart
 * from them and sells storage space.
 */
namespace VIDA;

/// <summary>A window in which one rune is changed. What comes of it is shown in the same window.</summary>
public abstract class RuneWindow : Popup
{
    public RuneDrawInfo mRuneDrawInfo;

    /// <summary>Lists what an evolution can bring.</summary>
    public VIDA_Button mButtonDetail;

    public Label Outcome;
    public Color SuccessColor, MissColor;
    public GameObject? SuccessEffect;

    protected BindRuneData mRuneData = new();

    /// <summary>
    /// Only for use once Setup has been given a bound rune; the null check is waived here.
    /// </summary>
    protected RuneData Rune => mRuneData.Rune!;

    public virtual void Setup(BindRuneData rune)
    {
        mRuneData = rune;
        Bind(mButtonDetail, () => Open<RuneEvoStatusWindow>(RuneEvoStatusWindow.PATH, this)?.Setup(rune));
        // Calls the override, so a subclass must prepare what its Refresh reads before calling
        // base.Setup.
        Refresh();
    }

    protected static void Confirm(string key, RuneCost? cost, Action onYes) => UIUtility.ConfirmBox(LocalizedText.Get(key, cost is null ? "" : RuneDrawCost.CreateCostText(cost)), _ => onYes(), null);

    protected virtual void Refresh() => mRuneDrawInfo.SetDrawParam(mRuneData);

    protected void ShowOutcome(bool success, string key)
    {
        // Redraws first, so callers change their own state before this call and start row
        // animations after it.
        Refresh();
        (Outcome.Text, Outcome.Color) = (LocalizedText.Get(key), success ? SuccessColor : MissColor);
        if (success && SuccessEffect) Objects.Copy(SuccessEffect!, mRuneDrawInfo.mRuneIcon.Transform);
    }
}

public class RuneEvoWindow : RuneWindow
{
    public const string PATH = "UI/Rune/RuneEvoWindow";

    public RuneDrawCost mRuneDrawCost;
    public VIDA_Button mEvoButton;
    public FlowNode_ReqRuneEvo Request;

    public override void Setup(BindRuneData rune)
    {
        base.Setup(rune);
        mRuneDrawInfo.ShowFrame(rune.EvoNum);
        Request.SetTarget(rune);
        Bind(mEvoButton, () => Confirm("sys.RUNE_EVO_CONFIRM", Rune.EvoCost, () => Request.Send(OnEvolved)));
    }

    protected override void Refresh()
    {
        base.Refresh();
        // When no evolution is due the cost is passed as null, and the button stays off whatever
        // the player owns.
        bool isDue = Rune.IsEvoNext && Rune.IsCanEvo;
        mRuneDrawCost.SetDrawParam(isDue ? Rune.EvoCost : null);
        mEvoButton.Interactable = isDue && Rune.EvoCost?.IsPlayerAmountEnough() == true;
    }

    private void OnEvolved()
    {
        ShowOutcome(true, "sys.RUNE_OUTCOME_EVO");
        // Rows count from 0, so the value gained at evo 2 is in row 1.
        mRuneDrawInfo.Row(Rune.evo - 1).StartGaugeAnim();
    }
}

/// <summary>The values that a rune's evolutions can draw, each with its least and its most.</summary>
public class RuneEvoStatusWindow : Popup
{
    public const string PATH = "UI/Rune/RuneEvoStatusWindow";

    public GrowthRow ListView;

    /// <summary>
    /// Without a rune parameter or a state pack the list is empty.
    /// </summary>
    public void Setup(BindRuneData rune) => ListView.Repeat(rune.RuneParam?.RuneEvoStatePack?.RuneEvoStates ?? [], static (row, state) => row.Show(
        null, LocalizedText.Get("sys." + state.type), LocalizedText.Get("sys.RUNE_STATUS_MIN", state.lot_min), LocalizedText.Get("sys.RUNE_STATUS_MAX", state.lot_max)));
}

public class RuneStorageAddWindow : Popup
{
    public const string PATH = "UI/Rune/RuneStorageAddWindow";

    public Label m_BeforeStorageSize, m_AfterStorageSize, m_Message;
    public VIDA_Button BuyButton;
    public FlowNode_ReqRuneStorageAdd Request;

    protected override void Start()
    {
        var fix = Hub.MasterParam.FixParam;
        int size = Player.CurrentRuneStorageSize;
        m_Message.Text = LocalizedText.Get("sys.RUNE_STORAGE_ADD_CONFIRM_TEXT", fix.RuneStorageCoinCost, fix.RuneStorageExpansion, fix.RuneStorageMax);
        (m_BeforeStorageSize.Text, m_AfterStorageSize.Text) = ($"{size}", $"{Math.Min(size + fix.RuneStorageExpansion, fix.RuneStorageMax)}");
        // Off at the limit or when coins are short. The new size shown is capped: 95 with an
        // expansion of 10 and a limit of 100 gives 100.
        BuyButton.Interactable = size < fix.RuneStorageMax && Player.Coin >= fix.RuneStorageCoinCost;
        Bind(BuyButton, () => Request.Send(Close));
    }
}

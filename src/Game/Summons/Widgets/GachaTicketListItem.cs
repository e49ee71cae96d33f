/*
 * Binds an owned ticket stack and its summon to a list row and routes the row's two buttons.
 * Refresh has to succeed before OnDetail does anything, since it stores the summon, while
 * SetGachaButtonEvent supplies the other button's action separately.
 */
namespace VIDA;

/// <summary>A kind of ticket that the player has: summon with it, or read about it.</summary>
[Pin(PIN_OUT_DETAIL, "OnDetailClick", PinTypes.Output, PIN_OUT_DETAIL)]
public class GachaTicketListItem : Screen
{
    public const int PIN_OUT_DETAIL = 10;

    public Button? DetailBtn, ExecBtn;

    private GachaTopParamNew? mGachaParam;

    public int SelectIndex { get; private set; }

    public void Refresh(GachaTopParamNew gacha, int index)
    {
        // Without an item record for the ticket the row keeps its former summon, index and
        // bindings.
        if (GameManager.Instance.Player.FindItemDataByItemID(gacha.ticket_iname) is not { } tickets) return;
        (mGachaParam, SelectIndex) = (gacha, index);
        DataSource.Bind(GameObject, tickets);
        DataSource.Bind(GameObject, gacha);
        DetailBtn.OrNull()?.Get<ButtonEvent>()?.GetEvent("TAP_GACHA_DETAIL")?.valueList.SetField("select_gachaid", gacha.iname);
    }

    public bool SetGachaButtonEvent(Action? action)
    {
        if (action is null || !ExecBtn) return false;
        // Cleared first, so that a row set up twice does not run two actions on one click.
        ExecBtn!.Clicked.RemoveAll();
        ExecBtn.Clicked.Add(action);
        return true;
    }

    public void OnDetail()
    {
        if (mGachaParam is null) return;
        GachaWindow.PointPagesAt(mGachaParam);
        FlowNode_Variable.Set("SHARED_WEBWINDOW_ISGACHANEWS", "True");
        Fire(PIN_OUT_DETAIL);
    }

    protected override void Awake() => DetailBtn.OrNull()?.Clicked.Add(OnDetail);
}

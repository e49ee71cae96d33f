/*
 * Fills a list with one row per offered unit and reports the pick through global state.
 * RefreshPieceUnit builds the rows from the deserialized choices. A click stores the unit and its
 * shard count in GlobalVars and then fires the output pin.
 */
namespace VIDA;

/// <summary>Shows the units that a ticket can be turned into. For one that has joined already it brings shards.</summary>
[Pin(PIN_OUT_CHOSEN, "Unit Unlocked", PinTypes.Output)]
public class GetUnitWindow : Screen
{
    public const int PIN_OUT_CHOSEN = 2;

    public GrowthRow PieceTemplate;

    public override void Activated(int pinID) { }

    /// <summary>
    /// Choices without unit data are left out, since a row takes its name from there; a null list
    /// gives no rows.
    /// </summary>
    public void RefreshPieceUnit(UnitSelectListData choices) => PieceTemplate.Repeat((choices.items ?? []).Where(static choice => choice.param != null), (row, choice) =>
    {
        bool isKnown = GameManager.Instance.Player.FindUnitDataByUnitID(choice.iname) != null;
        DataSource.Bind(row.GameObject, choice.param);
        GameParameter.UpdateAll(row.GameObject);
        row.Show(null, choice.param!.name, isKnown ? LocalizedText.Get("sys.UNIT_TICKET_PIECES", choice.convert_piece_num) : LocalizedText.Get("sys.UNIT_TICKET_NEW"));
        Popup.Bind(row.Look, () => CloserLook.AtUnit(choice.iname!, this));
        row.OnClick(() => OnSelectPieceUnit(choice));
    });

    private void OnSelectPieceUnit(UnitSelectListItemData choice)
    {
        // The globals must be set before the pin fires, because the graph goes on from there and
        // may read them.
        GlobalVars.SelectUnitTicketDataValue = new() { SelectUnitId = choice.iname, ConvertPieceNum = choice.convert_piece_num };
        GlobalVars.UnlockUnitID = choice.iname;
        Fire(PIN_OUT_CHOSEN);
    }
}

[NodeType("System/ReqUnitSelectList", DefaultNodeColor)]
public class FlowNode_ReqUnitSelectList : FlowNode_TicketChoices<Json_UnitSelectResponse>
{
    public GetUnitWindow mGetUnitWindow;

    protected override (GiftTypes, ReqMailSelect.Kind) Ticket => (GiftTypes.SelectUnitItem, ReqMailSelect.Kind.unit);

    protected override void Take(Json_UnitSelectResponse answer)
    {
        var choices = new UnitSelectListData();
        choices.Deserialize(answer);
        mGetUnitWindow.RefreshPieceUnit(choices);
    }
}

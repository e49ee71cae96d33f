/*
 * Resolves the unit chosen for a ticket, shows it and lets the graph go on once the choice stands.
 * Refresh reads the shared ticket data into UnlockUnit, and Activated decides by that field, so a
 * changed choice needs another REFRESH first. A unit the player lacks fires UNLOCK straight away;
 * otherwise a question comes first, and its yes fires CONFIRMBOX_OK.
 */
namespace VIDA;

/// <summary>Who was chosen for a ticket, before it is spent. Somebody known will send shards instead, which takes another yes.</summary>
[Pin(REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIECE_CONVERT_CHECK, "Piece Convert Check", PinTypes.Input)]
[Pin(UNLOCK, "Unlock", PinTypes.Output)]
[Pin(CONFIRMBOX_OK, "Confirmbox Ok", PinTypes.Output)]
public class UnitGetUnlockWindow : Screen
{
    public const int REFRESH = 1, PIECE_CONVERT_CHECK = 2, UNLOCK = 100, CONFIRMBOX_OK = 102;

    public Label UnitName;
    public GameObject DecideButton;

    private UnitParam? UnlockUnit;

    private static GlobalVars.SelectUnitTicketData? Choice => GlobalVars.SelectUnitTicketDataValue;

    public override void Activated(int pinID)
    {
        if (pinID == REFRESH) Refresh();
        else if (UnlockUnit != null && !Player.Owns(UnlockUnit.iname)) Fire(UNLOCK);
        else CheckPieceConvert();
    }

    protected override void Start() => Refresh();

    private void Refresh()
    {
        // A missing choice, an empty id or an unknown unit gives null, which hides the button and
        // ends before anything is bound.
        UnlockUnit = Choice is { SelectUnitId: { Length: > 0 } chosen } ? Master.FindUnitParam(chosen) : null;
        DecideButton.SetActive(UnlockUnit != null);
        if (UnlockUnit == null) return;
        DataSource.Bind(GameObject, UnlockUnit);
        UnitName.Text = LocalizedText.Get("sys.GET_UNIT_WINDOW_UNIT_NAME", UnlockUnit.name);
        GameParameter.UpdateAll(GameObject);
    }

    private void CheckPieceConvert()
    {
        // Names the item and count if the count is above 0 and the unit's piece is found;
        // otherwise the question stays general.
        string question = Choice is { ConvertPieceNum: > 0 and var count } && Master.GetItemParam(UnlockUnit?.piece, false) is { } piece
            ? LocalizedText.Get("sys.GET_UNIT_WINDOW_PIECE_VALUE", piece.name, count)
            : LocalizedText.Get("sys.GET_UNIT_WINDOW_PIECE");
        UIUtility.ConfirmBox(question, _ => Fire(CONFIRMBOX_OK), null);
    }
}

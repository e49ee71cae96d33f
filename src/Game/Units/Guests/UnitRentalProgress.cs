using System.Globalization;

namespace VIDA;

/// <summary>How fond a guest has grown of the crew, with the ways to its tales and to what wins its favour.</summary>
[Pin(PIN_OPEN, "Open", PinTypes.Input), Pin(PIN_CLOSE, "Close", PinTypes.Input), Pin(PIN_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_SHOW_PANEL, "Tales", PinTypes.Output), Pin(PIN_SHOW_HELP, "Help", PinTypes.Output)]
[Pin(PIN_OUT_FAVOLIT_POINT_NOT_MAX, "Not yet full", PinTypes.Output), Pin(PIN_OUT_FAVOLIT_POINT_MAX, "Full", PinTypes.Output)]
public class UnitRentalProgress : Screen
{
    public const int PIN_OPEN = 0, PIN_CLOSE = 1, PIN_REFRESH = 2, PIN_SHOW_PANEL = 10, PIN_SHOW_HELP = 11;
    public const int PIN_OUT_FAVOLIT_POINT_NOT_MAX = 21, PIN_OUT_FAVOLIT_POINT_MAX = 31;

    /// <summary>Global events by which the guest's button elsewhere makes way for this panel, and comes back.</summary>
    public const string EVENT_UNIT_RENTALICON_SHOW = "UNIT_RENTALICON_SHOW", EVENT_UNIT_RENTALICON_HIDE = "UNIT_RENTALICON_HIDE";

    public VIDA_Button? ButtonHelp, ButtonDetail, ButtonReward;

    /// <summary>The last day of the visit, unless that is far away.</summary>
    public Label? Until;

    /// <summary>The handbook's page about guests. It opens unless a mission is shown with the guest that has a page of its own.</summary>
    public int HelpTopic;

    public override void Activated(int pinID)
    {
        if (pinID is PIN_OPEN or PIN_REFRESH) Refresh();
        else if (pinID == PIN_CLOSE) GameObject.SetActive(false);
    }

    public void OnClickDetail() => Fire(PIN_SHOW_PANEL);

    public void OnClickHelp()
    {
        int page = DataSource.FindDataOfClass<TrophyParam>(GameObject, null) is { help: not 0 } mission ? mission.help : HelpTopic;
        FlowNode_Variable.Set(HelpWindow.VAR_NAME_MENU_ID, page.ToString(CultureInfo.InvariantCulture));
        Fire(PIN_SHOW_HELP);
    }

    protected override void Awake()
    {
        Popup.Bind(ButtonDetail, OnClickDetail);
        Popup.Bind(ButtonReward, OnClickDetail);
        Popup.Bind(ButtonHelp, OnClickHelp);
    }

    protected override void OnEnable() => GlobalEvent.Invoke(EVENT_UNIT_RENTALICON_HIDE, this);

    protected override void OnDisable() => GlobalEvent.Invoke(EVENT_UNIT_RENTALICON_SHOW, this);

    private void Refresh()
    {
        if (Player.GetRentalUnit() is not { } unit || UnitRentalParam.GetActiveUnitRentalParam() is not { } visit) return;
        DataSource.Bind(GameObject, unit);
        var end = (unit.UnitRentalParam ?? visit).EndAt;
        GameUtility.SetText(Until, end < TimeManager.ServerTime.AddYears(1) ? LocalizedText.Get("sys.RENTAL_UNTIL", Written.Date(end)) : "");
        GameParameter.UpdateAll(GameObject);
        Fire(unit.RentalFavoritePoint < visit.PtMax ? PIN_OUT_FAVOLIT_POINT_NOT_MAX : PIN_OUT_FAVOLIT_POINT_MAX);
    }
}

/// <summary>A mark on the gauge, where one of the guest's tales opens.</summary>
public class UnitRentalProgressLine : Component
{
    public void SetValue(float value) => this.Get<Scrollbar>()?.Value = value;

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<RentalQuestInfo>(GameObject, null) is { } tale && DataSource.FindDataOfClass<UnitRentalParam>(GameObject, null) is { } visit)
            SetValue((float)tale.Point / visit.PtMax);
    }
}

/*
 * Checks a birthday while it is typed into three input fields. Start hooks Evaluate to every
 * change and the OnEndEdit methods to the end of each edit, and OnDestroy takes the same handlers
 * off again. Both ways lead to Evaluate, which reads all three fields afresh, stores a valid day
 * in GlobalVars and fires Valid or Invalid.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Tells whether three fields together hold a day that somebody can be born on.</summary>
[NodeType("Event/OnEndEditBirthday", ListenerNodeColor)]
[Pin(PIN_OUT_VALID, "Valid", PinTypes.Output)]
[Pin(PIN_OUT_INVALID, "Invalid", PinTypes.Output)]
public class FlowNode_OnEndEditBirthday : FlowNodePersistent
{
    public const int PIN_OUT_VALID = 0, PIN_OUT_INVALID = 1;
    private const int EarliestYear = 1900;

    public InputField? TargetYear;
    public InputField? TargetMonth;
    public InputField? TargetDay;
    public Button? ok;

    public override void OnActivate(int pinID)
    {
    }

    protected override void Start()
    {
        TargetYear.OrNull()?.EditEnded.Add(OnEndEditYear);
        TargetMonth.OrNull()?.EditEnded.Add(OnEndEditMonth);
        TargetDay.OrNull()?.EditEnded.Add(OnEndEditDay);
        // What the outputs wake must be awake for the tap that ends the last edit.
        foreach (var field in new[] { TargetYear, TargetMonth, TargetDay }) field.OrNull()?.Changed.Add(Evaluate);
        Enabled = true;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        TargetYear.OrNull()?.EditEnded.Remove(OnEndEditYear);
        TargetMonth.OrNull()?.EditEnded.Remove(OnEndEditMonth);
        TargetDay.OrNull()?.EditEnded.Remove(OnEndEditDay);
        foreach (var field in new[] { TargetYear, TargetMonth, TargetDay }) field.OrNull()?.Changed.Remove(Evaluate);
        GUtility.SetImmersiveMove();
    }

    private void OnEndEditYear(string text) => OnEdited("Year", text);
    private void OnEndEditMonth(string text) => OnEdited("Month", text);
    private void OnEndEditDay(string text) => OnEdited("Day", text);

    private void OnEdited(string field, string text)
    {
        GUtility.SetImmersiveMove();
        // An empty field ends here without a log line or an output; the immersive mode has been
        // set again by then.
        if (string.IsNullOrEmpty(text)) return;
        DebugUtility.Log($"OnEndEdit{field}:{text}");
        Evaluate(text);
    }

    /// <summary>
    /// The text passed in is not looked at, since a day can only be judged from all three fields.
    /// </summary>
    private void Evaluate(string text)
    {
        var today = TimeManager.DeviceTime;
        // Each limit depends on the parts before it, so the order matters, and DaysInMonth would
        // throw on a month out of range. If today is 10 May, this year allows months 1 to 5 and
        // May the days 1 to 10, while an earlier year allows all twelve months in full length.
        if (Read(TargetYear, EarliestYear, today.Year) is { } year
            && Read(TargetMonth, 1, year == today.Year ? today.Month : 12) is { } month
            && Read(TargetDay, 1, year == today.Year && month == today.Month ? today.Day : DateTime.DaysInMonth(year, month)) is { } day)
        {
            (GlobalVars.EditedYear, GlobalVars.EditedMonth, GlobalVars.EditedDay) = (year, month, day);
            ActivateOutputLinks(PIN_OUT_VALID);
        }
        else
        {
            ActivateOutputLinks(PIN_OUT_INVALID);
        }
    }

    /// <summary>
    /// Gives null for a missing field, for text that is no whole number and for one outside the
    /// limits, both of which are themselves allowed. "05" reads as 5.
    /// </summary>
    private static int? Read(InputField? field, int least, int most) =>
        int.TryParse(field.OrNull()?.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) && value >= least && value <= most ? value : null;
}

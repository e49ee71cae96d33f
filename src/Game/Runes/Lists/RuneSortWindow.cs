/*
 * Shows the stored order of runes as toggles, one for each condition and two for the direction. On
 * save it writes all toggles back to the preferences, stores them, and calls OnSorted only if they
 * differ from what they were on opening.
 */
namespace VIDA;

/// <summary>Chooses the order of lists of runes.</summary>
public class RuneSortWindow : Popup
{
    public const string PATH = "UI/Rune/RuneSortWindow";

    public Toggle mToggleTemplate, mToggleAscending, mToggleDescending;
    public VIDA_Button SaveButton;

    /// <summary>The player has chosen another order.</summary>
    public Action? OnSorted { get; set; }

    protected override void Start()
    {
        var (prefs, chosen, conditions) = (SortUtility.Load_RuneSortFromCache(), SortUtility.RuneSortCondition, SortUtility.RuneSortConditions);
        // Must be taken before the save handler changes prefs, or IsDiff would have nothing to
        // compare with.
        var before = prefs.CreateTempDiffData();
        var toggles = mToggleTemplate.Repeat(conditions, (toggle, condition) =>
        {
            foreach (var label in toggle.AllInChildren<Label>(inactive: true)) label.Text = condition.name;
            GameUtility.SetToggle(toggle, condition == chosen);
        });
        GameUtility.SetToggle(mToggleAscending, prefs.IsAscending);
        GameUtility.SetToggle(mToggleDescending, !prefs.IsAscending);
        Bind(SaveButton, () =>
        {
            // Zip pairs by position, so the toggles must stay in the order of conditions.
            foreach (var (condition, toggle) in conditions.Zip(toggles)) prefs.SetValue(condition.parent.iname, condition.cnds_iname, toggle.IsOn);
            prefs.SetAscending(mToggleAscending.IsOn);
            SortUtility.Save_RuneSortForCache(prefs);
            if (prefs.IsDiff(before)) OnSorted?.Invoke();
            Close();
        });
    }
}

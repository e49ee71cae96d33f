/*
 * Reports tutorial progress as numbered steps. A tag comes in through one of the tracking methods,
 * TrackStep has it looked up in TutorialEventTriggers, and a step that may still be sent is marked
 * in the player's preferences and passed to Track under "funnel.tutorial.". The mark is named
 * after the step's ReportingName, so these names serve both the reports and the memory of what was
 * sent. Two steps also carry a value: the number of redraws and the name of the summoned unit.
 */
namespace VIDA;

// How far new players get. Each step is reported once on a device, and none after the tutorial.
public static partial class AnalyticsManager
{
    /// <summary>
    /// Looked up by tag, while reports use the other name where one is given: "tut001b.001" is sent
    /// as "guide_battle_dialogue_start". Tags must differ, or ToDictionary throws while the class
    /// is being initialized, and AnalyticsManager can't be used at all.
    /// </summary>
    private static readonly Dictionary<string, NameStep> TutorialEventTriggers = new NameStep[]
    {
        new("1", "splash"), new("2", "download_main"), new("3", "download_bg"), new("4", "download_bg_start", "download_start"),
        new("5", "movie_intro"), new("6", "scene_thecode"), new("6.1", "skipdialog_renn_vs_kael_swordclash_pt1"),
        new("6.2", "skipdialog_renn_vs_kael_swordclash_pt2"), new("6.3", "skipdialog_renn_vs_kael_swordclash_pt3"),
        new("6.4", "skip_battle_instructions"), new("6.5", "read_battle_instructions"), new("7.1", "guide_battle_move_1"),
        new("7.2", "guide_battle_move_2"), new("7.3", "guide_battle_select_target"), new("7.4", "guide_battle_attack_button"),
        new("7.5", "guide_battle_ability_button"), new("7.6", "guide_battle_tap_attack"), new("7.7", "guide_battle_tap_attack_ok"),
        new("7.8", "guide_battle_decide_direction"), new("7.9", "guide_battle_freeplay"), new("7.10", "guide_battle_autoplay"),
        new("7.11", "tut001b.001", "guide_battle_dialogue_start"), new("7.12", "skipdialog_after_renn_vs_kael"),
        new("7.13", "background_downloader_enabled", "download_bg_yes"), new("7.14", "background_downloader_disabled", "download_bg_no"),
        new("8", "movie_anime"), new("9", "scene_resistance"), new("9.1", "skipdialog_before_rennkael_vs_garo"),
        new("9.2", "skipdialog_after_rennkael_vs_garo"), new("9.3", "garo_battle_autoplay"), new("10", "scene_trepidation"),
        new("10.1", "skipdialog_rennkael_vs_borin_pt1"), new("10.2", "skipdialog_rennkael_vs_borin_pt2"),
        new("10.3", "skipdialog_rennkael_vs_borin_pt3"), new("10.4", "skipdialog_rennkael_vs_borin_pt4"), new("10.5", "borin_battle_1_autoplay"),
        new("11", "scene_ouroboros"), new("12.1", "guide_before_summon"), new("12.2", "guide_after_summon"), new("12.3", "redrawcount"),
        new("12.4", "summonedunit"), new("13", "scene_started"), new("13.1", "skipdialog_rennkael_vs_borin_pt5"), new("13.2", "first_level_up"),
        new("13.3", "skipdialog_rennkael_vs_borin_pt6"), new("13.4", "borin_battle_2_autoplay"), new("14", "movie_world"),
        new("15", "0_8_2d.001", "scene_throne"), new("16", "homescreen_basicguidedialog_show", "confirm_skip1"),
        new("16.1", "homescreen_basicguidedialog_continue", "confirm_skip1_yes"),
        new("16.2", "homescreen_basicguidedialog_cancel", "confirm_skip1_no"), new("28.1", "ulmy_tut_1.038", "end_with_training_hall"),
        new("28.2", "end_without_training_hall"), new("50", "idfa_optin_out"),
    }.ToDictionary(static step => step.Tag);

    public static bool HasPlayerCompletedGameplayPortionOfTutorial => !GameManager.Instance.IsTutorial;

    public static void TrackTutorialEvent(string? inTag) => TrackStep(inTag, null);

    /// <summary>
    /// The value goes under the tag itself: 3 redraws send step_number "12.3" and redrawcount 3.
    /// </summary>
    public static void TrackAnalyticsEventGachaRedrawCount(int inRedrawCount) => TrackStep("redrawcount", inRedrawCount);

    public static void TrackAnalyticsEventGachaFinalDraw(string inFinalSummonedUnitName) => TrackStep("summonedunit", inFinalSummonedUnitName);

    private static void TrackStep(string? tag, object? value)
    {
        if (GetReportingNameAndStepOfEvent(tag) is not { } step) return;
        // Marked before it is sent, so the step isn't tried again even if Track fails.
        PlayerPrefsUtility.SetInt(step.ReportingName, 1);
        var facts = new Dictionary<string, object> { ["step_number"] = step.StepNumber };
        if (value is not null) facts[step.Tag] = value;
        Track("funnel.tutorial." + step.ReportingName, facts);
    }

    /// <summary>Null unless the step is still to be reported.</summary>
    private static NameStep? GetReportingNameAndStepOfEvent(string? tag)
    {
        // Null is looked up as "", which is no tag, so it ends as an unknown event. The last
        // branch takes both a step already marked and a tutorial that is over.
        if (!TutorialEventTriggers.TryGetValue(tag ?? "", out var step)) DebugUtility.LogWarning("[Analytics] Tracking unknown event: " + tag);
        else if (!HasPlayerCompletedGameplayPortionOfTutorial && !PlayerPrefsUtility.HasKey(step.ReportingName)) return step;
        else DebugUtility.LogWarning("[Analytics] Has previously been reported: " + tag);
        return null;
    }

    /// <param name="StepNumber">A text, so that "7.10" follows "7.9".</param>
    private sealed record NameStep(string StepNumber, string Tag, string? OtherName = null)
    {
        /// <summary>
        /// Also the key of the mark on the device: under a changed name the step counts as not yet
        /// reported.
        /// </summary>
        public string ReportingName => OtherName ?? Tag;
    }
}

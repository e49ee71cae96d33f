/*
 * Edits the rarity filter of the settings that Awake takes over. Start sets the toggles from them,
 * two pins switch all toggles together, and only the save pin writes the toggles back and fires
 * Close.
 */
namespace VIDA;

/// <summary>Asks which rarities a gallery shows.</summary>
[Pin(SAVE_SETTING, "Save Setting", PinTypes.Input, SAVE_SETTING)]
[Pin(ENABLE_ALL_TOGGLE, "Enable All Toggle", PinTypes.Input, ENABLE_ALL_TOGGLE)]
[Pin(DISABLE_ALL_TOGGLE, "Disable All Toggle", PinTypes.Input, DISABLE_ALL_TOGGLE)]
[Pin(OUTPUT_CLOSE, "Close", PinTypes.Output, OUTPUT_CLOSE)]
public class GalleryFilterWindow : Screen
{
    public const int SAVE_SETTING = 1, ENABLE_ALL_TOGGLE = 2, DISABLE_ALL_TOGGLE = 3, OUTPUT_CLOSE = 100;

    /// <summary>One for each rarity, from the lowest.</summary>
    public Toggle[] mToggles = [];

    private GallerySettings? mSettings;

    public override void Activated(int pinID)
    {
        // Without settings no pin has any effect, so Close does not fire either.
        if (mSettings is null) return;
        if (pinID is ENABLE_ALL_TOGGLE or DISABLE_ALL_TOGGLE)
            foreach (var toggle in mToggles) toggle.IsOn = pinID == ENABLE_ALL_TOGGLE;
        if (pinID != SAVE_SETTING) return;
        // Rarities that have no toggle here are carried over unchanged: with 5 toggles, a stored 5
        // survives saving.
        var withoutToggle = mSettings.rareFilters.Where(rarity => rarity < 0 || rarity >= mToggles.Length);
        mSettings.rareFilters = [.. Enumerable.Range(0, mToggles.Length).Where(rarity => mToggles[rarity].IsOn).Concat(withoutToggle).Order()];
        Fire(OUTPUT_CLOSE);
    }

    protected override void Awake() => mSettings = GallerySettings.TakeOver();

    protected override void Start()
    {
        if (mSettings is null) return;
        // A filter that is totally on is shown with no toggle set.
        foreach (var (rarity, toggle) in mToggles.Index()) toggle.IsOn = !mSettings.IsFilterTotallyOn() && mSettings.rareFilters.Contains(rarity);
    }
}

/*
 * Moves the camera's tint and that of the units from the present colour to a target.
 * BeginSceneFade stores which units take part, StartSceneFade sets up the run, and the
 * controller's Update steps it through AdvanceSceneFade and TintScene. The unit lists outlast the
 * fade, so ResetSceneFade works with those of the last BeginSceneFade until ReleaseFadeUnits drops
 * them.
 */
namespace VIDA;

/// <summary>Tints the battle scene and its units towards a colour, in game time.</summary>
public partial class FadeController
{
    private Color mSceneFadeStart = Color.White;
    private Color mSceneFadeEnd = Color.White;
    private float mSceneFadeDuration;
    private float mSceneFadeTime;
    private TacticsUnitController[]? mSceneFadeExcluders;
    private TacticsUnitController[]? mSceneFadeIncluders;

    public bool IsSceneFading => mSceneFadeTime < mSceneFadeDuration;

    /// <summary>Units take part if they are included, where a list says so, and not excluded.</summary>
    public void BeginSceneFade(Color dest, float time, TacticsUnitController[]? excludes, TacticsUnitController[]? includes)
    {
        (mSceneFadeExcluders, mSceneFadeIncluders) = (excludes, includes);
        StartSceneFade(dest, time);
    }

    public void ResetSceneFade(float time) => StartSceneFade(Color.White, time);

    /// <summary>
    /// Without lists every unit takes part in the next tint.
    /// </summary>
    public void ReleaseFadeUnits() => mSceneFadeExcluders = mSceneFadeIncluders = null;

    /// <summary>
    /// Starts from the camera's tint of the moment, so a fade that interrupts another goes on
    /// without a jump.
    /// </summary>
    private void StartSceneFade(Color dest, float time)
    {
        (mSceneFadeStart, mSceneFadeEnd) = (CameraHook.ColorMod, dest);
        (mSceneFadeTime, mSceneFadeDuration) = (0, time);
        // With no time IsSceneFading is false at once and Update would never tint, so the colour
        // is set here.
        if (time <= 0) TintScene(dest);
    }

    private void AdvanceSceneFade()
    {
        // Once the time is up nothing is touched, and the last tint stays.
        if (!IsSceneFading) return;
        mSceneFadeTime += Clock.Delta;
        TintScene(Color.Lerp(mSceneFadeStart, mSceneFadeEnd, mSceneFadeTime / mSceneFadeDuration));
    }

    private void TintScene(Color color)
    {
        CameraHook.ColorMod = color;
        for (int i = TacticsUnitController.Instances.Count - 1; i >= 0; i--)
        {
            var unit = TacticsUnitController.Instances[i];
            // A missing list admits every unit, an empty one none. A unit on both lists counts as
            // excluded.
            bool included = mSceneFadeIncluders is null || Array.IndexOf(mSceneFadeIncluders, unit) >= 0;
            bool excluded = mSceneFadeExcluders is not null && Array.IndexOf(mSceneFadeExcluders, unit) >= 0;
            // Units left out are set back at every step, which also clears a tint from an earlier
            // fade with other lists.
            if (included && !excluded) unit.ColorMod = color;
            else unit.ResetColorMod();
        }
    }
}

/*
 * Draws a rune's base parameters twice, from its data before and after an enhancement, through one
 * shared helper.
 */
namespace VIDA;

/// <summary>The main value of a rune before and after an enhancement.</summary>
public class RuneDrawEnhancedBaseState : Component
{
    public StatusList mBaseStatusBefore, mBaseStatusAfter;

    public void SetDrawParam(BindRuneData before, BindRuneData after)
    {
        Show(mBaseStatusBefore, before);
        Show(mBaseStatusAfter, after);
    }

    private static void Show(StatusList list, BindRuneData rune)
    {
        BaseStatus? add = null, scale = null;
        rune.Rune?.CreateBaseStatusFromBaseParam(ref add, ref scale, true);
        // A part that stays null, as both do without a rune, is drawn from a new BaseStatus.
        list.SetValues(add ?? new BaseStatus(), scale ?? new BaseStatus());
    }
}

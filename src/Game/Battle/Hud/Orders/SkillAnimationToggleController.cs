/*
 * Keeps one stored setting and shows only the button that would change it: a click goes through
 * Turn, which stores the value and swaps the two.
 */
namespace VIDA;

/// <summary>Two buttons in one place that switch the animations of skills.</summary>
public class SkillAnimationToggleController : Component
{
    /// <summary>Shown while animations are on.</summary>
    public Button? skillAnimationOff;
    public Button? skillAnimationOn;

    public void TurnOffSkillAnimation() => Turn(false);

    public void TurnOnSkillAnimation() => Turn(true);

    /// <summary>
    /// Changes only what is seen; the setting stays as it is.
    /// </summary>
    public void updateToggleButtons(bool isOn)
    {
        GameUtility.SetGameObjectActive(skillAnimationOff, isOn);
        GameUtility.SetGameObjectActive(skillAnimationOn, !isOn);
    }

    protected override void Start()
    {
        skillAnimationOff.OrNull()?.Clicked.Add(TurnOffSkillAnimation);
        skillAnimationOn.OrNull()?.Clicked.Add(TurnOnSkillAnimation);
        // Brings the buttons in line with the stored setting before any click.
        updateToggleButtons(GameUtility.Config_SkillAnimation);
    }

    private void Turn(bool on)
    {
        GameUtility.Config_SkillAnimation = on;
        updateToggleButtons(on);
    }
}

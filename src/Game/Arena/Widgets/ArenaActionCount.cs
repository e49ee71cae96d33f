/*
 * Shows a number of remaining actions in a white, yellow or red font. Setting ActionCount picks
 * the font and writes the text, but only when the value is new and all fonts are there. PlayEffect
 * starts a task that animates a copy of the number. Each run carries a number of its own, and a
 * run that finds a newer one in mEffects stops.
 */
using System.Collections;

namespace VIDA;

/// <summary>Counts the actions that are left in a battle. The fewer they are, the louder the number gets.</summary>
public class ArenaActionCount : Component
{
    public const uint VALUE_OF_DISPLAY_IN_YELLOW_FONT = 20, VALUE_OF_DISPLAY_IN_RED_FONT = 5;
    private const int Beats = 2;

    public GameObject? GoWhiteFont, GoYellowFont, GoRedFont;

    /// <summary>
    /// The old count starts at a value that no normal count has, so the first one is drawn even if
    /// it is 0.
    /// </summary>
    private uint mActionCount, mOldActionCount = uint.MaxValue;
    private GameObject? mGoEffect;
    private int mEffects;

    public uint ActionCount
    {
        get => mActionCount;
        set
        {
            mActionCount = value;
            // Leaves before the old count is stored, so a value set while fonts are missing can
            // still be drawn by Start.
            if (value == mOldActionCount || !GoWhiteFont || !GoYellowFont || !GoRedFont) return;
            mOldActionCount = value;
            foreach (var font in new[] { GoWhiteFont, GoYellowFont, GoRedFont }) font!.SetActive(font == Font);
            GameUtility.SetText(Font!.InChildren<BitmapText>(inactive: true), Shown);
        }
    }

    /// <summary>
    /// A count that has run below zero wraps to a huge uint; the cast makes 4294967295 into -1, and
    /// that shows as 0.
    /// </summary>
    protected int Shown => Math.Max((int)mActionCount, 0);

    /// <summary>
    /// 21 is white, 20 and 6 are yellow, 5 and below are red.
    /// </summary>
    protected virtual GameObject? Font => Shown <= VALUE_OF_DISPLAY_IN_RED_FONT ? GoRedFont : Shown <= VALUE_OF_DISPLAY_IN_YELLOW_FONT ? GoYellowFont : GoWhiteFont;

    /// <summary>A copy of the number drops away; the last few numbers beat as well. A new effect ends the one before.</summary>
    public void PlayEffect()
    {
        GameUtility.DestroyGameObject(mGoEffect);
        if (Font && GameObject.ActiveInHierarchy) StartTask(Drop(Font!, ++mEffects));
    }

    protected override void Start() => ActionCount = mActionCount;

    private IEnumerator Drop(GameObject number, int effect)
    {
        // Waiting a frame means that of several calls in one frame only the last makes a copy.
        yield return null;
        if (effect != mEffects) yield break;
        var copy = mGoEffect = Objects.Copy(number, Transform);
        yield return Play(copy, Shown > VALUE_OF_DISPLAY_IN_YELLOW_FONT ? "drop" : "drop_red");
        GameUtility.DestroyGameObject(copy);
        // Only the red number beats, at most twice, and a newer effect ends it early.
        for (int i = 0; i < Beats && effect == mEffects && number == GoRedFont; i++) yield return Play(number, "beat");
    }

    private static IEnumerator Play(GameObject number, string trigger)
    {
        var animator = number.InChildren<Animator>(inactive: true);
        animator?.SetTrigger(trigger);
        // Yields once before asking, so the trigger has a frame to take effect.
        do yield return null;
        while (animator.IsPlaying() && number.ActiveInHierarchy);
    }
}

/*
 * Writes to buttons, labels and graphics, and questions or drives animators. Overloads for objects
 * look up the widget and pass it on, null if there is none, to the version that does the check.
 * The exception is CompareAnimatorStateName, which needs an object with an Animator.
 */
namespace VIDA;

/// <summary>Sets what widgets show and asks what animators do. What is missing is passed over.</summary>
public static partial class GameUtility
{
    public static readonly Color32 Color32_White = new(255, 255, 255);
    public static readonly Color32 Color32_Black = new(0, 0, 0);

    public static void SetButtonIntaractable(Button? button, bool value)
    {
        if (button) button!.Interactable = value;
    }

    /// <summary>
    /// A missing object and one without a Button both arrive as null and are passed over.
    /// </summary>
    public static void SetButtonIntaractable(GameObject? o, bool value) => SetButtonIntaractable(o.OrNull()?.Get<Button>(), value);

    /// <summary>
    /// The color counts only with is_color; otherwise the label keeps its own.
    /// </summary>
    public static void SetText(Label? label, string text, bool is_color = false, Color color = default)
    {
        if (!label) return;
        label!.Text = text;
        if (is_color) label.Color = color;
    }

    public static void SetText(GameObject? o, string text, bool is_color = false, Color color = default) =>
        SetText(o.OrNull()?.Get<Label>(), text, is_color, color);

    /// <summary>A number as all screens write it; nothing without one.</summary>
    public static void SetText(Label? label, long? number) => SetText(label, number is { } value ? Written.Number(value) : "");

    /// <summary>
    /// A label without a number is emptied rather than left with its old text.
    /// </summary>
    public static void SetText(GameObject? o, long? number) => SetText(o.OrNull()?.Get<Label>(), number);

    public static void ToggleGraphic(GameObject o, bool enable)
    {
        foreach (var graphic in o.AllInChildren<Graphic>()) graphic.Enabled = enable;
    }

    /// <summary>
    /// False for a missing animator as well as for one without layers.
    /// </summary>
    public static bool ValidateAnimator(Animator? animator) => animator ? animator!.LayerCount > 0 : false;

    /// <summary>Whether its state still moves. One that loops always does.</summary>
    public static bool IsAnimatorRunning(GameObject? o)
    {
        // No object or no Animator counts as not running, so waiting for the end of a missing
        // animation finishes at once.
        if (o.OrNull()?.Get<Animator>() is not { } animator) return false;
        var state = animator.State();
        // A state that doesn't loop is over at 1: it runs at 0.4 and no longer at 1.
        return state.Loops || state.Time < 1;
    }

    /// <summary>
    /// The cast leads to the GameObject overload; without it this method would call itself forever.
    /// </summary>
    public static bool IsAnimatorRunning(Component? component) => IsAnimatorRunning((GameObject?)component.OrNull());

    /// <summary>
    /// Unlike the trigger and bool setters, it doesn't pass over an object without an Animator:
    /// that throws.
    /// </summary>
    public static bool CompareAnimatorStateName(GameObject o, string stateName) => o.Get<Animator>()!.State().Is(stateName);

    public static bool CompareAnimatorStateName(Component component, string stateName) =>
        CompareAnimatorStateName(component.GameObject, stateName);

    /// <summary>
    /// Each step may end in null, and then no trigger is set.
    /// </summary>
    public static void SetAnimatorTrigger(GameObject? o, string trigger) => o.OrNull()?.Get<Animator>()?.SetTrigger(trigger);

    public static void SetAnimatorTrigger(Component? component, string trigger) =>
        SetAnimatorTrigger((GameObject?)component.OrNull(), trigger);

    public static void SetAnimatorBool(Component? component, string name, bool value) =>
        component.OrNull()?.Get<Animator>()?.SetBool(name, value);

    /// <summary>Takes the place of a clip of the same name.</summary>
    public static void SetAnimationClip(ClipPlayer player, AnimationClip clip)
    {
        // The old clip has to go first, as both use the same name as their key.
        if (player[clip.Name] is not null) player.Remove(clip.Name);
        player.Add(clip, clip.Name);
    }
}

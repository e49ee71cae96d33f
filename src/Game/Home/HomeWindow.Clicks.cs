namespace VIDA;

// Whoever clicks on a door while the town still asks its server needn't click again.
public partial class HomeWindow
{
    private SerializeValueList? mClick;

    /// <summary>Takes up a click that can't be answered yet. The last one counts.</summary>
    /// <param name="click">What its button sent.</param>
    internal void Keep(SerializeValueList? click)
    {
        if (mDesiredSceneIsHome && !mDesirdSceneSet && !VIDA_InputField.NowInput) mClick = click;
    }

    private void CarryOutClick()
    {
        if (mClick is not { } click || !mDesirdSceneSet && CriticalSection.IsActive) return;
        mClick = null;
        if (mDesirdSceneSet || click.GetGameObject("_self").OrNull() is not { } button) return;
        // Something may have opened over it meanwhile, and that is what the player looks at now.
        var place = click.GetVector2("_pos");
        if (EventSystem.Current?.TopAt(place)?.Transform.IsChildOf(button.Transform) == true) button.Get<ButtonEvent>()?.Send(UiEventKind.PointerClick, place);
    }
}

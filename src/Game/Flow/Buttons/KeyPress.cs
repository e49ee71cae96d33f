namespace VIDA;

/// <summary>Lets a key press the button beside it, while the player could click it.</summary>
public class KeyPress : Component
{
    public EditKey Key = EditKey.Enter;

    /// <summary>The long key does the same.</summary>
    public bool TakesSpace;

    // The guide's last words leave the buttons around them free for clicks, but a key only goes on.
    private bool GoesToGuide => UlmyHighlightObject.Instance()?.nextButton is { GameObject.Active: true } next && next.GameObject != GameObject && !BackHandler.IsCovered(next);

    protected override void Update()
    {
        foreach (var stroke in DeviceInput.Typed)
        {
            if ((stroke.Key != Key && !(TakesSpace && stroke.Character == ' ')) || EventSystem.Current.OrNull()?.Selected?.Get<InputField>() is not null || GoesToGuide) continue;
            BackHandler.Press(this);
            return;
        }
    }
}

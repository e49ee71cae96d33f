namespace VIDA;

/// <summary>Lets a key press the button beside it, while the player could click it.</summary>
public class KeyPress : Component
{
    public EditKey Key = EditKey.Enter;

    /// <summary>The long key does the same.</summary>
    public bool TakesSpace;

    protected override void Update()
    {
        foreach (var stroke in DeviceInput.Typed)
        {
            if ((stroke.Key != Key && !(TakesSpace && stroke.Character == ' ')) || EventSystem.Current.OrNull()?.Selected?.Get<InputField>() is not null) continue;
            BackHandler.Press(this);
            return;
        }
    }
}

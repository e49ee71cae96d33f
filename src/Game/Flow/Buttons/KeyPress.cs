namespace VIDA;

/// <summary>Lets a key press the button beside it, while the player could click it.</summary>
public class KeyPress : Component
{
    public EditKey Key = EditKey.Enter;

    protected override void Update()
    {
        foreach (var stroke in DeviceInput.Typed)
        {
            if (stroke.Key != Key || EventSystem.Current.OrNull()?.Selected?.Get<InputField>() is not null) continue;
            BackHandler.Press(this);
            return;
        }
    }
}

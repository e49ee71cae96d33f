namespace VIDA;

/// <summary>Takes the name that the player gives a team.</summary>
public class TeamNameInputWindow : Component
{
    public InputFieldCensorship? inputField;

    public void SetInputName()
    {
        if (inputField.OrNull() is not { } field || field.Text.Trim() is not { Length: > 0 } name) return;
        GlobalVars.TeamName = field.CharacterLimit > 0 && name.Length > field.CharacterLimit ? name[..field.CharacterLimit] : name;
    }

    // Else a team that gets no name would take the one that another got before.
    protected override void Awake() => GlobalVars.TeamName = "";
}

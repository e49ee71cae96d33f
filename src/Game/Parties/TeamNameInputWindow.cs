namespace VIDA;

/// <summary>Takes the name that the player gives a team.</summary>
public class TeamNameInputWindow : Component
{
    public InputFieldCensorship? inputField;

    public void SetInputName()
    {
        if (inputField is not { Text: { Length: > 0 } name } field) return;
        GlobalVars.TeamName = field.CharacterLimit > 0 && name.Length > field.CharacterLimit ? name[..field.CharacterLimit] : name;
    }
}

namespace VIDA;

/// <summary>Plays a sound in any of the ways that there are.</summary>
public partial class CustomSound3 : Component
{
    public string sheetName;
    public string cueID;

    public void Play() => throw new NotImplementedException();
}

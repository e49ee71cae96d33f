namespace VIDA;

public partial class PlayerData
{
    public void SavePlayerPrefs()
    {
    }
}

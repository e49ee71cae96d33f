namespace VIDA;

/// <summary>The platform's own service for players and their feats. Desktops have none, so nobody is ever signed in.</summary>
public static partial class GameCenterManager
{
    public static void Auth()
    {
    }

    public static bool IsAuth() => false;

    /// <summary>Feats are only reported for somebody who is signed in.</summary>
    public static void SendAchievementProgress(string iname)
    {
    }
}

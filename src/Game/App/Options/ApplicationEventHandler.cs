namespace VIDA;

/// <summary>Asks before the player leaves the game.</summary>
public class ApplicationEventHandler : Component
{
    private bool m_IsQuiting;
    private EmbedWindowYesNo? m_QuitWindow;

    public void OpenQuitWindow()
    {
        if (!m_QuitWindow && !m_IsQuiting) m_QuitWindow = EmbedWindowYesNo.Create(LocalizedText.Get("embed.APP_QUIT"), OnApplicationQuitWindowResult);
    }

    public void OnDecide() => OnApplicationQuitWindowResult(true);

    public void OnCancel() => OnApplicationQuitWindowResult(false);

    private void OnApplicationQuitWindowResult(bool yes)
    {
        m_QuitWindow = null;
        m_IsQuiting = yes;
        if (yes) Application.Quit();
    }
}

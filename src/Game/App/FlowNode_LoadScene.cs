using Vrn.App;

namespace VIDA;

public partial class FlowNode_LoadScene
{
    private const string BootScene = "1_CheckVersion";

    /// <summary>Starts the game over from the question for the server's version.</summary>
    public static void LoadBootScene()
    {
        if (BootLoader.BootStates == BootState.SUCCESS) BootLoader.Reboot();
        SceneManager.Load(BootScene);
    }
}

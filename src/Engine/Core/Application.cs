namespace Engine;

/// <summary>The running program as a whole.</summary>
public static class Application
{
    /// <summary>False in the content tool: objects are built, but no hook runs.</summary>
    public static bool IsPlaying { get; set; } = true;

    /// <summary>Ends the program after the current frame.</summary>
    public static void Quit() => GameLoop.Quit();
}

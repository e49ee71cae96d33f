using Engine.Window;

namespace Tessaril;

/// <summary>Shows one scene or screen by itself, to a player who just began.</summary>
internal static class Gallery
{
    /// <param name="file">Takes the picture; without one the window is the player's.</param>
    /// <param name="taps">Names or texts of what is tapped first, one after the other.</param>
    public static int Show(GameWindow window, string name, string? file, string[] taps)
    {
        SamplePlayer.SignIn(new Visitor(window.Skip));
        var visitor = new Visitor(window.Frame);
        if (Resources.Load<GameObject>(name) is { } template)
        {
            Objects.Copy(template, template.Get<Canvas>().Exists() ? null : Sheet());
        }
        else if (SceneManager.LoadAsync(name) is { } load)
        {
            visitor.Until($"Scene {name} opens", () => load.IsDone);
        }
        else
        {
            Console.Error.WriteLine($"There is neither a screen nor a scene {name}.");
            return 1;
        }
        // Parts of the home are touched through the home's module.
        if (Objects.First<PointerModule>() is null) new GameObject("Events").Add<PointerModule>();
        visitor.Rest();
        foreach (string tap in taps)
        {
            visitor.Tap(tap);
            visitor.Rest();
        }
        if (file is null) window.Run();
        else window.SavePicture(file);
        return 0;
    }

    // Most screens are opened on a canvas that somebody else has.
    private static Transform Sheet() => new GameObject("Sheet", typeof(Canvas), typeof(Raycaster)).Transform;
}

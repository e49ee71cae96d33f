using System.Diagnostics;
using Engine.Window;

namespace Tessaril;

/// <summary>Plays a road through the game with scripted hands, and saves a picture at each stop. Only the stops are drawn.</summary>
internal sealed class Tour(GameWindow window, string folder)
{
    private readonly Visitor visitor = new(window.Skip);
    private int stops;

    /// <summary>0 when every stop was reached.</summary>
    public int Play()
    {
        Directory.CreateDirectory(folder);
        try
        {
            SceneManager.Load("Boot");
            window.Frame(0);
            var age = DateTime.Now - Process.GetCurrentProcess().StartTime;
            Console.WriteLine($"First picture {age.TotalSeconds:0.00} s after the start of the process");
            Stop("title");
            visitor.Tap("Kitchen");
            Stop("window");
            visitor.Tap("Cancel");
            visitor.Tap("Crew");
            Stop("picker");
            visitor.Tap("Back");
            visitor.Tap("Begin");
            visitor.Until("The meadow opens", static () => SceneManager.ActiveScene == "Hill");
            visitor.Frames(40);
            Stop("map");
            visitor.Tap("Back");
            visitor.Tap("Leave");
            Stop("question");
            visitor.Tap("Stay");
            Stop("back");
            visitor.Tap("Leave");
            visitor.Rest();
            visitor.Back();
            Stop("escaped");
            Console.WriteLine($"The tour reached all {stops} stops.");
            return 0;
        }
        catch (TimeoutException e)
        {
            Stop("stuck");
            Console.Error.WriteLine($"The tour got stuck after {stops - 1} stops. {e.Message}");
            return 1;
        }
    }

    private void Stop(string name)
    {
        visitor.Rest();
        window.SavePicture(Path.Combine(folder, $"{++stops:00}-{name}.png"));
    }
}

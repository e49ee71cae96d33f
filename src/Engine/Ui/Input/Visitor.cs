using System.Diagnostics;

namespace Engine;

/// <summary>
/// Goes through the game as a player does: looks for something by its name or its text, taps it, types, waits for what should
/// come. It works without a window. Limits count frames, a busy machine gets some seconds more, and a step that can't be done
/// throws.
/// </summary>
public sealed class Visitor
{
    private const double Beat = 1 / 30.0;
    private const int StillFrames = 8, MostPasses = 200;
    private const int LongestAnswer = 200; // milliseconds a frame waits for servers
    private const int Grace = 60; // seconds that other threads get at least for what they load

    private readonly Action<double> frame;
    private readonly ScriptedDevices devices = new();
    private readonly List<RayHit> hits = [];
    private string doubt = "";

    /// <param name="frame">Runs one frame; without it, the loop alone.</param>
    public Visitor(Action<double>? frame = null)
    {
        this.frame = frame ?? GameLoop.Step;
        DeviceInput.Source = devices;
        Clock.Stepped = true;
    }

    /// <summary>How many frames a step may take.</summary>
    public int Patience { get; set; } = 300;

    /// <summary>Milliseconds that each frame of waiting leaves to other threads, where these load something.</summary>
    public int Breath { get; set; }

    /// <summary>Whether the game takes taps now. A finger lifts only then, since a tap that nobody heard would have to be repeated.</summary>
    public Func<bool> IsHeard { get; set; } = static () => true;

    /// <summary>Whatever has one of these names is tapped away while the visitor waits for something else.</summary>
    public string[] Passes { get; set; } = ["SkipStory", "FieldLine", "SkipGuide", "AgreeToTerms", "CountNothing"];

    public void Frames(int count)
    {
        for (; count > 0; count--)
        {
            HttpCall.Settle(LongestAnswer);
            frame(Beat);
        }
    }

    /// <summary>Has so many pictures taken, ten for each second that passes.</summary>
    public void Film(int pictures, Action take)
    {
        for (; pictures > 0; pictures--)
        {
            Frames(3);
            take();
        }
    }

    /// <summary>Waits until something is true.</summary>
    public void Until(string what, Func<bool> condition)
    {
        long begun = Stopwatch.GetTimestamp();
        for (int left = Patience, taps = 0; !condition(); left--)
        {
            if (left <= 0 && Stopwatch.GetElapsedTime(begun).TotalSeconds > Grace) throw new TimeoutException($"{what}: not so after {Patience} frames.{doubt} The screen says: {Shown()}.");
            Frames(1);
            if (left % StillFrames == 0 && Array.Find(Passes, CanTap) is { } obstacle)
            {
                if (++taps > MostPasses) throw new TimeoutException($"{what}: {obstacle} does not go away.");
                string seen = "";
                Touchable(obstacle, out var place, ref seen);
                Tap(place);
                Rest(StillFrames); // another may follow
                (left, begun) = (Patience, Stopwatch.GetTimestamp());
            }
            int pause = left > 0 ? Breath : Math.Max(Breath, 1);
            if (pause > 0) Thread.Sleep(pause);
        }
    }

    /// <summary>Presses the middle of the first thing of that name, or with that text, that can be touched. A link in a text is such a thing, too.</summary>
    public void Tap(string name) => Tap(Reach(name));

    /// <summary>Presses a point of the picture.</summary>
    public void Tap(Vector2 place, int frames = 2)
    {
        devices.Position = place;
        devices.Held[0] = true;
        Frames(frames);
        for (int left = Patience; left > 0 && !IsHeard(); left--) Frames(1);
        devices.Held[0] = false;
        Frames(1);
    }

    /// <summary>Waits until something of that name, or with that text, can be touched, and says where.</summary>
    public Vector2 Reach(string name)
    {
        Vector2 place = default;
        string seen = "nothing of that name is there";
        Until($"Tap {name}", () => IsHeard() && Touchable(name, out place, ref seen), () => seen);
        int namesakes = Objects.All<Graphic>().Where(graphic => graphic.Enabled && IsOpaque(graphic) && IsCalled(graphic, name))
            .Select(static graphic => graphic.InParents<Selectable>() ?? (object)graphic).Distinct().Count();
        doubt = namesakes > 1 ? $" {name} was there {namesakes} times before, and the first that takes touches was tapped." : "";
        return place;
    }

    /// <summary>Taps something as long as it keeps coming, such as the button of windows that open one after the other.</summary>
    public void TapAway(string name)
    {
        for (Rest(); CanTap(name); Rest()) Tap(name);
    }

    public bool CanTap(string name)
    {
        string seen = "";
        return Touchable(name, out _, ref seen);
    }

    /// <summary>What a text on the screen may mean in English, whatever the game's language.</summary>
    public static Func<string, string[]> Readings { get; set; } = static shown => [shown];

    /// <summary>Whether the screen shows something of that name, or a text with these words in it.</summary>
    public static bool Sees(string words) => Objects.All<Graphic>().Any(graphic => graphic.Enabled && IsOpaque(graphic) &&
        (graphic.GameObject.Name == words || graphic is Label label && Readings(label.Text).Any(text => text.Contains(words, StringComparison.Ordinal))));

    /// <summary>Holds a point of the picture, for what explains itself as long as somebody does.</summary>
    public void Hold(Vector2 place, Action meanwhile)
    {
        devices.Position = place;
        devices.Held[0] = true;
        Frames(StillFrames);
        meanwhile();
        devices.Held[0] = false;
        Frames(1);
    }

    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        devices.Position = from;
        devices.Held[0] = true;
        Frames(1);
        for (int i = 1; i <= frames; i++)
        {
            devices.Position = Vector2.Lerp(from, to, i / (float)frames);
            Frames(1);
        }
        devices.Held[0] = false;
        Frames(1);
    }

    public void Type(string text)
    {
        devices.Type(text);
        Frames(1);
    }

    public void Press(EditKey key, int times = 1)
    {
        for (; times > 0; times--) devices.Type(key);
        Frames(1);
    }

    /// <summary>Holds arrow keys for so many frames.</summary>
    public void Steer(Vector2 arrows, int frames)
    {
        devices.Arrows = arrows;
        Frames(frames);
        devices.Arrows = default;
    }

    /// <summary>Presses the key that leads back.</summary>
    public void Back()
    {
        devices.Back = true;
        Frames(1);
    }

    /// <summary>Waits until the canvases stand still, or for so many frames where something always moves.</summary>
    public void Rest(int most = 90)
    {
        int still = 0, version = -1;
        for (; most > 0 && still < StillFrames; most--)
        {
            Frames(1);
            int now = Canvases.Shown.Sum(static list => list.Version + list.Items.Count);
            still = now == version ? still + 1 : 0;
            version = now;
        }
    }

    private void Until(string what, Func<bool> condition, Func<string> reason)
    {
        try
        {
            Until(what, condition);
        }
        catch (TimeoutException e)
        {
            throw new TimeoutException($"{e.Message} Instead: {reason()}.");
        }
    }

    /// <summary>The last words on the screen, which mostly lie on top.</summary>
    private static string Shown() => string.Join(" | ", Objects.All<Label>().Where(static label => label.Enabled && label.Text != "" && IsOpaque(label)).TakeLast(12).Select(static label => label.Text));

    private bool Touchable(string name, out Vector2 place, ref string seen)
    {
        place = default;
        var found = Objects.All<Graphic>().Select(graphic => (Graphic: graphic, Link: (graphic as Label)?.LinkSaying(words => Readings(words).Contains(name))))
            .Where(found => found.Link is not null || IsCalled(found.Graphic, name));
        // What is called just so goes before what merely means the same.
        foreach (var (graphic, link) in found.OrderByDescending(found => found.Graphic.GameObject.Name == name || (found.Graphic as Label)?.Text == name))
        {
            var middle = graphic.Transform.ToWorld(new Vector3(link ?? graphic.Rectangle.Rect.Center, 0));
            place = new Vector2(middle.X, middle.Y);
            EventSystem.Current.OrNull()?.RaycastAll(new PointerInfo(PointerInfo.Left) { Position = place }, hits);
            if (hits.Count > 0 && Belongs(hits[0].Object!, graphic)) return true;
            seen = hits.Count > 0 ? $"{hits[0].Object} lies over it" : "it takes no touch";
        }
        return false;
    }

    public static bool IsShown(Graphic graphic) => IsOpaque(graphic);

    private static bool IsOpaque(Graphic graphic)
    {
        for (var at = graphic.Transform; at is not null; at = at.Parent)
            if (at.GameObject.Get<CanvasGroup>() is { Alpha: <= 0 } || at.GameObject.Get<Canvas>() is { Enabled: false }) return false;
        return true;
    }

    private static bool IsCalled(Graphic graphic, string name) =>
        graphic.GameObject.Name == name || Readings(graphic.GameObject.Name).Contains(name) || graphic is Label label && Readings(label.Text).Contains(name);

    // A text on a button is part of the button. One that takes touches itself and misses this one is scrolled out of sight.
    private static bool Belongs(GameObject hit, Graphic graphic)
    {
        if (hit.Transform.IsChildOf(graphic.Transform)) return true;
        if (!graphic.Transform.IsChildOf(hit.Transform)) return false;
        var button = graphic.InParents<Selectable>();
        return button is null || hit.Transform.IsChildOf(button.Transform) || button.GameObject.Get<Graphic>() is not { RaycastTarget: true };
    }
}

using VIDA;

namespace Tessaril;

// A player who taps whatever there is, and so comes where nobody thought of going.
internal sealed partial class Visit
{
    private const int Remembered = 15;

    // These end the game, the player or the language in which the rest is looked for.
    private static readonly string[] Spared = ["Leave the game", "Begin anew", "Begin", "english", "french", "german", "spanish"];

    private readonly Queue<string> trail = [];

    /// <summary>
    /// Taps at random, best what was seldom tapped, sometimes twice in haste, and sometimes goes back. The server may refuse things; whatever else
    /// goes wrong ends the visit and tells the way there. The same seed mostly takes the same way.
    /// </summary>
    private void Roam(int steps, int seed)
    {
        var dice = new Random(seed);
        Dictionary<string, int> tapped = [];
        LeaveToMachine();
        Stray(steps, () =>
        {
            if (SceneManager.ActiveScene == "Title") ComeBack();
            var choices = Choices();
            bool leaves = choices.Count == 0 || dice.Next(12) == 0;
            var (name, place) = leaves ? ("back", default) : choices.MinBy(choice => tapped.GetValueOrDefault(choice.Name) + dice.NextDouble() * 2);
            tapped[name] = tapped.GetValueOrDefault(name) + 1;
            Remember(name);
            if (leaves) visitor.Back();
            else visitor.Tap(place);
            if (!leaves && dice.Next(6) == 0) visitor.Tap(place);
            if (dice.Next(3) == 0) visitor.Type("Ann 7"); // where a field has taken the tap
            Settle();
            ForgetRefusals();
            return true;
        });
    }

    /// <summary>Goes on until a step answers false or something goes wrong, and then tells the way there.</summary>
    private void Stray(int steps, Func<bool> step)
    {
        trail.Clear();
        try
        {
            while (steps-- > 0 && errors.Count == 0 && step()) { }
        }
        catch (TimeoutException e)
        {
            errors.Add(e.Message);
        }
        if (errors.Count > 0) errors.Add($"The way there: {string.Join(" > ", trail)}");
    }

    private void Remember(string step)
    {
        trail.Enqueue(step);
        if (trail.Count > Remembered) trail.Dequeue();
    }

    /// <summary>Signs in again, and gives up the battle that was left, if there was one.</summary>
    private void ComeBack()
    {
        visitor.Tap("Begin");
        visitor.Until("Home opens, or a battle is remembered", static () => SceneManager.ActiveScene == "Home" || Visitor.Sees("still going on"));
        if (SceneManager.ActiveScene != "Home") visitor.Tap("Cancel");
        ArriveHome();
        LeaveToMachine();
    }

    private static List<(string Name, Vector2 Place)> Choices()
    {
        List<(string, Vector2)> found = [];
        foreach (var control in Objects.All<Selectable>().Where(static control => control.IsInteractable()))
        {
            if (control.Transform is not RectTransform area) continue;
            var middle = area.ToWorld(new Vector3(area.Rect.Center, 0));
            var place = new Vector2(middle.X, middle.Y);
            if (EventSystem.Current.OrNull()?.TopAt(place) is not { } top || !top.Transform.IsChildOf(area)) continue;
            string words = control.InChildren<Label>()?.Text.ReplaceLineEndings(" ") ?? "";
            if (!Spared.Contains(control.GameObject.Name) && !Spared.Contains(words)) found.Add(($"{control.GameObject.Name} “{words}”", place));
        }
        return found;
    }
}

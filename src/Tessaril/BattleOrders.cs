/*
 * Turns a text of orders into a player's taps, keys and waits, and so steers a running battle.
 * Give cuts the text into steps and hands them one by one to Follow, which acts through the
 * visitor and asks the scene for places, units and its state. Orders that wait for a moment in the
 * battle go through PassUntil, which ends turns until it comes. An order that can't be followed
 * throws, and the steps after it are not played.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using VIDA;

namespace Tessaril;

/// <summary>
/// Plays turns of a battle by hand, from a text such as "cell 3 2; tap Attack; key Enter; wait State_MapCommandV2". Each step is
/// done as a player does it.
/// </summary>
internal sealed class BattleOrders(Visitor visitor, SceneBattle scene, Action save)
{
    public void Give(string orders)
    {
        // Empty pieces fall away, so "cell 3 2; ; key Enter;" gives two steps.
        string[] all = orders.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        foreach (var (i, order) in all.Index())
        {
            // Only the first space divides, so that names may hold spaces: "tap End turn" becomes
            // "tap" and "End turn".
            string[] words = order.Split(' ', 2);
            Follow(words[0], words.Length > 1 ? words[1] : "");
            // After the last step there is no next order; null isn't true either, so the rest is
            // taken there as well.
            if (all.ElementAtOrDefault(i + 1)?.StartsWith("film", StringComparison.Ordinal) != true) visitor.Rest(45); // a film misses nothing
            Console.WriteLine($"{order}: {scene.StateName}");
            save();
        }
    }

    private void Follow(string verb, string what)
    {
        // Other verbs carry names, which float.Parse would refuse. A word that is no number throws
        // FormatException, and too few numbers throw IndexOutOfRangeException below;
        // BattleView.Play reports both.
        float[] numbers = verb is "cell" or "steer" or "frames" or "film" or "drag"
            ? [.. what.Split(' ').Select(static n => float.Parse(n, CultureInfo.InvariantCulture))]
            : [];
        switch (verb)
        {
            case "tap":
                visitor.Tap(what);
                break;
            case "cell":
                visitor.Tap(OnScreen(scene.CalcGridCenter((int)numbers[0], (int)numbers[1])));
                break;
            case "unit":
                visitor.Tap(OnScreen(Figure(what).CenterPosition));
                break;
            case "drag": // from one point to another, counted from the upper left as in pictures
                // The height is turned over because the screen's y grows upwards: with a viewport
                // 720 high, 100 from the top becomes 620.
                visitor.Drag(new(numbers[0], Viewport.Height - numbers[1]), new(numbers[2], Viewport.Height - numbers[3]));
                break;
            case "steer":
                visitor.Steer(new(numbers[0], numbers[1]), (int)numbers[2]);
                break;
            case "key":
                visitor.Press(Enum.Parse<EditKey>(what));
                break;
            case "back":
                visitor.Back();
                break;
            case "frames":
                visitor.Frames((int)numbers[0]);
                break;
            case "film":
                visitor.Film((int)numbers[0], save);
                break;
            case "pass": // the turn to the next of the party
                // If the unit is already choosing where to look, its turn has been ended and only
                // Enter is left to press.
                if (scene.StateName == "State_MapCommandV2") visitor.Tap("End turn");
                visitor.Until("Somebody looks round", () => scene.StateName == "State_InputDirection");
                visitor.Rest(30);
                visitor.Press(EditKey.Enter);
                visitor.Until("The next turn comes", () => scene.StateName == "State_MapCommandV2");
                break;
            case "until": // this skill goes off, or something else comes up in the log, such as LogUnitEntry
                // A skill is compared by its name, anything else by its type's name. An empty log
                // gives null, which matches nothing, so turns go on.
                PassUntil(() => scene.Battle!.Logs.Peek is var next && (next is LogSkill { skill.Name: var skill } ? skill : next?.GetType().Name) == what, what);
                break;
            case "turn": // this unit's comes
                PassUntil(() => scene.StateName == "State_MapCommandV2" && scene.Battle!.CurrentUnit?.UnitName == what, what);
                break;
            case "who":
                foreach (var unit in scene.Battle!.Units.Where(static u => !u.IsDead))
                    Console.WriteLine($"  {unit.UnitName} {unit.x} {unit.y}, {unit.Side}, {unit.CurrentStatus.param.hp} left");
                break;
            case "wait":
                visitor.Until($"The battle comes to {what}", () => scene.StateName == what);
                break;
            default:
                throw new ArgumentException($"Nobody knows how to {verb}.");
        }
    }

    /// <summary>Lets turns pass.</summary>
    private void PassUntil(Func<bool> comes, string what)
    {
        // The condition is tested before anything is pressed, so a moment that is already there
        // costs no turn, and one that comes with the battle's end still counts.
        while (!comes())
        {
            if (scene.Battle!.GetQuestResult() != BattleCore.QuestResult.Pending) throw new TimeoutException($"The battle is over before {what}.");
            // Neither branch below leads out of this state, so the loop would go round without
            // end.
            if (scene.StateName == "State_SelectTargetV2") throw new InvalidOperationException("Somebody still takes aim.");
            if (scene.StateName == "State_MapCommandV2" && visitor.CanTap("End turn")) visitor.Tap("End turn");
            else if (scene.StateName == "State_InputDirection") visitor.Press(EditKey.Enter);
            visitor.Frames(4);
        }
    }

    private TacticsUnitController Figure(string name)
    {
        // The dead are left out before the search, so a name finds somebody who still stands; of
        // several with one name the first is taken.
        var living = scene.Battle!.Units.FindAll(static unit => !unit.IsDead);
        return living.Find(unit => unit.UnitName == name) is { } found && scene.FindUnitController(found) is { } figure ? figure
            : throw new ArgumentException($"Nobody here is called {name}. There are {string.Join(", ", living.Select(static unit => unit.UnitName))}.");
    }

    public static Vector2 OnScreen(Vector3 point)
    {
        var place = Camera.Main!.ToScreen(point);
        return new(place.X, place.Y);
    }
}

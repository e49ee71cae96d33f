using System.Text.RegularExpressions;
using VIDA;

namespace Tessaril;

// Whether the game has kept up with the server in all that was done before.
internal sealed partial class Visit
{
    private const int DeepestRoom = 6;

    /// <summary>
    /// Each of these rooms, such as "Units > Renn", must say the same after a new sign-in, when the game knows only what the server does. None may
    /// leave the town in sight, where somebody talks.
    /// </summary>
    private void Agree(string[] rooms)
    {
        bool stood = Calendar.Stands;
        Calendar.Stands = true; // or stamina may come back between the two looks
        GoHome();
        var before = Array.ConvertAll(rooms, Read);
        Return(hours: 0);
        foreach (var (room, said) in rooms.Zip(before))
        {
            string[] now = Read(room);
            if (!said.SequenceEqual(now)) errors.Add($"{room} said “{string.Join(" | ", said.Except(now))}”, and after a new sign-in “{string.Join(" | ", now.Except(said))}”.");
        }
        Calendar.Stands = stood;
    }

    /// <summary>All that a room says, but for its clocks.</summary>
    private string[] Read(string room)
    {
        foreach (string door in room.Split(" > ")) Act(() => visitor.Tap(door));
        visitor.Until("The news have passed", static () => Objects.First<NotifyListItem>() is null);
        visitor.Rest();
        string[] texts = [.. Texts().Select(static label => Clocks().Replace(label.Text, "")).Order(StringComparer.Ordinal)];
        GoHome();
        return texts;
    }

    // Going back does nothing in the town.
    private void GoHome()
    {
        for (int i = 0; i < DeepestRoom; i++) Act(Back);
    }

    [GeneratedRegex(@"\d+(:\d\d)+|\d+ (s|min|h|d)\b")]
    private static partial Regex Clocks();
}

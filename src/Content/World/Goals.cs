using System.Globalization;
using Content.Tables;

namespace Content.World;

/// <summary>What decides a quest and what its stars ask for. Quests without a line in the table are won when every foe is beaten.</summary>
internal sealed class Goals
{
    private static readonly Lazy<Dictionary<string, Goals>> Known = new(static () => Sheet.Read("Goals").Rows.ToDictionary(static row => row["quest"], static row => new Goals(row)));
    private static readonly Goals Usual = new(null);

    private readonly string[] win, lose, stars;

    private Goals(Sheet.Row? row)
    {
        (win, lose, stars) = (row?.List("win") ?? [], row?.List("lose") ?? [], row?.List("stars") ?? []);
        Wards = row is null ? [] : Foe.Of(row, "wards");
        Line = row?.Find("line") ?? (win.Length == 0 && lose.Length == 0 && Wards.Length == 0 ? "Beat every foe" : throw row!.Wrong("doesn't say what to do"));
        if (stars.Length is not (0 or 3)) throw row!.Wrong("has no three stars");
    }

    /// <summary>Told at the beginning of the battle.</summary>
    public string Line { get; }

    /// <summary>They stand with the party, and must not fall.</summary>
    public Foe[] Wards { get; }

    /// <summary>The battle is won when the first foe falls.</summary>
    public bool HasChief => win.Contains("chief");

    public object? Win => Monitor(win);

    public object? Lose => Monitor(lose);

    /// <summary>A monitor that holds when the party has had so many turns. The game counts a turn as it begins, so the next one decides.</summary>
    public static object TurnsPassed(int turns) => new { tag = "every_pall", turn = turns + 1 };

    public static Goals Of(string quest) => Known.Value.GetValueOrDefault(quest) ?? Usual;

    /// <summary>Three stars, each with what it brings.</summary>
    /// <param name="usual">Asked for by quests that name no stars.</param>
    public JSON_InnerObjective[] Stars(string[] usual, params (string Item, int Number)[] rewards) => [.. (stars.Length == 0 ? usual : stars).Zip(rewards, static (star, reward) =>
    {
        string[] parts = star.Split(':');
        return new JSON_InnerObjective { type = (int)Enum.Parse<EMissionType>(parts[0]), val = parts.ElementAtOrDefault(1) ?? "", item = reward.Item, num = reward.Number };
    })];

    // "reach:0,4" for somebody of the party, "lead:0,5" for the first ward, "passed:3,0" for a foe, "hold:16" and "turns:20" for the turns of the party.
    private static object? Monitor(string[] words)
    {
        var rules = words.Select(static word => word.Split(':')).Where(static word => word.Length == 2).ToLookup(static word => word[0], static word => word[1]);
        if (rules.Count == 0) return null;
        var goals = rules["reach"].Select(static cell => (Tag: "pall", Cell: cell)).Concat(rules["lead"].Select(static cell => (Tag: "w1", Cell: cell))).Concat(rules["passed"].Select(static cell => (Tag: "eall", Cell: cell)));
        return new
        {
            goals = goals.Select(static goal => new { tag = goal.Tag, x = Placements.Cell(goal.Cell).X, y = Placements.Cell(goal.Cell).Y }),
            actions = rules["hold"].Concat(rules["turns"]).Select(static turns => TurnsPassed(int.Parse(turns, CultureInfo.InvariantCulture))),
        };
    }
}

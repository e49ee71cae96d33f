namespace Server.Calls;

/// <summary>Times in a player's life at which many features have something to do.</summary>
internal enum Moment
{
    /// <summary>The player was just made and has the first crew.</summary>
    NewGame,

    /// <summary>The first sign-in of a day.</summary>
    NewDay,

    /// <summary>The first call of a day, also of somebody who has played on: what may be done so often a day may be done again.</summary>
    Midnight,

    /// <summary>A sign-in after one at which the clock was days ahead. Whatever was to end by that clock would take as long again.</summary>
    ClockPutRight,

    /// <summary>A new player is made to look as if far into the game: see <see cref="ServerOptions.Seasoned"/>.</summary>
    Seasoned,

    /// <summary>The call's player is one of the <see cref="Features.Neighbours"/>, who have all just moved in.</summary>
    Neighbour,
}

/// <summary>Marks a method that takes the <see cref="Call"/> in which that moment comes.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class WhenAttribute(Moment moment) : Attribute
{
    public Moment Moment { get; } = moment;
}

internal static class Moments
{
    private static readonly ILookup<Moment, Action<Call>> Waiting = Routes.Marked<WhenAttribute>(typeof(Moments).Assembly)
        .OrderBy(static m => $"{m.Method.DeclaringType}.{m.Method.Name}", StringComparer.Ordinal)
        .ToLookup(static m => m.Mark.Moment, static m => m.Method.CreateDelegate<Action<Call>>());

    public static void Reach(Moment moment, Call call)
    {
        foreach (var act in Waiting[moment]) act(call);
    }
}

namespace VIDA;

/// <summary>
/// What a battle has to say to whoever shows it, besides its log, and the one thing that only a display knows. A battle that nobody
/// watches leaves all of it empty, and goes the same way.
/// </summary>
internal sealed class BattleAudience
{
    /// <summary>The cell where a unit's figure is seen. It runs ahead of the rules while the player tries out a move. Nothing without a figure.</summary>
    public Func<Unit, IntVector2?>? SeenAt { get; init; }

    /// <summary>A unit caught a condition, which may show as soon as the log has told of it.</summary>
    public Action<Unit, EUnitCondition>? Caught { get; init; }

    /// <summary>Another form has taken a unit's place in a battle of several players.</summary>
    public Action<Unit, Unit>? TookForm { get; init; }

    /// <summary>A unit's form ran out as its turn began, and the turn begins anew for whoever stands there now.</summary>
    public Action<Unit>? FormEnded { get; init; }

    /// <summary>A blow of a ranked match took health.</summary>
    public Action<Unit, int>? Struck { get; init; }

    /// <summary>Traps have gone, or new ones lie there.</summary>
    public Action? TrapsChanged { get; init; }

    /// <summary>No weather is left.</summary>
    public Action? WeatherCleared { get; init; }
}

using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>
/// Players whom the server plays itself, so that nobody is alone on it: rivals, friends, mates in a guild. They are stored like
/// everybody else and have no device.
/// </summary>
internal static class Neighbours
{
    /// <summary>All other players have smaller ones.</summary>
    public const long FirstId = 900_000_001;

    private static Row[] Table => Tables.World.Own<Row>("Neighbours");

    public static IEnumerable<long> Ids => Enumerable.Range(0, Table.Length).Select(static i => FirstId + i);

    public static bool Has(PlayerState player) => player.Id >= FirstId;

    public static string MottoOf(PlayerState player) => Has(player) ? Table.ElementAtOrDefault((int)(player.Id - FirstId))?.motto ?? "" : "";

    public static void MoveIn(Call call)
    {
        Call[] all = [.. Table.Select((row, i) => Make(call.As(FirstId + i), row))];
        foreach (var neighbour in all) Moments.Reach(Moment.Neighbour, neighbour);
    }

    private static Call Make(Call call, Row row)
    {
        var world = Tables.World.Master;
        var data = NewGame.Introduce(call);
        (data.name, data.selected_award) = (row.name, world.Award[Math.Min(row.level / 6, world.Award.Length - 1)].iname);
        call.GainExp(world.PlayerLvTbl.Take(row.level).Sum());
        Json_Unit[] crew = [.. row.crew.Split(' ').Select(name => call.GrantUnit("UN_V2_" + name, row.rare))];
        foreach (var unit in crew)
        {
            call.GainExp(unit, world.UnitLvTbl.Take(row.level).Sum());
            Units.Train(call, unit, row.rank);
        }
        NewGame.FormParties(call, [.. crew.Select(static unit => unit.iid)]);
        if (!string.IsNullOrEmpty(row.card)) Cards.Keep(call, crew[0], row.card);
        return call;
    }

    private sealed record Row(string name, int level, int rare, int rank, string crew, string? card, string motto);
}

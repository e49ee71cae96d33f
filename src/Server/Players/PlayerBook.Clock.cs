using System.Text.Json.Nodes;
using Server.Http;

namespace Server.Players;

// What becomes of a save when the game's clock moves: with summer time, on a journey, or because an earlier version kept other hours.
internal sealed partial class PlayerBook
{
    /// <summary>
    /// Moves all that is under way along with the clock, so that it ends in as many minutes as before. Days stay as they are. The save knows the lead
    /// of the clock that it was last played with.
    /// </summary>
    public void Follow(ServerOptions options) => database.Transaction(() =>
    {
        var commons = (Commons)Load(new Commons());
        long lead = (long)options.Lead.TotalSeconds, by = lead - commons.Own.Now.Lead;
        if (by == 0) return false;
        foreach (long id in Ids().Append(Commons.Owner)) Move(id, by);
        if (by > 0)
            foreach (long id in Ids()) KeepRow(id, options);
        commons.Own.Change().Lead = lead;
        Store(commons);
        loaded.Clear();
        return true;
    }, undo: Forget);

    private void Move(long id, long by)
    {
        var holdings = Holdings.Of(id);
        foreach (var (section, key, value) in RowsOf(id))
        {
            if (holdings.Sections.GetValueOrDefault(section)?.Moments is not { Length: > 0 } moments) continue;
            holdings.Check(section, key, value); // or something else than a number might stand for a moment
            var record = JsonNode.Parse(value)!;
            Move(record, moments, by);
            Write(id, section, key, RecordText.Write(record));
        }
    }

    private static void Move(JsonNode? part, string[] moments, long by)
    {
        if (part is JsonArray list)
            foreach (var one in list) Move(one, moments, by);
        if (part is not JsonObject record) return;
        foreach (var (name, value) in record.ToArray())
        {
            if (!moments.Contains(name)) Move(value, moments, by);
            else if (value!.GetValue<long>() is > 0 and var moment) record[name] = moment + by;
        }
    }

    /// <summary>By a clock that went forward, a player may have been here a day later than was noted. Who came every day still has.</summary>
    private void KeepRow(long id, ServerOptions options)
    {
        var player = (PlayerState)Load(new PlayerState(id));
        long seen = Math.Min(DayOf(player.InGuild.Now.SeenAt), DayOf(options.Now) - 1); // today's presents are still to come
        if (player.Own.Now.LastDay == 0 || seen <= player.Own.Now.LastDay) return;
        player.Own.Change().LastDay = seen;
        Store(player);

        static long DayOf(long moment) => (TimeManager.FromUnixTime(moment) - DateTime.UnixEpoch).Days;
    }
}

/*
 * Turns a quest's rows in the Happenings sheet into the event records of its map. Of picks the
 * rows, and Read takes the trigger from "when" and the effect from "does".
 */
using System.Globalization;
using Content.Tables;

namespace Content.World;

/// <summary>What a map does by itself, once, when something has come to pass on it.</summary>
internal static class Happenings
{
    private const string Fall = "fall";

    public static object[]? Of(string quest)
    {
        object[] all = [.. Sheet.Read("Happenings").Rows.Where(row => row["quest"] == quest).Select(Read)];
        // A quest without rows gets null rather than an empty list.
        return all.Length > 0 ? all : null;
    }

    private static object Read(Sheet.Row row)
    {
        // "stands:3,4" watches a cell, "falls:e2" waits for one death, and "weak:e1<50" puts the
        // 50 into count. Triggers without a cell carry (0, 0); any other form throws.
        var (type, watched, count, cell) = row["when"].Split(':') switch
        {
            ["stands", var place] => (GimmickEventTriggerType.OnGrid, "", 0, Placements.Cell(place)),
            ["falls", var unit] => (GimmickEventTriggerType.DeadUnit, unit, 1, default),
            ["weak", var words] when words.Split('<') is [var unit, var percent] =>
                (GimmickEventTriggerType.HpLowerRatio, unit, int.Parse(percent, CultureInfo.InvariantCulture), default((int X, int Y))),
            _ => throw row.Wrong("doesn't say when it happens"),
        };
        // Any word but "fall" names a skill without its "SK_".
        string what = row["does"];
        return new
        {
            ev_type = (int)(what == Fall ? eGimmickEventType.UNIT_KILL : eGimmickEventType.USE_SKILL), skill = what == Fall ? null : "SK_" + what,
            su_tag = row.Find("who"), st_tag = string.Join(',', row.List("whom")),
            type = (int)type, cu_tag = type == GimmickEventTriggerType.OnGrid ? "pall" : null, ct_tag = watched, count, x = new[] { cell.X }, y = new[] { cell.Y },
        };
    }
}

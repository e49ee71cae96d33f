using Art.Monsters;

namespace Art.Figures;

/// <summary>The table from which the game learns what everybody is made of.</summary>
internal static class Database
{
    private static readonly string[] Columns =
        ["ID", "JOB", "BODY", "BODY_TEXTURE", "BODY_ATTACHMENT", "HEAD", "HEAD_ATTACHMENT", "HAIR", "HAIR_COLOR1", "HAIR_COLOR2", "PREFIX", "MOVABLE"];

    [Makes("Data", "Monsters")]
    public static void Make(Output to)
    {
        var rows = new List<string[]> { Columns };
        foreach (var look in Cast.All)
        {
            string hat = look.Hat != Hat.None || look.Beard != Beard.None || look.Monocle || look.Feather is not null ? look.Id : "";
            string hair = look.Cut == Cut.Bald ? "" : look.Id;
            // Without a job people wear the clothes of their first one.
            foreach (string job in look.Jobs.Append("none"))
                rows.Add([look.Id, job, $"{look.Id}_{(job == "none" ? look.Jobs.FirstOrDefault("none") : job)}", "", "", look.Id, hat, hair,
                    Color(look.Hair), Color(Hair.Tips(look.Hair)), look.Id, "1"]);
        }
        foreach (var creature in Creatures.All)
            rows.Add([creature.Id, "none", "Creatures/" + creature.Id, "", "", "", "", "", "", "", creature.Id, creature.Moves is null ? "0" : "1"]);
        to.Write("CHDB.txt", string.Concat(rows.Select(static row => string.Join('\t', row) + "\n")));
    }

    private static string Color(uint rgb) => $"{rgb >> 16 & 255},{rgb >> 8 & 255},{rgb & 255}";
}

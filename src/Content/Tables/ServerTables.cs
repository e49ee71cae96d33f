using System.Text.Json;

namespace Content.Tables;

/// <summary>Tables that only the server reads. They go to it as they are written: a record a line, numbers as numbers.</summary>
internal static class ServerTables
{
    public const string Folder = "Data/Server/";

    [File(Folder + "Barrels.json")]
    private static string Barrels() => Json("Barrels");

    [File(Folder + "Serials.json")]
    private static string Serials() => Json("Serials");

    [File(Folder + "Guilds.json")]
    private static string Guilds() => Json("Guilds");

    [File(Folder + "Neighbours.json")]
    private static string Neighbours() => Json("Neighbours");

    [File(Folder + "RaidRanks.json")]
    private static string RaidRanks() => Json("RaidRanks");

    [File(Folder + "Remarks.json")]
    private static string Remarks() => Json("Remarks");

    [File(Folder + "Sagas.json")]
    private static string Sagas() => Json("Sagas");

    public static string Json(string table)
    {
        var sheet = Sheet.Read(table);
        return JsonSerializer.Serialize(sheet.Rows.Select(row => sheet.Columns.Where(column => row.Find(column) != null)
            .ToDictionary(static column => column, column => int.TryParse(row[column], out int number) ? number : (object)row[column])));
    }
}

namespace Content.Tables;

// The pieces of the jukebox.
public sealed partial class World
{
    private void AddMusic()
    {
        var pieces = Sheet.Read("Music").Rows;
        Master.JukeBoxSection = [.. pieces.Select(static row => row["section"]).Distinct().Select(static name => new JSON_JukeBoxSectionParam { iname = "JS_" + Id(name), title = name })];
        Master.JukeBox = [.. pieces.Select(static row => new JSON_JukeBoxParam
        {
            iname = "JB_" + row["piece"],
            sheet = "BGM_" + row["piece"],
            cue = "BGM_" + row["piece"],
            section = "JS_" + Id(row["section"]),
            default_unlock = row.Find("opens") == null ? 1 : 0,
            range_unit = (int)(row.Find("opens") is ['A', 'R', '_', ..] ? JukeBoxParam.eUnlockType.AREA : JukeBoxParam.eUnlockType.QUEST),
            quests = row.List("opens"),
        })];
    }

    [File("Loc/english/external_jukebox.txt")]
    private static string MusicTexts() => TextFile.Of(
        from row in Sheet.Read("Music").Rows
        let id = "JB_" + row["piece"]
        from text in new[] { (id + "_TITLE", row["name"]), (id + "_TITLE_EN", row["name"]), (id + "_SITUATION", row["about"]) }
        select text);
}

/*
 * Writes SKILLSEQ.txt, a tab-separated table with a header and a row for each kind of skill, done
 * bare-handed and with the tool of each job. Make picks a motion through Bare or With, and Row
 * turns kind and motion into the clip, chant, camera and turning cells. Row must keep its cells in
 * the order of Columns, since only their place ties them together.
 */
using Art.Figures;

namespace Art.Motion;

/// <summary>The table that says with which motions a kind of skill is done, with each tool and without any.</summary>
internal static class SkillTable
{
    private static readonly string[] Columns = ["ID", "CHANT", "SKILL", "END", "ENDLENGTH", "TYPE", "TURNTYPE", "MAPCAMTYPE", "SKILLCAMCLIP", "ENDCAMCLIP"];
    private static readonly string[] Kinds = ["slash", "stab", "behind", "blow", "shot", "magic", "heal", "help", "hinder", "cure",
        "counter", "guard", "cover", "shield", "mirror", "lay", "build", "throw", "swap", "share"];

    // Shown from nearby, with cameras of their own.
    private static readonly string[] Great = ["slash", "stab", "blow", "shot", "magic"];

    [Makes("SkillSeq", "Figures")]
    public static void Make(Output to)
    {
        var rows = new List<string[]> { Columns };
        foreach (string kind in Kinds)
        {
            Add(kind, kind, Bare(kind));
            foreach (var job in Jobs.All) Add($"{job.Tool}_{kind}", kind, With(job.Tool, kind));
        }
        to.Write("SKILLSEQ.txt", string.Concat(rows.Select(static row => string.Join('\t', row) + "\n")));

        void Add(string id, string kind, string motion)
        {
            rows.Add(Row(id, kind, motion));
            if (Great.Contains(kind)) rows.Add(Row("great_" + id, kind, motion, great: true));
        }
    }

    private static string[] Row(string id, string kind, string motion, bool great = false)
    {
        // The test of the motion counts for all five kinds: a bow's counter has the motion bow and
        // is Ranged, while its slash falls back to the bare slash and is Melee.
        bool strikes = kind is "slash" or "stab" or "behind" or "blow" or "counter" && motion is not ("bow" or "shoot");
        string turn = kind is "guard" or "heal" or "help" or "cure" or "cover" or "shield" or "mirror" ? "None" : "Target";
        string chant = kind is "magic" or "heal" or "help" or "hinder" or "cure" ? "chant0" : "";
        // A great slash becomes atk_slash_great0 and a plain one atk_slash0. Cast, guard and ride
        // have one clip for both, so great magic without a tool is still cast0.
        string clip = motion is "cast" or "guard" ? motion + "0" : $"atk_{motion}{(great && motion != "ride" ? "_great" : "")}0";
        string[] cameras = !great ? ["", ""] : strikes ? ["great_blow", ""] : ["great_shot", "great_landing"];
        return [id, chant, clip, "", "0.4", strikes ? "Melee" : "Ranged", turn, kind == "behind" ? "FirstTargetCenter" : "None", .. cameras];
    }

    /// <summary>
    /// Kinds without an arm of their own, such as heal or swap, end as cast, and so would a new
    /// kind.
    /// </summary>
    private static string Bare(string kind) => kind switch
    {
        "slash" or "counter" => "slash",
        "stab" => "stab",
        "behind" => "behind",
        "blow" => "punch",
        "shot" => "throw",
        "guard" => "guard",
        "cover" => "shelter",
        "lay" or "build" => "place",
        "throw" => "throw",
        _ => "cast",
    };

    /// <summary>
    /// The arms are tried from the top. The first keeps a wand's guard a guard before the wand arm
    /// can claim it; a spear's blow passes the thrust arm and ends as ride.
    /// </summary>
    private static string With(string tool, string kind) => (tool, kind) switch
    {
        (_, "behind" or "guard" or "cover" or "lay" or "build" or "throw") => Bare(kind),
        ("bow", "shot" or "counter") => "bow",
        ("crossbow", "shot" or "counter") => "shoot",
        ("wand" or "lantern", _) => "wand",
        ("book", _) => "book",
        ("axe" or "bell", "slash" or "blow" or "counter") => "swing",
        ("spear", "slash" or "stab" or "counter") => "thrust",
        ("spear", _) => "ride",
        ("knives", "slash" or "stab" or "counter") => "stab",
        ("gauntlets", "slash" or "blow" or "counter") => "punch",
        _ => Bare(kind),
    };
}
